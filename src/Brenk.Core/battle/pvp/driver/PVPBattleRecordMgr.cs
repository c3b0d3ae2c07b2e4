namespace Brenk;

/// <summary>What players do, by frame. From seed, line-ups and this the battle comes the same again.</summary>
public sealed class PVPBattleRecordMgr
{
    /// <summary>The most events in a record. No battle has as many, so one with more was not written by a battle.</summary>
    public const int MostEvents = 20_000;

    const int None = -1;

    readonly List<BattleEventUnit> mAllEvents = [];
    int mRefused;

    /// <summary>The frame whose events have their turn. They may bring others for it.</summary>
    int mPlaying = None;

    public Dictionary<int, List<BattleEventUnit>> DictEvent { get; } = [];

    /// <summary>Null: it makes no sense and is left out. The first one of a battle is told.</summary>
    public BattleEventUnit? AddBattleEvent(int time, int ev, string arg)
    {
        if (time <= BattleModel.Instance.Now && time != mPlaying)
            return Refuse($"comes too late: it is for frame {time}");
        if (mAllEvents.Count >= MostEvents)
            return Refuse($"is one too many: there are {MostEvents}");
        if (CreateEvent(ev, arg) is not { } unit)
            return null;

        if (!DictEvent.TryGetValue(time, out var events))
            DictEvent[time] = events = [];
        events.Add(unit);
        return unit;

        BattleEventUnit? Refuse(string why) => LeaveOut(ev, arg, why);
    }

    public BattleEventUnit? CreateEvent(int ev, string arg)
    {
        BattleEventUnit? unit = (ePVPBattleEvent)ev switch
        {
            ePVPBattleEvent.CastAtkActiveSkill => BattleFactory.CreateComponent<CastAtkActiveSkill>(),
            ePVPBattleEvent.ShowAtkSkillInfo => BattleFactory.CreateComponent<ShowAtkSkillInfo>(),
            ePVPBattleEvent.CastArtifactSkill => BattleFactory.CreateComponent<CastArtifactSkill>(),
            ePVPBattleEvent.CastElfSkill => BattleFactory.CreateComponent<CastElfSkill>(),
            _ => null,
        };
        if (unit == null)
            return LeaveOut(ev, arg, "is of no kind that there is");

        unit.Type = ev;
        unit.Argument = arg;
        if (!unit.Read())
        {
            unit.Dispose();
            return LeaveOut(ev, arg, "makes no sense");
        }

        mAllEvents.Add(unit);
        return unit;
    }

    /// <summary>Takes back one that has not had its turn yet.</summary>
    public void RemoveEvent(BattleEventUnit unit)
    {
        if (!mAllEvents.Remove(unit))
            return;

        foreach (var events in DictEvent.Values)
            events.Remove(unit);
        unit.Dispose();
    }

    BattleEventUnit? LeaveOut(int ev, string arg, string why)
    {
        if (mRefused++ == 0)
            Logger.LogError($"The event {ev} \"{(arg.Length > 50 ? arg[..50] : arg)}\" {why}. It is left out, like all that follow it and are wrong.");
        return null;
    }

    public void Update(PVPDatas datas)
    {
        if (!DictEvent.TryGetValue(datas.Now, out var events))
            return;

        // Scripts that hear of one may also end the battle.
        mPlaying = datas.Now;
        for (var i = 0; i < events.Count; i++)
        {
            try
            {
                PVPController.Instance.ExcuteEvent(events[i], datas);
            }
            catch (Exception e)
            {
                UtilReport.ReportError(e);
            }
        }

        mPlaying = None;
    }

    public void Clear()
    {
        foreach (var unit in mAllEvents)
            unit.Dispose();
        foreach (var events in DictEvent.Values)
            events.Clear();
        mAllEvents.Clear();
        DictEvent.Clear();
        mRefused = 0;
        mPlaying = None;
    }
}
