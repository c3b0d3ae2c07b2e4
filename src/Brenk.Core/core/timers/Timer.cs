/*
 * Turns each request into a record with a fresh id, a start reading and a repeat count, and queues
 * it among the frame or the seconds timers. OnUpdate moves the clock and then runs both groups.
 * Additions and removals wait for their group's next pass, whereas Clear disposes of everything at
 * once.
 */
namespace Brenk;

/// <summary>Calls back after or every so many frames or seconds. Every timer has an id of its own, by which it is removed.</summary>
public sealed class Timer(IGameTime time)
{
    readonly TimerInfos<FrameInfo> mFrameInfos = new();
    readonly TimerInfos<TimeInfo> mTimeInfos = new();

    public int RunTime(float time, TimeHandler handler, object? data = null) => AddTime(time, handler, 1, data).Id;
    public int RunFrame(int frame, TimeHandler handler, object? data = null) => AddFrame(frame, handler, 1, data).Id;
    public int EveryTime(float timeinterval, TimeHandler handler) => AddTime(timeinterval, handler, -1, null).Id;
    public int EveryFrame(int frameinterval, TimeHandler handler) => AddFrame(frameinterval, handler, -1, null).Id;

    public TimeInfo AddTime(float seconds, TimeHandler handler, int count, object? callbackData)
    {
        var info = Create<TimeInfo>(handler, count, callbackData);
        info.timeInterval = seconds;
        info.startTime = time.Time();
        mTimeInfos.Add(info);
        return info;
    }

    public FrameInfo AddFrame(int frame, TimeHandler handler, int count, object? callbackData)
    {
        var info = Create<FrameInfo>(handler, count, callbackData);
        info.frameInterval = frame;
        info.startFrame = time.FrameCount();
        mFrameInfos.Add(info);
        return info;
    }

    static T Create<T>(TimeHandler handler, int count, object? callbackData) where T : BaseInfo, new()
    {
        var info = SComponentFactory.Create<T>();
        info.Id = UtilTime.GetId();
        info.count = count;
        info.handler = handler;
        info.CallbackData = callbackData;
        return info;
    }

    /// <summary>
    /// Looks only among the seconds timers: the id of a frame timer matches nothing here, as both
    /// kinds draw from one counter.
    /// </summary>
    public void RemoveTime(int id) => mTimeInfos.Remove(id);
    public void RemoveFrame(int id) => mFrameInfos.Remove(id);

    public void Clear()
    {
        mFrameInfos.Clear();
        mTimeInfos.Clear();
    }

    public void OnUpdate(float ts)
    {
        // The clock must move before it is read, or both passes would see the previous update's
        // values. Frames run first, so a seconds timer added by a frame callback is already
        // checked in this update.
        time.OnUpdate(ts);
        mFrameInfos.Execute(time.FrameCount());
        mTimeInfos.Execute(time.Time());
    }
}
