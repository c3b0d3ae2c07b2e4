namespace Brenk;

/// <summary>A part of the interface that moves with the game's timers.</summary>
public abstract class UIBehaviourForUpdate : Behaviour
{
    readonly FrameCall mFrames;

    protected UIBehaviourForUpdate() => mFrames = new FrameCall(this, OnFrame);

    protected override void OnEnable() => mFrames.Begin();
    protected override void OnDisable() => mFrames.End();

    protected abstract void OnFrame();
}
