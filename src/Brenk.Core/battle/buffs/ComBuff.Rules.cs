namespace Brenk;

// What happens when a buff meets those that are there already.
public sealed partial class ComBuff
{
    const string Immune = "免疫";

    /// <summary>The most buffs that one may carry. Only an endless chain comes near it: a heal brings a buff that heals, which brings the next one.</summary>
    const int MostOfAll = 300;

    /// <summary>How many buffs put this group aside.</summary>
    readonly Dictionary<int, int> mSuppressed = [];

    readonly Dictionary<int, PriorityGroup> mGroups = [];

    /// <summary>Buffs that let no debuff in.</summary>
    int mDebuffProofs;

    /// <summary>False: it was refused.</summary>
    public bool AddBuff(Buff buff, AttributeBase owner, IBattleData datas)
    {
        UtilBattle.Debug($"[AddBuff] attr.ID:{owner.ID}, buff.BuffConfigId:{buff.BuffConfigId}");
        if (!buff.GetAddSucessByProbability())
            return false;

        // Whoever is refused must not have driven anybody out.
        buff.BuffOwnerAttr = owner;
        var isTaken = !IsLeftToOlder(buff);
        if (isTaken && (IsImmune(buff, owner, datas) || IsOverLimit(buff)))
            return false;

        RemoveAll(static (old, buff) => IsPurgedBy(buff, old), buff, owner, datas);
        foreach (var old in Walk())
            Meet(buff, old, owner, datas);
        if (!isTaken)
            return false;

        if (buff.OverlayRuleType == eBuffRuleType.Priority)
            return Join(buff, owner, datas);

        List(buff, owner, datas);
        buff.Enter(owner, datas);
        return true;
    }

    bool IsLeftToOlder(Buff buff)
    {
        if (buff.OverlayRuleType is not (eBuffRuleType.Time or eBuffRuleType.IgnoreSame))
            return false;

        foreach (var old in mBuffs)
        {
            if (old.OverlayType == buff.OverlayType && !IsPurgedBy(buff, old))
                return true;
        }

        return false;
    }

    bool IsImmune(Buff buff, AttributeBase owner, IBattleData datas)
    {
        if (buff.OverlayType is Buff.Suppresses or Buff.KeepsDebuffsOff || !IsSuppressed(buff) && !(buff.IsDebuff && mDebuffProofs > 0))
            return false;

        owner.AddBuffTip(new BuffTipData(buff.BuffConfigId, Immune, Immune, 1, false, buff.SourceSkill, null), datas);
        return true;
    }

    bool IsSuppressed(Buff buff) => mSuppressed.GetValueOrDefault(buff.OverlayType) > 0;

    /// <summary>Whether it would be one too many. The limit of a row is not for groups with an order of rank: of those only one works at a time anyway.</summary>
    bool IsOverLimit(Buff buff)
    {
        if (mBuffs.Count >= MostOfAll && !IsMakingRoom(buff))
            return true;
        if (buff.Limit == 0 || buff.OverlayRuleType == eBuffRuleType.Priority)
            return false;

        var count = 0;
        foreach (var old in mBuffs)
            count += old.BuffConfigId == buff.BuffConfigId && !IsPurgedBy(buff, old) && !IsReplacedBy(buff, old) ? 1 : 0;
        return count >= buff.Limit;
    }

    bool IsMakingRoom(Buff buff)
    {
        foreach (var old in mBuffs)
        {
            if (IsPurgedBy(buff, old) || IsReplacedBy(buff, old))
                return true;
        }

        return false;
    }

    static bool IsPurgedBy(Buff buff, Buff old) => old.IsRemovable && buff.OverlayType switch
    {
        Buff.ClearsAll => true,
        Buff.ClearsPositive => !old.IsDebuff,
        Buff.ClearsDebuffs or Buff.KeepsDebuffsOff => old.IsDebuff,
        _ => false,
    };

    static bool IsReplacedBy(Buff buff, Buff old) =>
        old.OverlayType == buff.OverlayType && buff.OverlayRuleType is eBuffRuleType.Mutex or eBuffRuleType.AppendValue;

    void Meet(Buff buff, Buff old, AttributeBase owner, IBattleData datas)
    {
        if (old.OverlayType != buff.OverlayType)
            return;

        if (buff.OverlayRuleType == eBuffRuleType.Time)
            old.Lengthen(buff.Duration);
        if (buff.OverlayRuleType == eBuffRuleType.AppendValue)
            buff.data += old.data;
        if (IsReplacedBy(buff, old))
            RemoveBuff(old, owner, datas);
    }

    void List(Buff buff, AttributeBase owner, IBattleData datas)
    {
        foreach (var group in buff.ListIgnore)
        {
            mSuppressed[group] = mSuppressed.GetValueOrDefault(group) + 1;
            foreach (var old in Walk())
            {
                if (old.OverlayType == group)
                    old.Exit(owner, datas);
            }
        }

        if (buff.OverlayType == Buff.KeepsDebuffsOff)
            mDebuffProofs++;
        buff.IsListed = true;
        mBuffs.Insert(0, buff);
    }

    /// <summary>Ends one of them.</summary>
    public void RemoveBuff(Buff buff, AttributeBase? owner, IBattleData datas)
    {
        if (owner == null)
        {
            Logger.LogError("buff没有归属，取消移除");
            return;
        }

        // Its end may have ended it a second time.
        buff.Exit(owner, datas);
        if (!buff.IsListed)
            return;

        buff.IsListed = false;
        mBuffs.Remove(buff);
        if (buff.OverlayType == Buff.KeepsDebuffsOff)
            mDebuffProofs--;
        foreach (var group in buff.ListIgnore)
            mSuppressed[group]--;

        if (mGroups.TryGetValue(buff.OverlayType, out var ranks) && ranks.Members.Remove(buff))
            Choose(ranks, owner, datas);

        // What it put aside comes back, unless another one still holds it off.
        if (buff.ListIgnore.Count == 0)
            return;

        foreach (var old in Walk())
        {
            if (buff.ListIgnore.Contains(old.OverlayType))
                EnterIfAllowed(old, owner, datas);
        }
    }

    void EnterIfAllowed(Buff buff, AttributeBase owner, IBattleData datas)
    {
        var isFirst = buff.OverlayRuleType != eBuffRuleType.Priority || mGroups.GetValueOrDefault(buff.OverlayType)?.Current == buff;
        if (buff.IsListed && isFirst && !IsSuppressed(buff) && buff.GetLeftTime(owner.GetMyTimeNow()) >= 0)
            buff.Enter(owner, datas);
    }

    /// <summary>Only the highest in rank works. The others wait, and their time goes on.</summary>
    bool Join(Buff buff, AttributeBase owner, IBattleData datas)
    {
        if (!mGroups.TryGetValue(buff.OverlayType, out var group))
            mGroups[buff.OverlayType] = group = new PriorityGroup();

        group.Members.Add(buff);
        Choose(group, owner, datas);
        return group.Current == buff;
    }

    void Choose(PriorityGroup group, AttributeBase owner, IBattleData datas)
    {
        group.DropWaiting(static (buff, now) => buff.GetLeftTime(now) < 0, owner.GetMyTimeNow());
        var (last, next) = (group.Current, group.First());
        if (last == next)
            return;

        group.Current = next;
        last?.Exit(owner, datas);
        if (next == null)
            return;

        if (!next.IsListed)
            List(next, owner, datas);
        EnterIfAllowed(next, owner, datas);
    }

    /// <summary>Those that wait for their turn must not come in the place of the others.</summary>
    void DropWaiting<T>(Func<Buff, T, bool> isMeant, T argument)
    {
        foreach (var group in mGroups.Values)
            group.DropWaiting(isMeant, argument);
    }

    sealed class PriorityGroup
    {
        public List<Buff> Members { get; } = [];
        public Buff? Current { get; set; }

        /// <summary>The highest in rank, of equal ones the first to come.</summary>
        public Buff? First()
        {
            Buff? first = null;
            foreach (var buff in Members)
            {
                if (first == null || buff.Priority > first.Priority)
                    first = buff;
            }

            return first;
        }

        public void DropWaiting<T>(Func<Buff, T, bool> isMeant, T argument)
        {
            for (var i = Members.Count - 1; i >= 0; i--)
            {
                if (!Members[i].IsListed && isMeant(Members[i], argument))
                    Members.RemoveAt(i);
            }
        }
    }
}
