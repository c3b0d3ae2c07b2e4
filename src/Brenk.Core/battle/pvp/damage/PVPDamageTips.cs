namespace Brenk;

/// <summary>The numbers that fly up from whoever is hit.</summary>
static class PVPDamageTips
{
    const int FramesBetween = 10;

    public static void Add(PVPEntity en, int damage, eDamageTextType type, PVPSkillBase? sourceSkill)
    {
        if (sourceSkill is { DamageTipDelay: > 0 })
            PVPRenderCtrl.Instance.ShowPVPDamgeText(UtilBattle.GetFrameByTime(sourceSkill.DamageTipDelay), en, type, damage, sourceSkill);
        else
            en.AddDamageTip(en.ID, damage, type, sourceSkill, eTipType.Damage);
    }

    /// <summary>Some skills show their damage in pieces, one after the other. The last one has what is left over.</summary>
    public static void AddInPieces(PVPEntity en, int damage, eDamageTextType type, int count, PVPSkillBase? sourceSkill)
    {
        if (damage == 0 || !PVPController.IsRender)
            return;

        count = Math.Min(count, PVPSkillBase.MostAtOnce);
        if (count <= 1)
            Add(en, damage, type, sourceSkill);
        for (var i = 1; count > 1 && i <= count; i++)
        {
            var piece = i < count ? damage / count : damage - damage / count * (count - 1);
            PVPRenderCtrl.Instance.ShowPVPDamgeText(FramesBetween * i, en, type, piece, sourceSkill);
        }
    }
}
