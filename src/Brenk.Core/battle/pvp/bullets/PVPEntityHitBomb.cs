/*
 * A bomb that rides on its carrier and counts hits until it is ripe. SetConfig reads its numbers
 * from a list, TakeHit raises the count, and IsShouldExplode compares the two. Each logic update
 * moves it to the carrier, or makes it leave without a burst once he is dead or gone. SetConfig
 * writes to AttackData and TargetData, so both components must be there before it is called.
 */
namespace Brenk;

/// <summary>Hangs on somebody and bursts after so many hits.</summary>
public sealed class PVPEntityHitBomb : PVPEntityBullet
{
    public override eAutoIdKey IdKind => eAutoIdKey.Effect;
    protected override eEntityCategory Kind => eEntityCategory.HitBomb;
    protected override PVPAI AI => PVPAIMgr.BulletHitBombAI;

    /// <summary>Every hit counts; otherwise only one from his own side.</summary>
    public bool IsAllyAccept { get; set; }
    public int ExplodeLevel { get; set; }
    public int mHitCount { get; private set; }
    public int ModelId { get; set; }

    /// <summary>Who carries it.</summary>
    public PVPEntity? ChaseTarget { get; set; }

    public override void SetData(PVPEntity owner, int hangingPoint)
    {
        base.SetData(owner, hangingPoint);
        bulletType = BulletRangeType.AOE;
    }

    /// <summary>Row of its bullet, who counts, hits until it bursts.</summary>
    public void SetConfig(List<int> listData)
    {
        // The list needs three entries. From 7, 0, 3 it takes bullet row 7, sets IsAllyAccept, and
        // is ripe at the third TakeHit.
        ConfigId = AttackData.BulletId = listData[0];
        IsAllyAccept = listData[1] == 0;
        ExplodeLevel = listData[2];
        mHitCount = 0;
        // Without a row the id and the count stay set, but model, path and range are left as they
        // were.
        if (ConfigMgr.GetBulletConfig().GetItem(ConfigId) is not { } row)
            return;

        ModelId = row.res;
        BaseData.Path = UtilBattle.GetBulletPathByResId(ModelId);
        TargetData!.SetRange((eRangeType)row.aoeRangeType, row.aoeRangeWidth, row.aoeRangeHeight);
        TargetData.AOEConfigId = row.explodeTarget;
    }

    public void TakeHit()
    {
        mHitCount++;
        UtilBattle.Debug($"[PVPEntityHitBomb] TakeHit {mHitCount}");
    }

    public int GetCurLevel() => mHitCount;
    /// <summary>
    /// A level of 0 is reached before the first hit.
    /// </summary>
    public bool IsShouldExplode() => mHitCount >= ExplodeLevel;

    protected override void RealLogicUpdate(PVPDatas datas)
    {
        base.RealLogicUpdate(datas);
        if (IsDeleteFun || ChaseTarget is not { } carrier)
            return;

        // Compares the object, not just the id, so that it does not follow somebody else found
        // under the same id.
        if (!carrier.IsDead && datas.GetRole(carrier.ID) == carrier)
        {
            Follow(carrier, datas);
            return;
        }

        carrier.GetComp<ComHitBomb>()?.RemoveBomb(this);
        Leave();
    }

    protected override void OnDispose()
    {
        base.OnDispose();
        IsAllyAccept = false;
        ExplodeLevel = mHitCount = ModelId = 0;
        ChaseTarget = null;
    }
}
