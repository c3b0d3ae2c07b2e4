/*
 * Plays three evenings, measures what the game holds, plays seventeen more and measures again: the
 * object count must be equal, and the other figures may grow only a little. The test is explicit,
 * so an ordinary run passes it over.
 */
namespace Brenk.Tests;

/// <summary>Twenty evenings cost no more than three.</summary>
[Collection(RunningGame.Collection)]
public sealed class EveningTests(RunningGame game) : IDisposable
{
    public void Dispose() => game.LeaveScreens();

    [Fact(Explicit = true)]
    public void ContestsAndNightsLeaveNothingBehind()
    {
        var before = game.Log.Count;
        var evenings = new Evenings(game);
        // These three bring in whatever is loaded once and then kept, so that the later growth is
        // only what each evening adds.
        evenings.Play(3);
        var early = Held.WithoutPools(game);
        evenings.Play(17);
        var late = Held.WithoutPools(game);

        Assert.DoesNotContain(game.Log.Skip(before), line => line.Level == LogLevel.Error);
        Assert.Equal(early.Objects, late.Objects);
        Assert.InRange(late.Textures - early.Textures, long.MinValue, 1 << 20);     // letters that were not needed before
        Assert.InRange(late.Scripts - early.Scripts, double.MinValue, 100);
        Assert.InRange(late.Memory - early.Memory, long.MinValue, 1 << 20);
    }
}
