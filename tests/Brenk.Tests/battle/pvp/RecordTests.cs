namespace Brenk.Tests;

/// <summary>What was cast comes back from the record, and with it the whole battle.</summary>
public sealed class RecordTests
{
    [Theory]
    [InlineData(1, 7)]
    [InlineData(3, 4321)]
    public void APlayedContestComesAgainFromItsRecord(int foe, int seed)
    {
        var played = Course.Play(TeaContest.Begin(foe, seed));
        Assert.NotEqual(eBattleResult.Null, played.Result);
        Assert.Contains(played.Casts, cast => cast.Type == (int)ePVPBattleEvent.CastAtkActiveSkill);

        foreach (var isSkipped in (bool[])[false, true])
        {
            var again = Course.Play(TeaContest.Begin(foe, seed, played.Casts), isSkipped);
            Assert.Equal(played.Hashes, again.Hashes);
            Assert.Equal((played.Result, played.Frames), (again.Result, again.Frames));
        }
    }

    /// <summary>Whoever fights, with whatever: it comes to an end, nothing fails on the way, and it comes again.</summary>
    [Fact]
    public void SoDoesAnyContest() => PlayAny(1, 50);

    [Fact, Trait("Category", "Long")]
    public void SoDoAThousand() => PlayAny(51, 1000);

    static void PlayAny(int first, int last)
    {
        for (var number = first; number <= last; number++)
        {
            try
            {
                PlayAny(number);
            }
            catch (Exception e)
            {
                throw new InvalidOperationException($"Contest {number}: {e.Message}", e);
            }
        }
    }

    static void PlayAny(int number)
    {
        var any = new AnyContest(number);
        var contest = any.Begin();
        var played = Course.Play(contest, eachFrame: () => any.Cast(contest));
        var again = Course.Play(new AnyContest(number).Begin(played.Casts), isSkipped: number % 2 == 0);
        Assert.Equal(played.Hashes, again.Hashes);
        Assert.Equal((played.Result, played.Frames), (again.Result, again.Frames));
    }
}
