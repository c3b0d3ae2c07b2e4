/*
 * Turns a config row into the working values of a skill, with times converted from seconds to
 * frames. Init copies the row and calls LoadRenderConfig last, because the look of an active skill
 * replaces the execute time set before. SkillConfigId and Config must be in place by then, as
 * LoadRenderConfig reads both.
 */
namespace Brenk;

// What its row and its looks say.
public abstract partial class PVESkill
{
    /// <summary>Sets it up from its row, with these seconds for the pause after a cast and for the cast.</summary>
    internal void Init(ConfigItemCfgSkill row, float waitTime, float exeTime)
    {
        LimitCastCount = row.limitOfReleaseTimes;
        FirstCastWaitFrames = UtilBattle.GetFrameByTime(row.skillstartTime);
        Probability = row.probability;
        TriggerType = (eSkillCastType)row.cdType;
        CastType = (eCastType)row.castType;
        SkillType = (eSkillType)row.skillType;
        SkillTriggerType = (eSkillTriggerType)row.skillTriggerType;
        DamageType = (eAttackDamageType)row.damageType;
        // Appends to what is there, so a second Init on the same skill would double the points.
        Points.AddRange(row.cdPoint ?? []);

        ConfigWaitFrame = UtilBattle.GetFrameByTime(waitTime);
        ConfigExecuteFrame = UtilBattle.GetFrameByTime(exeTime);
        WaitFrame = ConfigWaitFrame;
        ExecuteFrame = ConfigExecuteFrame;
        // A hundredth of the full time, rounded down: 250 frames give 2, fewer than 100 give 0.
        MinWaitTime = UtilBattle.MathFloor(WaitFrame * 0.01f);
        MinExecuteFrame = UtilBattle.MathFloor(ExecuteFrame * 0.01f);

        TargetConfigId = row.target;
        // Without a target row the number is 0; with target 0 it is left as it was.
        if (row.target != 0)
            TargetNumber = ConfigMgr.GetTargetConfig().GetItem(row.target)?.num ?? 0;

        ConfigAtkCount = row.count;
        atkCountTrigger = row.atkCountTrigger;
        atkCountType = (eAttackCountTrigger)row.atkCountType;
        // With CastAnotherSkillForEveryType and an atkCountTrigger of 3, casts 3, 6 and 9 go to
        // this skill if it finds a target.
        if (atkCountType is eAttackCountTrigger.CastAnotherSkill or eAttackCountTrigger.CastAnotherSkillWithCount
            or eAttackCountTrigger.CastAnotherSkillForEveryType)
            OtherSkill = SkillMgr.Instance.GetSkill(row.atkCountSkill);

        LoadRenderConfig();
    }

    /// <summary>Reads how it looks, and how long it takes to look so.</summary>
    public void LoadRenderConfig()
    {
        RenderConfig = UtilBattle.GetPVE_SkillRenderConfig(SkillConfigId);
        if (RenderConfig is not { } look)
        {
            AnimationName = Config?.action ?? "";
            CamShakeIdForCast = Config?.cameraShakeID ?? 0;
            if (CamShakeIdForCast != 0)
                CamShakeDelayForCast = ConfigMgr.GetCameraShakeConfig().GetItem(CamShakeIdForCast)?.delayTime ?? 0;
            return;
        }

        AnimationName = look.Action;
        // SetClip multiplies this by RenderFactor to get the frames until the owner is idle again.
        ConfigAnimTime = look.AttackTime;
        // Other skills keep the execute time that was passed to Init.
        if (IsActive)
        {
            ConfigExecuteFrame = UtilBattle.GetFrameByTime(look.ExecuteTime);
            ExecuteFrame = ConfigExecuteFrame;
        }

        CamShakeIdForCast = look.CastCamShakeId;
        CamShakeDelayForCast = look.CastCamShakeDelay;
        CamShakeIdForHit = look.HitCamShakeId;
        CamShakeDelayForHit = look.HitCamShakeDelay;
    }
}
