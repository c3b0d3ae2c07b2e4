namespace Brenk;

/// <summary>An area works on those in it whenever its skill is ready.</summary>
public sealed class StateAffectSkill() : StateSkillNormal(new ActionSkill())
{
    public override bool Check(AttributeEntity attributeBase, BattleDatas datas)
    {
        if (attributeBase.Skills is not { } skills)
            return false;
        if (skills.SkillCurrent?.IsCasting(datas) == true)
            return false;

        Clear(attributeBase, datas);
        skills.SkillCurrent = SkillMgr.Instance.TryCastNormalSkill(attributeBase, datas);
        return skills.SkillCurrent != null;
    }
}
