namespace Brenk;

// How it looks.
public abstract partial class PVPSkillBase
{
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

    ConfigSkillRenderItem? mRenderConfig;
    public ConfigSkillRenderItem? GetRenderConfig() => mRenderConfig ??= UtilBattle.GetPVP_SkillRenderConfig(SkillConfigId);
    public BulletRenderConfig? GetMainBulletRenderData() => GetRenderConfig()?.MainBullet;
    public int GetMainBulletHangPoint() => GetMainBulletRenderData()?.Point ?? ConfigMgr.GetBulletConfig().GetItem(Config?.buttleId ?? 0)?.point ?? 2;
}
