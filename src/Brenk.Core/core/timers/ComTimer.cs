/*
 * Starts timers through the game's CompTimer and notes their ids by kind, since seconds and frames
 * are cancelled by different calls. Nothing here hears of a timer firing, so the id of a finished
 * one stays listed until it is removed or cleared.
 */
namespace Brenk;

/// <summary>Remembers somebody's timers, so that all of them can be cancelled at once.</summary>
public sealed class ComTimer
{
    readonly List<int> mTimes = [];
    readonly List<int> mFrames = [];

    /// <summary>
    /// Looked up at each use, so no reference to an old component is kept.
    /// </summary>
    static CompTimer Game => Gamer.Get<CompTimer>()!;

    public int AddTime(float time, TimeHandler handler, object? data = null) => Remember(mTimes, Game.RunTime(time, handler, data));
    public int AddFrame(int frame, TimeHandler handler, object? data = null) => Remember(mFrames, Game.RunFrame(frame, handler, data));
    public int EveryTime(float time, TimeHandler handler) => Remember(mTimes, Game.EveryTime(time, handler));
    public int EveryFrame(int frame, TimeHandler handler) => Remember(mFrames, Game.EveryFrame(frame, handler));

    static int Remember(List<int> ids, int id)
    {
        ids.Add(id);
        return id;
    }

    public void RemoveTime(int id)
    {
        mTimes.Remove(id);
        Game.RemoveTime(id);
    }

    public void RemoveFrame(int id)
    {
        mFrames.Remove(id);
        Game.RemoveFrame(id);
    }

    /// <summary>Does nothing before the game has started and while it quits, like the two below.</summary>
    public void Clear()
    {
        ClearTime();
        ClearFrame();
    }

    public void ClearTime()
    {
        // Returning here leaves the ids listed, so a later call, once the game has started, still
        // cancels them.
        if (!GameSettings.IsStarter)
            return;

        foreach (var id in mTimes)
            Game.RemoveTime(id);
        mTimes.Clear();
    }

    public void ClearFrame()
    {
        // As in ClearTime, the ids survive an early return.
        if (!GameSettings.IsStarter)
            return;

        foreach (var id in mFrames)
            Game.RemoveFrame(id);
        mFrames.Clear();
    }
}
