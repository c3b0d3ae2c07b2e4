namespace Brenk;

/// <summary>Shows a ripple wherever the player lets go of the screen.</summary>
public sealed class GlobalUITouchMgr : LogicController<GlobalUITouchMgr>
{
    /// <summary>Shows the ripples, or hides them.</summary>
    public void SetActive(bool active) => throw new NotImplementedException();

    public override void Init() => throw new NotImplementedException();
    public override void Clear() => throw new NotImplementedException();
}
