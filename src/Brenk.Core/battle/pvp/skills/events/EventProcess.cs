namespace Brenk;

/// <summary>What a skill does in the course of a cast, each thing at its frame.</summary>
public sealed class EventProcess
{
    public List<PVPEvent> ListEvent { get; } = [];
    public int StartFrame { get; private set; }

    public void AddEvent(PVPEvent ev) => ListEvent.Add(ev);

    /// <summary>Once, when all events are there.</summary>
    public void InitOwner(PVPSkillBase skill)
    {
        foreach (var ev in ListEvent)
        {
            ev.InitOwner(skill);
            ev.LoadConfig();
        }
    }

    public void Reset(int now)
    {
        StartFrame = now;
        foreach (var ev in ListEvent)
            ev.Reset();
    }

    public void OnEventBegin(PVPEntity entity, List<int> targetList, PVPDatas datas)
    {
        foreach (var ev in ListEvent)
            ev.OnEventBegin(entity, targetList, datas);
    }

    /// <summary>True when all of it is done.</summary>
    public bool Frame(PVPEntity entity, List<int> targetList, int now, PVPDatas datas)
    {
        var isDone = true;
        foreach (var ev in ListEvent)
        {
            if (!ev.IsFinished)
                isDone &= ev.StartFrame <= now - StartFrame && ev.Run(entity, targetList, now - StartFrame, datas);
        }

        return isDone;
    }
}
