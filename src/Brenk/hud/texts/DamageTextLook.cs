namespace Brenk;

/// <summary>How each kind of number looks and what is written with it. The names are those of its pools.</summary>
sealed record DamageTextLook(string Pool, string Template, string Before = "", bool HasNumber = true)
{
    static readonly Dictionary<eDamageTextType, DamageTextLook> Looks = new()
    {
        [eDamageTextType.Normal] = new("DamageText", "DamageNormal"),
        [eDamageTextType.PVPNormal] = new("DamageTextPVPNormal", "DamagePVPNormal", "-"),
        [eDamageTextType.PVPCrit] = new("DamageTextPVPCrit", "DamagePVPCrit", "-"),
        [eDamageTextType.Total] = new("DamageTextTotal", "DamageTotal"),
        [eDamageTextType.TotalPlus] = new("DamageTextTotalPlus", "DamageTotal_02"),
        [eDamageTextType.PVPSkill] = new("DamageTextPVPSkill", "DamagePVPNormal_02", "-"),
        [eDamageTextType.PVPNormalNew] = new("DamageTextPVPNormalNew", "DamagePVPNormal_02", "-"),
        [eDamageTextType.PVPCritNew] = new("DamageTextPVPCritNew", "DamagePVPCrit_02"),
        [eDamageTextType.PVECrit] = new("DamageTextCrit", "DamageCrit", "暴击 "),
        [eDamageTextType.PVETalent] = new("DamageTextTalent", "DamageTalent"),
        [eDamageTextType.PVEByCount] = new("DamageTextByCount", "DamageByCount"),
        [eDamageTextType.PVETrueDamage] = new("DamageTextByTrueDamage", "DamageTrue", "破甲 "),
        [eDamageTextType.BuffDamage] = new("DamageTextBuff", "DamageBuff", "-"),
        [eDamageTextType.PVPAddHpText] = new("PVPAddHpText", "PVPAddHpText", "+"),
        [eDamageTextType.Dodge] = new("DodgeText", "DodgeText", HasNumber: false),
        [eDamageTextType.ArtifactSkill] = new("DamageTextByArtifact", "DamageCrit", "-"),
        [eDamageTextType.PVPProbability] = new("DamageTextPVPProbability", "DamagePVPNormal", "-"),
        [eDamageTextType.PVPProbabilityCrit] = new("DamageTextPVPProbabilityCrit", "DamagePVPCrit", "-"),
        [eDamageTextType.PVPSkillCrit] = new("DamageTextPVPSkillCrit", "DamagePVPCrit_02", "-"),
        [eDamageTextType.Guard] = new("GuardText", "GuardText", HasNumber: false),
        [eDamageTextType.PVPSkillTotal] = new("DamageTextPVPSkillTotal", "DamagePVPTotal", "-"),
    };

    public string Path => $"Battle/UI/{Template}.tmpl";

    public static DamageTextLook? Of(eDamageTextType type) => Looks.GetValueOrDefault(type);
}
