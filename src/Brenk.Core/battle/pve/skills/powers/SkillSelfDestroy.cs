namespace Brenk;

/// <summary>Ends its owner, who may leave others behind.</summary>
public sealed class SkillSelfDestroy(int id) : SkillWithoutTarget(id)
{
    public override bool Cast(AttributeEntity owner, BattleDatas datas)
    {
        base.Cast(owner, datas);
        owner.AddHp(-owner.Hp, this, false);
        return true;
    }
}
