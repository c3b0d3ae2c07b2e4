using System.Diagnostics;
using System.Globalization;
using System.Text;
using Brenk;
using Motor.Lua;

namespace Bench;

/// <summary>Whether the maps are fair: plays whole nights without their pictures, in many ways, and says how they end.</summary>
static class Nights
{
    public const string WorkerArgument = "play-nights";

    const int Times = 100, Maps = 3, MostFrames = 20_000, FramesToATurn = 15;
    const string File = "Players";

    static readonly int Workers = Environment.ProcessorCount;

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
        Row.Title($"{Times} nights of each kind: won, and lives left in the middle one of these (the worst and the best tenth aside)");
        Console.WriteLine($"  {"",-26}{string.Concat(Enumerable.Range(1, Maps).Select(map => $"map {map,-20}"))}");
        var lives = Play();
        foreach (var way in Ways)
            Console.WriteLine($"  {way.Name,-26}{string.Concat(Enumerable.Range(1, Maps).Select(map => $"{Describe(lives[(way.Name, map)].Order().ToArray()),-24}"))}");
    }

    static string Describe(int[] lives)
    {
        if (lives.Length == 0)
            return "-";

        var won = lives.Count(left => left > 0);
        return $"{100 * won / lives.Length,3} %  {lives[lives.Length / 2],2} ({lives[lives.Length / 10]} to {lives[^(lives.Length / 10 + 1)]})";
    }

    /// <summary>A battle lives in statics, so each core has a process of its own.</summary>
    static ILookup<(string Way, int Map), int> Play()
    {
        var workers = Enumerable.Range(0, Workers).Select(number => Process.Start(
            new ProcessStartInfo(Environment.ProcessPath!, [WorkerArgument, $"{number}"]) { RedirectStandardOutput = true })!).ToList();
        var ends = workers.AsParallel().WithDegreeOfParallelism(Workers).SelectMany(worker => worker.StandardOutput.ReadToEnd().Split('\n')).ToList();
        return ends.Select(line => line.Split('\t')).Where(parts => parts.Length == 3)
            .ToLookup(parts => (parts[0], int.Parse(parts[1])), parts => int.Parse(parts[2]));
    }

    /// <summary>Plays its share of all nights and writes down how they ended.</summary>
    public static int Work(int worker)
    {
        using var game = new Headless(Setup.Options());
        game.RunUntil(() => GameSettings.IsStarter);
        GameSettings.PVEMonsterMaxCount = 60;
        Stage.Current = new Stage();
        using (var players = typeof(Nights).Assembly.GetManifestResourceStream(File)!)
        {
            var script = new byte[players.Length];
            players.ReadExactly(script);
            var read = BrenkLua.handler;
            BrenkLua.handler = name => name == File ? script : read(name);
        }

        LuaMgr.Instance.RequireFile(File);
        var number = 0;
        foreach (var way in Ways)
        {
            for (var map = 1; map <= Maps; map++)
            {
                for (var night = 0; night < Times && IsOffered(way, map); night++)
                {
                    if (number++ % Workers == worker)
                        Console.WriteLine($"{way.Name}\t{map}\t{Play(way, map, night)}");
                }
            }
        }

        return 0;
    }

    static bool IsOffered(Way way, int map)
    {
        var towers = Host.Scripts!.Table("Maps")!.Get<LuaTable>(map)!.Get<List<int>>("towers")!;
        return way.Kind == 0 || towers.Contains(way.Kind);
    }

    /// <summary>Gives the lives that are left.</summary>
    static int Play(Way way, int map, int night)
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
            timers.OnUpdate(1f / ConstApp.BattleFrame);
        }

        return scripts.Function("Battle.Lives")!.Call<int>();
    }
}
