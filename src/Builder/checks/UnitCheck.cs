namespace Builder;

/// <summary>Looks whether all is there that a night needs of the towers and guests on its map. Others may still be unfinished.</summary>
sealed class UnitCheck(string content, string output, TableCheck tables, HashSet<string>? texts, Output into)
{
    const string TowerFile = "Numbers/towers.json", GuestFile = "Numbers/enemies.json", MapFile = "Numbers/maps.json";
    const string SpiritFile = "Numbers/spirits.json", TrayFile = "Numbers/trays.json";
    const int Own = 0;          // the player's tray, which has no name

    const int RivalsInLineUp = 3;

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

        Contest();
        Words("CfgSkill", "name", TableCheck.IsTrick);
        Words("CfgBuff", "tip", _ => true);
    }

    // They are shown as they are unless a text has them for its key.
    void Words(string table, string field, Func<System.Text.Json.JsonElement, bool> isShown)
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
            if (tray.Id != Own)
                Text(TrayFile, tray.Id, tray.Name);
            foreach (var id in tray.Spirits.Where(id => id != 0 && !spirits.Any(spirit => spirit.Id == id)))
                into.Problem(TrayFile, $"{tray.Id}", $"there is no spirit {id}");
        }

        if (trays.Count(tray => tray.Id != Own) > RivalsInLineUp)
            into.Remark($"{TrayFile}: the line-up has room for {RivalsInLineUp} rivals; a fourth one needs btn_foe4, txt_foe4 and img_foe4on in UI/Lineup/LineupPanel.tmpl");
    }

    void Spirit(Spirit spirit)
    {
        var id = spirit.Id;
        Text(SpiritFile, id, spirit.Name);
        Text(SpiritFile, id, $"story{id}");
        Picture(SpiritFile, id, $"head_{id}");
        Skills(SpiritFile, id, File(SpiritFile, id, $"Battle/Role/{id}.tmpl"), spirit.Skills);
        if (spirit.Skills is [.., var last] && tables.Row("CfgSkill", last) is { ValueKind: System.Text.Json.JsonValueKind.Object } row &&
            !TableCheck.IsTrick(row))
            into.Problem(SpiritFile, $"{id}", $"skills: the last one, {last}, is no trick: its skillTriggerType in CfgSkill is not {(int)Brenk.eSkillTriggerType.Active}");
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
    }

    /// <summary>Whether their rows are there, and the clips that these name.</summary>
    void Skills(string file, int id, bool hasModel, IEnumerable<int> skills)
    {
        var model = Path.Combine(output, $"Model/{id}.glb");
        var clips = hasModel && System.IO.File.Exists(model) ? References.PartsOfModel(model, "animations") : null;
        foreach (var skill in skills.Distinct())
        {
            if (tables.Row("CfgSkill", skill) is not { } row)
                into.Problem(file, $"{id}", $"there is no row {skill} in CfgSkill");
            else if (clips != null && row.TryGetProperty("action", out var action) && !clips.Contains(action.ToString()))
                into.Problem("Config/Json/Gen/CfgSkill.txt", $"{skill}", $"action: the model {id} has no clip \"{action}\", only {string.Join(", ", clips)}");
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
}
