/*
 * Starts the game headless, opens a night through a Lua script of its own, crowds the field and
 * measures frames on it. Begin loads the script, HasBegun tells when the screen is ready, and Fill
 * then adds towers and guests, in that order. Run measures frames, mixed pictures and a slow card
 * on this one field, and leaves it last to time a restart. RealWindow drives the same night
 * through the public methods, so a change here shifts its figures too.
 */
using System.Diagnostics;
using Brenk;
using Brenk.Tests;

namespace Bench;

/// <summary>The game itself without a window: a field that is fuller than it ever gets, and how soon the next night begins.</summary>
static class Night
{
    // Guests who never fall walk past every kind of tower, at the highest speed.
    const string Script = """
        local U, kinds = Brenk.UtilLua, { 1001, 1002, 1003, 1004, 1005 }
        local bc = U.GetBattleController()
        Bench = {}          -- the game's scripts have names of their own
        function Bench.Begin() U.OpenFacade('BattlePVE', false, 3) end
        function Bench.HasBegun() return Screens and Screens.BattlePVE ~= nil and Screens.BattlePVE.hasBegun == true end
        function Bench.Fill()
          for stand = 1, 12 do
            local number = (stand - 1) % #Battle.map.stands + 1
            if not Battle.towers[number] or stand > #Battle.map.stands then Battle.Place(kinds[stand % 5 + 1], number, 3) end
          end
          for i = 1, 600 do bc:SetEnemyData(Battle.Enemy(2000 + i % 5 + 1, 1e6), i * 5, i % #Battle.map.lines + 1, i % 3, nil) end
          Screens.BattlePVE:SetSpeed(3)
        end
        function Bench.Again()
          Screens.BattlePVE:Leave('BattlePVE', 3)
        end
        """;

    /// <summary>The functions above can be called.</summary>
    public static bool IsLoaded { get; private set; }

    public static void Run()
    {
        Row.Title("A night: 60 guests, 12 towers, their shots and numbers, at speed 3");
        using var game = new Headless(Setup.Options());
        game.RunUntil(() => LuaPanel.TryFindPanel("Main"), 2000);
        Begin();
        game.RunUntil(HasBegun, 2000);
        Fill();
        // These frames are not measured. They let guests spread out and shots build up, so that
        // measuring begins on a busy field.
        for (var i = 0; i < 700; i++)
            Step(game);

        var datas = BattleProxy.Instance.Datas;
        // Both are gathered over all passes, the warm-up too: 100 + 5 * 200 = 1100 frames. The
        // peak starts at 0 and the minimum at the largest long, so the first frame replaces it.
        var (shots, quiet) = (0, long.MaxValue);
        var (seconds, bytes) = Row.Best(() =>
        {
            KeepLives();
            // Read after KeepLives, so the quietest frame counts what game.Step allocates and
            // nothing else. The bytes from Row.Best are an average over a pass and include
            // KeepLives.
            var before = GC.GetAllocatedBytesForCurrentThread();
            game.Step();
            quiet = Math.Min(quiet, GC.GetAllocatedBytesForCurrentThread() - before);
            shots = Math.Max(shots, datas.Effects.Count);
        }, times: 200);
        Row.Print($"a frame, with {datas.Attacks.Count} guests and up to {shots} shots and effects", Row.Time(seconds), $"{bytes,6} B  under 6 ms");
        Row.Print("the quietest frame, with the screen's script", $"{quiet} B", "0 B");
        MeasureBetween(game);
        MeasureSlowCard(game);
        MeasureAgain(game);
    }

    // It takes so long for a picture that a frame has time for one, but not for two. Nobody sees that but by the clock.
    static void MeasureSlowCard(Headless game)
    {
        const int seconds = 10;
        var (clock, pace, frames, pictures) = (Stopwatch.StartNew(), new Pace(), 0, 0);
        while (clock.Elapsed.TotalSeconds < seconds)
        {
            var isNew = pace.Next(clock.Elapsed.TotalSeconds, 1 / 30.0, 1 / 60.0);
            // Sleeps until the picture is due. A late picture gives a negative rest, which
            // Thread.Sleep would refuse, hence the floor of 0.
            Thread.Sleep(TimeSpan.FromSeconds(Math.Max(0, pace.Due - clock.Elapsed.TotalSeconds)));
            if (isNew)
                Step(game);
            // The slow card: one picture of 20 ms fits into a step of 33.3 ms, two need 40 ms and
            // do not.
            Thread.Sleep(20);
            pace.Note(0.005, 0.001);
            (frames, pictures) = (frames + (isNew ? 1 : 0), pictures + 1);
        }

        // Pictures are divided as whole numbers, so 487 in 10 seconds print as 48, while the steps
        // keep one decimal.
        Row.Print($"steps with a card that draws only {pictures / seconds} pictures a second", $"{frames / (double)seconds:0.0} a second", "30");
    }

    /// <summary>What the screen shows between two frames, without drawing it.</summary>
    public static void MeasureBetween(Headless game)
    {
        // One Between serves all calls and the game does not step meanwhile, so the same frame is
        // mixed again and again.
        var between = new Between();
        Row.Run($"a picture between two frames, {game.Frame.Instances.Length} instances, {game.Frame.Vertices.Length} corners", () => between.Mix(game.Frame, 0.5f, default), times: 5000, wanted: "under 0.1 ms, 0 B");
    }

    public static void Begin()
    {
        OwnScripts.Run("NightBench", Script);
        // Set after the script has run, because Player.Update in RealWindow asks this before it
        // dares to call HasBegun.
        IsLoaded = true;
        Call("Begin");
    }

    public static void Fill()
    {
        // The limit must stand before the script hands over its 600 guests.
        GameSettings.PVEMonsterMaxCount = 60;
        Call("Fill");
    }

    static void Step(Headless game)
    {
        KeepLives();
        game.Step();
    }

    // Nobody takes a life, so the night goes on.
    public static void KeepLives() => BattleController.Instance.SetEndPointHp(1, 10);

    static void MeasureAgain(Headless game)
    {
        var best = double.MaxValue;
        for (var i = 0; i < 5; i++)
        {
            Call("Again");
            // The old night still counts as begun right after the call, so its end is awaited
            // first. Waiting for HasBegun alone could return 0 at once. Row.Wait throws after a
            // minute.
            best = Math.Min(best, Row.Wait(game, () => !HasBegun()) + Row.Wait(game, HasBegun));
            game.Step(30);
        }

        Row.Print("from \"again\" to the next night", Row.Time(best), "under 0.5 s");
    }

    static void Call(string function) => LuaMgr.Instance.GetFunction($"Bench.{function}")!.Call<object>();

    public static bool HasBegun() => LuaMgr.Instance.GetFunction("Bench.HasBegun")!.Call<bool>();
}
