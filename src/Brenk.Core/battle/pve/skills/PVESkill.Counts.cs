namespace Brenk;

// What every so many casts or hits bring.
public abstract partial class PVESkill
{
    public eAttackCountTrigger atkCountType { get; set; }
    public int atkCountTrigger { get; set; }

    public override ReadOnlySpan<int> ChooseHitBuffs(List<int> buffs) => atkCountType switch
    {
        eAttackCountTrigger.AddRandomBuff => ChooseOne(buffs),
        eAttackCountTrigger.HitBuff when !IsTriggerAtkCount() => [],
        _ => base.ChooseHitBuffs(buffs),
    };

    ReadOnlySpan<int> ChooseOne(List<int> buffs)
    {
        UtilBattle.Debug($"[AddRandomBuff] ");
        return base.ChooseHitBuffs(buffs).Slice(UtilBattle.Random.PVERange(0, buffs.Count), 1);
    }

    /// <summary>Takes over the casts that <see cref="atkCountType"/> gives it.</summary>
    public PVESkill? OtherSkill { get; set; }

    public bool IsTriggerAtkCount() => atkCountTrigger >= 1 && CastCount % atkCountTrigger == 0;

    /// <summary>Attacks in one cast, and how many of them are done.</summary>
    public int ConfigAtkCount { get; set; } = 1;
    public int CurrentAtkCount { get; set; }

    int mLastAllyBuffFrame = -1000;

    /// <summary>Gives everybody near on the owner's side the buffs that its row has for them.</summary>
    public void CheckBuffForAlly(AttributeEntity owner, BattleDatas datas, ConfigItemCfgSkill row)
    {
        if (row.allyBuff is not { Count: > 0 } buffs || !IsTimeForAllyBuff(buffs[0]))
            return;

        if (owner.Side == eBattleSide.Attack)
            GiveAllyBuffs(datas.Attacks, owner, datas, row, buffs);
        else
            GiveAllyBuffs(datas.Towers, owner, datas, row, buffs);
    }

    bool IsTimeForAllyBuff(int buffId)
    {
        if (atkCountTrigger <= 0)
            return true;
        if (atkCountType == eAttackCountTrigger.AllyBuff)
            return IsTriggerAtkCount();
        if (atkCountType != eAttackCountTrigger.AllyBuffWithTimeCheck)
            return false;

        // Every so many casts bring it. Only a buff that outlasts the clock, which has run for 1000 frames when the battle begins, comes
        // with every cast and sets the clock anew. If counted casts set it, too, short buffs would come far more often.
        var frames = UtilBattle.GetFrameByTime(ConfigMgr.GetBuffConfig().GetItem(buffId)?.duration ?? 0);
        if (Now() - mLastAllyBuffFrame > frames)
            return IsTriggerAtkCount();

        mLastAllyBuffFrame = Now();
        return true;
    }

    void GiveAllyBuffs<T>(PVEAttributes<T> allies, AttributeEntity owner, BattleDatas datas, ConfigItemCfgSkill row, List<int> buffs) where T : AttributeEntity
    {
        for (var i = 0; i < allies.Count; i++)
        {
            var ally = allies.GetIndex(i);
            if (ally.IsDead || Vec.Distance(owner.PosCurrent, ally.PosCurrent) > row.allyRadius)
                continue;

            foreach (var buff in buffs)
                BuffMgr.AddBuff(buff, owner, ally, null, datas);
        }
    }

    /// <summary>Battles may not strip buffs again before this frame.</summary>
    public int NextRemoveBuffTriggerTime { get; set; } = -1000;

    public int SameTargetHitCount { get; private set; } = 1;
    int mLastAttackTargetId;

    public void Record_Attack_Target(int id)
    {
        SameTargetHitCount = id == mLastAttackTargetId ? SameTargetHitCount + 1 : 1;
        mLastAttackTargetId = id;
    }

    readonly Dictionary<int, int> mHitTargetCount = [];
    public void AddHitCountRecord(int id) => mHitTargetCount[id] = GetHitCount(id) + 1;
    public int GetHitCount(int id) => mHitTargetCount.GetValueOrDefault(id);
}
