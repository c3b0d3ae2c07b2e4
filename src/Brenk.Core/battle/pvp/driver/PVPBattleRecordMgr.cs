namespace Brenk;

/// <summary>What players do, by frame. From seed, line-ups and this the battle comes the same again.</summary>
public sealed class PVPBattleRecordMgr
{
    readonly List<BattleEventUnit> mAllEvents = [];

    public Dictionary<int, List<BattleEventUnit>> DictEvent { get; } = [];

    /// <summary>Null: there is no such event, or its argument makes no sense; that is logged.</summary>
    public BattleEventUnit? AddBattleEvent(int time, int ev, string arg)
    {
        if (CreateEvent(ev, arg) is not { } unit)
            return null;

        if (!DictEvent.TryGetValue(time, out var events))
            DictEvent[time] = events = [];
        events.Add(unit);
        return unit;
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
        {
            Logger.LogError($"There is no battle event {ev} \"{arg}\".");
            return null;
        }

        mAllEvents.Add(unit);
        unit.Type = ev;
        unit.Argument = arg;
        return unit;
    }

    public void Update(PVPDatas datas)
    {
        if (!DictEvent.TryGetValue(datas.Now, out var events))
            return;

        // One event may bring another for the same frame.
        for (var i = 0; i < events.Count; i++)
            PVPController.Instance.ExcuteEvent(events[i], datas);
    }

    public void Clear()
    {
        foreach (var unit in mAllEvents)
            unit.Dispose();
        mAllEvents.Clear();
        DictEvent.Clear();
    }
}
