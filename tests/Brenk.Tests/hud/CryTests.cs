namespace Brenk.Tests;

[Collection(RunningGame.Collection)]
public sealed class CryTests(RunningGame game)
{
    /// <summary>Both are heard, though busy battles leave out the second of two such sounds in one moment.</summary>
    [Fact]
    public void AGuestCriesAfterTheBlow()
    {
        using var night = new NightWatch(game);
        night.Tower(NightWatch.Pot);
        night.Guest(2005);

        game.RunUntil(() => IsHeard("1103"), 3600);
        game.RunUntil(() => IsHeard("1441"), 10);
    }

    // In any of its recordings.
    static bool IsHeard(string sound) => AudioMgr.Instance.Owner.Components.OfType<AudioSource>().Any(source => source.IsPlaying && source.Clip!.Name.StartsWith(sound));
}
