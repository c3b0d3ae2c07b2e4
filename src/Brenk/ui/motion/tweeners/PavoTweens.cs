/*
 * Gives PavoTweener four values to move: position, rotation, scale and the alpha of a canvas
 * group. Each class blends from and to in OnUpdate, which the base calls with the eased share. The
 * static Begin methods take one path: the base resets or adds the tweener, the ends are filled in,
 * and EndAtOnce jumps to the last one when duration is not above 0. Position, rotation and scale
 * start from what the object has now, while the canvas is told its first alpha.
 */
namespace Brenk;

/// <summary>Moves its object.</summary>
public sealed class PavoTweenPosition : PavoTweener
{
    [TemplateField] public Vector3 from { get; set; }
    [TemplateField] public Vector3 to { get; set; }

    /// <summary>Whether both are points of the world, not of its parent.</summary>
    [TemplateField] public bool worldSpace { get; set; }

    public Vector3 position
    {
        get => worldSpace ? Owner.Position : Owner.LocalPosition;
        set
        {
            if (worldSpace)
                Owner.Position = value;
            else
                Owner.LocalPosition = value;
        }
    }

    /// <summary>Without a word on it, the tweener keeps what kind of points it has.</summary>
    public static PavoTweenPosition Begin(SceneObject go, float duration, Vector3 pos, bool? worldSpace = null)
    {
        var tweener = Begin<PavoTweenPosition>(go, duration);
        // Must come before position is read, since worldSpace decides which coordinates that
        // returns.
        tweener.worldSpace = worldSpace ?? tweener.worldSpace;
        (tweener.from, tweener.to) = (tweener.position, pos);
        tweener.EndAtOnce();
        return tweener;
    }

    /// <summary>
    /// SetStartToCurrentValue stores the object's value in from; SetCurrentValueToStart goes the
    /// other way and moves the object. The same holds for the end, and for the classes below.
    /// </summary>
    public override void SetStartToCurrentValue() => from = position;
    public override void SetEndToCurrentValue() => to = position;
    public void SetCurrentValueToStart() => position = from;
    public void SetCurrentValueToEnd() => position = to;

    /// <summary>
    /// From x = 10 to x = 30 at 0.25 this is 7.5 + 7.5 = 15. The share is not clamped here, so a
    /// curve that leaves 0 to 1 carries the object past its ends.
    /// </summary>
    protected override void OnUpdate(float factor, bool isFinished) => position = from * (1 - factor) + to * factor;
}

/// <summary>Turns its object.</summary>
public sealed class PavoTweenRotation : PavoTweener
{
    /// <summary>Degrees.</summary>
    [TemplateField] public Vector3 from { get; set; }
    [TemplateField] public Vector3 to { get; set; }

    /// <summary>The short way round, in place of each angle by itself.</summary>
    [TemplateField] public bool quaternionLerp { get; set; }

    public Quaternion rotation
    {
        get => Owner.LocalRotation;
        set => Owner.LocalRotation = value;
    }

    public static PavoTweenRotation Begin(SceneObject go, float duration, Quaternion rotation)
    {
        var tweener = Begin<PavoTweenRotation>(go, duration);
        (tweener.from, tweener.to) = (Angles.ToEuler(tweener.rotation), Angles.ToEuler(rotation));
        tweener.EndAtOnce();
        return tweener;
    }

    public override void SetStartToCurrentValue() => from = Angles.ToEuler(rotation);
    public override void SetEndToCurrentValue() => to = Angles.ToEuler(rotation);
    public void SetCurrentValueToStart() => rotation = Angles.ToRotation(from);
    public void SetCurrentValueToEnd() => rotation = Angles.ToRotation(to);

    /// <summary>
    /// From 350 to 10 degrees about one axis, the blend of angles passes 180 at half way, while
    /// Slerp takes the 20 degrees through 0. The clamp holds Slerp between both ends.
    /// </summary>
    protected override void OnUpdate(float factor, bool isFinished) => rotation = quaternionLerp
        ? Quaternion.Slerp(Angles.ToRotation(from), Angles.ToRotation(to), Numbers.Clamp01(factor))
        : Angles.ToRotation(Vec.Lerp(from, to, factor));
}

/// <summary>Scales its object.</summary>
public sealed class PavoTweenScale : PavoTweener
{
    [TemplateField] public Vector3 from { get; set; } = Vector3.One;
    [TemplateField] public Vector3 to { get; set; } = Vector3.One;

    public Vector3 scale
    {
        get => Owner.LocalScale;
        set => Owner.LocalScale = value;
    }

    public static PavoTweenScale Begin(SceneObject go, float duration, Vector3 scale)
    {
        // Begun anew halfway, it starts from the scale reached at that moment, so nothing jumps.
        var tweener = Begin<PavoTweenScale>(go, duration);
        (tweener.from, tweener.to) = (tweener.scale, scale);
        tweener.EndAtOnce();
        return tweener;
    }

    public override void SetStartToCurrentValue() => from = scale;
    public override void SetEndToCurrentValue() => to = scale;
    public void SetCurrentValueToStart() => scale = from;
    public void SetCurrentValueToEnd() => scale = to;

    protected override void OnUpdate(float factor, bool isFinished) => scale = from * (1 - factor) + to * factor;
}

/// <summary>Fades its object with all that is below it.</summary>
public sealed class PavoTweenCanvas : PavoTweener
{
    CanvasGroup? mTarget;

    [TemplateField] public float from { get; set; } = 1;
    [TemplateField] public float to { get; set; }

    public float value
    {
        get => Target.Alpha;
        set => Target.Alpha = value;
    }

    /// <summary>
    /// Found or added on first use and then kept, so even reading value can add a CanvasGroup.
    /// </summary>
    CanvasGroup Target => mTarget ??= UtilGameObject.AddComponetIfNone<CanvasGroup>(Owner);

    public static PavoTweenCanvas Begin(SceneObject go, float duration, float fromAlpha, float toAlpha)
    {
        var tweener = Begin<PavoTweenCanvas>(go, duration);
        (tweener.from, tweener.to) = (fromAlpha, toAlpha);
        // Shows fromAlpha at once; otherwise the old alpha would stay in sight until the delay is
        // over. It must precede EndAtOnce, whose last value it would overwrite.
        tweener.ResetToBeginning();
        tweener.EndAtOnce();
        return tweener;
    }

    public override void SetStartToCurrentValue() => from = value;
    public override void SetEndToCurrentValue() => to = value;
    public void SetCurrentValueToStart() => value = from;
    public void SetCurrentValueToEnd() => value = to;

    protected override void OnUpdate(float factor, bool isFinished) => value = from * (1 - factor) + to * factor;
}
