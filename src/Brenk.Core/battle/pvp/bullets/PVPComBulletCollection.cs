/*
 * Keeps bullets around a general until they are thrown or their time is up. AddBullet hangs one up
 * with its effect and its buffs for friends, Update drops those past their time and moves the rest
 * along with him, and ThrowCollection turns them into flying bullets through PVPBulletUtil.
 * Whichever way a unit leaves, EndEffect and CheckRemoveBuff have to run, or its effect and the
 * friends' buffs would stay on.
 */
namespace Brenk;

/// <summary>Bullets that a general holds around himself before he throws them.</summary>
public sealed class PVPComBulletCollection : ComUpdateBase
{
    // Beside him: the first, the second, and all others.
    static readonly Vector3[] mPlaces = [new(0, 5, 0), new(-3, 1, 0), new(3, 1, 0)];

    readonly List<BulletUnit> mBulletCollection = [];

    /// <summary>How many he has been given so far.</summary>
    public int AddBulletIndex { get; set; }
    public int GetBulletCount() => mBulletCollection.Count;

    public void AddBullet(int fxId, int bulletId, int liveTime, PVPEntity entity, IBattleData datas, PVPSkillBase skill)
    {
        var battle = PVPController.Instance;
        var effect = battle.CreateEffectOnEntityById(entity, fxId, skill);
        // Without an effect the bullet is held and thrown all the same, it is just not seen.
        if (effect != null)
        {
            effect.ChaseTarget = null;
            effect.BaseData.SetAsNotDisapear();
        }

        var unit = new BulletUnit(effect) { bullectId = bulletId, DeleteFrame = entity.Now + UtilBattle.GetFrameByTime(liveTime) };
        mBulletCollection.Add(unit);
        unit.CheckAddBuff(entity, datas);
        foreach (var look in skill.GetRenderConfig()?.ExtraFxList ?? [])
            battle.CreateBattleEffect(battle.GetEffectAttrFxConfig(look), entity, entity, entity.BaseData.Position, skill, 1);
    }

    /// <summary>All of them at the first target of the skill.</summary>
    public void ThrowCollection(PVPEntity entity, PVPSkillBase skillBase, PVPDatas datas)
    {
        foreach (var unit in mBulletCollection)
        {
            unit.EndEffect();
            // Without a target they are used up too: the list is emptied below in both cases.
            if (skillBase.TargetList.Count == 0)
                Logger.LogInfo("No target");
            else
                Throw(unit, entity, skillBase, datas);
            unit.CheckRemoveBuff();
        }

        mBulletCollection.Clear();
    }

    static void Throw(BulletUnit unit, PVPEntity entity, PVPSkillBase skill, PVPDatas datas)
    {
        if (ConfigMgr.GetBulletConfig().GetItem(unit.bullectId) is not { } row)
            return;

        // TargetList[0] relies on the caller, which has checked that there is a target.
        PVPBulletUtil.CreateBullet(entity, skill.TargetList[0], unit.bullectId, skill, ePVPBulletType.Attack, row.point, null, datas, UtilBattle.GetFrameByTime(row.delayTime));
        skill.BulletCount++;
    }

    public override void Update(AttributeBase data, int now, IBattleData datas)
    {
        // Backwards, since RemoveAt moves up those behind it.
        for (var i = mBulletCollection.Count - 1; i >= 0; i--)
        {
            var unit = mBulletCollection[i];
            // DeleteFrame itself still counts: with 130 it is held at 130 and goes at 131.
            if (unit.DeleteFrame >= now)
                continue;

            unit.EndEffect();
            unit.CheckRemoveBuff();
            mBulletCollection.RemoveAt(i);
        }

        // Places go by index, so the rest move up when one leaves; a fourth shares the last place
        // with the third.
        var place = ((PVPEntity)data).BaseData.Position;
        for (var i = 0; i < mBulletCollection.Count; i++)
            mBulletCollection[i].FxEntity?.InitPos(place + mPlaces[Math.Min(i, mPlaces.Length - 1)]);
    }

    /// <summary>Their owner has gone. His own buffs went with him, those of his friends go now.</summary>
    public void Clear()
    {
        foreach (var unit in mBulletCollection)
        {
            unit.EndEffect();
            unit.CheckRemoveBuff();
        }

        mBulletCollection.Clear();
    }

    protected override void OnDispose()
    {
        Clear();
        AddBulletIndex = 0;
    }
}
