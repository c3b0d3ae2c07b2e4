/*
 * Checks the geometry of lanes, the search for guests by place, and the notes the map and tables
 * leave behind. The default lane runs along X through -20, 0 and 20, and the tests add further
 * lanes where they need other shapes. Coordinates on the ground are X and Z; Y is height.
 */
namespace Brenk.Tests;

/// <summary>The lanes of a field and the places on them.</summary>
public sealed class MapTests : IDisposable
{
    readonly SmallBattle mBattle = new();
    BattleMap Map => mBattle.Proxy.Map;

    public void Dispose() => mBattle.Dispose();

    [Theory]
    [InlineData("0,0 0,10 -10,10", "-1,0 -1,9 -10,9", "1,0 1,11 -10,11")]       // a turn to the left
    [InlineData("0,0 0,10 10,10", "-1,0 -1,11 10,11", "1,0 1,9 10,9")]
    [InlineData("0,0 0,10 0,20", "-1,0 -1,10 -1,20", "1,0 1,10 1,20")]
    [InlineData("5,5", "5,5", "5,5")]
    public void LanesRunBesideALine(string line, string left, string right)
    {
        foreach (var point in line.Split(' '))
            mBattle.Battle.AddAttackPath(3, float.Parse(point.Split(',')[0]), 0, float.Parse(point.Split(',')[1]));
        mBattle.Battle.AddLineOnly([3], SmallBattle.End);

        Map.SplitAttackLine(3);

        // Each side lane runs 1 beside the line, and at a corner it takes the point that is 1 away
        // from both sections. For the turn at 0,10 that gives -1,9 on the inside and 1,11 on the
        // outside. A single point has no direction and stays as it is.
        Assert.Equal((left, right), (Text(Map.GetPath(401)), Text(Map.GetPath(402))));
        Assert.Equal(mBattle.Lives, mBattle.Datas.comWallHP.GetHpByLine(402));
    }

    /// <summary>
    /// Rounded, so that small errors of float arithmetic do not show in the text.
    /// </summary>
    static string Text(AttackLine line) => string.Join(" ", line.Paths.Select(point => $"{MathF.Round(point.X, 3)},{MathF.Round(point.Z, 3)}"));

    [Theory]
    [InlineData(-5, 5, -5, 1, 0, 1)]
    [InlineData(0, 4, 0, 2, 0, 1)]          // between two sections, the later one counts
    [InlineData(30, 0, 20, 2, 20, 2)]
    [InlineData(-20, 0, -20, 1, 0, 1)]      // the first point is where nobody is sent
    [InlineData(900, 0, 0, 0, 20, 2)]       // beyond all reach
    public void ThePlaceToJoinALane(float x, float z, float nearX, int nearNext, float closestX, int closestNext)
    {
        var pos = new Vector3(x, 0, z);
        // GetNearPoint finds the nearest spot anywhere on the lane, GetClosestPoint the nearest of
        // its corner points except the first. From -5,5 that is X -5 and X 0, both with point 1 as
        // the next. Too far away, the first gives zeros while the second still answers.
        Assert.Equal(new ComForwardData(new Vector3(nearX, 0, 0), nearNext), Map.GetNearPoint(SmallBattle.Lane, pos));
        Assert.Equal(new ComForwardData(new Vector3(closestX, 0, 0), closestNext), Map.GetClosestPoint(SmallBattle.Lane, pos));
    }

    [Fact]
    public void BeginningsAreShownALittleFurther()
    {
        mBattle.Battle.AddAttackPath(2, 0, 0, 0);
        mBattle.Battle.AddAttackPath(2, 0, 0, 10);
        // Leaves out the default lane, so only the new one, running along Z, is listed with its
        // start moved on by 1.
        mBattle.Proxy.AddUnNormalLine(SmallBattle.Lane);
        Assert.Equal([new Vector3(0, 0, 1)], Map.GetStartPointListByOffSet(1));
    }

    [Fact]
    public void TheFurthestComesFirst()
    {
        mBattle.Guest(at: 30, speed: 0);
        var box = mBattle.Guest(at: 35, speed: 0);
        var first = mBattle.Guest(at: 35, speed: 0);
        var invincible = mBattle.Guest(at: 39, speed: 0);
        invincible.IsHurtable = false;
        mBattle.Guest(at: 1, speed: 0);

        Assert.Same(first, mBattle.Proxy.GetUndeadMonsterInRange(default, 200, true));
        // Two guests stand at X 15: with true the one added later is returned, with false the
        // earlier. The centre is 50 up and the range only 1, so height does not count.
        Assert.Same(box, mBattle.Proxy.GetUndeadMonsterInRange(new Vector3(15, 50, 0), 1, false));
        Assert.Null(mBattle.Proxy.GetUndeadMonsterInRange(new Vector3(0, 0, 0), 5, true));
    }

    [Fact]
    public void GuestsAreWrittenDownForLater()
    {
        var guest = mBattle.Guest(hp: 80, at: 25.345f, speed: 0);
        guest.AddHp(-30, null, false);
        mBattle.Guest(speed: 0).IsStateDead = true;
        var box = BattleFactory.Create<AttributeBox>();
        box.InitAttri(9);
        box.Category = eEntityCategory.Box;
        box.PosCurrent = new Vector3(0, 0, -3.009f);
        mBattle.Battle.AddEntity(box);

        mBattle.Proxy.InitBattleMonsterInfo();
        // The second call replaces the notes of the first, so there are still two records. The
        // dead guest has none.
        mBattle.Proxy.InitBattleMonsterInfo();

        var info = mBattle.Proxy.monsterInfo!;
        Assert.Equal(2, info.GetRecordNum());
        // Positions are stored as hundredths with the rest cut off towards zero: X 5.345 becomes
        // 534 and Z -3.009 becomes -300. PosY holds Z.
        Assert.Equal((2001, 50, 80, 534, 1, 2), (info.GetRecordId(0), info.GetRecordHp(0), info.GetRecordMaxHp(0), info.GetRecordPosX(0), info.GetRecordLine(0), info.GetRecordNext(0)));
        Assert.Equal((9, -300, 0, 0), (info.GetRecordId(1), info.GetRecordPosY(1), info.GetRecordLine(1), info.GetRecordNext(1)));
    }

    /// <summary>A wrong number in a table is looked up whenever somebody appears or is hit.</summary>
    [Fact]
    public void WhatIsNotThereIsToldOnce()
    {
        for (var i = 0; i < 3; i++)
        {
            Assert.Equal(Vector3.Zero, Map.GetBirthPoint(7));
            BuffMgr.AddBuff(71, mBattle.Guest(), mBattle.Guest(), null, mBattle.Datas);
        }

        // Three rounds leave one line for each error. The message about birth points counts from
        // one, so index 7 appears as 8.
        Assert.Equal(["error: 怪物出生点只有0  但是尝试获取8", "error: 没有配置，不加buff71"], mBattle.Log.Lines);
    }
}
