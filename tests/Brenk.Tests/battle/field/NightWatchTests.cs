/*
 * Plays whole maps through the scripts' Battle table inside a running game and checks how they
 * end. Call, Build, Upgrade and Tower reach the scripts by name. Play starts a map with fixed
 * seeds and calls a plan before every step until the battle stops; Follow turns lists of towers,
 * stands and upgrades into such a plan. The battle singletons outlive a test, so the constructor
 * puts in a new Stage, and Dispose clears the battle and gives back the old Stage and frame rate.
 */
namespace Brenk.Tests;

/// <summary>The maps as the scripts set them up, played by the whole game while nothing of it is shown.</summary>
[Collection(RunningGame.Collection)]
public sealed class NightWatchTests : IDisposable
{
    const int Pot = 1001, Stove = 1002, Whisk = 1003, Lid = 1004, Lamp = 1005;

    readonly RunningGame mGame;
    /// <summary>
    /// Field initialisers run before the constructor body, so this still gets the former Stage,
    /// which Dispose needs.
    /// </summary>
    readonly Stage mStage = Stage.Current;
    readonly int mFrameRate = ConstApp.FRAME_PER_SECOND;

    public NightWatchTests(RunningGame game)
    {
        mGame = game;
        Stage.Current = new Stage();
    }

    public void Dispose()
    {
        BattleController.Instance.Clear();
        BattleProxy.Instance.IsAutoFight = false;
        ConstApp.SetFps(mFrameRate);
        Stage.Current = mStage;
        mGame.LeaveScreens();
    }

    [Fact]
    public void WhoBuildsNothingLoses()
    {
        Play(1, () => { });
        Assert.Equal(0, Call<int>("Lives"));
        Assert.InRange(Call<float>("Seconds"), 83, 93);
    }

    [Fact]
    public void AFixedPlanWinsAndTheSameSeedPlaysItTheSame()
    {
        var first = Play(1, Plan);
        Assert.InRange(Call<int>("Lives"), 1, 10);
        // The lists are compared hash by hash, so two runs that part ways at a recorded step fail
        // even if they end alike.
        Assert.Equal(first, Play(1, Plan));
    }

    /// <summary>On the later maps one kind of tower alone is not enough for three stars: beetles shrug off the pots, damp the whisks.</summary>
    [Fact]
    public void TheLaterMapsAskForSeveralKinds()
    {
        Assert.InRange(Follow(2, [Whisk, Stove, Pot, Lid], [8, 9, 10, 7], [9, 8, 10, 7, 9, 8, 10, 7]), 5, 10);
        Assert.InRange(Follow(2, [Pot, Pot, Pot], [8, 6, 7], [5, 8, 6, 7, 5, 8, 6, 7]), 0, 8);
        Assert.InRange(Follow(3, [Lid, Stove, Whisk, Lid, Stove, Lamp], [1, 2, 3, 5, 6, 7], [1, 2, 3, 5, 6, 1, 2, 3, 5, 6, 7, 7]), 5, 10);
        Assert.InRange(Follow(3, [Whisk, Whisk, Whisk, Whisk], [3, 1, 2, 5], [3, 1, 2, 5, 3, 1, 2, 5]), 0, 8);
    }

    [Fact]
    public void TowersAreImprovedAndSold()
    {
        Host.Scripts!.Call("Battle.Start", Host.Scripts.Table("Maps")!.Get<LuaTable>(1));
        var battle = Host.Scripts.Table("Battle")!;
        battle.Set("coins", 200);
        Tower(2).CurEnergy = 42;
        Assert.True(Upgrade(2));
        Assert.Equal(42, Tower(2).CurEnergy);
        Call<object>("Sell", 2);
        var price = Host.Scripts.Table("Towers")!.Get<LuaTable>(Pot)!.Get<List<int>>("price")!;
        // Selling gives back 60 percent of what was spent on building and improving, in whole
        // coins. With prices 50 and 60 it would be 200 - 60 + 110 * 60 / 100 = 206.
        Assert.Equal(200 - price[1] + (price[0] + price[1]) * 60 / 100, battle.Get<int>("coins"));
        Assert.Equal(0, BattleProxy.Instance.Datas.Towers.Count);
    }

    /// <summary>Of several lamps the strongest counts, whichever has shone last.</summary>
    [Fact]
    public void AWeakLampTakesNothingFromAStrongOne()
    {
        Host.Scripts!.Call("Battle.Start", Host.Scripts.Table("Maps")!.Get<LuaTable>(1));
        var pot = Tower(2);
        Call<object>("Place", Lamp, 1, 1);
        Call<object>("Place", Lamp, 5, 3);
        mGame.RunUntil(() => pot.AttackSpeed == 1.5f);
        for (var i = 0; i < 150; i++)
        {
            mGame.Step();
            Assert.Equal(1.5f, pot.AttackSpeed);
        }
    }

    static AttributeTower Tower(int stand) => Host.Scripts!.Table("Battle.towers")!.Get<LuaTable>(stand)!.Get<AttributeTower>("entity")!;

    // Builds these on their stands, then improves them, each as soon as there are coins for it. Gives the lives that are left.
    int Follow(int map, int[] towers, int[] stands, int[] upgrades)
    {
        var step = 0;
        Play(map, () =>
        {
            // The step moves on only when the purchase succeeded, so one that cannot be paid yet
            // is tried again at the next frame. With 4 towers, step 4 is upgrades[0]; past the
            // last upgrade nothing more is bought.
            if (step < towers.Length ? Build(towers[step], stands[step]) : step < towers.Length + upgrades.Length && Upgrade(upgrades[step - towers.Length]))
                step++;
        });
        return Call<int>("Lives");
    }

    /// <summary>Gives where the battle stood at every hundredth step.</summary>
    List<long> Play(int map, Action plan)
    {
        // The log belongs to the running game and may hold errors of earlier battles, so only the
        // increase counts.
        var errors = mGame.Log.Count(line => line.Level == LogLevel.Error);
        var states = new List<long>();
        // Both generators are seeded before the start, or two runs of the same plan would differ.
        UtilBattle.Random.SetSeed(1);
        PVPRndUtil.InitSeed(1);
        Host.Scripts!.Call("Battle.Start", Host.Scripts.Table("Maps")!.Get<LuaTable>(map));
        BattleProxy.Instance.IsAutoFight = true;
        while (BattleController.Instance.IsBattleRunning)
        {
            plan();
            mGame.Step();
            if (BattleModel.Instance.Now % 100 == 0)
                states.Add(BattleProxy.Instance.GetStateHash());
            Assert.True(BattleModel.Instance.Now < 15_000, "It does not end.");
        }

        Assert.Equal(errors, mGame.Log.Count(line => line.Level == LogLevel.Error));
        return states;
    }

    // The first of these that there are coins for.
    static void Plan()
    {
        // The chain of && stops at the first tower without coins, which saves them for it.
        // Upgrades wait until all three stand, and || ends after the first success, so there is
        // one at most in a step.
        if (Build(Stove, 5) && Build(Whisk, 6) && Build(Pot, 1))
            _ = Upgrade(5) || Upgrade(6) || Upgrade(2) || Upgrade(1);
    }

    /// <summary>
    /// An occupied stand counts as built, whatever is on it. That lets Plan and Follow ask again
    /// without paying twice.
    /// </summary>
    static bool Build(int tower, int stand) =>
        Host.Scripts!.Table("Battle.towers")!.Get<LuaTable>(stand) != null || Call<bool>("Build", tower, stand);

    static bool Upgrade(int stand) => Call<bool>("Upgrade", stand);
    static T? Call<T>(string name, params object?[] values) => Host.Scripts!.Function("Battle." + name)!.Call<T>(values);
}
