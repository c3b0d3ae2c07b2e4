namespace Brenk;

/// <summary>Lets its owner call guests, wave after wave, from the first one on.</summary>
public sealed class SkillTriggerSummonMonster(int id) : SkillWithoutTarget(id)
{
    public override bool Cast(AttributeEntity owner, BattleDatas datas)
    {
        base.Cast(owner, datas);
        UtilEffect.CreateAttackEffect(owner, null, this);
        owner.CheckAndAddComp<ComSummonMonster>().SetData(Config?.summonId ?? 0);
        return true;
    }
}
