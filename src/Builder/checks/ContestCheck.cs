/*
 * Checks the spirits and the trays of the tea contest against the tables, texts, models and the
 * line-up screen. All reads the spirits first, since the trays name them by id, and then asks of
 * each rival, which is any tray but one's own, that the screen has the signs to choose it. The
 * tests of a single unit come from UnitCheck, which NightCheck builds on too.
 */
using Brenk;

namespace Builder;

/// <summary>Looks whether all is there that the tea contest needs of its spirits and rivals.</summary>
sealed class ContestCheck(string content, string output, Tables tables, HashSet<string>? texts, Output into)
    : UnitCheck(content, output, tables, texts, into)
{
    const string SpiritFile = "Numbers/spirits.json", TrayFile = "Numbers/trays.json";
    const string LineUp = "UI/Lineup/LineupPanel.tmpl";

    public void All()
    {
        // An id may stand here without a usable row, as null. It is not checked then, but still
        // counts as there when a tray names it.
        var spirits = RowFile.ById<Spirit>(Content, SpiritFile, Into);
        foreach (var spirit in spirits.Values.OfType<Spirit>())
            Spirit(spirit);

        var trays = RowFile.Read<Tray>(Content, TrayFile, "id", Into);
        if (trays.Count < 2)
            Into.Problem(TrayFile, "1", "there is no such row, and so no rival");
        foreach (var tray in trays)
        {
            if (tray.Id != Tray.Own)
                Text(TrayFile, tray.Id, tray.Name);
            // A 0 in a tray is passed over, not looked up as a spirit.
            foreach (var id in tray.Spirits.Where(id => id != 0 && !spirits.ContainsKey($"{id}")))
                Into.Problem(TrayFile, $"{tray.Id}", $"there is no spirit {id}");
        }

        var lineUp = Path.Combine(Built, LineUp);
        // Without the screen's file nothing is found in the empty text, so each rival is remarked
        // on with all three signs.
        var signs = File.Exists(lineUp) ? File.ReadAllText(lineUp) : "";
        foreach (var tray in trays.Where(tray => tray.Id != Tray.Own))
        {
            // The quotes belong to what is searched for: otherwise btn_foe1 would be found within
            // btn_foe12.
            string[] lacking = [.. new[] { $"btn_foe{tray.Id}", $"txt_foe{tray.Id}", $"img_foe{tray.Id}on" }.Where(sign => !signs.Contains($"\"{sign}\""))];
            if (lacking.Length > 0)
                Into.Remark($"{TrayFile}: {tray.Id}: nobody can choose this rival until {LineUp} has {string.Join(" and ", lacking)}");
        }
    }

    void Spirit(Spirit spirit)
    {
        var id = spirit.Id;
        Introduction(SpiritFile, id, spirit.Name);
        Skills(SpiritFile, id, HasModel(SpiritFile, id, $"Battle/Role/{id}.tmpl"), spirit.Skills);
        // The last skill counts as the trick, so the order of the list matters. An empty list does
        // not match and is passed over.
        if (spirit.Skills is [.., var last])
        {
            Trick(SpiritFile, id, "skills: the last one", last);
            if (Skill(last) is { } trick && SkillCheck.IsTrick(trick))
                Attack(SpiritFile, id, "skills: the last one", last, SkillCheck.NeedsInContest(trick));
        }

        // It strikes at whom it walks to. Only this kind of blow chooses by itself.
        var attack = Array.Find(spirit.Skills, skill => Skill(skill) is { } row && Tables.Number(row, "skillTriggerType") == (int)eSkillTriggerType.NormalSkill);
        // Find gives 0 when no skill fits. That is told only if all skills have their rows, for a
        // skill without one might be the attack. An empty list passes that test and is told.
        if (attack > 0)
            Attack(SpiritFile, id, "skills: its attack", attack, Tables.Number(Skill(attack)!.Value, "type") == (int)eSkill.PVPSkillSpecialAttack ? ["attackRange", "target"] : ["attackRange"]);
        else if (Array.TrueForAll(spirit.Skills, skill => Skill(skill) != null))
            Into.Problem(SpiritFile, $"{id}", "skills: none is its attack: that has the skillTriggerType 0 in CfgSkill");

        if (Tables.Row("CfgRestraint", spirit.Camp) == null)
            Into.Problem(SpiritFile, $"{id}", $"camp: there is no row {spirit.Camp} in CfgRestraint");
        else
            Text(SpiritFile, id, $"camp{spirit.Camp}");
    }
}
