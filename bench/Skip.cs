using System.Diagnostics;
using System.Text;
using Brenk;

namespace Bench;

/// <summary>How long a player waits around a tea contest: from skip to its result, and from there to the next one.</summary>
static class Skip
{
    const string File = "SkipBench";
    const int Passes = 5;
    const int Health = 1_000_000_000;

    const string Script = """
        function HasBegun() return Screens.BattlePVP ~= nil and Screens.BattlePVP.hasBegun == true end
        function HasResult()
          local screen = Screens.Result
          return screen ~= nil and screen.first ~= nil
        end
        function Again() Screens.Result:Leave('BattlePVP') end
        """;

    static PVPController Battle => PVPController.Instance;

    public static void Run()
    {
        Row.Title("Before and after a tea contest, as its player waits");
        using var game = new Headless(Setup.Options());
        game.RunUntil(() => LuaPanel.TryFindPanel("Main"), 2000);
        var read = BrenkLua.handler;
        BrenkLua.handler = name => name == File ? Encoding.UTF8.GetBytes(Script) : read(name);
        LuaMgr.Instance.RequireFile(File);

        Facade.Open("BattlePVP");
        Wait(game, HasBegun);
        var (skipped, again) = (double.MaxValue, double.MaxValue);
        for (var i = 0; i < Passes; i++)
        {
            game.Step(60);
            KeepAlive();
            game.Click("btn_skip");
            skipped = Math.Min(skipped, Wait(game, () => Ask("HasResult")));
            game.Step(60);
            LuaMgr.Instance.GetFunction("Again")!.Call<object>();
            again = Math.Min(again, Wait(game, HasBegun));
        }

        Row.Print("from the click on skip to the whole result, 90 seconds", Row.Time(skipped), "under 0.3 s");
        Row.Print("from \"again\" to the next contest's first frame", Row.Time(again), "under 0.5 s");
    }

    /// <summary>Steps until something is true. Each frame takes its time, or longer when it is late.</summary>
    static double Wait(Headless game, Func<bool> condition)
    {
        var waited = 0.0;
        for (var i = 0; !condition(); i++)
        {
            if (i == 2000)
                throw new TimeoutException();
            var clock = Stopwatch.StartNew();
            game.Step();
            if (Environment.GetEnvironmentVariable("SHOW") != null) Console.WriteLine($"    {clock.Elapsed.TotalMilliseconds:0.0} of {Clock.RealDelta * 1000:0} ms");
            waited += Math.Max(Clock.RealDelta, clock.Elapsed.TotalSeconds);
        }

        return waited;
    }

    static bool HasBegun() => !Battle.IsEnd && Ask("HasBegun") && BattleModel.Instance.Now > 0;
    static bool Ask(string question) => LuaMgr.Instance.GetFunction(question)!.Call<bool>();

    /// <summary>Nobody falls, so the contest takes all of its time.</summary>
    static void KeepAlive()
    {
        for (var side = eBattleSide.Attack; side <= eBattleSide.Defense; side++)
        {
            for (var place = 1; place <= 6; place++)
            {
                Battle.DatasInstance.GetRoleIncludeDelay(side, place)?.SetBaseData(Health, eAttribute.MaxHp);
                Battle.DatasInstance.GetRoleIncludeDelay(side, place)?.SetHp(Health);
            }
        }
    }
}
