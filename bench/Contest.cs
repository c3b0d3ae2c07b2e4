using System.Diagnostics;
using Brenk;

namespace Bench;

/// <summary>What the rules of a tea contest cost without their pictures.</summary>
static class Contest
{
    const int Own = 900;

    static PVPController Battle => PVPController.Instance;

    public static void Run()
    {
        using var game = Open();
        Row.Title("A tea contest that is skipped: two trays with all their tricks");
        for (var seed = 1; seed <= 20; seed++)
            Play(1, seed, withTricks: true);

        var (fastest, slowest, frames) = (double.MaxValue, double.MaxValue, 0);
        for (var pass = 0; pass < 5; pass++)
        {
            var (seconds, longest) = Measure(() => Begin(1, 7, withTricks: true), out frames);
            (fastest, slowest) = (Math.Min(fastest, seconds), Math.Min(slowest, longest));
        }

        Row.Print("frames a second", $"{frames / fastest:0}", "over 20000");
        Row.Print("the slowest frame", Row.Time(slowest), "under 2 ms");

        Row.Title("More than there ever are");
        AddRows();
        var few = Crowd(6);
        var many = Crowd(12);
        Row.Print("frames a second with 24 generals and 100 bullets", $"{1 / many:0}", "over 5000");
        Row.Print("24 generals cost so many times as much as 12", $"{many / few:0.0}", "at most 3");

        Row.Title("One contest after the other");
        var after10 = Memory(10);
        var after1000 = Memory(990);
        Row.Print("memory after 1,000 contests, compared with that after 10", $"{(after1000 - after10) / 1024:+0;-0;0} KB", "0 KB");
        Battle.Clear();
    }

    /// <summary>The whole game, of which only the rules are used.</summary>
    public static Headless Open()
    {
        var game = new Headless(Setup.Options());
        game.RunUntil(() => GameSettings.IsStarter);
        PVPRenderCtrl.Instance = new PVPNoBridging();
        return game;
    }

    public static void Begin(int foe, int seed, bool withTricks)
    {
        Host.Scripts!.Call("Duel.Start", null, foe, null, seed);
        Battle.SetAutoFight(withTricks);
        PVPController.IsRender = false;
    }

    /// <summary>Whether the player's tray has won, and after how many frames; tricks do not count.</summary>
    public static (bool IsWon, int Frames) Play(int foe, int seed, bool withTricks)
    {
        Begin(foe, seed, withTricks);
        while (!Battle.IsEnd)
            Battle.UpdateState();
        var frames = BattleModel.Instance.UINow;
        while (Battle.DatasInstance.Status != BattleStatus.None)
            Battle.UpdateState();
        return (Battle.DatasInstance.Result == eBattleResult.Win, frames);
    }

    static (double Seconds, double Longest) Measure(Action begin, out int frames)
    {
        begin();
        frames = 0;
        var (clock, longest) = (Stopwatch.StartNew(), 0.0);
        while (!Battle.IsEnd)
        {
            var before = clock.Elapsed.TotalSeconds;
            Battle.UpdateState();
            longest = Math.Max(longest, clock.Elapsed.TotalSeconds - before);
            frames++;
        }

        return (clock.Elapsed.TotalSeconds, longest);
    }

    /// <summary>A shot that is slow enough for the air to be full of them.</summary>
    static void AddRows()
    {
        ConfigMgr.GetSkillConfig().m_mapDic[Own] = new ConfigItemCfgSkill
        {
            type = 101, skillType = 7, probability = 100, attackRange = 60, implementTime = 0.4f, waitTime = 0.6f,
            buttleId = Own, target = 101, damageType = 1, skillDamage = [1], splitDamage = 1,
        };
        ConfigMgr.GetBulletConfig().m_mapDic[Own] = new ConfigItemCfgBullet { moveSpeed = 8, point = 1, res = 1 };
    }

    /// <summary>Seconds of a frame in which so many a side, who never fall, shoot at each other.</summary>
    static double Crowd(int aSide)
    {
        Battle.Clear();
        Battle.SetRndSeed(1);
        for (var i = 0; i < aSide * 2; i++)
        {
            var id = Battle.AddGenerals(i / 2 % 6 + 1, i % 2, 100, 0, 0, 0, 0, 0, int.MaxValue, int.MaxValue, 0, 1, 0, 1, 1);
            Battle.AddSkill(id, Own);
        }

        Battle.SetMaxTime(int.MaxValue / 2);
        Battle.Start(false);
        PVPController.IsRender = false;
        for (var i = 0; i < 600; i++)
            Battle.UpdateState();
        return Row.Run($"a frame with {aSide * 2} generals and {Battle.DatasInstance.Others.Count} bullets", Battle.UpdateState, 3000);
    }

    static long Memory(int contests)
    {
        for (var i = 0; i < contests; i++)
            Play(i % 3 + 1, i + 1, withTricks: true);
        Battle.Clear();
        return GC.GetTotalMemory(true);
    }
}
