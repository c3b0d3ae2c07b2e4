/*
 * Checks how a row of CfgSkill becomes a skill and how its owner then changes it. Tests of the row
 * itself call Make, which asks SkillMgr directly; tests of range, speed and energy add skills to a
 * tower through the battle, because those values depend on the tower and its other skills. Seconds
 * in the table turn into frames at 30 to a second, and into energy for active skills.
 */
namespace Brenk.Tests;

/// <summary>How skills are made, given and waited for.</summary>
public sealed class SkillTests : IDisposable
{
    /// <summary>
    /// Some rows are wrong on purpose: 5 and 6 name each other as the other skill, and 7 has a type
    /// that nothing is made for.
    /// </summary>
    const string Tables = """
        CfgSkill {
            1:{"type":SkillBuff,"skillType":TowerNormalSkill,"probability":100,"attackRange":3.0,"waitTime":3.0,"implementTime":0.5},
            2:{"type":SkillBuff,"skillType":TowerNormalSkill,"probability":20,"attackRange":5.0,"waitTime":1.0},
            3:{"type":SkillBuff,"skillType":ActiveSkill1,"skillTriggerType":Active,"waitTime":12.5},
            4:{"type":SkillBuff,"skillType":ActiveSkill2,"skillTriggerType":Active,"waitTime":100.0},
            5:{"type":SkillBuff,"atkCountType":CastAnotherSkillWithCount,"atkCountSkill":6},
            6:{"type":SkillBuff,"atkCountType":CastAnotherSkillForEveryType,"atkCountSkill":5},
            7:{"type":99},
            8:{"type":SkillSelfDestroy,"attackRange":4.0},
            9:{"type":SkillBuff,"waitTime":3.0,"skillstartTime":2.0},
            10:{"type":SkillBuff,"waitTime":3.0,"skillstartTime":-1.0},
            11:{"type":SkillBuff,"skillTriggerType":ArtifactSkill,"waitTime":10.0}}
        CfgTarget {1:{"conTypes":[eConUnSameSide,eConIsAttackAndDead,eConAttackRange,eConNearest,eConNumber]}}
        """;

    readonly SmallBattle mBattle = new(Tables);

    public void Dispose() => mBattle.Dispose();

    [Fact]
    public void RowsBecomeSkills()
    {
        // The range is 3 x 1.5 = 4.5, and a waiting time of 0 overrides the 3 seconds of the row.
        // Without it the row counts: 3 x 30 = 90. Skill 8 gets no range although its row has 4.
        var skill = Make(1, 1.5f, 0);
        Assert.Equal((4.5f, 0, 15), (skill.AttackRange, skill.ConfigWaitFrame, skill.ConfigExecuteFrame));
        Assert.Equal(90, Make(1).ConfigWaitFrame);
        Assert.Equal(0, Make(8).AttackRange);

        // A chain that leads back to itself ends where it would begin anew.
        Assert.Null(Make(5).OtherSkill!.OtherSkill);
        Assert.Contains(mBattle.Log.Lines, line => line.Contains("5 > 6"));
        Assert.Null(SkillMgr.Instance.GetSkill(7));
        Assert.Contains(mBattle.Log.Lines, line => line.Contains("CfgSkill 7") && line.Contains("99"));
    }

    /// <summary>
    /// A positive skillstartTime is added to the wait, (3 + 2) x 30 = 150, and a negative one drops
    /// the wait altogether.
    /// </summary>
    [Theory]
    [InlineData(1, 90)]
    [InlineData(9, 150)]        // two seconds more before the first cast
    [InlineData(10, 0)]         // none at all
    public void TheFirstCastHasItsOwnTime(int id, int frames)
    {
        var skill = Make(id);
        Assert.Equal(frames, mBattle.StepUntil(() => !skill.IsWaitTime()));
    }

    /// <summary>
    /// The percent is the share taken off 90 frames: 0.5 leaves 45. From 1 upwards the rest stays
    /// at 0 and doesn't turn negative.
    /// </summary>
    [Theory]
    [InlineData(0, 90)]
    [InlineData(0.5f, 45)]
    [InlineData(1, 0)]
    [InlineData(2, 0)]
    public void WaitingCanBeCutShort(float percent, int rest)
    {
        var skill = Make(1);
        mBattle.Step(10);
        skill.IsFirstCast = false;
        // The wait is counted from this frame, so the 10 steps before it must not shorten the
        // rest.
        skill.CurrentWaitFrame = mBattle.Now;
        skill.CDWaitPercent = percent;
        Assert.Equal(rest, skill.CDFrame);
    }

    [Fact]
    public void TheSkillsOfATowerReachEquallyFar()
    {
        var tower = mBattle.Tower();
        tower.ExtraAttackRange = 2;
        mBattle.Battle.AddSkillById(tower, 1, 1);
        mBattle.Battle.AddSkillById(tower, 2, 1);
        mBattle.Battle.AddSkillById(tower, 2, 1);

        // The skill with the probability of 20 stands before the one with 100, though it was added
        // later.
        Assert.Equal([2, 2, 1], tower.Skills!.NormalSkillList!.Select(skill => skill.SkillConfigId));
        // The longest reach of all, 5, goes to every skill, also to the one whose row says 3; the
        // tower's extra 2 come on top.
        Assert.All(tower.Skills.NormalSkillList!, skill => Assert.Equal((5, 7), (skill.ConfigAttackRange, skill.AttackRange)));
    }

    /// <summary>
    /// The speed of the tower sets the whole round, not the 90 + 15 frames of the row: 30 at first,
    /// 15 at speed 2. Speed 0 must give a long but finite wait instead of a division by zero.
    /// </summary>
    [Fact]
    public void AttacksFollowTheSpeedOfTheTowerDownToNearlyNothing()
    {
        var tower = mBattle.Tower(skills: 1);
        var skill = tower.NormalSkill!;
        Assert.Equal(30, skill.WaitFrame + skill.ExecuteFrame, 3);

        tower.AttackSpeed = 2;
        skill.RefreshAttackSpeed();
        Assert.Equal(15, skill.WaitFrame + skill.ExecuteFrame, 3);

        tower.AttackSpeed = 0;
        skill.RefreshAttackSpeed();
        Assert.InRange(skill.CalcWaitFrame, 2000, 3000);
    }

    [Theory]
    [InlineData(11, false, false)]
    [InlineData(12, true, false)]
    [InlineData(99, true, false)]
    [InlineData(100, false, true)]
    public void OfTwoActiveSkillsOneIsOffered(int energy, bool isFirst, bool isSecond)
    {
        var tower = mBattle.Tower();
        tower.MaxEnergy = 5;
        mBattle.Battle.AddSkillById(tower, 3, 0.5f);
        // 12.5 x 0.5 = 6.25 becomes 6, and MaxEnergy is raised from 5 so that the skill can be
        // paid for at all.
        Assert.Equal((6, 6), (tower.FirstActiveSkill!.NeedEnergy, tower.MaxEnergy));

        tower.Skills!.ClearSkill(eSkillTriggerType.Active);
        mBattle.Battle.AddSkillById(tower, 3, 1);
        mBattle.Battle.AddSkillById(tower, 4, 1);
        // The two now need 12 and 100. Once there is enough for the second, the first is no longer
        // offered, so 100 gives (false, true).
        tower.CurEnergy = energy;
        Assert.Equal((isFirst, isSecond), (mBattle.Battle.IsCanCastFirstActiveSkill(tower.ID), mBattle.Battle.IsCanCastSecondActiveSkill(tower.ID)));
    }

    PVESkill Make(int id, float rangeRate = 1, float waitTime = -1) => SkillMgr.Instance.GetSkill(id, rangeRate, waitTime)!;
}
