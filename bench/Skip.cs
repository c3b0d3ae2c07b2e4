using Brenk;
using Brenk.Tests;

namespace Bench;

/// <summary>How long a player waits around a tea contest: from skip to its result, and from there to the next one.</summary>
static class Skip
{
    const int Passes = 5, Spirits = 5;

    const string Script = """
        Bench = {}
        function Bench.HasBegun() return Screens.BattlePVP ~= nil and Screens.BattlePVP.hasBegun == true end
        function Bench.HasTakenAll() return Screens.BattlePVP.result.seconds == 90 end
        function Bench.Skip() Screens.BattlePVP:Skip() end
        function Bench.IsAwake() return Screens.Result.isAwake end
        function Bench.Again() Screens.Result:Leave('BattlePVP') end
        """;

    static PVPController Battle => PVPController.Instance;

    public static void Run()
    {
        Row.Title("Before and after a tea contest, as its player waits");
        using var game = new Headless(Setup.Options());
        game.RunUntil(() => LuaPanel.TryFindPanel("Main"), 2000);
        OwnScripts.Run("SkipBench", Script);

        Facade.Open("BattlePVP");
        Row.Wait(game, HasBegun);
        var (skipped, again) = (double.MaxValue, double.MaxValue);
        for (var i = 0; i < Passes; i++)
        {
            game.Step(60);
            Duel.KeepAlive();      // it takes all of its time
            Call("Skip");
            skipped = Math.Min(skipped, Row.Wait(game, HasTable));
            if (!Ask("HasTakenAll"))
                throw new InvalidOperationException("The contest has ended early.");

            game.RunUntil(() => Ask("IsAwake"));
            Call("Again");
            again = Math.Min(again, Row.Wait(game, HasBegun));
        }

        Row.Print("from the click on skip to the whole result, 90 seconds", Row.Time(skipped), "under 0.3 s");
        Row.Print("from \"again\" to the next contest's first frame", Row.Time(again), "under 0.5 s");
    }

    static bool HasBegun() => !Battle.IsEnd && Ask("HasBegun") && BattleModel.Instance.Now > 0;
    static bool Ask(string question) => LuaMgr.Instance.GetFunction($"Bench.{question}")!.Call<bool>();
    static void Call(string function) => LuaMgr.Instance.GetFunction($"Bench.{function}")!.Call<object>();

    /// <summary>The headline and a row for each of the player's spirits are written.</summary>
    static bool HasTable() => Scenes.Find("ResultPanel")?.GetAllInChildren<Label>(inactive: false)
        .Count(label => label.Owner.Name == "txt_healed" && label.Text != "") > Spirits;
}
