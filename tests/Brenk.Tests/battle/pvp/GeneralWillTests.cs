namespace Brenk.Tests;

public sealed class GeneralWillTests
{
    const string Blow = """
        CfgSkill {10:{"type":101,"skillType":PVPNormalSkill,"attackRange":5,"implementTime":0.2,"waitTime":0.2,"buttleId":10,"target":1,"skillDamage":[1]}}
        CfgBullet {10:{"moveSpeed":90,"firstHurtRate":1}}
        CfgTarget {1:{"num":1,"conTypes":[NotSide,Nearest,Number]}}
        """;

    [Fact]
    public void TheMostUrgentComesFirst()
    {
        using var contest = new SmallContest(Blow);
        var mine = contest.General(eBattleSide.Attack, 1, 100, 10, 10);
        contest.General(eBattleSide.Defense, 1, 1000);
        contest.Begin();
        var knock = mine.GetComp<PVPComKnock>()!;
        knock.KnockFrames = 2;
        mine.HurtFrameFromActiveSkill = mine.HurtFrame = 10_000;
        mine.FearRadius = 1;
        mine.SetBuffData(eAttribute.Stunning, 1);
        mine.CalAttribute();

        // Each waits until the one before is over.
        contest.Step(PVPController.EntranceFrame + 1);
        Assert.Equal(eConstAI.Entrance, Doing(mine));
        contest.Step(2);
        Assert.Equal((eConstAI.Knock, 0), (Doing(mine), knock.KnockFrames));
        contest.Step();
        Assert.Equal(eConstAI.Hurt_From_Active_Skill, Doing(mine));
        mine.HurtFrameFromActiveSkill = 0;
        contest.Step();
        Assert.Equal(eConstAI.In_Fear, Doing(mine));
        mine.FearRadius = 0;
        contest.Step();
        Assert.Equal(eConstAI.Stunded, Doing(mine));
        mine.SetBuffData(eAttribute.Stunning, 0);
        mine.CalAttribute();
        contest.Step();
        Assert.Equal(eConstAI.Move, Doing(mine));
    }

    [Fact]
    public void WhoIsWalledInWaitsForAWay()
    {
        using var contest = new SmallContest(Blow);
        var mine = contest.General(eBattleSide.Attack, 1, 100, 10, 10);
        var other = contest.General(eBattleSide.Defense, 1, 1000);
        contest.Begin();
        mine.SearchTargetRange = 40;
        var (map, wall) = (contest.Datas.GetMap(), new UserContext { ID = 99 });
        for (var y = 0; y < UtilGrid.MaxCellY; y++)
            map.FillCell(12, y, 1, wall);
        contest.Step(PVPController.EntranceFrame + 1);
        mine.SetBaseData(30, eAttribute.MoveSpeed);
        var place = mine.BaseData.Position;
        contest.Step(60);
        Assert.Equal((eConstAI.Move, place), (Doing(mine), mine.BaseData.Position));

        // The only gap is at the edge, and he finds it.
        map.ClearCell(12, 0, 1, wall);
        contest.StepUntil(() => Doing(mine) == eConstAI.Attack, 200);
        Assert.True(Vec.FlatDistance(mine.BaseData.Position, other.BaseData.Position) < 5);
    }

    [Fact]
    public void WhoStandsWhereAnotherDoesGetsAway()
    {
        using var contest = new SmallContest(Blow);
        contest.General(eBattleSide.Attack, 1, 1000);
        var mine = contest.General(eBattleSide.Attack, 1, 1000, 10, 10);
        contest.General(eBattleSide.Defense, 1, 1000);
        contest.Begin().StepUntil(() => Doing(mine) == eConstAI.Attack, 300);
    }

    /// <summary>He marches on until he sees somebody, wherever in his cell he stands.</summary>
    [Theory]
    [InlineData(-3)]
    [InlineData(-2)]
    public void WhoSeesNobodyMarchesOn(float x)
    {
        using var contest = new SmallContest(Blow);
        var mine = contest.General(eBattleSide.Attack, 1, 1000, 10, 10);
        var foe = contest.General(eBattleSide.Defense, 1, 1000);
        contest.Begin().Step(PVPController.EntranceFrame + 1);
        mine.SearchTargetRange = 8;
        mine.SetInitPos(new Vector3(x, 0, 0));
        foe.SetInitPos(new Vector3(15, 0, 0));
        contest.StepUntil(() => Doing(mine) == eConstAI.Attack, 300);
    }

    [Fact]
    public void ACharmedOneGoesForHisOwn()
    {
        using var contest = new SmallContest(Blow);
        var mine = contest.General(eBattleSide.Attack, 1, 100, 10, 10);
        var ally = contest.General(eBattleSide.Attack, 2, 1000);
        contest.General(eBattleSide.Defense, 1, 1000);
        contest.Begin();
        mine.SearchTargetRange = 40;
        mine.SetBuffData(eAttribute.Charmed, 1);
        contest.StepUntil(() => ally.Hp < 1000, 300);
        Assert.Equal(ally.ID, mine.TargetData!.MoveTargetId);
    }

    static eConstAI Doing(PVPEntity general) => (eConstAI)general.GetComp<PVPComAI>()!.CurrentName;
}
