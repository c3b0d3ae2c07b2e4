/*
 * Passes calls on to one Timer, which exists only after Init has given it a clock; Init therefore
 * comes before everything else, the first update and disposal included. Each frame OnUpdate hands
 * it the seconds passed, and disposal clears its timers.
 */
namespace Brenk;

/// <summary>The game's timer. It also moves the game's clock.</summary>
[ObjectSystem]
public sealed class CompTimer : SComponent, IUpdateComponent
{
    /// <summary>
    /// A second Init replaces it, and timers held by the former one are no longer updated from
    /// here.
    /// </summary>
    Timer mTimer = null!;

    public void Init(IGameTime now) => mTimer = new Timer(now);

    public int RunTime(float time, TimeHandler handler, object? data = null) => mTimer.RunTime(time, handler, data);
    public int RunFrame(int frame, TimeHandler handler, object? data = null) => mTimer.RunFrame(frame, handler, data);
    public int EveryTime(float timeinterval, TimeHandler handler) => mTimer.EveryTime(timeinterval, handler);
    public int EveryFrame(int frameinterval, TimeHandler handler) => mTimer.EveryFrame(frameinterval, handler);
    public void RemoveTime(int id) => mTimer.RemoveTime(id);
    public void RemoveFrame(int id) => mTimer.RemoveFrame(id);
    public void Clear() => mTimer.Clear();

    public void OnUpdate(float ts) => mTimer.OnUpdate(ts);

    protected override void OnDispose() => mTimer.Clear();
}
