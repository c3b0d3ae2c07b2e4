namespace Brenk;

// Who comes and goes.
public sealed partial class BattleProxy
{
    readonly CacheEntityQueue[] mCacheQueues = [.. Enum.GetValues<eEntityCategory>().Select(_ => new CacheEntityQueue())];
    readonly HashSet<int> mNeedNotDie = [];

    /// <summary>Those who leave at the beginning of the next frame.</summary>
    public List<AttributeEntity> DeleteList { get; } = [];

    /// <summary>Guests that may live when the battle ends.</summary>
    public int DontNeedKillCount => mNeedNotDie.Count;

    /// <summary>The beginning of a step.</summary>
    public void Execute()
    {
        BattleModel.Instance.AddTime();
        foreach (var queue in mCacheQueues)
            queue.CheckDelete(Now);
    }

    /// <summary>Puts an entity into its lists.</summary>
    public void AddEntity(AttributeEntity attr)
    {
        Datas.Enter(attr);
        if (MayLive(attr))
            mNeedNotDie.Add(attr.ID);

        attr.OnInit();
        if (attr.Category == eEntityCategory.Enemy)
            Facade.DispatchLuaCtrl(ConstCtrl.AttackerSpawm);
    }

    static bool MayLive(AttributeEntity attr) => attr is AttributeEnemy enemy && enemy.Category switch
    {
        eEntityCategory.Enemy => enemy.IsResurrectable(),
        eEntityCategory.StaticMonster => !enemy.NeedToKill,
        _ => false,
    };

    /// <summary>Somebody has been called back, and the battle does not end without him.</summary>
    public void MustDieAgain(AttributeEntity attr) => mNeedNotDie.Remove(attr.ID);

    public void AddEntityAfter(AttributeEntity attr, int delayFrameCount)
    {
        attr.AppearFrame = Now + delayFrameCount;
        Datas.Add(attr);
    }

    /// <summary>An entity shall leave with the next frame. Until then it goes on.</summary>
    public void AddDeleteAttr(AttributeEntity data)
    {
        if (data.IsDeleteFun)
            return;

        if (data is AttributeBullet { SourceSkill: { } skill } bullet)
            TakeFromSkill(bullet, skill);
        data.IsDelete = true;
        DeleteList.Add(data);
    }

    /// <summary>With its last bullet, a skill shows what it has done in all.</summary>
    static void TakeFromSkill(AttributeBullet bullet, PVESkill skill)
    {
        skill.RemoveBullect(bullet);
        if (skill.IsShowTotalDamageNow() && bullet.Source is { NeedShowTotalDamage: true } source)
            source.GetComp<SkillDamageTracker>()?.CheckShowDamage(bullet.GetComp<ComAttack>()!.SkillId, skill.PauseOnTotalDamage);
    }

    /// <summary>Takes an entity out of its lists. It is given back some steps later.</summary>
    public void DeleteEntity(AttributeEntity attr)
    {
        Datas.Leave(attr);
        Datas.RemoveAddList(attr);
        mNeedNotDie.Remove(attr.ID);
        mCacheQueues[(int)attr.Category].AddCacheQueue(attr, Now);
    }
}
