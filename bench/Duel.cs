using System.Text;
using Brenk;

namespace Bench;

/// <summary>A tea contest as it is watched: twelve spirits whom nobody can fell, with bars, numbers, effects and tricks.</summary>
static class Duel
{
    const string File = "DuelBench";
    const int Health = 1_000_000_000;

    const string Script = """
        local all = { 3001, 3002, 3003, 3004, 3005, 3006 }
        Trays[9] = { spirits = all, factor = 1 }
        Duel.Start(all, 9, nil, 7)
        """;

    public static void Run()
    {
        Row.Title("A tea contest that is watched: 12 spirits, their bars, numbers and effects");
        using var game = new Headless(Setup.Options());
        game.RunUntil(() => LuaPanel.TryFindPanel("Main"), 2000);
        Facade.Close("Main");
        Scenes.Load("Scene/9.motor", now: true);
        MainCamera.Instance.SetCameraParams(0, 26, -32, 41, 0, 0, 3, 38, -6, 6, 4, -4, 30, 38);
        Begin();
        for (var i = 0; i < 600; i++)
            game.Step();

        var (views, quiet, silent) = (0, long.MaxValue, 0);
        var (seconds, bytes) = Row.Best(() =>
        {
            var before = GC.GetAllocatedBytesForCurrentThread();
            game.Step();
            var used = GC.GetAllocatedBytesForCurrentThread() - before;
            quiet = Math.Min(quiet, used);
            silent += used == 0 ? 1 : 0;
            views = Math.Max(views, PVPMotorBridging.Views.Count);
        }, times: 300);
        Row.Print($"a frame with its draw list, up to {views} things in the picture", Row.Time(seconds), $"{bytes,6} B  under 4 ms");
        Row.Print("the quietest frame", $"{quiet} B", "0 B");
        Row.Print("frames that allocate nothing, of 1600", $"{silent}");
        PVPController.Instance.Clear();
    }

    static void Begin()
    {
        var read = BrenkLua.handler;
        BrenkLua.handler = name => name == File ? Encoding.UTF8.GetBytes(Script) : read(name);
        var battle = PVPController.Instance;
        LuaMgr.Instance.RequireFile(File);
        battle.SetMaxTime(int.MaxValue / 2);
        battle.SetAutoFight(true);
        for (var side = eBattleSide.Attack; side <= eBattleSide.Defense; side++)
        {
            for (var place = 1; place <= 6; place++)
            {
                var general = battle.DatasInstance.GetRoleIncludeDelay(side, place)!;
                general.SetBaseData(Health, eAttribute.MaxHp);
                general.SetHp(Health);
            }
        }
    }
}
