/*
 * Checks that the frames of a contest and of its generals run together up to the time limit, and
 * in which order a SlotMap fills the slots that were left.
 */
namespace Brenk.Tests;

public sealed class ContestTests
{
    [Fact]
    public void WhereNobodyWinsTheTimeRunsOut()
    {
        using var contest = new SmallContest();
        var (mine, other) = (contest.General(eBattleSide.Attack, hp: 1_000_000), contest.General(eBattleSide.Defense, hp: 1_000_000));
        contest.Begin(frames: 90);
        contest.Step(60);
        Assert.Equal((60, BattleStatus.BattleRunning), (contest.Now, contest.Datas.Status));

        Assert.Equal((60, 60), (mine.Now, other.Now));

        // A draw is a defeat of those who attack.
        Assert.Equal(eBattleResult.Fail, contest.End());
        Assert.Equal(90, BattleModel.Instance.LastEndTime);
    }

    [Fact]
    public void WhoComesAfterSomebodyLeftTakesHisPlace()
    {
        var map = new SlotMap<string>();
        foreach (var (id, name) in new[] { (1, "a"), (2, "b"), (3, "c") })
            map.Add(id, name);
        map.Remove(1);
        map.Remove(2);
        // The slot freed last is filled first: "b" left slot 1 after "a" left slot 0, so "d" goes
        // to slot 1 and "e" to slot 0, while "c" keeps slot 2.
        map.Add(4, "d");
        map.Add(5, "e");

        Assert.Equal(("e", "d", "c"), (map.GetIndex(0), map.GetIndex(1), map.GetIndex(2)));
    }
}
