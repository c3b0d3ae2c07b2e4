namespace Brenk;

/// <summary>The buffs of an entity. They are given, stacked, run and taken away nowhere else.</summary>
public sealed partial class ComBuff : ComUpdateBase
{
    const int Never = -1;
    const int StrippedFx = 130026002;

    readonly List<Buff> mBuffs = [];
    readonly List<Buff> mTurn = [];
    readonly List<(int Id, Buff Giver)> mGifts = [];
    int mLastTriggerFrame = Never;

    /// <summary>What the buffs add to the entity's own numbers.</summary>
    public ComBasicData BasicAtt { get; } = new();

    /// <summary>The newest first; also those that are put aside for another one.</summary>
    public IReadOnlyList<Buff> Buffs => mBuffs;

    /// <summary>The same, for a walk that may end some of them or bring others.</summary>
    internal BuffWalk Walk() => new(mBuffs);

    /// <summary>Those that had their turn in the last frame.</summary>
    public List<Buff> ExcutingBuffList { get; } = [];

    /// <summary>Is called after each turn of the buffs.</summary>
    public Action<IBattleData>? OnUpdate { get; set; }

    /// <summary>One frame.</summary>
    public void Execute(AttributeBase owner, int now, IBattleData datas)
    {
        ExcutingBuffList.Clear();
        if (mBuffs.Count == 0 && mGifts.Count == 0)
            return;

        // Buffs end others, bring new ones, and may even end the battle, which empties these lists.
        mTurn.Clear();
        mTurn.AddRange(mBuffs);
        for (var i = 0; i < mTurn.Count; i++)
        {
            var buff = mTurn[i];
            if (!buff.IsListed)
                continue;

            // One that fails must not keep the others from their turn and their end.
            try
            {
                if (!buff.IsValidTime(owner, now))
                    RemoveBuff(buff, owner, datas);
                else if (buff.IsVaildExecuteTime(owner, now))
                    buff.Execute(owner, datas);
            }
            catch (Exception e)
            {
                UtilReport.ReportError(e);
            }

            if (buff.IsListed)
                ExcutingBuffList.Add(buff);
        }

        HandOutGifts(owner, datas);
    }

    /// <summary>The same, but once only in a frame that stands still.</summary>
    public override void Update(AttributeBase data, int now, IBattleData datas)
    {
        if (now == mLastTriggerFrame)
            return;

        mLastTriggerFrame = now;
        Execute(data, now, datas);
        OnUpdate?.Invoke(datas);
    }

    /// <summary>A buff brings another one, at the end of a turn. Two that bring each other would never come to an end, so none brings back what led to it.</summary>
    internal void AddGift(int id, Buff giver)
    {
        if (!giver.IsLedToBy(id))
            mGifts.Add((id, giver));
    }

    void HandOutGifts(AttributeBase owner, IBattleData datas)
    {
        // What these bring in their turn waits for the next one.
        for (var left = mGifts.Count; left > 0 && mGifts.Count > 0; left--)
        {
            var (id, giver) = mGifts[0];
            mGifts.RemoveAt(0);
            BuffMgr.AddBuffByBuff(id, giver, owner, datas);
        }
    }

    /// <summary>Ends all of them.</summary>
    public void Clear(AttributeBase owner, IBattleData datas)
    {
        var buffs = Walk();
        Forget();
        foreach (var buff in buffs)
            buff.Exit(owner, datas);
    }

    void Forget()
    {
        foreach (var buff in mBuffs)
            buff.IsListed = false;
        mBuffs.Clear();
        mTurn.Clear();
        mGifts.Clear();
        ExcutingBuffList.Clear();
        mGroups.Clear();
        mSuppressed.Clear();
        mDebuffProofs = 0;
    }

    public void ClearDeBuff(AttributeBase owner, IBattleData datas) => RemoveAll(static (buff, _) => buff.IsDebuff, 0, owner, datas);
    public void ClearControlBuff(AttributeBase owner, IBattleData datas) => RemoveAll(static (buff, _) => IsControllBuff(buff.BuffAttriType), 0, owner, datas);
    public void ClearBuffByType(AttributeBase en, int attrType, IBattleData datas) => RemoveAll(static (buff, type) => buff.BuffAttriType == type, attrType, en, datas);
    public void ClearBuffByConfigID(AttributeBase en, int id, IBattleData datas) => RemoveAll(static (buff, id) => buff.BuffConfigId == id, id, en, datas);

    /// <summary>Ends so many of the newest that can be taken away; 0: all of them, unless the newest of all cannot.</summary>
    internal void ClearNewest(int count, AttributeBase owner, IBattleData datas)
    {
        var found = 0;
        foreach (var buff in Walk())
        {
            if (buff.BuffConfig.cantRemove == 0)
            {
                found++;
                RemoveBuff(buff, owner, datas);
            }

            if (found == count)
                return;
        }
    }

    /// <summary>Whether there was one.</summary>
    public bool ClearPositiveBuff(AttributeBase owner, IBattleData datas)
    {
        var count = RemoveAll(static (buff, _) => !buff.IsDebuff, 0, owner, datas);
        for (var i = 0; i < count; i++)
            datas.ShowEffect(StrippedFx, owner);
        return count > 0;
    }

    /// <summary>Those that are put aside go first. Otherwise they would come back for a moment, in the place of the others.</summary>
    int RemoveAll<T>(Func<Buff, T, bool> isMeant, T argument, AttributeBase owner, IBattleData datas)
    {
        DropWaiting(isMeant, argument);
        return RemoveEach(true) + RemoveEach(false);

        int RemoveEach(bool isAside)
        {
            var count = 0;
            foreach (var buff in Walk())
            {
                if (!buff.IsListed || isAside && buff.State == BuffState.Enter || !isMeant(buff, argument))
                    continue;

                RemoveBuff(buff, owner, datas);
                count++;
            }

            return count;
        }
    }

    public bool HasDebuff() => GetDebuffCount() > 0;

    public int GetDebuffCount()
    {
        var count = 0;
        foreach (var buff in mBuffs)
            count += buff is { IsDebuff: true, State: BuffState.Enter } ? 1 : 0;
        return count;
    }

    public bool HasDebuffHP() => mBuffs.Exists(buff => buff is { IsDebuffHP: true, State: BuffState.Enter });
    public bool HasControllBuff() => mBuffs.Exists(buff => buff is { IsControllBuff: true, State: BuffState.Enter });

    // Also those that are put aside.
    public bool HasBuffByType(int type)
    {
        foreach (var buff in mBuffs)
        {
            if (buff.BuffAttriType == type)
                return true;
        }

        return false;
    }

    public bool HasBuffByConfigID(int id)
    {
        foreach (var buff in mBuffs)
        {
            if (buff.BuffConfigId == id)
                return true;
        }

        return false;
    }

    public static bool IsControllBuff(int type) => type is eAttribute.MoveSpeed or eAttribute.Stunning or eAttribute.FearTime;

    /// <summary>All debuffs that work now begin anew.</summary>
    public void ResetDebuffDuration(AttributeBase def)
    {
        foreach (var buff in mBuffs)
        {
            if (buff is { IsDebuff: true, State: BuffState.Enter })
                buff.StartTime = def.GetMyTimeNow();
        }
    }

    /// <summary>A moment has come that buffs may be waiting for.</summary>
    public void OnTrigger(eTriggerTimeType type, IBattleData datas)
    {
        foreach (var buff in Walk())
            (buff as BuffTriggerEffect)?.Trigger(type, datas);
    }

    /// <summary>A debuff works on the owner.</summary>
    public void OnTriggerAddBuffAtCalcDebuff(AttributeBase entity, IBattleData datas)
    {
        foreach (var buff in mBuffs)
            (buff as BuffAddBuffAtCalcDebuff)?.AddBuff(entity, datas);
    }

    public void AddTo(ref StateHash hash)
    {
        BasicAtt.AddTo(ref hash);
        foreach (var buff in mBuffs)
        {
            hash.Add(buff.BuffConfigId, (int)buff.State);
            hash.Add(buff.StartTime + buff.Duration, buff.LastTime);
        }
    }

    protected override void OnDispose()
    {
        Forget();
        BasicAtt.Clear();
        OnUpdate = null;
        mLockOnTargetBuff = null;
        mLastTriggerFrame = Never;
    }
}
