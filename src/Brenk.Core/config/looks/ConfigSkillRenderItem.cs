/*
 * Gathers the looks of one skill, either as an entry of a LookRecords list or read from text
 * through JsonRecord. The text carries only what Members names, so a new record that is read still
 * has "attack_01" as Action and empty effect lists. Reading fills MainBullet in place and appends
 * to the lists, so it needs a fresh record: reading three Points twice leaves six.
 */
namespace Brenk;

/// <summary>How a skill looks: the caster's clip, effects, bullet, camera. In the contest, 0 mostly leaves it to the skill's own row.</summary>
public sealed class ConfigSkillRenderItem : JsonRecord, ILookRecord
{
    /// <summary>
    /// ConfigSkillRender writes the record under this id but, when reading, files it under the
    /// text's key, so the two must agree.
    /// </summary>
    public int Id { get; set; }
    public string? Desc { get; set; }
    public string Action { get; set; } = "attack_01";
    public float AttackTime { get; set; }
    public List<SkillFxConfig> FxList { get; set; } = [];
    public List<SkillFxConfig> HitFxList { get; set; } = [];
    public List<SkillFxConfig> ExtraFxList { get; set; } = [];
    public BulletRenderConfig MainBullet { get; set; } = new();
    public float ExecuteTime { get; set; } = 2;
    public float CastCamShakeDelay { get; set; }
    public int CastCamShakeId { get; set; }
    public float HitCamShakeDelay { get; set; }
    public int HitCamShakeId { get; set; }
    public List<ConfigVec3Point> Points { get; set; } = [];
    public float DamageTipDelay { get; set; }
    public int ActiveSkillBgIndex { get; set; }
    public List<LaterAttackConfig> LaterAttackConfigs { get; set; } = [];
    public List<CamEventConfig> ListCamConfig { get; set; } = [];
    public bool AllShowHit { get; set; }
    public List<SkillEventConfig> EventList { get; set; } = [];
    public int CamShakeIdForHit { get; set; }
    public float CamShakeDelayForHit { get; set; }
    public float PauseTime { get; set; }
    public float ScaleDuration { get; set; }
    public float ScaleFactor { get; set; }
    public float ScaleTimeToMax { get; set; }
    public float ScaleTimeToMin { get; set; }
    public float ExeTime { get; set; }
    public int SkillConfigID { get; set; }
    public float CamFocusFOV { get; set; }
    public float CamFocusDuration { get; set; }
    public float CamFocusDurationExit { get; set; }
    public float CamFocusDurationStay { get; set; }

    /// <summary>
    /// Each name needs a property whose default is not null, or reading skips it. A bool or string
    /// would be skipped too, and SkillFxConfig is no JsonRecord, so reading a filled list of them
    /// would fail at the cast.
    /// </summary>
    protected override string[] Members =>
    [
        nameof(Id), nameof(AttackTime), nameof(ExecuteTime), nameof(MainBullet), nameof(LaterAttackConfigs),
        nameof(ListCamConfig), nameof(Points), nameof(CamShakeIdForHit), nameof(CamShakeDelayForHit), nameof(PauseTime),
        nameof(ScaleDuration), nameof(ScaleFactor), nameof(ScaleTimeToMax), nameof(ScaleTimeToMin), nameof(ExeTime),
        nameof(SkillConfigID), nameof(CamFocusFOV), nameof(CamFocusDuration), nameof(CamFocusDurationExit),
        nameof(CamFocusDurationStay),
    ];
}
