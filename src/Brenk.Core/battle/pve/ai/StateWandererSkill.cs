namespace Brenk;

/// <summary>A wanderer in a bad mood goes for somebody.</summary>
public sealed class StateWandererSkill() : StateMonsterSkill(new ActionWandererSkill())
{
    public override bool Check(AttributeEntity attributeBase, BattleDatas datas)
    {
        if (attributeBase.Category != eEntityCategory.Wanderer || attributeBase is not AttributeWanderer wanderer || !wanderer.IsAggressive() ||
            wanderer.Skills is not { } skills)
            return false;

        if (skills.SkillCurrent is { } current)
        {
            if (current.IsCasting(datas) || current.CastType == eCastType.SelectTower)
                return true;
            Clear(wanderer, datas);
        }

        if (!wanderer.IsStunning)
            skills.SkillCurrent = SkillMgr.Instance.TryCastMonsterSkill(wanderer, datas);
        return skills.SkillCurrent != null;
    }
}
