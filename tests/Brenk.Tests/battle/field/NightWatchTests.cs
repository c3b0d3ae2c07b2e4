namespace Brenk.Tests;

/// <summary>The first map as the scripts set it up, played by the whole game while nothing of it is shown.</summary>
[Collection(RunningGame.Collection)]
public sealed class NightWatchTests : IDisposable
{
    const int Pot = 1001, Stove = 1002, Whisk = 1003;

    readonly RunningGame mGame;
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
        Play(() => { });
        Assert.Equal(0, Call<int>("Lives"));
        Assert.InRange(Call<float>("Seconds"), 83, 93);
    }

    [Fact]
    public void AFixedPlanWinsAndTheSameSeedPlaysItTheSame()
    {
        var first = Play(Plan);
        Assert.InRange(Call<int>("Lives"), 8, 10);
        Assert.Equal(first, Play(Plan));
    }

    /// <summary>Gives where the battle stood at every hundredth step.</summary>
    List<long> Play(Action plan)
    {
        var errors = mGame.Log.Count(line => line.Level == LogLevel.Error);
        var states = new List<long>();
        UtilBattle.Random.SetSeed(1);
        PVPRndUtil.InitSeed(1);
        Host.Scripts!.Call("Battle.Start", Host.Scripts.Table("Maps")!.Get<LuaTable>(1));
        BattleProxy.Instance.IsAutoFight = true;
        while (BattleController.Instance.IsBattleRunning)
        {
            plan();
            mGame.Step();
            if (BattleModel.Instance.Now % 100 == 0)
                states.Add(BattleProxy.Instance.GetStateHash());
            Assert.True(BattleModel.Instance.Now < 10_000, "It does not end.");
        }

        Assert.Equal(errors, mGame.Log.Count(line => line.Level == LogLevel.Error));
        return states;
    }

    // The first of these that there are coins for.
    static void Plan()
    {
        if (Build(Stove, 5) && Build(Whisk, 6) && Build(Pot, 1))
            _ = Upgrade(5) || Upgrade(6) || Upgrade(2) || Upgrade(1);
    }

    static bool Build(int tower, int stand) =>
        Host.Scripts!.Table("Battle.towers")!.Get<LuaTable>(stand) != null || Call<bool>("Build", tower, stand);

    static bool Upgrade(int stand) => Call<bool>("Upgrade", stand);
    static T? Call<T>(string name, params object?[] values) => Host.Scripts!.Function("Battle." + name)!.Call<T>(values);
}
