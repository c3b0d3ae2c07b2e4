/*
 * Runs a contest to its end and keeps what two runs can be compared by: the result, the last
 * frame, the hashes and the recorded events, flattened into frame, type and argument.
 */
namespace Brenk.Tests;

/// <summary>How a contest went.</summary>
sealed class Course
{
    public List<(int Frame, int Type, string Argument)> Casts { get; private set; } = [];

    /// <summary>At every hundredth frame.</summary>
    public List<long> Hashes { get; } = [];
    public eBattleResult Result { get; private set; }
    public int Frames { get; private set; }

    /// <summary>Plays a contest that has begun to its end, or skips it.</summary>
    public static Course Play(SmallContest begun, bool isSkipped = false)
    {
        var course = new Course();
        // Play takes over the contest it is given and disposes it, so callers cannot go on with
        // it. What is read from it below has to be copied before the return.
        using var contest = begun;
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
