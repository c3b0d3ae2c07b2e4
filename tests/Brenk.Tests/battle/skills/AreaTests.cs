/*
 * Asks skills directly who stands in their reach, without letting the battle run. Each test puts
 * guests at exact places with the Guest helper, fetches a skill from the shared manager with
 * Skill, and compares what the area, aiming and search methods find. The battle in the field must
 * exist first, because it brings the tables which the manager reads.
 */
namespace Brenk.Tests;

/// <summary>Who stands in the area of a skill that is 4 wide and reaches 5. Guests have a radius of 0.5.</summary>
public sealed class AreaTests : IDisposable
{
    readonly SmallBattle mBattle = new("""
        CfgSkill {1:{"type":SkillBuff,"attackRange":5.0},2:{"type":SkillFanSplit,"attackRange":5.0,"buttleId":1},3:{"type":SkillBuff,"buttleId":2}}
        CfgBullet {1:{"isAOE":1,"aoeRangeType":Rect,"aoeRangeWidth":4,"aoeRangeHeight":2},2:{"aoeRangeWidth":51}}
        """);

    public void Dispose() => mBattle.Dispose();

    /// <summary>
    /// A guest counts as soon as his edge is inside: 5 and his radius of 0.5 make 5.5, so 5.4 is in
    /// and 5.6 is out.
    /// </summary>
    [Theory]
    [InlineData(1, 5.4f, 0, true)]          // without a bullet, all that the owner reaches
    [InlineData(1, 5.6f, 0, false)]
    [InlineData(2, 2.2f, 1.2f, true)]       // with one, its area
    [InlineData(2, 2.2f, 1.3f, false)]
    public void AroundAPlace(int id, float x, float z, bool isIn)
    {
        Guest(x, z);
        Assert.Equal(isIn, Skill(id).GetEnemiesInRangeBySkillPos(default).Count == 1);
        Assert.Equal(isIn, Skill(id).HasAnyInRange(mBattle.Tower(0, 0)));
    }

    [Theory]
    [InlineData(9, 2.4f, "line horizontal eight fan")]
    [InlineData(9, 2.6f, "fan")]                        // on the ray that leads 15 degrees aside
    [InlineData(-9, 0, "horizontal eight")]             // behind
    [InlineData(0, 30, "eight")]
    [InlineData(20, 20, "eight")]
    [InlineData(10, 18, "")]
    [InlineData(20, 12, "fan")]                         // 30 degrees aside
    public void AlongLines(float x, float z, string found)
    {
        Guest(x, z);
        var skill = Skill(2);
        // This plane measures how far aside of the x axis somebody stands, the next one whether he
        // is before or behind. Half the width of 4 and the radius make 2.5, so z = 2.4 is on the
        // line and 2.6 is not. At 10,18 the nearest diagonal is 8/√2, about 5.7, away.
        var line = new Plane(0, 0, 1, 0);
        var side = new Plane(1, 0, 0, 0);
        var lists = new Dictionary<string, List<AttributeEntity>>
        {
            ["line"] = skill.GetEnemiesInScrapeDirection(line, side, true),
            ["horizontal"] = skill.GetEnemiesInScrapeHorizontal(0),
            ["eight"] = skill.GetEnemiesInEightScrapeDirection(default),
            ["fan"] = skill.GetEnemiesInSplitFan(default, side, new Vector3(7, 0, 0), true),
        };
        // The names come out in the order they were added above, so a case has to list them in
        // that order.
        Assert.Equal(found, string.Join(" ", lists.Where(list => list.Value.Count == 1).Select(list => list.Key)));
    }

    [Theory]
    [InlineData(1, 3, 0)]           // aimed beyond the circle of 3: moved onto it
    [InlineData(3, 0, 0)]           // so wide that it meets everybody
    public void WhereActiveSkillsAreAimed(int id, float x, float z)
    {
        var tower = mBattle.Tower(0, 0);
        tower.Skills!.AddActiveSkill(Skill(id));
        // Only the distance on the ground counts: 8 is cut to 3, whereas 2,5,0 below stays as it
        // is, although with its height it would be more than 3 away.
        ActiveSkillAim.Set(tower, ActiveSkillAim.ClampPos(default, 3, new Vector3(8, 5, 0)));
        Assert.Equal(new Vector3(x, 0, z), tower.FirstActiveSkill!.ActivePos);
        Assert.Equal(new Vector3(2, 5, 0), ActiveSkillAim.ClampPos(default, 3, new Vector3(2, 5, 0)));
    }

    [Fact]
    public void TheNearestGuest()
    {
        Guest(2.4f, 0).SetAsDead();
        Guest(2.6f, 0).FallingHeihgt = 1;
        var first = Guest(3.2f, 0);
        Guest(0, 3.2f);

        // Within 2.5 and the radius there are only a dead guest and a falling one, and neither
        // counts. A range of 3 reaches to 3.5 and finds two at 3.2, of whom the first to come
        // wins; the last argument is the one to pass over.
        Assert.Null(UtilBattle.GetClosestMonster(2.5f, default, null));
        Assert.Same(first, UtilBattle.GetClosestMonster(3, default, null));
        Assert.NotSame(first, UtilBattle.GetClosestMonster(3, default, first));
    }

    AttributeEnemy Guest(float x, float z)
    {
        var guest = mBattle.Guest();
        guest.PosCurrent = new Vector3(x, 0, z);
        guest.HitRadius = 0.5f;
        return guest;
    }

    static PVESkill Skill(int id) => SkillMgr.Instance.GetSkill(id)!;
}
