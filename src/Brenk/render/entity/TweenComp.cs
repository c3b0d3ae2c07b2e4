namespace Brenk;

/// <summary>A part of a view that moves with a tween, one at a time. It stands still with the battle.</summary>
public abstract class TweenComp : RenderComp
{
    /// <summary>A new one ends the last one where it is.</summary>
    protected Tween? Motion
    {
        get;
        set
        {
            field?.Kill();
            field = value;
        }
    }

    public override void SetStill(bool isStill)
    {
        if (isStill)
            Motion?.Pause();
        else
            Motion?.Play();
    }

    public override void Clear() => Motion = null;
}
