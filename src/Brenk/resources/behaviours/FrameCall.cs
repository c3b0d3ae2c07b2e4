namespace Brenk;

/// <summary>Calls a behaviour once a frame, among the game's timers, while it is switched on.</summary>
sealed class FrameCall(Behaviour owner, Action onFrame)
{
    int mTimer;

    public void Begin() => mTimer = Gamer.Get<CompTimer>()?.EveryFrame(1, Call) ?? 0;
    public void End() => Gamer.Get<CompTimer>()?.RemoveFrame(mTimer);

    // A timer that is removed may still fire in the same frame.
    void Call(object? data)
    {
        if (owner.IsActive)
            onFrame();
    }
}
