/*
 * Checks how targets are picked and how condition rows are judged. The constructor sets up six
 * generals at fixed places, who differ in health, attack and career, and takes one step so that
 * they are in the contest. Choose then hands a chain of condition numbers to PVPTargetMgr and
 * turns the result into a string of line-up places, whose order matters. Other tests ask
 * PVPCondMgr about single rows, or look at the dice to see whether a choice has drawn any.
 */
namespace Brenk.Tests;

/// <summary>Whom generals choose. They are told apart by their place in the line-up: 9 looks around, 3 is his friend, the others are enemies.</summary>
public sealed class ChoiceTests : IDisposable
{
    const string Tables = """
        CfgTarget {1:{"num":2,"conTypes":[NotSide,Nearest,Number],"targetNeedData":[1,3]},2:{"num":0,"conTypes":[NotSide]}}
        CfgBuff {1:{"type":Taunt,"duration":9.0,"targetType":-1}}
        CfgSkill {1:{"type":101,"probability":50}}
        CfgPVPCondition {
            1:{"type":1,"opType":LessOrEqual,"valueList":[0.3]},
            2:{"type":7,"opType":Greater,"valueList":[2.0]},
            3:{"type":10,"opType":Equals,"valueList":[1.5]},
            4:{"type":9,"valueList":[220.0]},
            5:{"type":1,"opType":9,"valueList":[0.3]},
            6:{"type":99},
            7:{"type":6,"opType":GreaterOrEqual,"valueList":[4.0,100.0]}}
        """;

    /// <summary>
    /// xUnit makes a new instance for each case, so what one case changes does not reach the next.
    /// </summary>
    readonly SmallContest mContest = new(Tables);
    readonly PVPEntityRole mSeeker;

    public ChoiceTests()
    {
        // The order of these calls counts, since ids settle ties. Seen from the seeker, 1 and 2
        // are both 4 away, 6 about 8.5 and 8 is 12; equal health of 1 and 2 and equal attack of 6
        // and 8 make further ties.
        mSeeker = Add(eBattleSide.Attack, 9, new(0, 0, 0), hp: 100, attack: 20, career: 0);
        Add(eBattleSide.Attack, 3, new(-4, 0, 0), hp: 100, attack: 20, career: 0);
        Add(eBattleSide.Defense, 1, new(4, 0, 0), hp: 50, attack: 10, career: 1);
        Add(eBattleSide.Defense, 6, new(8, 0, 3), hp: 10, attack: 30, career: 2);
        Add(eBattleSide.Defense, 2, new(0, 0, 4), hp: 50, attack: 20, career: 3);
        Add(eBattleSide.Defense, 8, new(12, 0, 0), hp: 3_000_000_000, attack: 30, career: 4);
        mContest.Begin();
        mContest.Step();
        // Takes in 1 and 2, which are 4 away, and leaves out 6 and 8.
        mSeeker.TargetData!.SetRange(eRangeType.Circle, 5, 0);
        mSeeker.BaseData.TargetPosition = new(8, 0, 0);
    }

    public void Dispose() => mContest.Dispose();

    /// <summary>
    /// Health is a long and is set afterwards, because 3,000,000,000 does not fit into an int.
    /// Without an AI the generals stay where InitPos puts them.
    /// </summary>
    PVPEntityRole Add(eBattleSide side, int index, Vector3 place, long hp, int attack, int career)
    {
        var general = mContest.General(side, index, hp: 100, attack: attack);
        general.SetBaseData(hp, eAttribute.MaxHp);
        general.SetHp(hp);
        general.SetBaseData(career, eAttribute.Career);
        general.GetComp<PVPComAI>()!.AI = null;
        general.InitPos(place);
        return general;
    }

    PVPEntity Find(int index) => mContest.Datas.GetRoleIncludeDelay(index is 9 or 3 ? eBattleSide.Attack : eBattleSide.Defense, index)!;

    /// <summary>
    /// Conditions are applied from left to right, each to what the one before has left: "100 103
    /// 102" with 3 takes the enemies, sorts them by distance and keeps three, "2 1 6". Nobody found
    /// gives an empty string.
    /// </summary>
    string Choose(string conditions, int number = 0)
    {
        mSeeker.TargetData!.number = number;
        var found = PVPTargetMgr.Instance._getTargets(mSeeker, [.. conditions.Split(' ').Select(int.Parse)], mContest.Datas, null, 1, false);
        return string.Join(' ', found.Select(one => one.PosIndex));
    }

    [Theory]
    [InlineData("100", "1 6 2 8")]
    [InlineData("101", "9 3")]
    [InlineData("101 106", "3")]
    [InlineData("101 109 108", "9")]
    [InlineData("130", "8 2 6 1 3 9")]
    [InlineData("120", "1")]                    // of two equally near the first
    [InlineData("100 99 132", "1 6 2 8")]       // no such conditions
    [InlineData("103", "")]                     // nobody to sort
    [InlineData("100 103", "2 1 6 8")]          // of equal ones the higher id
    [InlineData("100 112", "8 6 2 1")]
    [InlineData("100 113", "8 6 1 2")]
    [InlineData("100 104", "6 2 1 8")]
    [InlineData("100 122", "8 6 2 1")]
    [InlineData("100 125", "2 1 8 6")]
    [InlineData("100 126", "6 8 2 1")]
    [InlineData("100 127", "8 6 2 1")]
    [InlineData("100 107", "1 6 8")]
    [InlineData("100 121", "1 2")]
    [InlineData("100 123", "1 2")]
    [InlineData("130 128 103", "9 3")]
    [InlineData("100 103 102", "2 1 6", 3)]
    public void OneConditionAfterTheOther(string conditions, string found, int number = 0) => Assert.Equal(found, Choose(conditions, number));

    /// <summary>
    /// Four enemies for four places need no dice and leave the cursors alone. For two places two
    /// numbers are drawn.
    /// </summary>
    [Fact]
    public void OnlyWhoHasTooManyDraws()
    {
        var dice = PVPRndUtil.Cursors;
        Assert.Equal("1 6 2 8", Choose("100 111", 4));
        Assert.Equal(dice, PVPRndUtil.Cursors);
        Assert.Equal(2, Choose("100 111", 2).Split(' ').Length);
        Assert.Equal(dice.General + 2, PVPRndUtil.Cursors.General);
    }

    /// <summary>
    /// The taunt outranks sorting and cutting: 8 is the farthest enemy and still takes the first of
    /// two places. He even joins a choice among friends, though he is an enemy.
    /// </summary>
    [Fact]
    public void WhoTauntsComesFirst()
    {
        BuffMgr.AddBuff(1, Find(8), Find(8), null, mContest.Datas, forceTarget: Find(8));
        Assert.Equal("8 2", Choose("100 103 102", 2));
        Assert.Equal("8 9 3", Choose("101"));
        Assert.Same(Find(8), PVPTargetMgr.Instance.GetLowestSameSideEntity(mSeeker, mContest.Datas));
    }

    /// <summary>
    /// The first answer uses up the wanted id, so the same question then finds nobody.
    /// </summary>
    [Fact]
    public void OneIsAskedForOnce()
    {
        Find(3).ConfigId = 3001;
        mSeeker.CheckAndAddComp<ComNeedIdTarget>().needGeneralId = 3001;
        Assert.Same(Find(3), PVPTargetMgr.Instance.GetSameSideNeedEntity(mSeeker, mContest.Datas));
        Assert.Null(PVPTargetMgr.Instance.GetSameSideNeedEntity(mSeeker, mContest.Datas));
    }

    /// <summary>
    /// The seeker has full health, so row 1 with its limit of 0.3 fails. Unknown comparisons, kinds
    /// and rows count as not fulfilled and do not throw.
    /// </summary>
    [Theory]
    [InlineData(1, false)]
    [InlineData(2, true)]      // fewer than two friends have fallen
    [InlineData(3, true)]      // there are two of them
    [InlineData(4, false)]
    [InlineData(5, false)]     // no such comparison
    [InlineData(6, false)]     // no such kind
    [InlineData(8, false)]     // no such row
    public void ConditionsOfRows(int id, bool isValid) => Assert.Equal(isValid, PVPCondMgr.IsValid([id], mSeeker, mContest.Datas, null));

    /// <summary>
    /// The limit itself still counts: 30 of 100 must not land above 0.3 through rounding, while 31
    /// is over it.
    /// </summary>
    [Fact]
    public void AThirdOfHisHealthIsMoreThanThreeTenths()
    {
        mSeeker.SetHp(30);
        Assert.True(PVPCondMgr.IsValid([1], mSeeker, mContest.Datas, null));
        mSeeker.SetHp(31);
        Assert.False(PVPCondMgr.IsValid([1], mSeeker, mContest.Datas, null));
    }
}
