/*
 * Starts from the maps and follows their ids to the towers and guests, so units that no map names
 * are not looked at closely. All reads the maps, then the towers, then the guests, because a
 * guest's answers name towers and the speakers of scenes may be either. Tower and Guest check one
 * unit each, with the common tests of UnitCheck, and hand their skills to ByNight and Bullets,
 * which go by the kind of skill that KindOf reads from CfgSkill.
 */
using System.Text.Json;
using Brenk;

namespace Builder;

/// <summary>Looks whether all is there that a night needs of the towers and guests on its map. Others may still be unfinished.</summary>
sealed class NightCheck(string content, string output, Tables tables, HashSet<string>? texts, List<Script> scripts, Output into)
    : UnitCheck(content, output, tables, texts, into)
{
    const string TowerFile = "Numbers/towers.json", GuestFile = "Numbers/enemies.json", MapFile = "Numbers/maps.json";

    public void All()
    {
        var maps = RowFile.Read<Map>(Content, MapFile, "id", Into);
        foreach (var map in maps)
        {
            Text(MapFile, map.Id, map.Name);
            // Map 3, for instance, asks for the picture map_3; InterfacePictures gives pictures
            // with that beginning the measures of a map.
            Picture(MapFile, map.Id, $"map_{map.Id}");
        }

        var towers = RowFile.ById<Tower>(Content, TowerFile, Into);
        foreach (var (id, field, map) in Named(maps, map => map.Towers.Select(id => (id, "towers")).Append((map.First.Tower, "first"))))
        {
            // There are three cases. An id without a key is the map's mistake and told there; a
            // key with null has no usable row to check; only a real row goes on to Tower. Guests
            // are treated the same way below.
            if (!towers.TryGetValue($"{id}", out var tower))
                Into.Problem(MapFile, $"{map}", $"{field}: there is no tower {id}");
            else if (tower != null)
                Tower(tower);
        }

        var guests = RowFile.ById<Guest>(Content, GuestFile, Into);
        foreach (var (id, field, map) in Named(maps, map => map.Waves.SelectMany(wave => wave.Groups).Select(group => (group.Enemy, "waves"))))
        {
            if (!guests.TryGetValue($"{id}", out var guest))
                Into.Problem(MapFile, $"{map}", $"{field}: there is no guest {id}");
            else if (guest != null)
                Guest(guest, towers.ContainsKey);
        }

        // These tables can bring guests into a night without any map naming them. Only their
        // existence is looked at, not their skills or models.
        foreach (var (table, field) in (ReadOnlySpan<(string, string)>)[("CfgSummon", "monster"), ("CfgBossSummonMonster", "monster"), ("CfgBullet", "dropSpawnMonsterID")])
        {
            foreach (var (row, id) in Tables.Numbers(table, field).Where(named => !guests.ContainsKey($"{named.Number}")))
                Into.Problem(GameTable.FileOf(table), row, $"{field}: there is no guest {id}");
        }

        // Both dictionaries go by the id as text, so the speaker's text can be looked up as it
        // stands.
        Speakers(id => towers.ContainsKey(id) || guests.ContainsKey(id));
    }

    void Speakers(Func<string, bool> isThere)
    {
        const string Scenes = "Lua/Lua/Module/BattlePVE/Scenes.lua";

        // Only speakers written as whole numbers are looked up; any other value is passed over. If
        // the script is not there, the list is empty and nothing is told.
        foreach (var (speaker, _, line) in (scripts.Find(script => script.File == Scenes)?.Fields("speaker") ?? []).Where(speaker => int.TryParse(speaker.Value, out _) && !isThere(speaker.Value)))
            Into.Problem(Scenes, $"line {line}", $"speaker: there is no tower or guest {speaker}");
    }

    /// <summary>Each once, with the field and the first map that name it.</summary>
    static IEnumerable<(int Id, string Field, int Map)> Named(List<Map> maps, Func<Map, IEnumerable<(int Id, string Field)>> ids) =>
        maps.SelectMany(map => ids(map).Select(named => (named.Id, named.Field, Map: map.Id))).DistinctBy(named => (named.Id, named.Field));

    void Tower(Tower tower)
    {
        var id = tower.Id;
        Introduction(TowerFile, id, tower.Name);
        Text(TowerFile, id, $"use{id}");
        Skills(TowerFile, id, HasModel(TowerFile, id, $"Battle/Constellation/{id}.tmpl"), tower.Normal.Append(tower.Trick));
        Trick(TowerFile, id, "trick", tower.Trick);
        // A skill may stand in the list more than once, so Distinct keeps its problems from being
        // told again. Range and target are asked for only where the kind of skill has a range.
        foreach (var skill in tower.Normal.Distinct())
            Attack(TowerFile, id, "normal", skill, SkillKinds.HasRange(KindOf(skill)) ? ["type", "attackRange", "target"] : ["type"]);
        foreach (var skill in tower.Normal.Append(tower.Trick))
            Bullets(skill);
        if (Skill(tower.Trick) is { } trick && SkillCheck.IsTrick(trick))
            ByNight(TowerFile, id, "trick", tower.Trick);
        // The trick may be among the normal skills too. It is left out here, since it is looked at
        // as a trick above.
        foreach (var skill in tower.Normal.Distinct().Where(skill => skill != tower.Trick))
        {
            ByNight(TowerFile, id, "normal", skill);
            if (SkillKinds.LooksForNobody(KindOf(skill)))
                Into.Problem(TowerFile, $"{id}", $"normal, {skill}, is never cast: type {KindOf(skill)} looks for nobody, and towers attack only whom they have found");
        }
    }

    /// <summary>
    /// Sorts a skill by its type. A kind known by night must have the fields that SkillCheck asks
    /// of it. A number that is no such kind is a problem, and the message says whether the contest
    /// knows it. With 0, only the field type itself is asked for. A skill without a row ends here
    /// in silence; for guests, Guest tells of it.
    /// </summary>
    void ByNight(string file, int unit, string which, int skill)
    {
        if (Skill(skill) is not { } row)
            return;

        var kind = KindOf(skill);
        if (SkillKinds.IsKind(kind))
            Attack(file, unit, which, skill, SkillCheck.NeedsByNight(row));
        else if (kind != 0)
            Into.Problem(file, $"{unit}", $"{which}, {skill}, does nothing: type {kind} is {(Enum.IsDefined((eSkill)kind) || kind == PVPSkillKinds.Usual ? "only for the contest" : "no kind of skill")}, see eSkill");
        else
            Attack(file, unit, which, skill, "type");
    }

    /// <summary>
    /// Gives 0 both for a missing row and for a type of 0, so ByNight has to look for the row
    /// itself first.
    /// </summary>
    int KindOf(int skill) => Skill(skill) is { } row ? (int)Tables.Number(row, "type") : 0;

    // Whether its bullets arrive. Some skills throw none and take only its area from one; in the contest all arrive.
    void Bullets(int skill)
    {
        // Only kinds that need a speed go on, so a skill that merely takes its area from a bullet
        // is not blamed for a slow one.
        if (Skill(skill) is not { } row || !SkillKinds.Needs(KindOf(skill)).HasFlag(SkillNeeds.Speed))
            return;

        foreach (var id in SkillCheck.BulletsOf(row))
        {
            // A bullet without a row does not match the pattern and is passed over here.
            if (Tables.Row("CfgBullet", id) is { ValueKind: JsonValueKind.Object } bullet && Tables.Number(bullet, "moveSpeed") <= 0)
                Into.Problem(GameTable.FileOf("CfgBullet"), $"{id}", "moveSpeed: without one, this bullet never arrives");
        }
    }

    void Guest(Guest guest, Func<string, bool> isTower)
    {
        var id = guest.Id;
        Introduction(GuestFile, id, guest.Name);
        Text(GuestFile, id, $"why{id}");
        HasModel(GuestFile, id, $"Battle/Role/{id}.tmpl");
        Sound(id, "deadSound", guest.DeadSound);
        Sound(id, "hurtSound", guest.HurtSound);
        // A skill of 0 or less means that the guest has none, so no row is asked for. Sounds
        // follow the same rule.
        if (guest.Skill > 0 && Tables.Row("CfgSkill", guest.Skill) == null)
            Into.Problem(GuestFile, $"{id}", $"there is no row {guest.Skill} in CfgSkill");
        // A guest may leave out its answers; null then counts as an empty list.
        foreach (var tower in (guest.Answers ?? []).Where(tower => !isTower($"{tower}")))
            Into.Problem(GuestFile, $"{id}", $"answers: there is no tower {tower}");
        Bullets(guest.Skill);
        ByNight(GuestFile, id, "skill", guest.Skill);
    }

    void Sound(int guest, string field, int sound)
    {
        if (sound > 0 && Tables.Row("CfgAudio", sound) == null)
            Into.Problem(GuestFile, $"{guest}", $"{field}: there is no sound {sound} in Art/audio/audio.json");
    }
}
