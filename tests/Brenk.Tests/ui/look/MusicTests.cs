namespace Brenk.Tests;

/// <summary>Which music is heard when.</summary>
[Collection(RunningGame.Collection)]
public sealed class MusicTests(RunningGame game) : IDisposable
{
    const int Second = 60;

    static string[] Heard => RunningGame.Heard;

    public void Dispose()
    {
        game.LeaveScreens();
        AudioMgr.Instance.CloseBgAudio();
    }

    [Fact]
    public void ABattleEndsWithAShortPieceThenTheHouseHumsAgain()
    {
        game.Run("PlayMusic(1002)");
        game.RunUntil(() => Heard.Contains("1002"));
        Assert.True(AudioMgr.Instance.BgVolume < 0.05f);    // from its first tone on
        game.Step(10 * Second);
        Assert.Equal(["1002"], Heard);
        Assert.Equal(1, AudioMgr.Instance.BgVolume);

        game.Run("EndMusic(true) EndMusic(true)");          // the battle and its result both say so
        game.Step(3 * Second);
        Assert.Equal(["1004"], Heard);
        game.Step(5 * Second);
        Assert.Equal(["1001"], Heard);
        game.Run("EndMusic(true)");                         // a sheet that comes late leaves the house its music
        game.Step(2 * Second);
        Assert.Equal(["1001"], Heard);

        // Whoever fights again at once hears that battle's music, and soon no other.
        game.Run("PlayMusic(1002) EndMusic(false)");
        game.RunUntil(() => Heard.Contains("1005"));
        game.Run("PlayMusic(1003)");
        game.Step(3 * Second);
        Assert.Equal(["1003"], Heard);
        game.Step(5 * Second);
        Assert.Equal(["1003"], Heard);
    }

    [Fact]
    public void ALostNightFallsSilentWithItsJar()
    {
        game.Run("Brenk.UtilLua.OpenFacade('BattlePVE', false, 1)");
        game.RunUntil(() => Heard.Contains("1002"));
        game.Run("Brenk.UtilLua.GetBattleController():SetEndPointHp(1, 0)");
        game.RunUntil(() => !BattleController.Instance.IsBattleRunning);
        game.Step(Second);
        Assert.Contains("1005", Heard);
        Assert.Null(Scenes.Find("img_seal"));               // long before its sheet
    }

    [Theory]
    [InlineData(0)]
    [InlineData(0.8f)]      // the last coins still flew
    public void TheSealComesDownOnTheLastChord(float earlier)
    {
        game.Run("PlayMusic(1002) EndMusic(true) Battle.towers = {} Battle.result = { won = true, map = 1, stars = 1, lives = 4, seconds = 1, leaks = {}, shares = {} }");
        var began = Clock.Game;
        game.Step((int)(earlier * Second));
        game.Run("Brenk.UtilLua.OpenFacade('Result', false)");
        game.RunUntil(() => Heard.Contains("1221"));
        Assert.Equal(1.8f, Clock.Game - began, 0.1f);
        game.RunUntil(() => Heard.Contains("1222"));
        Assert.Equal(2.25f, Clock.Game - began, 0.1f);
    }
}
