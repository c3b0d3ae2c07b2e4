namespace Brenk;

/// <summary>A <see cref="UIPoolableBase{T}"/> that also moves in every frame while it is shown.</summary>
public abstract class UIPoolableUpdateBase<T> : UIPoolableBase<T> where T : UIPoolableData
{
    readonly FrameCall mFrames;

    protected UIPoolableUpdateBase() => mFrames = new FrameCall(this, OnFrame);

    protected abstract void OnUpdateFrame();

    protected override void OnEnable() => mFrames.Begin();
    protected override void OnDisable() => mFrames.End();

    void OnFrame()
    {
        if (IsCreated)
            OnUpdateFrame();
    }
}
