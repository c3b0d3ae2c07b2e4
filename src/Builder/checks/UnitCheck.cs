/*
 * Gives the checks for particular kinds of units their common tools, each of which tells a problem
 * to the shared Output and lets the caller go on. Pictures are sought in content, where the author
 * works, and models in output, where they are built. Skill rows come from the shared Tables: Trick
 * and Attack pass over a row that they cannot get, and Skills is the one that tells of a missing
 * row. The answer of HasModel is what Skills expects as hasModel.
 */
using System.Text.Json;

namespace Builder;

/// <summary>What every unit needs, whichever battle it is for: words, a picture, a model and skills.</summary>
abstract class UnitCheck(string content, string output, Tables tables, HashSet<string>? texts, Output into)
{
    protected string Content => content;
    protected string Built => output;
    protected Tables Tables => tables;
    protected Output Into => into;

    /// <summary>What the tea book shows of each.</summary>
    protected void Introduction(string file, int id, string name)
    {
        // Unit 2006 needs its name as a text key, a text "story2006" and the picture
        // Art/ui/head_2006.png.
        Text(file, id, name);
        Text(file, id, $"story{id}");
        Picture(file, id, $"head_{id}");
    }

    protected void Text(string file, int id, string key)
    {
        // Without a set of texts the comparison is null, not false, and nothing is told.
        if (texts?.Contains(key) == false)
            into.Problem(file, $"{id}", $"there is no text \"{key}\" in Lua/Lua/Data");
    }

    protected void Picture(string file, int id, string name)
    {
        if (!File.Exists(Path.Combine(content, $"Art/ui/{name}.png")))
            into.Problem(file, $"{id}", $"there is no Art/ui/{name}.png");
    }

    protected bool HasModel(string file, int id, string needed)
    {
        var exists = File.Exists(Path.Combine(output, needed));
        if (!exists)
            into.Problem(file, $"{id}", $"there is no {needed}: a recipe \"{id}\" in Art/models.json makes it");
        return exists;
    }

    /// <summary>Its row in CfgSkill, if it has one that can be read.</summary>
    protected JsonElement? Skill(int id) => tables.Row("CfgSkill", id) is { ValueKind: JsonValueKind.Object } row ? row : null;

    protected void Trick(string file, int unit, string which, int skill)
    {
        if (Skill(skill) is { } row && !SkillCheck.IsTrick(row))
            into.Problem(file, $"{unit}", $"{which}, {skill}, is no trick: its skillTriggerType in CfgSkill is not {(int)Brenk.eSkillTriggerType.Active}");
    }

    protected void Attack(string file, int unit, string which, int skill, params ReadOnlySpan<string> needed)
    {
        if (Skill(skill) is not { } row)
            return;

        foreach (var field in needed)
        {
            // A field that is absent or holds no number counts as 0, so it is told as well.
            if (Tables.Number(row, field) <= 0)
                into.Problem(file, $"{unit}", $"{which}, {skill}, does nothing: its {field} in CfgSkill is not above 0");
        }
    }

    /// <summary>Whether their rows are there, and the clips that these name.</summary>
    protected void Skills(string file, int id, bool hasModel, IEnumerable<int> skills)
    {
        // The clips are read once for all skills. When they are null, only the look at the clips
        // is left out, and the rows are still checked.
        var clips = hasModel ? Clips($"Model/{id}.glb") : null;
        foreach (var skill in skills.Distinct())
        {
            // Null means that the table was read and lacks the row. An unreadable table gives a
            // value of no kind instead, which is why the next branch asks for an object first:
            // TryGetProperty throws on anything else.
            if (tables.Row("CfgSkill", skill) is not { } row)
                into.Problem(file, $"{id}", $"there is no row {skill} in CfgSkill");
            else if (clips != null && row.ValueKind == JsonValueKind.Object && row.TryGetProperty("action", out var action) && $"{action}" != "" && !clips.Contains(action.ToString()))
                into.Problem("Config/Json/Gen/CfgSkill.txt", $"{skill}", $"action: the model {id} has no clip \"{action}\", {(clips.Count > 0 ? $"only {string.Join(", ", clips)}" : "and none that has a name")}");
        }
    }

    /// <summary>Null when there is no such model, or none that can be read: that has been told already.</summary>
    List<string>? Clips(string model)
    {
        try
        {
            // An empty list is not null: if the model has no named clip, each action that a skill
            // names is a problem.
            return File.Exists(Path.Combine(output, model)) ? References.PartsOfModel(output, model, "animations") : null;
        }
        catch (FormatException)
        {
            return null;
        }
    }
}
