/*
 * Times frames of a contest that cannot end by itself, first without its screen and then with it,
 * and counts how many calm frames allocate nothing. Run prepares the stage, Begin starts a contest
 * by script, and LastForever takes away its limits. Measure steps the game and compares the
 * results of GetNews before and after a frame to tell whether anything happened in it. The fields
 * sShot and sEffect carry the highest ids from one GetNews to the next, so Measure resets them
 * first.
 */
using Brenk;
using Brenk.Tests;

namespace Bench;

/// <summary>A tea contest as it is watched: twelve spirits whom nobody can fell, with bars, numbers, effects and tricks.</summary>
static class Duel
{
    const int Health = 1_000_000_000;

    /// <summary>
    /// Both functions of Contests are replaced, so a contest that asks them later gets the same six
    /// spirits against tray 9.
    /// </summary>
    const string Script = """
        local all = { 3001, 3002, 3003, 3004, 3005, 3006 }
        Trays[9] = { spirits = all, factor = 1 }
        Duel.Start(all, 9, nil, 7)
        function Contests.Tray() return all end
        function Contests.Foe() return 9 end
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
        Measure(game, "a frame with its draw list", "all");

        PVPController.Instance.Clear();
        Facade.Open("BattlePVP");
        game.RunUntil(() => !PVPController.Instance.IsEnd);
        game.Step(60);
        // Repeated for the second contest, because KeepAlive changes the generals that it finds at
        // the time of the call.
        LastForever();
        Measure(game, "the same with the screen and its script", "most");
        Night.MeasureBetween(game);
        PVPController.Instance.Clear();
    }

    static void Measure(Headless game, string what, string wanted)
    {
        game.Step(600);
        (sShot, sEffect) = (0, 0);

        // A cast is planned in the frame before it, and who is near may stand still from the one after.
        var (views, quiet, silent) = (0, 0, 0);
        var (news, used, rest) = (GetNews(), 0L, 0);
        var (seconds, bytes) = Row.Best(() =>
        {
            // GetNews itself takes a timer id, so a calm frame raises Timer by exactly one: 41 and
            // then 42 is calm, 43 means that something else took an id.
            var (newsBefore, usedBefore) = (news with { Timer = news.Timer + 1 }, used);
            var memory = GC.GetAllocatedBytesForCurrentThread();
            game.Step();
            // Read before GetNews runs, so that the measurement's own garbage is not counted.
            used = GC.GetAllocatedBytesForCurrentThread() - memory;
            views = Math.Max(views, PVPMotorBridging.Views.Count);
            news = GetNews();
            rest = news == newsBefore ? rest + 1 : 0;
            // The frame judged is the one before this, with a calm neighbour on both sides. After
            // news in frame 10, frames 11 to 13 bring rest to 3, and frame 12 is judged by
            // usedBefore.
            if (rest < 3)
                return;

            quiet++;
            silent += usedBefore == 0 ? 1 : 0;
        }, times: 2000);
        Row.Print($"{what}, up to {views} things", Row.Time(seconds), $"{bytes,6} B  under 4 ms");
        Row.Print($"of {quiet} frames without a cast, a shot, a sound or a number", $"{silent}", $"allocate nothing: {wanted}");
    }

    /// <summary>
    /// They never fall during a measurement, so a shot or effect that disappears is not taken for
    /// news.
    /// </summary>
    static int sShot, sEffect;          // the newest so far

    /// <summary>Changes with every cast and with all that is new in the air. Numbers and sounds start timers, and asking counts as one, too.</summary>
    static (int Casts, int Shot, int Effect, int Late, int Timer) GetNews()
    {
        var casts = 0;
        var datas = PVPController.Instance.DatasInstance;
        for (var side = eBattleSide.Attack; side <= eBattleSide.Defense; side++)
        {
            foreach (var general in datas.GetGenerals(side))
            {
                foreach (var skills in general.SkillData!.AllSkills.Values)
                {
                    foreach (var skill in skills)
                        casts += skill.CastCount;
                }
            }
        }

        for (var i = 0; i < datas.Others.Count; i++)
        {
            var id = datas.Others.GetIndex(i).ID;
            // Shots have the ids below Effect. With one maximum for both, a high effect id would
            // hide every new shot.
            if (id < (int)eAutoIdKey.Effect)
                sShot = Math.Max(sShot, id);
            else
                sEffect = Math.Max(sEffect, id);
        }

        return (casts, sShot, sEffect, datas.OtherDelayList.Count, UtilTime.GetId());       // a trick's shot leaves later than newer ones
    }

    static void Begin()
    {
        OwnScripts.Run("DuelBench", Script);
        LastForever();
    }

    static void LastForever()
    {
        PVPController.Instance.SetMaxTime(int.MaxValue / 2);
        PVPController.Instance.SetAutoFight(true);
        KeepAlive();
    }

    /// <summary>Nobody can be felled in this contest.</summary>
    public static void KeepAlive()
    {
        var battle = PVPController.Instance.DatasInstance;
        for (var side = eBattleSide.Attack; side <= eBattleSide.Defense; side++)
        {
            for (var place = 1; place <= 6; place++)
            {
                if (battle.GetRoleIncludeDelay(side, place) is not { } general)
                    continue;

                // The maximum goes up first, so the health is not above it at any moment. Damage
                // still counts; it just has a billion to use up.
                general.SetBaseData(Health, eAttribute.MaxHp);
                general.SetHp(Health);
            }
        }
    }
}
