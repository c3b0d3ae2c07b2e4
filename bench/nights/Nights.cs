using System.Diagnostics;
using System.Globalization;
using System.Text;
using Brenk;
using Brenk.Tests;
using Motor.Lua;

namespace Bench;

/// <summary>Whether the maps are fair: plays whole nights without their pictures, in many ways, and says how they end.</summary>
static class Nights
{
    public const string WorkerArgument = "play-nights";

    const int MostFrames = 20_000, FramesToATurn = 15;
    const string Players = "Players";

    static readonly int Workers = Environment.ProcessorCount;

    // For a quick look after a change of numbers: NIGHTS=20 MAPS=2.
    static readonly int Times = int.Parse(Environment.GetEnvironmentVariable("NIGHTS") ?? "100");
    static readonly int[] Maps = [.. (Environment.GetEnvironmentVariable("MAPS") ?? "1,2,3").Split(',').Select(int.Parse)];

    /// <summary>The lives that are left, and the last wave that has begun.</summary>
    record struct End(int Lives, int Wave);

    record Way(string Name, string Player, int Kind = 0, bool Tricks = true);

    static readonly Way[] Ways =
    [
        new("idle", "idle"),
        new("sensible, with tricks", "sensible"),
        new("  pot first", "sensible", 1001),
        new("  stove first", "sensible", 1002),
        new("  whisk first", "sensible", 1003),
        new("  lid first", "sensible", 1004),
        new("  lamp first", "sensible", 1005),
        new("sensible, no tricks", "sensible", Tricks: false),
        new("pots alone", "alone", 1001),
        new("stoves alone", "alone", 1002),
        new("whisks alone", "alone", 1003),
        new("lids alone", "alone", 1004),
        new("lamps alone", "alone", 1005),
        new("random, no tricks", "random", Tricks: false),
    ];

    public static void Run()
    {
        Row.Title($"{Times} nights each: how many are won, with how many lives (without the worst and the best tenth), and the wave in which the others are lost");
        Console.WriteLine($"  {"",-26}{string.Concat(Maps.Select(map => $"map {map,-22}"))}");
        var ends = PlayAll();
        foreach (var way in Ways)
            Console.WriteLine($"  {way.Name,-26}{string.Concat(Maps.Select(map => $"{Describe([.. ends[(way.Name, map)]]),-26}"))}");
    }

    static string Describe(End[] ends)
    {
        if (ends.Length == 0)
            return "-";

        int[] won = [.. ends.Where(end => end.Lives > 0).Select(end => end.Lives).Order()];
        int[] lost = [.. ends.Where(end => end.Lives == 0).Select(end => end.Wave).Order()];
        var lives = won.Length == 0 ? "" : $"{won[won.Length / 10]} to {won[^(won.Length / 10 + 1)]}";
        var wave = lost.Length == 0 ? "" : $"wave {lost[lost.Length / 2]}";
        return $"{100 * won.Length / ends.Length,3} %  {lives,-8}{wave}";
    }

    /// <summary>A battle lives in statics, so each core has a process of its own.</summary>
    static ILookup<(string Way, int Map), End> PlayAll()
    {
        var workers = Enumerable.Range(0, Workers).Select(number => Process.Start(
            new ProcessStartInfo(Environment.ProcessPath!, [WorkerArgument, $"{number}"]) { RedirectStandardOutput = true })!).ToList();
        var ends = workers.AsParallel().WithDegreeOfParallelism(Workers).SelectMany(worker => worker.StandardOutput.ReadToEnd().Split('\n')).ToList();
        foreach (var worker in workers)
        {
            worker.WaitForExit();
            if (worker.ExitCode != 0)
                throw new InvalidOperationException("Not all nights were played to their end; see above.");
        }

        return ends.Select(line => line.Split('\t')).Where(parts => parts.Length == 4)
            .ToLookup(parts => (parts[0], int.Parse(parts[1])), parts => new End(int.Parse(parts[2]), int.Parse(parts[3])));
    }

    /// <summary>Plays its share of all nights and writes down how they ended.</summary>
    public static int Work(int worker)
    {
        using var game = new Headless(Setup.Options());
        game.RunUntil(() => GameSettings.IsStarter);
        GameSettings.PVEMonsterMaxCount = 60;
        Stage.Current = new Stage();
        using (var players = new StreamReader(typeof(Nights).Assembly.GetManifestResourceStream(Players)!))
            OwnScripts.Run(Players, players.ReadToEnd());
        AddRanges();
        var number = 0;
        foreach (var way in Ways)
        {
            foreach (var map in Maps)
            {
                for (var night = 0; night < Times && IsOffered(way, map); night++)
                {
                    if (number++ % Workers != worker)
                        continue;

                    var (lives, wave) = Play(way, map, night);
                    Console.WriteLine($"{way.Name}\t{map}\t{lives}\t{wave}");
                }
            }
        }

        return 0;
    }

    /// <summary>Players look how far a tower reaches; its own attack says so.</summary>
    static void AddRanges()
    {
        foreach (var tower in Host.Scripts!.Table("Towers")!.Entries().Values.Cast<LuaTable>())
            tower.Set("range", ConfigMgr.GetSkillConfig().GetItem(tower.Get<List<int>>("normal")![0])!.attackRange);
    }

    static bool IsOffered(Way way, int map)
    {
        var towers = Host.Scripts!.Table("Maps")!.Get<LuaTable>(map)!.Get<List<int>>("towers")!;
        return way.Kind == 0 || towers.Contains(way.Kind);
    }

    static End Play(Way way, int map, int night)
    {
        UtilBattle.Random.SetSeed(night + 1);
        PVPRndUtil.InitSeed(night + 1);
        var scripts = Host.Scripts!;
        scripts.Call("BeginNight", map, way.Player, way.Kind == 0 ? null : way.Kind, night + 1);
        BattleProxy.Instance.IsAutoFight = way.Tricks;
        var turn = scripts.Function("Turn")!;
        var timers = Gamer.Get<CompTimer>()!;
        for (var frame = 0; BattleController.Instance.IsBattleRunning; frame++)
        {
            if (frame == MostFrames)
                throw new TimeoutException($"Map {map}, {way.Name}, night {night}: it does not end.");
            if (frame % FramesToATurn == 0)
                turn.Call();
            Clock.Step(1f / ConstApp.BattleFrame);          // a night waits until its king has burst
            timers.OnUpdate(1f / ConstApp.BattleFrame);
        }

        return new End(scripts.Function("Battle.Lives")!.Call<int>(), scripts.Function("Battle.Wave")!.Call<int>());
    }
}
