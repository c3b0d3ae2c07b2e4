namespace Brenk;

/// <summary>A bullet that somebody holds. Meanwhile it can strengthen his friends around him.</summary>
public sealed class BulletUnit(PVPEntityEffect? effect)
{
    const int ForFriends = 4;
    const int UntilThrown = 999_999_999;

    readonly EntityRef<PVPEntityEffect> mEffect = new(effect);
    readonly List<PVPEntity> mAllies = [];
    readonly List<BuffBase> mBuffs = [];

    public int bullectId { get; init; }

    /// <summary>What is seen of it.</summary>
    public PVPEntityEffect? FxEntity => mEffect.Value;

    /// <summary>The last frame of its owner's clock in which he holds it.</summary>
    public int DeleteFrame { get; init; }

    public void EndEffect() => FxEntity?.BaseData.SetDisappear(FxEntity.Now);

    public void CheckAddBuff(PVPEntity owner, IBattleData datas)
    {
        if (ConfigMgr.GetBulletConfig().GetItem(bullectId)?.spreadBuff is not [var radius, ForFriends, var buffId, ..] || owner.SkillData?.IsAddBulletWithBuff != true)
            return;

        ((PVPDatas)datas).GetAllyInRange(owner, radius, mAllies);
        foreach (var ally in mAllies)
        {
            if (BuffMgr.GetBuff(buffId, ally.Now, true, owner, ally, null, datas) is not { } buff)
                continue;

            buff.SourceAttr = owner;
            buff.Duration = UntilThrown;
            if (ally.GetBuff()?.AddBuff(buff, ally, datas) == true)
                mBuffs.Add(buff);
        }
    }

    /// <summary>They end with the next turn of those who have them.</summary>
    public void CheckRemoveBuff()
    {
        foreach (var buff in mBuffs)
            buff.Duration = 0;
        mBuffs.Clear();
    }
}
