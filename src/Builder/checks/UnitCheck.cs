using System.Text.Json;
using System.Text.RegularExpressions;

namespace Builder;

/// <summary>Looks whether all is there that a night needs of the towers and guests on its map. Others may still be unfinished.</summary>
sealed partial class UnitCheck(string content, string output, TableCheck tables, HashSet<string>? texts, Output into)
{
    const string TowerFile = "Numbers/towers.json", GuestFile = "Numbers/enemies.json", MapFile = "Numbers/maps.json";
    const string SpiritFile = "Numbers/spirits.json", TrayFile = "Numbers/trays.json";
    const string LineUp = "UI/Lineup/LineupPanel.tmpl";

    public void All()
    {
        var maps = Map.LoadAll(content);
        foreach (var map in maps)
        {
            Text(MapFile, map.Id, map.Name);
            Picture(MapFile, map.Id, $"map_{map.Id}");
        }

        var towers = JsonFile.Read<Tower[]>(Path.Combine(content, TowerFile)).ToDictionary(tower => tower.Id);
        foreach (var (id, map) in Named(maps, map => map.Towers.Append(map.First.Tower)))
        {
            if (towers.TryGetValue(id, out var tower))
                Tower(tower);
            else
                into.Problem(MapFile, $"{map}", $"there is no tower {id}");
        }

        var guests = JsonFile.Read<Guest[]>(Path.Combine(content, GuestFile)).ToDictionary(guest => guest.Id);
        foreach (var (id, map) in Named(maps, map => map.Waves.SelectMany(wave => wave.Groups).Select(group => group.Enemy)))
        {
            if (guests.TryGetValue(id, out var guest))
                Guest(guest);
            else
                into.Problem(MapFile, $"{map}", $"there is no guest {id}");
        }

        foreach (var (table, field) in (ReadOnlySpan<(string, string)>)[("CfgSummon", "monster"), ("CfgBossSummonMonster", "monster"), ("CfgBullet", "dropSpawnMonsterID")])
        {
            foreach (var (row, id) in tables.Numbers(table, field).Where(named => !guests.ContainsKey(named.Number)))
                into.Problem(GameTable.FileOf(table), row, $"{field}: there is no guest {id}");
        }

        Speakers(id => towers.ContainsKey(id) || guests.ContainsKey(id));
        Contest();
        Words("CfgSkill", "name", TableCheck.IsTrick);
        Words("CfgBuff", "tip", _ => true);
    }

    void Speakers(Func<int, bool> isThere)
    {
        const string Scenes = "Lua/Lua/Module/BattlePVE/Scenes.lua";

        var file = Path.Combine(output, Scenes);
        var text = System.IO.File.Exists(file) ? System.IO.File.ReadAllText(file) : "";
        foreach (var speaker in Speaker().Matches(text).Where(speaker => !isThere(int.Parse(speaker.Groups[1].ValueSpan))))
            into.Problem(Scenes, $"line {TextCheck.LineOf(speaker, text)}", $"speaker: there is no tower or guest {speaker.Groups[1]}");
    }

    // They are shown as they are unless a text has them for its key.
    void Words(string table, string field, Func<JsonElement, bool> isShown)
    {
        var lacking = tables.Words(table, field, isShown).Where(word => texts?.Contains(word) == false).Order(StringComparer.Ordinal).ToList();
        if (lacking.Count > 0)
            into.Remark($"{GameTable.FileOf(table)}: no language has a text for the {field} of {lacking.Count} rows, so all see {string.Join(", ", lacking.Take(8))}{(lacking.Count > 8 ? ", …" : "")}");
    }

    void Contest()
    {
        if (!System.IO.File.Exists(Path.Combine(content, SpiritFile)))
            return;

        var spirits = JsonFile.Read<Spirit[]>(Path.Combine(content, SpiritFile));
        foreach (var spirit in spirits)
            Spirit(spirit);

        var trays = JsonFile.Read<Tray[]>(Path.Combine(content, TrayFile));
        foreach (var tray in trays)
        {
            if (tray.Id != Tray.Own)
                Text(TrayFile, tray.Id, tray.Name);
            foreach (var id in tray.Spirits.Where(id => id != 0 && !spirits.Any(spirit => spirit.Id == id)))
                into.Problem(TrayFile, $"{tray.Id}", $"there is no spirit {id}");
        }

        var lineUp = Path.Combine(output, LineUp);
        var signs = System.IO.File.Exists(lineUp) ? System.IO.File.ReadAllText(lineUp) : "";
        foreach (var tray in trays.Where(tray => tray.Id != Tray.Own))
        {
            string[] lacking = [.. new[] { $"btn_foe{tray.Id}", $"txt_foe{tray.Id}", $"img_foe{tray.Id}on" }.Where(sign => !signs.Contains($"\"{sign}\""))];
            if (lacking.Length > 0)
                into.Remark($"{TrayFile}: {tray.Id}: nobody can choose this rival until {LineUp} has {string.Join(" and ", lacking)}");
        }
    }

    void Spirit(Spirit spirit)
    {
        var id = spirit.Id;
        Text(SpiritFile, id, spirit.Name);
        Text(SpiritFile, id, $"story{id}");
        Picture(SpiritFile, id, $"head_{id}");
        Skills(SpiritFile, id, File(SpiritFile, id, $"Battle/Role/{id}.tmpl"), spirit.Skills);
        if (spirit.Skills is [var attack, .., var last])
        {
            Attack(SpiritFile, id, "skills: the first one", attack);
            Trick(SpiritFile, id, "skills: the last one", last);
        }

        if (tables.Row("CfgRestraint", spirit.Camp) == null)
            into.Problem(SpiritFile, $"{id}", $"camp: there is no row {spirit.Camp} in CfgRestraint");
    }

    void Trick(string file, int unit, string which, int skill)
    {
        if (tables.Row("CfgSkill", skill) is { ValueKind: JsonValueKind.Object } row && !TableCheck.IsTrick(row))
            into.Problem(file, $"{unit}", $"{which}, {skill}, is no trick: its skillTriggerType in CfgSkill is not {(int)Brenk.eSkillTriggerType.Active}");
    }

    void Attack(string file, int unit, string which, int skill)
    {
        if (tables.Row("CfgSkill", skill) is { ValueKind: JsonValueKind.Object } row && TableCheck.Number(row, "attackRange") <= 0)
            into.Problem(file, $"{unit}", $"{which}, {skill}, reaches nobody: its attackRange in CfgSkill is not above 0");
    }

    /// <summary>Each once, with the first map that names it.</summary>
    static IEnumerable<(int Id, int Map)> Named(Map[] maps, Func<Map, IEnumerable<int>> ids) =>
        maps.SelectMany(map => ids(map).Select(id => (Id: id, Map: map.Id))).DistinctBy(named => named.Id);

    void Tower(Tower tower)
    {
        var id = tower.Id;
        Text(TowerFile, id, tower.Name);
        Text(TowerFile, id, $"use{id}");
        Text(TowerFile, id, $"story{id}");
        Picture(TowerFile, id, $"head_{id}");
        Skills(TowerFile, id, File(TowerFile, id, $"Battle/Constellation/{id}.tmpl"), tower.Normal.Append(tower.Trick));
        Trick(TowerFile, id, "trick", tower.Trick);
        foreach (var skill in tower.Normal.Distinct())
            Attack(TowerFile, id, "normal", skill);
    }

    /// <summary>Whether their rows are there, and the clips that these name.</summary>
    void Skills(string file, int id, bool hasModel, IEnumerable<int> skills)
    {
        var clips = hasModel ? Clips($"Model/{id}.glb") : null;
        foreach (var skill in skills.Distinct())
        {
            if (tables.Row("CfgSkill", skill) is not { } row)
                into.Problem(file, $"{id}", $"there is no row {skill} in CfgSkill");
            else if (clips != null && row.TryGetProperty("action", out var action) && !clips.Contains(action.ToString()))
                into.Problem("Config/Json/Gen/CfgSkill.txt", $"{skill}", $"action: the model {id} has no clip \"{action}\", only {string.Join(", ", clips)}");
        }
    }

    /// <summary>Null when there is no such model, or none that can be read: that has been told already.</summary>
    List<string>? Clips(string model)
    {
        try
        {
            return System.IO.File.Exists(Path.Combine(output, model)) ? References.PartsOfModel(output, model, "animations") : null;
        }
        catch (FormatException)
        {
            return null;
        }
    }

    void Guest(Guest guest)
    {
        var id = guest.Id;
        Text(GuestFile, id, guest.Name);
        Text(GuestFile, id, $"why{id}");
        Text(GuestFile, id, $"story{id}");
        Picture(GuestFile, id, $"head_{id}");
        File(GuestFile, id, $"Battle/Role/{id}.tmpl");
        Sound(id, "deadSound", guest.DeadSound);
        if (guest.HurtSound > 0)
            Sound(id, "hurtSound", guest.HurtSound);
        if (guest.Skill > 0 && tables.Row("CfgSkill", guest.Skill) == null)
            into.Problem(GuestFile, $"{id}", $"there is no row {guest.Skill} in CfgSkill");
    }

    void Sound(int guest, string field, int sound)
    {
        if (tables.Row("CfgAudio", sound) == null)
            into.Problem(GuestFile, $"{guest}", $"{field}: there is no sound {sound} in Art/audio/audio.json");
    }

    void Text(string file, int id, string key)
    {
        if (texts?.Contains(key) == false)
            into.Problem(file, $"{id}", $"there is no text \"{key}\" in Lua/Lua/Data");
    }

    void Picture(string file, int id, string name)
    {
        if (!System.IO.File.Exists(Path.Combine(content, $"Art/ui/{name}.png")))
            into.Problem(file, $"{id}", $"there is no Art/ui/{name}.png");
    }

    bool File(string file, int id, string needed)
    {
        var exists = System.IO.File.Exists(Path.Combine(output, needed));
        if (!exists)
            into.Problem(file, $"{id}", $"there is no {needed}: a recipe \"{id}\" in Art/models.json makes it");
        return exists;
    }

    [GeneratedRegex(@"\bspeaker = (\d{1,9})\b")]
    private static partial Regex Speaker();
}
