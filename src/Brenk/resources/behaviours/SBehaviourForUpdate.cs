namespace Brenk;

/// <summary>A behaviour that moves with the game's timers, not with the engine's updates.</summary>
public abstract class SBehaviourForUpdate : SBehaviour
{
    readonly FrameCall mFrames;

    protected SBehaviourForUpdate() => mFrames = new FrameCall(this, OnFrame);

    protected override void OnEnable() => mFrames.Begin();
    protected override void OnDisable() => mFrames.End();

    protected abstract void OnFrame();
}
