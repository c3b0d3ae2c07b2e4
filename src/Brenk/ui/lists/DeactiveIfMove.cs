namespace Brenk;

/// <summary>Hides its object as soon as it is moved, like a hint that lies on a list.</summary>
public sealed class DeactiveIfMove : Behaviour
{
    Vector3 mStartPos;

    /// <summary>In units of the world.</summary>
    [TemplateField] public float MoveDist { get; set; } = 0.1f;

    protected override void OnEnable() => mStartPos = Owner.Position;

    protected override void Update(float seconds)
    {
        if (Vector3.Distance(Owner.Position, mStartPos) > MoveDist)
            Owner.Active = false;
    }
}
