namespace Brenk;

// Who comes and goes.
public sealed partial class BattleProxy
{
    /// <summary>Bullets, effects and places together. A full field has some hundreds.</summary>
    const int MostThings = 2000;

    /// <summary>Whatever comes now is refused, except guests.</summary>
    public bool IsFull => Datas.Effects.Count + Datas.Affects.Count + Datas.OtherQueue.Count >= MostThings;

    readonly CacheEntityQueue[] mCacheQueues = [.. Enum.GetValues<eEntityCategory>().Select(_ => new CacheEntityQueue())];
    readonly HashSet<AttributeEntity> mNeedNotDie = [];

    /// <summary>Those who leave at the beginning of the next frame.</summary>
    public List<AttributeEntity> DeleteList { get; } = [];

    /// <summary>Guests that may live when the battle ends. Scripts may write that there are more, or fewer.</summary>
    public int DontNeedKillCount { get => mNeedNotDie.Count + mMoreNeedNotDie; set => mMoreNeedNotDie = value - mNeedNotDie.Count; }
    int mMoreNeedNotDie;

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
        if (attr.IsDestory)
        {
            Logger.LogError($"{attr.GetType().Name} has been given back and cannot enter the battle.");
            return;
        }

        if (Datas.IsOnField(attr))
            return;

        Datas.Enter(attr);
        if (MayLive(attr))
            mNeedNotDie.Add(attr);

        attr.OnInit();
        if (!attr.IsDestory && attr.Category == eEntityCategory.Enemy)
            Facade.DispatchLuaCtrl(ConstCtrl.AttackerSpawm);
    }

    static bool MayLive(AttributeEntity attr) => attr is AttributeEnemy enemy && enemy.Category switch
    {
        eEntityCategory.Enemy => enemy.IsResurrectable(),
        eEntityCategory.StaticMonster => !enemy.NeedToKill,
        _ => false,
    };

    /// <summary>Somebody has been called back, and the battle does not end without him.</summary>
    public void MustDieAgain(AttributeEntity attr) => mNeedNotDie.Remove(attr);

    public void AddEntityAfter(AttributeEntity attr, int delayFrameCount)
    {
        attr.AppearFrame = Now + delayFrameCount;
        if (attr is AttributeEnemy || !IsFull)
            Datas.Add(attr);
        else
            Refuse(attr);
    }

    /// <summary>Rows that call each other without end must not fill the field.</summary>
    public void Refuse(AttributeEntity attr)
    {
        if (attr is AttributeBullet { SourceSkill: { } skill } bullet)
            skill.RemoveBullect(bullet);
        attr.IsDelete = true;
        mCacheQueues[(int)attr.Category].AddCacheQueue(attr, Now);
    }

    /// <summary>An entity shall leave with the next frame. Until then it goes on.</summary>
    public void AddDeleteAttr(AttributeEntity data)
    {
        if (data.IsDeleteFun)
            return;

        if (data is AttributeBullet { HitsToCome: 0 } bullet)
            TakeFromSkill(bullet);
        data.IsDelete = true;
        DeleteList.Add(data);
    }

    /// <summary>Scripts may only have written that an entity on the field shall leave.</summary>
    public void CheckDelete(AttributeEntity data)
    {
        if (!data.IsDelete || DeleteList.Contains(data))
            return;

        data.IsDelete = false;
        AddDeleteAttr(data);
    }

    /// <summary>With the last hit of its last bullet, a skill shows what it has done in all.</summary>
    internal static void TakeFromSkill(AttributeBullet bullet)
    {
        if (bullet.SourceSkill is not { } skill)
            return;

        skill.RemoveBullect(bullet);
        if (skill.IsShowTotalDamageNow() && bullet.Source is { NeedShowTotalDamage: true } source)
            source.GetComp<SkillDamageTracker>()?.CheckShowDamage(bullet.GetComp<ComAttack>()!.SkillId, skill.PauseOnTotalDamage);
    }

    /// <summary>Takes an entity out of its lists. It is given back some steps later.</summary>
    public void DeleteEntity(AttributeEntity attr)
    {
        Datas.Leave(attr);
        Datas.RemoveAddList(attr);
        mNeedNotDie.Remove(attr);
        mCacheQueues[(int)attr.Category].AddCacheQueue(attr, Now);
    }
}
