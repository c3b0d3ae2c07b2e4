/*
 * Pins down the battle's random numbers: the draws that follow a seed, the table they come from,
 * and the chances built on them. Exact results are expected where a whole round of the table is
 * drawn, and a range where a skill's casts are counted.
 */
namespace Brenk.Tests;

public class DiceTests
{
    [Fact]
    public void TheSameSeedDrawsTheSame()
    {
        PVPRndUtil.InitSeed(-5);
        Assert.Equal([2920, 713, 2329], Draw(3));
        // This seed begins one place before that of -5: its second draw, 2920, is the first one
        // there. Negative and large seeds must both find a place in the table.
        PVPRndUtil.InitSeed(20_000);
        Assert.Equal([2371, 2920], Draw(2));

        // Sorted, the table must give 1 up to its count, so no number is missing or comes twice.
        // The hash below depends on their order as well.
        Assert.Equal(Enumerable.Range(1, PVPRnd.Count), PVPRnd.RndNums.ToArray().Order());

        // Recorded battles rest on the whole table.
        Assert.Equal(-319272052, PVPRnd.RndNums.ToArray().Aggregate(0, (hash, number) => unchecked(hash * 31 + number)));
    }

    [Fact]
    public void ASkillWithAChanceOfAQuarterIsCastAboutOnceInFour()
    {
        // With a fixed seed the outcome repeats. A quarter of 4000 tries would be 1000 casts, and
        // the range leaves room around that. The try is counted before the question, and a cast is
        // reported only after a yes.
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

    /// <summary>Every number comes once in a round through the table, so that the chances are exact.</summary>
    [Theory]
    [InlineData(30, 70, 0, 0, 3000)]
    [InlineData(30, 70, 20, 0, 1000)]
    [InlineData(100, 0, 0, 0, 5000)]        // what one has more than the other gives no more than half
    [InlineData(100, 0, 0, 0.4f, 9000)]
    [InlineData(0, 0, 0, 1, 0)]
    public void GeneralsHitHardAndGetOutOfTheWay(float own, float against, float other, float bonus, int expected)
    {
        // Both chances get the same four numbers with the roles swapped: Critic of one meets
        // AntiCritic of two, Dodge of two meets HitRate of one. So one expected count serves both.
        // In the second row 20 on the other side lowers 3000 to 1000; in the last a bonus with
        // nothing to add to gives 0.
        var (one, two) = (Fighter(), Fighter());
        Set(one, (eAttribute.Critic, own), (eAttribute.CritK1, against), (eAttribute.CritChangeRatio, bonus), (eAttribute.HitRate, other));
        Set(two, (eAttribute.AntiCritic, other), (eAttribute.Dodge, own), (eAttribute.DodgeK2, against), (eAttribute.DodgeChangeRatio, bonus));
        using var log = new LogLines();
        var general = PVPRndUtil.Cursors.General;
        // A full round needs no seed, as the count is the same from any starting place.
        Assert.Equal(expected, Enumerable.Range(0, PVPRnd.Count).Count(_ => UtilBattle.Random.CalcPVPCrit(one, two)));
        Assert.Equal(expected, Enumerable.Range(0, PVPRnd.Count).Count(_ => UtilBattle.Random.CalcPVPDodge(one, two)));
        // Neither chance may use up general numbers, or other draws would shift.
        Assert.Equal(general, PVPRndUtil.Cursors.General);
        BattleFactory.Clear<OtherBattle.Fighter>();
    }

    static OtherBattle.Fighter Fighter() => new OtherBattle().Add(1);

    static void Set(AttributeBase entity, params (int Type, float Value)[] values)
    {
        foreach (var (type, value) in values)
            entity.SetBasicData(type, value);
    }

    static int[] Draw(int count) => [.. Enumerable.Range(0, count).Select(_ => PVPRndUtil.GetRawNum())];

    sealed class Skill : SkillBase
    {
        public override int GetRealProbability() => Probability;
    }
}
