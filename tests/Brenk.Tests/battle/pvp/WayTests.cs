/*
 * Checks how fighters move over the cells of the contest's map: finding a way, holding cells,
 * being thrown back, running in fear and flashing behind a target. The first two tests need only a
 * bare map. The others take two fighters from Entered, who have already walked in, so that the
 * entrance does not mix with the movement that is measured.
 */
namespace Brenk.Tests;

public sealed class WayTests
{
    /// <summary>S goes to E around #. What comes out are the corners, but the one next to the start.</summary>
    [Theory]
    [InlineData("S..../...../....E", "0,0 2,2 4,2")]
    [InlineData(".SE..", "2,0")]
    [InlineData("S..../.###./.###./....E", "0,0 0,2 1,3 4,3")]
    [InlineData("S#E../.#.../.#.../.....", "0,0 0,2 1,3 2,2 2,0")]
    [InlineData("S.#../..#../..#.E", null)]
    [InlineData("S.###/..#E#/..###", null)]
    public void LeadAroundOthers(string field, string? corners)
    {
        var rows = field.Split('/');
        var map = new PVPMap();
        // The first row gives the width for the whole map, so a case needs rows of equal length.
        map.SetMapSize(rows[0].Length, rows.Length);
        var (start, end) = (Vector2.Zero, Vector2.Zero);
        for (var y = 0; y < rows.Length; y++)
        {
            for (var x = 0; x < rows[y].Length; x++)
            {
                if (rows[y][x] == 'S')
                    start = new Vector2(x, y);
                else if (rows[y][x] == 'E')
                    end = new Vector2(x, y);
                else if (rows[y][x] == '#')
                    map.FillCell(x, y, 1, new UserContext { ID = 2 });
            }
        }

        // The walker has ID 1 and the # cells belong to ID 2, so they block him. In the fourth
        // case he goes down to 0,2, slips diagonally past the end of the wall to 1,3 and climbs
        // again by 2,2 to 2,0.
        var way = new AStarPath(new UserContext { ID = 1 }, map).FindPath((int)start.X, (int)start.Y, (int)end.X, (int)end.Y);
        Assert.Equal(corners, way == null ? null : string.Join(' ', way.Select(cell => $"{cell.X},{cell.Y}")));
    }

    [Fact]
    public void WhoCameFirstKeepsHisCells()
    {
        var map = new PVPMap();
        map.SetMapSize(25, 25);
        var (first, second) = (new PVPComMove(), new PVPComMove());
        first.Init(1, map);
        second.Init(2, map);
        first.FillCurrentCell(5, 5);
        // Each holds his cell and the ones around it. The first took 4 to 6, the second would take
        // 6 to 8, but column 6 is already held and stays with ID 1.
        second.FillCurrentCell(7, 5);
        Assert.Equal((1, 1, 2, 2), (map.Get(4, 4).ID, map.Get(6, 5).ID, map.Get(7, 5).ID, map.Get(8, 6).ID));

        // Clearing gives back only his own cells: 7,5 is free again, while 6,5 still belongs to
        // the first.
        second.Clear();
        Assert.Equal((1, PVPMapItem.NullId), (map.Get(6, 5).ID, map.Get(7, 5).ID));
    }

    [Fact]
    public void WhoIsThrownBackIsThereWhenHeLands()
    {
        using var contest = new SmallContest("""CfgKnock {1:{"weight":1,"distance":4,"totalTime":0.2}}""");
        var (mine, other) = Entered(contest);
        var from = other.BaseData.Position;
        var knock = other.GetComp<PVPComKnock>()!;

        // A weight of 2 is more than the knock's 1, so he is not moved and no frames are counted.
        // With an equal weight, below, he is.
        other.SetBaseData(2, eAttribute.KnockWeight);
        knock.SetKnockCfgID(1, mine, other);
        Assert.Equal(0, knock.KnockFrames);

        other.SetBaseData(1, eAttribute.KnockWeight);
        knock.SetKnockCfgID(1, mine, other);
        // A totalTime of 0.2 takes six frames. After five he is still where he was, both in the
        // battle and as drawn; the sixth puts him 4 further on, and his cell goes with him.
        contest.Step(5);
        Assert.Equal((from, from), (other.BaseData.Position, other.BaseData.GetRenderPos()));
        contest.Step();
        Assert.Equal(from + new Vector3(4, 0, 0), other.BaseData.Position);
        Assert.Equal(UtilGrid.WorldToCellX(from.X + 4), other.MoveData!.CX);
    }

    [Fact]
    public void WhoIsAfraidRunsAboutNearWhereItBegan()
    {
        using var contest = new SmallContest();
        var (mine, _) = Entered(contest);
        var from = mine.BaseData.Position;
        mine.FearRadius = 3;
        // The centre is taken from where he stands now, so it must be set before a first target is
        // drawn around it.
        mine.FearData!.InitFearCenter(mine);
        mine.FearData.RandomTargetPos(3);

        var (farthest, way, last) = (0f, 0f, from);
        for (var i = 0; i < 300; i++)
        {
            // Measured after each single frame, since longer steps would cut the corners he turns
            // and make the way too short.
            contest.Step();
            farthest = MathF.Max(farthest, Vec.Distance(from, mine.BaseData.Position));
            way += Vec.Distance(last, mine.BaseData.Position);
            last = mine.BaseData.Position;
        }

        // Half as fast as he walks.
        Assert.InRange(farthest, 2, 3.01f);
        Assert.Equal(300 * mine.MoveSpeed / 2, way, 1f);
    }

    [Fact]
    public void WhoFlashesIsSeenBehindHisTarget()
    {
        using var contest = new SmallContest();
        var (mine, other) = Entered(contest);
        var flash = mine.AddComp<PVPComFlashToTarget>();
        flash.InitData(mine, 0, 1, [other.ID]);
        Assert.Equal(other.BaseData.Position + new Vector3(2, 0, 0), flash.GetFlashTargetPointAndInitLookPoint(mine, contest.Datas));

        // He is his own obstacle nowhere, but somebody else is.
        contest.Datas.GetMap().FillCell(other.MoveData!.CX + 1, other.MoveData.CY, 1, new UserContext { ID = 99 });
        // One filled cell beside the target on the far side is enough to move the landing point 2
        // along z, while it stays 2 behind him.
        Assert.Equal(other.BaseData.Position + new Vector3(2, 0, 2), flash.GetFlashTargetPointAndInitLookPoint(mine, contest.Datas));
    }

    /// <summary>Two without skills, who have walked in and stand.</summary>
    static (PVPEntityRole Mine, PVPEntityRole Other) Entered(SmallContest contest)
    {
        var (mine, other) = (contest.General(eBattleSide.Attack), contest.General(eBattleSide.Defense));
        contest.Begin();
        contest.Step(PVPController.EntranceFrame + 5);
        return (mine, other);
    }
}
