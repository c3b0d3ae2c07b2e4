using System.Text.RegularExpressions;

namespace Builder;

/// <summary>Looks whether all is there that a night needs of the towers and guests on its map. Others may still be unfinished.</summary>
sealed partial class NightCheck(string content, string output, TableCheck tables, HashSet<string>? texts, Output into)
    : UnitCheck(content, output, tables, texts, into)
{
    const string TowerFile = "Numbers/towers.json", GuestFile = "Numbers/enemies.json", MapFile = "Numbers/maps.json";

    public void All()
    {
        var maps = RowFile.Read<Map>(Content, MapFile, "id", Into);
        foreach (var map in maps)
        {
            Text(MapFile, map.Id, map.Name);
            Picture(MapFile, map.Id, $"map_{map.Id}");
        }

        var towers = RowFile.ById<Tower>(Content, TowerFile, Into);
        foreach (var (id, map) in Named(maps, map => map.Towers.Append(map.First.Tower)))
        {
            if (!towers.TryGetValue($"{id}", out var tower))
                Into.Problem(MapFile, $"{map}", $"there is no tower {id}");
            else if (tower != null)
                Tower(tower);
        }

        var guests = RowFile.ById<Guest>(Content, GuestFile, Into);
        foreach (var (id, map) in Named(maps, map => map.Waves.SelectMany(wave => wave.Groups).Select(group => group.Enemy)))
        {
            if (!guests.TryGetValue($"{id}", out var guest))
                Into.Problem(MapFile, $"{map}", $"there is no guest {id}");
            else if (guest != null)
                Guest(guest);
        }

        foreach (var (table, field) in (ReadOnlySpan<(string, string)>)[("CfgSummon", "monster"), ("CfgBossSummonMonster", "monster"), ("CfgBullet", "dropSpawnMonsterID")])
        {
            foreach (var (row, id) in Tables.Numbers(table, field).Where(named => !guests.ContainsKey($"{named.Number}")))
                Into.Problem(GameTable.FileOf(table), row, $"{field}: there is no guest {id}");
        }

        Speakers(id => towers.ContainsKey(id) || guests.ContainsKey(id));
    }

    void Speakers(Func<string, bool> isThere)
    {
        const string Scenes = "Lua/Lua/Module/BattlePVE/Scenes.lua";

        var file = Path.Combine(Built, Scenes);
        var text = File.Exists(file) ? Scripts.WithoutRemarks(File.ReadAllText(file)) : "";
        foreach (var speaker in Speaker().Matches(text).Where(speaker => !isThere(speaker.Groups[1].Value)))
            Into.Problem(Scenes, $"line {TextFile.LineOf(speaker, text)}", $"speaker: there is no tower or guest {speaker.Groups[1]}");
    }

    /// <summary>Each once, with the first map that names it.</summary>
    static IEnumerable<(int Id, int Map)> Named(List<Map> maps, Func<Map, IEnumerable<int>> ids) =>
        maps.SelectMany(map => ids(map).Select(id => (Id: id, Map: map.Id))).DistinctBy(named => named.Id);

    void Tower(Tower tower)
    {
        var id = tower.Id;
        Introduction(TowerFile, id, tower.Name);
        Text(TowerFile, id, $"use{id}");
        Skills(TowerFile, id, HasModel(TowerFile, id, $"Battle/Constellation/{id}.tmpl"), tower.Normal.Append(tower.Trick));
        Trick(TowerFile, id, "trick", tower.Trick);
        foreach (var skill in tower.Normal.Distinct())
            Attack(TowerFile, id, "normal", skill, "type", "attackRange", "target");
    }

    void Guest(Guest guest)
    {
        var id = guest.Id;
        Introduction(GuestFile, id, guest.Name);
        Text(GuestFile, id, $"why{id}");
        HasModel(GuestFile, id, $"Battle/Role/{id}.tmpl");
        Sound(id, "deadSound", guest.DeadSound);
        if (guest.HurtSound > 0)
            Sound(id, "hurtSound", guest.HurtSound);
        if (guest.Skill > 0 && Tables.Row("CfgSkill", guest.Skill) == null)
            Into.Problem(GuestFile, $"{id}", $"there is no row {guest.Skill} in CfgSkill");
    }

    void Sound(int guest, string field, int sound)
    {
        if (Tables.Row("CfgAudio", sound) == null)
            Into.Problem(GuestFile, $"{guest}", $"{field}: there is no sound {sound} in Art/audio/audio.json");
    }

    [GeneratedRegex(@"\bspeaker = (\d{1,9})\b")]
    private static partial Regex Speaker();
}
