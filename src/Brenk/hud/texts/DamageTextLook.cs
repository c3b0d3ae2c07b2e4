/*
 * Keeps one fixed look for each kind of number and answers what depends on it: template path,
 * written text and needed area. DamageTextMgr takes the pool's name from here, while DamageText
 * reads the path, the seconds and the text. All looks are built once and shared, so nothing about
 * a single hit belongs in them.
 */
namespace Brenk;

/// <summary>
/// How each kind of number looks and what is written with it. The names are those of its pools; a word stands in the tables'
/// language. The height is what its template gives it on the screen, and the seconds are those of its clip.
/// </summary>
sealed record DamageTextLook(string Pool, string Template, string Sign = "", string Word = "", bool HasNumber = true, float Height = 22, float Seconds = 0.65f)
{
    const float Critical = 26, Trick = 30, Sum = 44;
    const float SecondsOfSum = 1.2f, SecondsOfTotal = 1.8f;

    /// <summary>Of a number's height, for each of its digits and signs.</summary>
    const float WidthOfSign = 0.72f;

    /// <summary>
    /// Kinds may share a template and still have pools of their own, as PVPSkill and PVPNormalNew
    /// do. A new kind needs an entry before it can be shown.
    /// </summary>
    static readonly Dictionary<eDamageTextType, DamageTextLook> Looks = new()
    {
        [eDamageTextType.Normal] = new("DamageText", "DamageNormal"),
        [eDamageTextType.PVPNormal] = new("DamageTextPVPNormal", "DamagePVPNormal", "-"),
        [eDamageTextType.PVPCrit] = new("DamageTextPVPCrit", "DamagePVPCrit", "-", Height: Critical),
        [eDamageTextType.Total] = new("DamageTextTotal", "DamageTotal", Seconds: SecondsOfTotal),
        [eDamageTextType.TotalPlus] = new("DamageTextTotalPlus", "DamageTotal_02", Seconds: SecondsOfTotal),
        [eDamageTextType.PVPSkill] = new("DamageTextPVPSkill", "DamagePVPNormal_02", "-", Height: Trick),
        [eDamageTextType.PVPNormalNew] = new("DamageTextPVPNormalNew", "DamagePVPNormal_02", "-", Height: Trick),
        [eDamageTextType.PVPCritNew] = new("DamageTextPVPCritNew", "DamagePVPCrit_02", Height: Trick),
        [eDamageTextType.PVECrit] = new("DamageTextCrit", "DamageCrit", Word: "暴击", Seconds: TableWords.Seconds),
        [eDamageTextType.PVETalent] = new("DamageTextTalent", "DamageTalent"),
        [eDamageTextType.PVEByCount] = new("DamageTextByCount", "DamageByCount"),
        [eDamageTextType.PVETrueDamage] = new("DamageTextByTrueDamage", "DamageTrue", Word: "破甲", Seconds: TableWords.Seconds),
        [eDamageTextType.BuffDamage] = new("DamageTextBuff", "DamageBuff", "-"),
        [eDamageTextType.PVPAddHpText] = new("PVPAddHpText", "PVPAddHpText", "+", Height: Trick),
        [eDamageTextType.Dodge] = new("DodgeText", "DodgeText", HasNumber: false, Seconds: TableWords.Seconds),
        [eDamageTextType.ArtifactSkill] = new("DamageTextByArtifact", "DamageCrit", "-", Seconds: TableWords.Seconds),
        [eDamageTextType.PVPProbability] = new("DamageTextPVPProbability", "DamagePVPNormal", "-"),
        [eDamageTextType.PVPProbabilityCrit] = new("DamageTextPVPProbabilityCrit", "DamagePVPCrit", "-", Height: Critical),
        [eDamageTextType.PVPSkillCrit] = new("DamageTextPVPSkillCrit", "DamagePVPCrit_02", "-", Height: Trick),
        [eDamageTextType.Guard] = new("GuardText", "GuardText", HasNumber: false, Seconds: TableWords.Seconds),
        [eDamageTextType.PVPSkillTotal] = new("DamageTextPVPSkillTotal", "DamagePVPTotal", "-", Height: Sum, Seconds: SecondsOfSum),
    };

    public string Path => $"Battle/UI/{Template}.tmpl";

    /// <summary>
    /// Null for a kind without an entry. DamageTextMgr.UpdateLogic logs that and skips the number,
    /// but ShowTotal and DamageText.Look count on an entry, so the two total kinds must stay in the
    /// table.
    /// </summary>
    public static DamageTextLook? Of(eDamageTextType type) => Looks.GetValueOrDefault(type);

    /// <summary>
    /// A word replaces the sign: 120 becomes "-120" for PVPCrit, but word, space and "120" for
    /// PVECrit.
    /// </summary>
    public string Write(int number) => Word == "" ? $"{Sign}{number}" : $"{TableWords.Say(Word)} {number}";

    /// <summary>What it takes on the screen.</summary>
    public Vector2 Area(int number)
    {
        // Kinds such as Dodge show only a word, so the number has no say in their size.
        if (!HasNumber)
            return TableWords.Area;

        var signs = Sign.Length;
        // Each division drops one digit: 120, 12, 1, then 0, which makes three.
        for (var rest = number; rest != 0; rest /= 10)
            signs++;
        // For PVPCrit and 120 that is one sign and three digits: 4 * 26 * 0.72 = 74.88 wide and 26
        // high. A word adds its width, but doesn't change the height.
        return new Vector2(signs * Height * WidthOfSign + (Word == "" ? 0 : TableWords.Area.X), Height);
    }
}
