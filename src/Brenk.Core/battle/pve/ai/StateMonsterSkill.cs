/*
 * Chooses a skill for an enemy in Check, keeps it in Skills.SkillCurrent and runs it from Execute.
 * While it casts, Check holds the state; afterwards Check clears it and asks SkillMgr for the
 * next.
 */
namespace Brenk;

/// <summary>A guest uses one of its powers. Whoever disturbs it is remembered for that.</summary>
public class StateMonsterSkill(IAction action) : StateSkillNormal(action)
{
    public StateMonsterSkill() : this(new ActionMonsterSkill()) { }

    public override bool Check(AttributeEntity attributeBase, BattleDatas datas)
    {
        if (datas.IsGuaji || attributeBase is not AttributeEnemy { IsDead: false, IsCanReleaseSkill: true, Skills: { } skills } enemy)
            return false;

        if (skills.SkillCurrent != null)
        {
            if (skills.SkillCurrent.IsCasting(datas))
                return true;
            Clear(enemy, datas);
        }

        // Stunning is asked about only here, so by itself it bars a new skill but does not make
        // Check drop a running cast.
        if (!skills.IsHasSkillByTriggerType(eSkillTriggerType.NormalSkill) || enemy.IsStunning ||
            SkillMgr.Instance.TryCastMonsterSkill(enemy, datas) is not { } skill)
            return false;

        skills.SkillCurrent = skill;
        return true;
    }

    public override void Execute(AttributeEntity attributeBase, BattleDatas datas) => attributeBase.Skills!.SkillCurrent?.Execute(attributeBase, datas);

    public override void Exit(AttributeEntity attributeBase, BattleDatas datas)
    {
        // Must come before base.Exit, which empties SkillCurrent. A skill that Check has found
        // finished is gone by now and is not announced.
        if (attributeBase.Skills?.SkillCurrent is { } skill)
            Facade.CtrlChannel.AnnounceCSAndLua(ConstCtrl.MonsterSkillInterrupt, skill.SkillConfigId);
        base.Exit(attributeBase, datas);
    }
}
