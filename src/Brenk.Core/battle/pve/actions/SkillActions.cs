namespace Brenk;

/// <summary>Uses the present skill.</summary>
public class ActionSkill : PVE_ActionBase
{
    public override void Execute(AttributeEntity entity, BattleDatas datas)
    {
        if (entity.Skills?.SkillCurrent is not { } skill)
            return;

        skill.SelectTarget(entity, datas);
        skill.Execute(entity, datas);
    }
}

public sealed class ActionActiveSkill : ActionSkill;

/// <summary>A guest uses its power once, and rests after some.</summary>
public sealed class ActionMonsterSkill : PVE_ActionBase
{
    public override void OnEnter(AttributeEntity entity, BattleDatas datas)
    {
        if (entity.Skills?.SkillCurrent is not { } skill)
            return;

        skill.SelectTarget(entity, datas);
        skill.Execute(entity, datas);
        if (ConfigMgr.GetSkillConfig().GetItem(skill.SkillConfigId) is { IdleTime: > 0 } row)
            ((AttributeEnemy)entity).StayIdleFrames = UtilBattle.GetFrameByTime(row.IdleTime);
    }
}

/// <summary>A wanderer sets out for its victim.</summary>
public sealed class ActionWandererSkill : PVE_ActionBase
{
    public override void OnEnter(AttributeEntity entity, BattleDatas datas) => entity.SetAnimation(eAnimationState.Move);
}

/// <summary>A skill that is used up by its cast. One that fails is, too: its owner would never get beyond it.</summary>
public sealed class ActionSkillOnce(Action<ComPVESkills, PVESkill> useUp) : ActionSkill
{
    public override void Execute(AttributeEntity entity, BattleDatas datas)
    {
        if (entity.Skills is not { SkillCurrent: { } skill } skills)
            return;

        // The scripts may clear the battle meanwhile.
        var life = entity.Life;
        try
        {
            base.Execute(entity, datas);
        }
        finally
        {
            if (entity.Life == life)
                useUp(skills, skill);
        }
    }
}
