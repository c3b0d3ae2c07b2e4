namespace Brenk;

/// <summary>Opens a shorter way for guests, ahead of its owner.</summary>
public sealed class SkillSummonGate(int id) : SkillWithoutTarget(id)
{
    public override bool Cast(AttributeEntity owner, BattleDatas datas)
    {
        base.Cast(owner, datas);
        if (owner is AttributeEnemy enemy)
            UtilAffect.CreateGate(enemy, SkillConfigId);
        UtilEffect.CreateAttackEffect(owner, null, this);
        return true;
    }
}
