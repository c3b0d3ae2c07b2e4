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

/// <summary>A skill that was cast from outside is used up.</summary>
public sealed class ActionClearSkillCast : PVE_ActionBase
{
    public override void Execute(AttributeEntity entity, BattleDatas datas) => entity.Skills?.ClearCastSkill();
}

/// <summary>A skill for the moment of death is used up.</summary>
public sealed class ActionClearDeadSkill : PVE_ActionBase
{
    public override void Execute(AttributeEntity entity, BattleDatas datas)
    {
        if (entity.Skills is { SkillCurrent: { } used } skills)
            skills.ClearSkill(used);
    }
}
