namespace Brenk.Tests;

/// <summary>What was cast comes back from the record, and with it the whole battle.</summary>
public sealed class RecordTests
{
    sealed class Course
    {
        public List<(int Frame, int Type, string Argument)> Casts { get; set; } = [];

        /// <summary>At every hundredth frame.</summary>
        public List<long> Hashes { get; } = [];
        public eBattleResult Result { get; set; }
        public int Frames { get; set; }
    }

    [Theory]
    [InlineData(1, 7)]
    [InlineData(3, 4321)]
    public void APlayedContestComesAgainFromItsRecord(int foe, int seed)
    {
        var played = Play(foe, seed);
        Assert.NotEqual(eBattleResult.Null, played.Result);
        Assert.Contains(played.Casts, cast => cast.Type == (int)ePVPBattleEvent.CastAtkActiveSkill);

        foreach (var isSkipped in (bool[])[false, true])
        {
            var again = Play(foe, seed, played.Casts, isSkipped);
            Assert.Equal(played.Hashes, again.Hashes);
            Assert.Equal((played.Result, played.Frames), (again.Result, again.Frames));
        }
    }

    static Course Play(int foe, int seed, List<(int, int, string)>? record = null, bool isSkipped = false)
    {
        var course = new Course();
        using var contest = TeaContest.Begin(foe, seed, record);
        PVPController.HashNoted = (_, hash) => course.Hashes.Add(hash);
        try
        {
            if (isSkipped)
                Assert.True(contest.Battle.Skip());
            course.Result = contest.End();
        }
        finally
        {
            PVPController.HashNoted = null;
        }

        course.Frames = BattleModel.Instance.LastEndTime;
        course.Casts = [.. contest.Datas.Record.DictEvent.SelectMany(frame => frame.Value.Select(unit => (frame.Key, unit.Type, unit.Argument)))];
        return course;
    }
}
