/*
 * Keeps a tower on its current active skill for as long as that is casting. SetCurActiveSkill must
 * have put the skill in place; Check then drives it by Casting, and when the cast is over clears
 * up and returns false, so that AI goes on to the next state in the same update.
 */
namespace Brenk;

/// <summary>A tower goes on with the trick that the player has let it do.</summary>
public sealed class StateActiveSkill() : StateSkillNormal(new ActionActiveSkill())
{
    /// <summary>The trick begins.</summary>
    public static void SetCurActiveSkill(AttributeEntity entity, PVESkill? skill)
    {
        if (entity.Skills is { } skills)
            skills.SkillCurrent = skill;
    }

    public override bool Check(AttributeEntity attributeBase, BattleDatas datas)
    {
        if (!attributeBase.IsCanCastActiveSkill || !attributeBase.IsCanReleaseSkill || attributeBase.Skills is not { } skills ||
            !skills.IsActiveSkill() || skills.SkillCurrent is not { IsActive: true } skill)
            return false;

        if (skill.IsCasting(datas))
        {
            skill.Casting(attributeBase, datas);
            StateSkill.CheckChangeToIdle(attributeBase, skill);
            // Put back after the two calls above, so this skill stays the current one whatever
            // they did to it.
            skills.SkillCurrent = skill;
            return true;
        }

        Clear(attributeBase, datas);
        if (skill.IsShowTotalDamageNow())
            attributeBase.GetComp<SkillDamageTracker>()?.CheckShowDamage(skill.SkillConfigId, skill.PauseOnTotalDamage);
        return false;
    }
}
