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
}
