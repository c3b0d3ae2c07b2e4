namespace Brenk;

/// <summary>A skill that nobody has to be there for.</summary>
public abstract class SkillWithoutTarget(int id) : PVESkill(id)
{
    public override bool SelectTarget(AttributeEntity owner, BattleDatas datas) => true;
    public override bool IsVaildTarget(AttributeEntity owner, BattleDatas datas) => true;
}
