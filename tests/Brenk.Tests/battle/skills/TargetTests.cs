namespace Brenk.Tests;

/// <summary>Whom a choice finds.</summary>
public sealed class TargetTests : IDisposable
{
    readonly SmallBattle mBattle = new();

    public void Dispose() => mBattle.Dispose();

    [Theory]
    [InlineData("3,1,0,7,8", 2, "c b")]     // the nearest two
    [InlineData("3,1,0,2,8", 1, "c")]       // the furthest on the lane
    [InlineData("3,1,0,2", 1, "c b a")]
    [InlineData("3,1,8", 3, "d a b")]       // d is marked to be taken first
    [InlineData("3,1,8", 4, "d a b c")]
    [InlineData("3,1,8", 5, "a b c d")]
    [InlineData("3", -1, "a b c d e")]
    [InlineData("3,4,4", -1, "")]           // a step cannot stand twice in a row
    [InlineData("3,4,16", -1, "a b c d")]
    [InlineData("3,22", -1, "e d c a b")]   // b is a boss; of equals, the later one comes first
    [InlineData("3,1,0,11", -1, "tower")]
    [InlineData("6,17,18", -1, "other")]
    [InlineData("5,1", -1, "")]             // nobody is marked by the player
    [InlineData("1,0,7,8", 1, "")]          // nobody is there to choose from
    [InlineData("3,99,8", 1, "d")]
    public void StepsWorkOneAfterTheOther(string steps, int number, string found)
    {
        var tower = mBattle.Tower(0, 0);
        tower.Name = "tower";
        mBattle.Tower(5, 5).Name = "other";
        foreach (var (name, at) in new[] { ("a", 12), ("b", 17), ("c", 22), ("d", 31), ("e", 20) })
            mBattle.Guest(at: at).Name = name;
        Guest("b").MonsterType = eMonsterType.Boss;
        Guest("d").SetBuffData(eAttribute.FirstSelectTarget, 1);
        Guest("e").SetAsDead();

        Assert.Equal(found, Names(Choose(tower, steps, number)));
    }

    [Fact]
    public void TheMarkedOneTakesThePlaceOfAllOthers()
    {
        var tower = mBattle.Tower(0, 0);
        mBattle.Guest(at: 21).Name = "near";
        var marked = mBattle.Guest(at: 25);
        marked.Name = "marked";
        mBattle.Datas.SetFireId(marked.ID);
        Assert.Equal("marked", Names(Choose(tower, "3,1,0,7,5", 3)));

        marked.PosCurrent = new Vector3(15, 0, 0);
        Assert.Equal("near", Names(Choose(tower, "3,1,0,7,5", 3)));
    }

    [Fact]
    public void ChanceTakesNobodyTwice()
    {
        var tower = mBattle.Tower(0, 0);
        for (var i = 0; i < 5; i++)
            mBattle.Guest(at: 18 + i).Name = i.ToString();

        var seen = new HashSet<string>();
        for (var i = 0; i < 50; i++)
        {
            var names = Names(Choose(tower, "3,10", 3)).Split(' ');
            Assert.Equal(3, names.Distinct().Count());
            seen.UnionWith(names);
        }

        Assert.Equal(5, seen.Count);
        Assert.Contains(Choose(tower, "3,19,8", 3).Count, new[] { 1, 2, 3 });
        Assert.Equal(5, Choose(tower, "3,19,8", -1).Count);
    }

    /// <summary>The seeker stands 10 ahead of its source and goes further along z. The guest's radius is 0.5.</summary>
    [Theory]
    [InlineData(eRangeType.Circle, 5, 0, 0, 15.4f, true)]
    [InlineData(eRangeType.Circle, 5, 0, 0, 15.6f, false)]
    [InlineData(eRangeType.Ring, 8, 3, 0, 12.6f, true)]
    [InlineData(eRangeType.Ring, 8, 3, 0, 12.4f, false)]
    [InlineData(eRangeType.Rect, 4, 2, 2.2f, 10, true)]
    [InlineData(eRangeType.Rect, 4, 2, 2.3f, 10, false)]
    [InlineData(eRangeType.RectByTarget, 4, 8, 2.4f, 1, true)]      // from the source to the seeker
    [InlineData(eRangeType.RectByTarget, 4, 8, 2.6f, 1, false)]
    [InlineData(eRangeType.RectByTarget, 4, 8, 0, 8.6f, false)]
    [InlineData(eRangeType.RectByScrape, 4, 8, 0, 17, true)]        // from the seeker on
    [InlineData(eRangeType.RectByScrape, 4, 8, 0, 9, false)]
    [InlineData(eRangeType.Fan, 9, 45, 4, 5, true)]
    [InlineData(eRangeType.Fan, 9, 45, 8, 3, false)]
    [InlineData((eRangeType)9, 99, 99, 0, 10, false)]
    public void RangesHaveShapes(eRangeType type, float width, float height, float x, float z, bool isIn)
    {
        var seeker = mBattle.Tower(0, 10);
        seeker.Source = mBattle.Tower(0, 0);
        seeker.SetPosDst(new Vector3(0, 0, 30));
        var guest = mBattle.Guest();
        guest.PosCurrent = new Vector3(x, 7, z);
        guest.HitRadius = 0.5f;

        Assert.Equal(isIn, Choose(seeker, "3,0", -1, type, width, height).Count == 1);
    }

    [Fact]
    public void WhatHidesIsFoundOnlyByThoseWhoMay()
    {
        var tower = mBattle.Tower(0, 0);
        mBattle.Guest(at: 20).IsInvisible = true;
        var flying = mBattle.Guest(at: 20);
        flying.FallingHeihgt = 1;

        Assert.Equal(0, Choose(tower, "3,0", -1, isHiddenLeftOut: true).Count);
        Assert.Equal(1, Choose(tower, "3,0", -1).Count);
        flying.FallingHeihgt = 0;
        Assert.Equal(1, Choose(tower, "3,0", -1, isHiddenLeftOut: true).Count);
    }

    AttributeEnemy Guest(string name) => (AttributeEnemy)Enumerable.Range(0, mBattle.Datas.Attacks.Count).Select(mBattle.Datas.Attacks.GetIndex).First(guest => guest.Name == name);

    static string Names(TargetResult result) => string.Join(" ", result.Results.Select(entity => entity.Name));

    static TargetResult Choose(
        AttributeEntity owner, string steps, int number, eRangeType type = eRangeType.Circle, float width = 10, float height = 10, bool isHiddenLeftOut = false)
    {
        var table = new ConfigCfgTarget();
        table.LoadObjectByText($"{{1:{{\"conTypes\":[{steps}]}}}}");
        ConfigMgr.Add(table);
        return NewTargetMgr.Instance.GetTargets(owner, BattleProxy.Instance.Datas, 1, number, width, height, type, owner.PosCurrent, isHiddenLeftOut);
    }
}
