/*
 * The base of all that a cast does over time. EventProcess ties an event to its skill once, resets
 * it for a new cast, and calls Run from StartFrame on until it returns true.
 */
namespace Brenk;

/// <summary>One thing in the course of a cast.</summary>
public abstract class PVPEvent(int startFrame)
{
    public PVPSkillBase Owner { get; private set; } = null!;
    public bool IsFinished { get; protected set; }
    public virtual int StartFrame => startFrame;

    public void InitOwner(PVPSkillBase skill) => Owner = skill;
    public virtual void LoadConfig() { }
    public virtual void Reset() => IsFinished = false;
    public virtual void OnEventBegin(PVPEntity entity, List<int> targetList, PVPDatas datas) { }

    /// <summary>
    /// A finished event does not act again before Reset. The frames count from the start of the
    /// cast, not from this event's StartFrame.
    /// </summary>
    public bool Run(PVPEntity entity, List<int> targetList, int frameSinceEventStart, PVPDatas datas) =>
        IsFinished = IsFinished || OnRunEvent(entity, targetList, frameSinceEventStart, datas);

    /// <summary>True: it is done.</summary>
    protected abstract bool OnRunEvent(PVPEntity entity, List<int> targetList, int frameSinceEventStart, PVPDatas datas);
}
