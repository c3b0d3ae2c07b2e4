/*
 * Chooses a skill, turns the entity to the target and casts. Check keeps the skill in the slot or
 * fills it through SelectSkill; Execute goes on with a cast, starts one once the angle is right,
 * or clears everything so that the next Check chooses anew. Slot and list are reached through
 * virtual methods, because StateSkillSingleUse puts others in their place.
 */
namespace Brenk;

/// <summary>Turns to a target and uses a skill on it, again and again.</summary>
public class StateSkill : State
{
    public override bool Check(AttributeEntity attributeBase, BattleDatas datas)
    {
        if (!attributeBase.IsCanReleaseSkill || attributeBase.Skills is not { } skills)
            return false;
        if (GetSkill(skills) != null)
            return true;
        if (SelectSkill(attributeBase, datas) is not { } chosen)
            return false;

        ClearOthers(attributeBase, datas, GetSkillLilst(skills), chosen);
        SetSkill(skills, chosen);
        return true;
    }

    public override void Enter(AttributeEntity attributeBase, BattleDatas datas) => attributeBase.ClearAngle();

    /// <summary>
    /// The slot is left filled, so the next Check takes up the same skill.
    /// </summary>
    public override void Exit(AttributeEntity attributeBase, BattleDatas datas) => attributeBase.ClearAngle();

    public override void Execute(AttributeEntity attributeBase, BattleDatas datas)
    {
        var skills = attributeBase.Skills!;
        // Relies on a Check that has returned true, since only that fills the slot.
        var skill = skills.SkillCurrent = GetSkill(skills)!;
        // A skill that is storing goes past this branch even while it casts, and is handled below.
        if (skill.IsCasting(datas) && !skill.IsStoring())
        {
            CheckChangeToIdle(attributeBase, skill);
            skill.SetOrientation(attributeBase);
            skill.Casting(attributeBase, datas);
            return;
        }

        if (skill.IsVaildTarget(attributeBase) && skill.SkillState != eSkillState.SkillCasting)
        {
            skill.SetOrientation(attributeBase);
            // Not turned far enough yet: the skill stays chosen, and the next frame tries again.
            if (!attributeBase.IsAngleOkNow())
                return;

            if (skill.IsVaildTarget(attributeBase))
            {
                skill.Execute(attributeBase, datas);
                return;
            }
        }

        // Clear empties the slot but leaves SkillCurrent. StateSkillSingleUse needs that to know
        // what to remove, and EndAll to clear a skill that is no longer in the list.
        Clear(attributeBase, skills);
        EndAll(attributeBase, datas, skills);
    }

    /// <summary>The long part of a cast may be waited for at rest.</summary>
    public static void CheckChangeToIdle(AttributeEntity entity, PVESkill skill)
    {
        // Below 1 there is no change to idle. With 12 it comes at the first call that is 12 or
        // more frames after the cast, and only once, as the value is then set to 0.
        if (skill.ExecuteToIdleFrames < 1 || skill.FramesFromLastCast() < skill.ExecuteToIdleFrames)
            return;

        entity.ForceChangeAnimation(eAnimationState.Idle);
        skill.ExecuteToIdleFrames = 0;
    }

    protected virtual PVESkill? SelectSkill(AttributeEntity entity, BattleDatas datas) => SkillMgr.Instance.TryCastSkillProbabilityFixCount(entity, datas);
    protected virtual PVESkill? GetSkill(ComPVESkills skills) => skills.NormalSkill;
    protected virtual void SetSkill(ComPVESkills skills, PVESkill? skill) => skills.NormalSkill = skill;
    protected virtual List<PVESkill>? GetSkillLilst(ComPVESkills skills) => skills.NormalSkillList;

    protected virtual void Clear(AttributeEntity entity, ComPVESkills skills)
    {
        entity.ClearAngle();
        SetSkill(skills, null);
    }

    static void ClearOthers(AttributeEntity entity, BattleDatas datas, List<PVESkill>? all, PVESkill chosen)
    {
        for (var i = 0; i < (all?.Count ?? 0); i++)
        {
            // Goes by id, so another entry with the chosen id is spared too.
            if (all![i].SkillConfigId != chosen.SkillConfigId)
                all[i].Clear(entity, datas);
        }
    }

    void EndAll(AttributeEntity entity, BattleDatas datas, ComPVESkills skills)
    {
        skills.SkillCurrent?.Clear(entity, datas);
        var all = GetSkillLilst(skills);
        for (var i = 0; i < (all?.Count ?? 0); i++)
            all![i].Clear(entity, datas);
    }
}
