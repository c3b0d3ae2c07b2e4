/*
 * Sets up a contest from the content folder instead of small tables written by hand. The static
 * fields read spirits and trays once; Begin then joins the config files into one text, loads the
 * render config, lines up the two trays and starts the fight. The caller gets a running contest,
 * steps it and disposes of it.
 */
using System.Runtime.CompilerServices;
using System.Text.Json;

namespace Brenk.Tests;

/// <summary>The game's own spirits and trays by its own tables, in a contest without scripts and pictures.</summary>
static class TeaContest
{
    /// <summary>
    /// Four folders up from this source file lies the root that holds both tests and content.
    /// Static fields are set in the order they are written, so this one and Plain must stay above
    /// the two that call Read.
    /// </summary>
    static readonly string Content = Path.Combine(Path.GetDirectoryName(Here())!, "../../../../content");
    static readonly JsonSerializerOptions Plain = new(JsonSerializerDefaults.Web);
    static readonly Spirit[] Spirits = Read<Spirit[]>("Numbers/spirits.json");
    static readonly Tray[] Trays = Read<Tray[]>("Numbers/trays.json");

    sealed record Spirit(int Id, int Camp, int Hp, int Attack, int DamageType, int PhyDef, int MagDef, int[] Skills);

    sealed record Tray(int Id, float Factor, int[] Spirits);

    /// <summary>
    /// The compiler fills in the path of the calling source file, so call it without an argument.
    /// </summary>
    static string Here([CallerFilePath] string path = "") => path;
    static T Read<T>(string file) => JsonSerializer.Deserialize<T>(File.ReadAllText(Path.Combine(Content, file)), Plain)!;

    /// <summary>The player's tray against another one. He does his tricks by himself, unless a record says what he does.</summary>
    public static SmallContest Begin(int foe, int seed, IEnumerable<(int Frame, int Type, string Argument)>? record = null)
    {
        // The file name without its ending becomes the table's name, so renaming a file renames
        // its table.
        var tables = Directory.EnumerateFiles(Path.Combine(Content, "Config/Json/Gen")).Select(file => Line(Path.GetFileNameWithoutExtension(file), file));
        var contest = new SmallContest(Line("Other", Path.Combine(Content, "Config/ConfigOther.txt")), string.Join('\n', tables), seed);
        ConfigSkillRender.InitPVP(JsonSerializer.Deserialize<ConfigSkillRender>(File.ReadAllText(Path.Combine(Content, ConfigSkillRender.PVPConfigName)))!);
        Add(contest, eBattleSide.Attack, Trays[0]);
        Add(contest, eBattleSide.Defense, Trays[foe]);
        foreach (var (frame, type, argument) in record ?? [])
            contest.Battle.AddBattleEvent(frame, type, argument);
        // A record that is empty but not null still counts as watching.
        contest.Begin(frames: 2700, isWatch: record != null);
        contest.Battle.SetAutoFight(true);
        return contest;
    }

    /// <summary>
    /// The tables are told apart by line, so a file's own line breaks must become spaces.
    /// </summary>
    static string Line(string name, string file) => $"{name} {File.ReadAllText(file).ReplaceLineEndings(" ")}";

    static void Add(SmallContest contest, eBattleSide side, Tray tray)
    {
        for (var station = 1; station <= tray.Spirits.Length; station++)
        {
            // A place whose id matches no spirit stays empty, yet still counts: in [5,0,7] without
            // a spirit 0, spirit 7 stands at station 3.
            if (Array.Find(Spirits, spirit => spirit.Id == tray.Spirits[station - 1]) is not { } spirit)
                continue;

            // The casts cut off fractions: 105 hp at a factor of 1.5 become 157.
            var (hp, attack) = ((int)(spirit.Hp * tray.Factor), (int)(spirit.Attack * tray.Factor));
            var battle = contest.Battle;
            var id = battle.AddGenerals(station, (int)side, attack, 0, 0, 160, 300, 0, hp, hp, 0, spirit.DamageType, 0, spirit.Camp, 1);
            battle.SetRoleConfigId(id, spirit.Id);
            battle.SetRoleSearchRange(id, 0);
            battle.SetRolePhyDef(id, spirit.PhyDef);
            battle.SetRoleMagDef(id, spirit.MagDef);
            battle.SetDataByID(id, eAttribute.CritK1, 1700);
            battle.SetDataByID(id, eAttribute.DodgeK2, 1840);
            foreach (var skill in spirit.Skills)
                battle.AddSkill(id, skill);
        }
    }
}
