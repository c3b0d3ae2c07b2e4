namespace Brenk.Tests;

/// <summary>Which music is heard when.</summary>
[Collection(RunningGame.Collection)]
public sealed class MusicTests(RunningGame game) : IDisposable
{
    const int Second = 60;

    static string[] Heard => [.. AudioMgr.Instance.Owner.Components.OfType<AudioSource>().Where(source => source.IsPlaying).Select(source => source.Clip!.Name)];

    public void Dispose() => AudioMgr.Instance.CloseBgAudio();

    [Fact]
    public void ABattleEndsWithAShortPieceThenTheHouseHumsAgain()
    {
        game.Run("PlayMusic(1002)");
        game.Step(10 * Second);
        Assert.Equal(["1002"], Heard);

        game.Run("EndMusic(true) EndMusic(true)");          // the battle and its result both say so
        game.Step(3 * Second);
        Assert.Equal(["1004"], Heard);
        game.Step(5 * Second);
        Assert.Equal(["1001"], Heard);

        // Whoever fights again at once hears that battle's music, and no other.
        game.Run("EndMusic(false) PlayMusic(1003)");
        game.Step(10 * Second);
        Assert.Equal(["1003"], Heard);
    }
}
