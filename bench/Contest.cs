using System.Diagnostics;
using Brenk;
using Motor.Lua;

namespace Bench;

/// <summary>What the rules of a tea contest cost when nobody looks: a skipped one plays all its frames in one go.</summary>
static class Contest
{
    const int Foe = 3, Seed = 7, Passes = 5;

    /// <summary>The rows that are made for this.</summary>
    const int Own = 900;

    public static PVPController Battle => PVPController.Instance;
    public static bool IsRunning => Battle.DatasInstance.Status != BattleStatus.None;

    public static void Run()
    {
        Row.Title("A tea contest without its pictures");
        using var game = Load();
        MeasureFrames();
        MeasureMemory(game);
        AddRows();
        MeasureCrowds();
    }

    public static Headless Load()
    {
        var game = new Headless(Setup.Options());
        game.RunUntil(() => GameSettings.IsStarter);
        Stage.Current = new Stage();
        PVPRenderCtrl.Instance = new PVPNoBridging();
        return game;
    }

    /// <summary>The player's tray against another one.</summary>
    public static void Begin(int foe, int seed, bool isWithTricks = true)
    {
        var tray = Host.Scripts!.Table("Trays")!.Get<LuaTable>(0)!.Get<LuaTable>("spirits");
        Host.Scripts.Call("Duel.Start", tray, foe);
        Battle.RemoveTimer();
        Battle.SetRndSeed(seed);
        Battle.SetAutoFight(isWithTricks);
        PVPController.IsRender = false;
    }

    /// <summary>The same contest some times over: a frame is as slow as in its fastest pass, the rest is other programs.</summary>
    static void MeasureFrames()
    {
        var frames = new List<(double Seconds, long Bytes)>();
        for (var pass = 0; pass < Passes; pass++)
        {
            Begin(Foe, Seed);
            for (var frame = 0; IsRunning; frame++)
            {
                var (clock, memory) = (Stopwatch.GetTimestamp(), GC.GetAllocatedBytesForCurrentThread());
                Battle.UpdateState();
                var cost = (Seconds: Stopwatch.GetElapsedTime(clock).TotalSeconds, Bytes: GC.GetAllocatedBytesForCurrentThread() - memory);
                if (pass == 0)
                    frames.Add(cost);
                else
                    frames[frame] = (Math.Min(frames[frame].Seconds, cost.Seconds), Math.Min(frames[frame].Bytes, cost.Bytes));
            }
        }

        Row.Print($"frames in a second, of {frames.Count}", $"{1 / frames.Average(frame => frame.Seconds):0}", "over 20000");
        Row.Print("the slowest frame", Row.Time(frames.Max(frame => frame.Seconds)), "under 2 ms");
        Row.Print("half of all frames allocate at most", $"{frames.Select(frame => frame.Bytes).Order().ElementAt(frames.Count / 2)} B", "0 B");
    }

    /// <summary>A shot that is slow enough for the air to be full of them.</summary>
    static void AddRows()
    {
        ConfigMgr.GetSkillConfig().m_mapDic[Own] = new ConfigItemCfgSkill
        {
            type = 101, skillType = 7, probability = 100, attackRange = 60, implementTime = 0.3f, waitTime = 0.3f,
            buttleId = Own, target = 101, damageType = 1, skillDamage = [1],
        };
        ConfigMgr.GetBulletConfig().m_mapDic[Own] = new ConfigItemCfgBullet { moveSpeed = 4, point = 1, firstHurtRate = 1 };
    }

    static void MeasureCrowds()
    {
        var many = MeasureCrowd(24, 0);
        Row.Print("with 24 generals a frame takes so many times as long as with 12", $"{many / MeasureCrowd(12, 0):0.0}", "at most 3");
        var full = MeasureCrowd(12, 12);
        Row.Print($"frames in a second with 12 generals, 12 clones, {Battle.DatasInstance.Others.Count} shots", $"{1 / full:0}", "over 5000");
    }

    static double MeasureCrowd(int generals, int clones)
    {
        Battle.Clear();
        for (var i = 0; i < generals + clones; i++)
        {
            var kind = i < generals ? ePVPEntityType.Role : ePVPEntityType.Clone;
            var id = Battle.AddGenerals(i / 2 % 6 + 1, i % 2, 1, 0, 0, 0, 0, 0, 1_000_000_000, 1_000_000_000, 0, 1, (int)kind, 1, 1);
            Battle.AddSkill(id, Own);
        }

        Battle.SetMaxTime(int.MaxValue / 2);
        Battle.Start(false);
        Battle.RemoveTimer();
        PVPController.IsRender = false;
        for (var i = 0; i < 300; i++)
            Battle.UpdateState();
        return Row.Best(Battle.UpdateState, 1000).Seconds;
    }

    // The first few hundred fill pools and caches.
    static void MeasureMemory(Headless game)
    {
        PlayMany(game, 300);
        var before = GetMemory();
        PlayMany(game, 700);
        Row.Print("memory after 1000 contests, more than after 300", $"{(GetMemory() - before) / 1024} KB", "under 100 KB");
    }

    /// <summary>Without what only waits for the scripts to forget it.</summary>
    static long GetMemory()
    {
        Host.Scripts!.Collect();
        return GC.GetTotalMemory(true);
    }

    static void PlayMany(Headless game, int count)
    {
        for (var i = 0; i < count; i++)
        {
            Begin(i % 3 + 1, i + 1);
            while (IsRunning)
                Battle.UpdateState();

            // Timers and scripts forget with the next frame; what scripts held waits for their collector, which many frames wake in a game.
            game.Step();
            if (i % 10 == 9)
                Host.Scripts!.Collect();
        }
    }
}
