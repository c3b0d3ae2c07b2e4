namespace Brenk;

/// <summary>The buffs of an entity. They are given, stacked, run and taken away nowhere else.</summary>
public sealed partial class ComBuff : ComUpdateBase
{
    const int Never = -1;
    const int StrippedFx = 130026002;

    readonly List<Buff> mBuffs = [];
    readonly List<Buff> mTurn = [];
    int mLastTriggerFrame = Never;

    /// <summary>What the buffs add to the entity's own numbers.</summary>
    public ComBasicData BasicAtt { get; } = new();

    /// <summary>The newest first; also those that are put aside for another one.</summary>
    public IReadOnlyList<Buff> Buffs => mBuffs;

    /// <summary>Those that had their turn in the last frame.</summary>
    public List<Buff> ExcutingBuffList { get; } = [];

    /// <summary>One frame.</summary>
    public void Execute(AttributeBase owner, int now, IBattleData datas)
    {
        ExcutingBuffList.Clear();
        if (mBuffs.Count == 0)
            return;

        // Buffs end others, bring new ones, and may even end the battle, which empties these lists.
        mTurn.Clear();
        mTurn.AddRange(mBuffs);
        for (var i = 0; i < mTurn.Count; i++)
        {
            var buff = mTurn[i];
            if (!buff.IsListed)
                continue;

            if (!buff.IsValidTime(owner, now))
                RemoveBuff(buff, owner, datas);
            else if (buff.IsVaildExecuteTime(owner, now))
                buff.Execute(owner, datas);

            if (buff.IsListed)
                ExcutingBuffList.Add(buff);
        }
    }

    /// <summary>The same, but once only in a frame that stands still.</summary>
    public override void Update(AttributeBase data, int now, IBattleData datas)
    {
        if (now == mLastTriggerFrame)
            return;

        mLastTriggerFrame = now;
        Execute(data, now, datas);
    }

    /// <summary>Ends all of them.</summary>
    public void Clear(AttributeBase owner, IBattleData datas)
    {
        Buff[] buffs = [.. mBuffs];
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
        ExcutingBuffList.Clear();
        mGroups.Clear();
        mSuppressed.Clear();
        mDebuffProofs = 0;
    }

    public void ClearDeBuff(AttributeBase owner, IBattleData datas) => RemoveAll(buff => buff.IsDebuff, owner, datas);
    public void ClearControlBuff(AttributeBase owner, IBattleData datas) => RemoveAll(buff => IsControllBuff(buff.BuffAttriType), owner, datas);
    public void ClearBuffByType(AttributeBase en, int attrType, IBattleData datas) => RemoveAll(buff => buff.BuffAttriType == attrType, en, datas);
    public void ClearBuffByConfigID(AttributeBase en, int id, IBattleData datas) => RemoveAll(buff => buff.BuffConfigId == id, en, datas);

    /// <summary>Whether there was one.</summary>
    public bool ClearPositiveBuff(AttributeBase owner, IBattleData datas)
    {
        var count = RemoveAll(buff => !buff.IsDebuff, owner, datas);
        for (var i = 0; i < count; i++)
            datas.ShowEffect(StrippedFx, owner);
        return count > 0;
    }

    int RemoveAll(Func<Buff, bool> isMeant, AttributeBase owner, IBattleData datas)
    {
        DropWaiting(isMeant);
        var buffs = GetAll(isMeant);
        foreach (var buff in buffs)
            RemoveBuff(buff, owner, datas);
        return buffs.Length;
    }

    /// <summary>Those that wait for their turn must not come in the place of the others.</summary>
    void DropWaiting(Func<Buff, bool> isMeant)
    {
        foreach (var group in mGroups.Values)
            group.Members.RemoveAll(buff => !buff.IsListed && isMeant(buff));
    }

    /// <summary>A list of its own, so that they can be taken away meanwhile.</summary>
    internal Buff[] GetAll(Func<Buff, bool> isMeant) => [.. mBuffs.Where(isMeant)];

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

    /// <summary>A moment has come that buffs may be waiting for.</summary>
    public void OnTrigger(eTriggerTimeType type, IBattleData datas)
    {
        foreach (var buff in GetAll(buff => buff is BuffTriggerEffect))
            ((BuffTriggerEffect)buff).Trigger(type, datas);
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
        mLastTriggerFrame = Never;
    }
}
