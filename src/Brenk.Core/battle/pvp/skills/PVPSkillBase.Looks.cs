/*
 * Holds how a skill is shown and works out its timing from two sources, its render config and its
 * row. Init calls LoadRenderConfig before CreateEvent, which asks GetRenderConfig where to take
 * the caster's effects from. The frames set here are the base that RefreshAttackSpeed later
 * scales.
 */
namespace Brenk;

// How it looks.
public abstract partial class PVPSkillBase
{
    protected const int ShotPoint = 1;
    protected const int HitPoint = 2;

    /// <summary>
    /// Stays null if the skill has no looks, and the getters below pass that on.
    /// </summary>
    ConfigSkillRenderItem? mRenderConfig;

    public string ConfigSkillName { get; set; } = "";
    public virtual string GetSkillAnimName() => ConfigSkillName;
    public float AnimTime { get; set; }

    /// <summary>How much longer its clip and its effects take than in their rows.</summary>
    public float RenderFactor { get; set; } = 1;
    public float DamageTipDelay { get; set; }
    public int ActiveSkillBgIndex { get; set; }
    public int CamShakeIdForCast { get; set; }
    public float CamShakeDelayForCast { get; set; }
    public int CamShakeIdForHit { get; set; }
    public float CamShakeDelayForHit { get; set; }

    /// <summary>Seconds of the half pause.</summary>
    public float PauseTime { get; set; } = 3;
    public float ScaleTimeToMax { get; set; }
    public float ScaleTimeToMin { get; set; }
    public float ScaleDuration { get; set; }
    public float ScaleFactor { get; set; }

    public override ConfigSkillRenderItem? GetRenderConfig() => mRenderConfig;
    public List<CamEventConfig>? GetCamConfig() => mRenderConfig?.ListCamConfig;
    public BulletRenderConfig? GetMainBulletRenderData() => mRenderConfig?.MainBullet;
    /// <summary>
    /// Asks the looks, then the bullet's row, then falls back to HitPoint. A 0 in the looks counts
    /// as an answer.
    /// </summary>
    public int GetMainBulletHangPoint() => GetMainBulletRenderData()?.Point ?? ConfigMgr.GetBulletConfig().GetItem(Row.buttleId)?.point ?? HitPoint;

    void LoadRenderConfig()
    {
        mRenderConfig = UtilBattle.GetPVP_SkillRenderConfig(SkillConfigId);
        // The stand-by item only fills the values below. mRenderConfig stays null, so CreateEvent
        // still turns to the effects of the row.
        var look = mRenderConfig ?? new ConfigSkillRenderItem { Action = Row.action ?? "" };
        ConfigSkillName = look.Action;
        AnimTime = look.AttackTime;
        // Unlike the shake for a hit, this one has no fallback in the row.
        CamShakeIdForCast = look.CastCamShakeId;
        CamShakeDelayForCast = look.CastCamShakeDelay;
        DamageTipDelay = look.DamageTipDelay;

        // What the looks leave out is in the row.
        ActiveSkillBgIndex = look.ActiveSkillBgIndex != 0 ? look.ActiveSkillBgIndex : Row.ActiveSkillBgIndex;
        CamShakeIdForHit = look.CamShakeIdForHit != 0 ? look.CamShakeIdForHit : Row.CamShakeIdForHit;
        CamShakeDelayForHit = Or(look.CamShakeDelayForHit, Row.CamShakeDelayForHit);
        ScaleDuration = Or(look.ScaleDuration, Row.scaleDuration);
        ScaleFactor = Or(look.ScaleFactor, Row.scaleFactor);
        ScaleTimeToMax = Or(look.ScaleTimeToMax, Row.scaleTimeToMax);
        ScaleTimeToMin = Or(look.ScaleTimeToMin, Row.scaleTimeToMin);
        PauseTime = Or(look.PauseTime, 3);

        // The clip may want another share of the same time.
        var execute = look.ExeTime > 0 ? look.ExeTime : Row.implementTime;
        ExecuteFrame = ConfigExecuteFrame = UtilBattle.GetFrameByTime(execute);
        // Keeps the sum: with waitTime 1, implementTime 0.3 and ExeTime 0.5, it waits 0.8, and
        // both ways take 1.3 seconds.
        WaitFrame = ConfigWaitFrame = UtilBattle.GetFrameByTime(look.ExeTime > 0 ? Row.waitTime + Row.implementTime - execute : Row.waitTime);
        // Holds back the first cast only; AddCastFrame sets it to 0.
        mInitCastFrame = UtilBattle.GetFrameByTime(Row.skillstartTime);

        // 0 means not given, so the looks cannot override a row's value with 0.
        static float Or(float value, float other) => value != 0 ? value : other;
    }
}
