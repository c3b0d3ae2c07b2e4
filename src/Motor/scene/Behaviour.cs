namespace Motor;

/// <summary>A component that acts: the frame calls it, and it can run routines and delayed calls.</summary>
public abstract class Behaviour : Component
{
    List<Routine>? routines;

    protected virtual void Start() { }
    protected virtual void Update(float seconds) { }
    protected virtual void LateUpdate(float seconds) { }
    protected virtual void OnPause(bool paused) { }
    protected virtual void OnFocus(bool focused) { }
    protected virtual void OnQuit() { }
    protected virtual void DrawOverlay(Overlay overlay) { }

    /// <summary>Given anew whenever it is switched on, 0 while it is off: so the frame's lists know whether an entry still holds.</summary>
    internal int Turn { get; private set; }
    internal bool HasStarted { get; set; }

    /// <summary>Runs steps that may wait. The first stretch runs within the call.</summary>
    public Routine StartRoutine(IEnumerator<Wait?> steps)
    {
        ArgumentNullException.ThrowIfNull(steps);
        MustLive("starting a routine");
        if (!Owner.ActiveInHierarchy)
        {
            Log.Error($"{Owner.FullPath}: {GetType().Name} can start no routine while its object is switched off.");
            return Routine.Over;
        }

        var routine = new Routine(this, steps);
        (routines ??= []).Add(routine);
        routine.Begin();
        return routine;
    }

    public void StopRoutines()
    {
        while (routines is { Count: > 0 })
            routines[^1].Stop();
    }

    /// <summary>Calls after so many game seconds, in the next frame at the earliest, and then again and again when told to.</summary>
    public void CallLater(Action call, float after, float every = 0)
    {
        MustLive("a delayed call");
        Calls.Add(this, call, after, every);
    }

    /// <summary>Forgets a delayed call, or all of this behaviour.</summary>
    public void CancelCalls(Action? call = null) => Calls.Cancel(this, call);

    internal void Forget(Routine routine) => routines?.Remove(routine);

    // The frame's lists reach the callbacks through these.
    internal void CallStart() => Start();
    internal void CallUpdate(float seconds) => Update(seconds);
    internal void CallLateUpdate(float seconds) => LateUpdate(seconds);
    internal void CallPause(bool paused) => OnPause(paused);
    internal void CallFocus(bool focused) => OnFocus(focused);
    internal void CallQuit() => OnQuit();
    internal void CallOverlay(Overlay overlay) => DrawOverlay(overlay);

    internal sealed override void JoinFrame() => Turn = Rounds.Join(this);

    internal sealed override void LeaveFrame() => Turn = 0;

    internal sealed override void OwnerWentOff() => StopRoutines();
}
