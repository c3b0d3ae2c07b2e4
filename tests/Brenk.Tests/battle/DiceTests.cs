namespace Brenk.Tests;

public class DiceTests
{
    [Fact]
    public void TheSameSeedDrawsTheSame()
    {
        PVPRndUtil.InitSeed(-5);
        Assert.Equal([2920, 713, 2329], Draw(3));
        PVPRndUtil.InitSeed(20_000);
        Assert.Equal([2371, 2920], Draw(2));

        Assert.Equal(Enumerable.Range(1, PVPRnd.Count), PVPRnd.RndNums.ToArray().Order());

        // Recorded battles rest on the whole table.
        Assert.Equal(-319272052, PVPRnd.RndNums.ToArray().Aggregate(0, (hash, number) => unchecked(hash * 31 + number)));
    }

    [Fact]
    public void ASkillWithAChanceOfAQuarterIsCastAboutOnceInFour()
    {
        PVPRndUtil.InitSeed(1);
        var item = new ProbabilityItem(new Skill { Probability = 25 });
        var casts = 0;
        for (var i = 0; i < 4000; i++)
        {
            item.AddCastCount();
            if (!item.IsCanCast())
                continue;

            casts++;
            item.SetCasted();
        }

        Assert.InRange(casts, 900, 1200);
    }

    static int[] Draw(int count) => [.. Enumerable.Range(0, count).Select(_ => PVPRndUtil.GetRawNum())];

    sealed class Skill : SkillBase
    {
        public override int GetRealProbability() => Probability;
    }
}
