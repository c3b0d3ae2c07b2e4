/*
 * Lets an aggressive wanderer use a skill. Check picks one and leaves it in skills.SkillCurrent,
 * which Execute relies on being there. A SelectTower skill that is not casting yet goes to GoFor,
 * which walks to the target and strikes from nearby; the base state runs the others.
 */
namespace Brenk;

/// <summary>A wanderer in a bad mood goes for somebody.</summary>
public sealed class StateWandererSkill() : StateMonsterSkill(new ActionWandererSkill())
{
    const float Near = 0.5f;

    public override bool Check(AttributeEntity attributeBase, BattleDatas datas)
    {
        if (attributeBase.Category != eEntityCategory.Wanderer || attributeBase is not AttributeWanderer wanderer || !wanderer.IsAggressive() ||
            wanderer.Skills is not { } skills)
            return false;

        // A SelectTower skill is kept even while it is not casting, because that is how it looks
        // during the walk.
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

    public override void Execute(AttributeEntity attributeBase, BattleDatas datas)
    {
        if (attributeBase.Skills!.SkillCurrent is { CastType: eCastType.SelectTower } skill && !skill.IsCasting(datas))
            GoFor(attributeBase, skill, datas);
        else
            base.Execute(attributeBase, datas);
    }

    /// <summary>Walks up to a tower and strikes it once.</summary>
    static void GoFor(AttributeEntity wanderer, PVESkill skill, BattleDatas datas)
    {
        // Check never drops a SelectTower skill by itself, so the walk has to end here, once the
        // skill is cast or has no target.
        if (skill.IsCasted() || skill.AttackTarget is not { } tower)
        {
            Clear(wanderer, datas);
            return;
        }

        datas.WalkTo(wanderer, tower.PosCurrent, wanderer.MoveSpeed);
        wanderer.SetAnimation(eAnimationState.Move);
        if (Vec.FlatDistance(wanderer.PosCurrent, tower.PosCurrent) < Near)
            skill.Execute(wanderer, datas);
    }
}
