namespace Brenk;

/// <summary>What the bars of each kind are made of: a template, and the colours of their layers from the last to the first.</summary>
sealed record HpLook(string Path, params string[] Layers)
{
    static readonly HpLook Small = new(ConstString.NormalHpBar, "fb_small_blood_1");

    static readonly Dictionary<eHpType, HpLook> Looks = new()
    {
        [eHpType.Elite] = new(ConstString.EliteHpBar, "fb_elite_blood_1"),
        [eHpType.Boss] = new(ConstString.BossHpBar, "fb_boss_blood_1", "fb_boss_blood_2", "fb_boss_blood_3", "fb_boss_blood_4", "fb_boss_blood_5"),
        [eHpType.NPC] = new(ConstString.NPCHpBar, "zhongdian_xl2"),
        [eHpType.PVP] = new(ConstString.PVPHpBar, "Img_pvpxl_lan"),
        [eHpType.Special] = new(ConstString.SpecialHpBar, "specia_blood_sld"),
    };

    static readonly HpLook Defender = Looks[eHpType.PVP] with { Layers = ["Img_pvpxl_hong"] };

    /// <summary>Only in the contest the sides have colours of their own.</summary>
    public static HpLook Of(eHpType type, eBattleSide side = eBattleSide.Attack) =>
        type == eHpType.PVP && side == eBattleSide.Defense ? Defender : Looks.GetValueOrDefault(type, Small);

    // How much defence it takes for the first, the second and the third sign of it.
    static readonly int[] Thick = [1, 68, 81];

    /// <summary>"" for those without defence.</summary>
    public static string Defence(int physical, int magic)
    {
        var level = Thick.Count(limit => limit <= Math.Max(physical, magic));
        return level == 0 ? "" : $"tj_icon_{(physical >= magic ? "wk" : "mk")}_{level}";
    }
}
