namespace Brenk;

/// <summary>Puts something in the guests' way.</summary>
public sealed class SkillSummonObstacle(int id) : PVESkill(id)
{
    Vector3? mSummonPos;

    /// <summary>The next cast puts it there, wherever it was aimed.</summary>
    public void SetForceSummonAllyPos(Vector3 targetPos) => mSummonPos = targetPos;

    public override bool Cast(AttributeEntity owner, BattleDatas datas)
    {
        base.Cast(owner, datas);
        SelectTarget(owner, datas);
        var place = mSummonPos ?? ActivePos;
        mSummonPos = null;

        UtilAffect.CreateObstacle(place, SkillConfigId, owner.PhysicalAttack);
        UtilBullet.CreateAOEBullet(owner, AttackTarget, this, place, GetMainBulletRenderData());
        UtilEffect.CreateAttackEffect(owner, null, this);
        return true;
    }
}
