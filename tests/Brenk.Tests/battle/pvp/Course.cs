namespace Brenk.Tests;

/// <summary>How a contest went.</summary>
sealed class Course
{
    // Half pauses do not count for the time limit, and a trick that brings in its own price could go on for ever.
    const int Longest = 6000;

    public List<(int Frame, int Type, string Argument)> Casts { get; private set; } = [];

    /// <summary>At every hundredth frame.</summary>
    public List<long> Hashes { get; } = [];
    public eBattleResult Result { get; private set; }
    public int Frames { get; private set; }

    /// <summary>Plays a contest that has begun to its end, or skips it.</summary>
    public static Course Play(SmallContest begun, bool isSkipped = false, Action? eachFrame = null)
    {
        var course = new Course();
        using var contest = begun;
        PVPController.HashNoted = (frame, hash) =>
        {
            course.Hashes.Add(hash);
            if (frame >= Longest)
                contest.Battle.SetMaxTime(0);
        };
        try
        {
            if (isSkipped)
                Assert.True(contest.Battle.Skip());
            while (eachFrame != null && contest.Datas.Status == BattleStatus.BattleRunning)
            {
                eachFrame();
                contest.Step();
            }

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
