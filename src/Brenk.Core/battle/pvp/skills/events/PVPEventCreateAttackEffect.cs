/*
 * Shows the effects of an attack in a single run and is then done. OnRunEvent decides how many
 * targets get one, and CreateAttackEffect builds each from the config object if there is one,
 * otherwise from the effect id.
 */
namespace Brenk;

/// <summary>What is seen of the attack before anything flies.</summary>
public sealed class PVPEventCreateAttackEffect : PVPEvent
{
    // Kinds of skills and effects.
    const int Trick = 5;
    const int AtEachTarget = 2;

    readonly int mIdEffect;
    readonly SkillFxConfig? mFxConfig;

    public PVPEventCreateAttackEffect(int startFrame, int idEffect) : base(startFrame) => mIdEffect = idEffect;
    /// <summary>
    /// It begins at 0, which RenderFactor cannot change. A startFrame of 10 in the constructor
    /// above becomes 5 at a factor of 0.5.
    /// </summary>
    public PVPEventCreateAttackEffect(SkillFxConfig fxConfig) : base(0) => mFxConfig = fxConfig;

    /// <summary>It comes sooner in a faster attack.</summary>
    public override int StartFrame => (int)(Owner.RenderFactor * base.StartFrame);

    protected override bool OnRunEvent(PVPEntity entity, List<int> targetList, int frameSinceEventStart, PVPDatas datas)
    {
        // With three targets, a ChaseType of 2 gives three effects, and any other gives one, at
        // the first target. An effect known only by its id has no config here, so it is shown once
        // at most. Without targets nothing is shown.
        var count = mFxConfig?.ChaseType == AtEachTarget ? targetList.Count : Math.Min(targetList.Count, 1);
        for (var i = 0; i < count; i++)
            CreateAttackEffect(entity, datas.Get(targetList[i]), Owner, mIdEffect, mFxConfig);
        return true;
    }

    public static void CreateAttackEffect(PVPEntity? atk, PVPEntity? def, PVPSkillBase skill, int idEffect, SkillFxConfig? fxConfig)
    {
        var controller = PVPController.Instance;
        // Without rendering, or when no effect is found, it leaves before anything is made.
        if (!PVPController.IsRender || (fxConfig != null ? controller.GetEffectAttrFxConfig(fxConfig) : controller.GetEffectAttrById(idEffect)) is not { } effect)
            return;

        if (skill.SkillType == Trick && def == null && effect.chaseType is 1 or 2 or 8)
        {
            Logger.LogInfo($"没有特效要求的目标：取消显示{effect.BaseData.Path}");
            return;
        }

        controller.CreateBattleEffect(effect, atk, def, default, skill, skill.IsNormalSkill ? skill.RenderFactor : 1);
        if (def != null)
            effect.BaseData.TargetPosition = def.BaseData.Position;
        if (atk != null)
            effect.AttackerId = atk.ID;
    }
}
