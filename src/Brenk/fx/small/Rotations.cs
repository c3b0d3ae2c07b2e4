namespace Brenk;

// Effects that look different each time they appear.

public enum eRotationAix
{
    X = 1,
    Y,
    Z,
}

/// <summary>Turns its object about one axis by chance.</summary>
public sealed class RandomRotation : Behaviour
{
    [TemplateField] public eRotationAix aix { get; set; }
    [TemplateField] public float maxAngle { get; set; } = 10;
    [TemplateField] public float minAngle { get; set; } = -10;

    protected override void OnEnable()
    {
        var (euler, angle) = (Owner.LocalEuler, Rng.Shared.Float(minAngle, maxAngle));
        Owner.LocalEuler = aix switch
        {
            eRotationAix.X => euler with { X = angle },
            eRotationAix.Y => euler with { Y = angle },
            eRotationAix.Z => euler with { Z = angle },
            _ => euler,
        };
    }
}

/// <summary>Turns its object about all axes by chance.</summary>
public sealed class RanomEulerAngle : Behaviour
{
    static readonly Vector2 Round = new(0, 360);

    [TemplateField] public Vector2 rangeX { get; set; } = Round;
    [TemplateField] public Vector2 rangeY { get; set; } = Round;
    [TemplateField] public Vector2 rangeZ { get; set; } = Round;

    protected override void OnEnable() => Owner.LocalEuler = new Vector3(In(rangeX), In(rangeY), In(rangeZ));

    static float In(Vector2 range) => Rng.Shared.Float(range.X, range.Y);
}

/// <summary>Kept for templates that name it; it locks nothing.</summary>
public sealed class LockRotation : Behaviour
{
    [TemplateField] public Vector3 euler { get; set; }
}
