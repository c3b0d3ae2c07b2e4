/*
 * Plays small tower battles to see when an active skill is cast, at whom or where it is aimed, and
 * what its show does to the battle's clock. Skills are cast in three ways: by the battle itself
 * once IsAutoFight is on, by the player's aim through CastActiveSkillWithFacePos or
 * OnCastActiveSkill, and by scripts through TryCastActiveSkill. A cast needs energy, so the tests
 * fill it to 10 first. Results are read from the skill's CastCount, ActivePos and AttackTarget and
 * from the pause flags.
 */
namespace Brenk.Tests;

/// <summary>Active skills: how they are aimed when the battle plays by itself, and how they are shown off.</summary>
public sealed class ActiveSkillTests : IDisposable
{
    /// <summary>
    /// Row 3 is an ordinary attack, for towers that fight beside the one with the trick. Row 1 has
    /// a maskTime, which stops the battle, and row 5 a storageTime, which delays the cast. Row 4
    /// bursts on whomever CfgTarget 2 finds, and its num of -1 sets no limit: five guests are all
    /// hit.
    /// </summary>
    readonly SmallBattle mBattle = new("""
        CfgSkill {
            3:{"type":SkillRangedAttack,"attackRange":5.0,"waitTime":99.0,"target":1},
            1:{"type":SkillBuff,"skillTriggerType":Active,"skillType":ActiveSkill1,"attackRange":6.0,"waitTime":10.0,"castType":SelfAOE,"maskTime":0.5,"buttleId":1,"target":1},
            2:{"type":SkillMultipleBullet,"skillTriggerType":Active,"skillType":ActiveSkill1,"attackRange":6.0,"waitTime":10.0,"buttleId":1,"target":1},
            5:{"type":SkillBuff,"skillTriggerType":Active,"skillType":ActiveSkill1,"attackRange":6.0,"waitTime":10.0,"castType":SelfAOE,"storageTime":0.7,"target":1},
            4:{"type":SkillRangedAttack,"skillTriggerType":Active,"skillType":ActiveSkill1,"attackRange":60.0,"waitTime":10.0,"implementTime":0.5,"castType":SelfAOE,"buttleId":2,"damageType":PhysicalAttack}}
        CfgBullet {
            1:{"aoeRangeWidth":5},
            2:{"moveSpeed":30.0,"firstHurtRate":1.0,"isAOE":1,"targetType":4,"explodeTarget":2,"aoeRangeType":Circle,"aoeRangeWidth":20,"aoeRangeHeight":20,"ejectionTime":0.2}}
        CfgTarget {1:{"conTypes":[eConUnSameSide,eConAttackRange],"num":1},2:{"conTypes":[eConUnSameSide,eConAttackRange],"num":-1}}
        """);

    /// <summary>
    /// Tests here switch these two on and leave them so, which is why they are switched off before
    /// the battle goes.
    /// </summary>
    public void Dispose()
    {
        mBattle.Proxy.IsAutoFight = false;
        mBattle.Battle.SetIsGuaji(false);
        mBattle.Dispose();
    }

    /// <summary>
    /// Skill 1 aims as far as 6 and its area reaches 5 further. A guest at 10 is therefore met by a
    /// place aimed at 6, while one at 12 is beyond 11. A kind that aims at the guest itself has
    /// only the 6, so 5 is cast at and 7 is not. Where aimX is null, no cast is expected.
    /// </summary>
    [Theory]
    [InlineData(eCastType.ReselectTarget, 5, null, null)]
    [InlineData(eCastType.CurSelectPos, 10, 6f, null)]          // its area reaches further than the tower aims
    [InlineData(eCastType.CurSelectPos, 12, null, null)]
    [InlineData(eCastType.CurSelectedTarget, 5, 5f, "guest")]
    [InlineData(eCastType.CurSelectedTarget, 7, null, null)]
    [InlineData(eCastType.OnlySelf, 5, 1f, "tower")]            // keeps its aim
    [InlineData(eCastType.SelfAOE, 5, 0f, "tower")]
    [InlineData(eCastType.ScrapeByDirection, 18, 18f, null)]
    [InlineData(eCastType.EightDirByPoint, 18, 6f, null)]
    [InlineData(eCastType.SelectTower, 5, null, null)]          // there is no tower that fights
    public void EveryKindIsAimedInItsWay(eCastType type, float guestX, float? aimX, string? target)
    {
        var tower = Tower(0);
        tower.Name = "tower";
        tower.FirstActiveSkill!.CastType = type;
        // A mark that no rule would choose: OnlySelf must leave this 1 alone, while SelfAOE must
        // move it to the tower's 0.
        tower.FirstActiveSkill.ActivePos = new Vector3(1, 0, 0);
        // A guest at 20 on his way stands at x = 0. With guestX 5 this one stands at -4 and the
        // other at 5, so an aim of 5 shows that progress counts and not nearness.
        mBattle.Guest(speed: 0, at: 21 - guestX);       // he came first and is nearer, but not as far on his way
        var guest = mBattle.Guest(speed: 0, at: guestX + 20);
        guest.Name = "guest";
        mBattle.Proxy.IsAutoFight = true;
        mBattle.Step(16);

        var skill = tower.FirstActiveSkill;
        Assert.Equal((aimX != null, target), (skill.CastCount == 1, skill.AttackTarget?.Name));
        if (aimX != null)
            Assert.Equal(aimX, skill.ActivePos.X);
    }

    /// <summary>The battle looks for tricks to cast more often than that takes.</summary>
    [Fact]
    public void WhoGathersStrengthIsNotAskedToBeginAgain()
    {
        mBattle.Guest(speed: 0, at: 20);
        var tower = mBattle.Tower(skills: 5);
        tower.CurEnergy = 10;
        mBattle.Proxy.IsAutoFight = true;
        // The storageTime of 0.7 is 21 frames, at 30 a second. The rest of the 30 to 40 goes by
        // before the skill begins; if each search began it anew, it would not be cast within the
        // 100.
        Assert.InRange(mBattle.StepUntil(() => tower.FirstActiveSkill!.CastCount == 1, 100), 30, 40);
    }

    /// <summary>The lamp at 0 reaches as far as 11, the others as far as 5, a stove only guests on the ground.</summary>
    [Theory]
    [InlineData(9, "far")]              // the near one has nobody to fight
    [InlineData(5, "near")]
    [InlineData(5, "far", true)]
    [InlineData(16, null)]              // the last one would, but is out of reach
    public void ATrickForOthersGoesToTheNearestWhoFights(float guestX, string? helped, bool flies = false)
    {
        var lamp = Tower(0);
        lamp.FirstActiveSkill!.CastType = eCastType.SelectTower;
        // For a guest at 9, the tower at 2 is 7 away and cannot fight, but the one at 6 can, so it
        // gets the trick. For one at 16, the tower at 14 could fight, but lies beyond the lamp's
        // 11.
        foreach (var (name, x) in new[] { ("out of reach", 14f), ("near", 2f), ("far", 6f) })
        {
            var tower = mBattle.Tower(x, 0, skills: 3);
            tower.Name = name;
            // Type 1 meets only guests on the ground, type 3 those who fly as well. That is why a
            // flying guest at 5 sends the trick to the far tower.
            tower.AttackType = name == "near" ? 1 : 3;
        }

        mBattle.Guest(speed: 0, at: guestX + 20).DefenseType = flies ? 2 : 1;
        mBattle.Proxy.IsAutoFight = true;
        mBattle.Step(16);
        Assert.Equal((helped == null ? 0 : 1, helped), (lamp.FirstActiveSkill.CastCount, lamp.FirstActiveSkill.AttackTarget?.Name));
    }

    /// <summary>Where the player's aim marks nobody, it is the tower itself or whom the row chooses.</summary>
    [Theory]
    [InlineData(1, eCastType.OnlySelf, "tower")]
    [InlineData(1, eCastType.SelfAOE, "tower")]
    [InlineData(1, eCastType.ReselectTarget, "guest")]
    [InlineData(2, eCastType.CurSelectPos, "guest")]
    public void AnAimThatMarksNobodyStillMeetsSomebody(int id, eCastType type, string target)
    {
        mBattle.Guest(speed: 0, at: 21).Name = "guest";
        var tower = mBattle.Tower(0, 0, skills: id);
        tower.Name = "tower";
        tower.CurEnergy = 10;
        tower.FirstActiveSkill!.CastType = type;
        // The aim is the origin, where the tower itself stands, and the guest is at x = 1.
        mBattle.Battle.CastActiveSkillWithFacePos(tower, default);
        Assert.Equal((1, target), (tower.FirstActiveSkill.CastCount, tower.FirstActiveSkill.AttackTarget?.Name));
    }

    [Theory]
    [InlineData(eCastType.CurSelectPos)]
    [InlineData(eCastType.CurSelectedTarget)]
    [InlineData(eCastType.SelfAOE)]
    [InlineData(eCastType.ReselectTarget)]
    public void ScriptsCanCastATrick(eCastType type)
    {
        var tower = Tower(0);
        tower.FirstActiveSkill!.CastType = type;
        // With nobody there the cast is refused and costs nothing, even for a skill around the
        // tower itself. The count of 1 at the end belongs to the second try alone.
        tower.TryCastActiveSkill();
        Assert.Equal(10, tower.CurEnergy);
        var guest = mBattle.Guest(speed: 0, at: 23);
        tower.TryCastActiveSkill();
        Assert.Equal((0, 1), (tower.CurEnergy, tower.FirstActiveSkill.CastCount));
    }

    /// <summary>The hits of one bullet come one after the other, the last ones when it has gone.</summary>
    [Fact]
    public void TheSumOfATrickHasAllItsHits()
    {
        // With 1000 hp all five outlive both casts, so both sums have the same number of hits.
        for (var i = 0; i < 5; i++)
            mBattle.Guest(hp: 1000, speed: 0, at: 23 + i * 0.5f);
        var (sums, before) = (new Sums(), Stage.Current);
        // The stage is shared by the whole program, so the former one is put back before the
        // check, which may throw.
        Stage.Current = sums;
        var tower = mBattle.Tower(0, 0, skills: 4);
        for (var cast = 0; cast < 2; cast++)
        {
            tower.CurEnergy = 10;
            mBattle.Battle.CastActiveSkillWithFacePos(tower, default);
            mBattle.Step(90);
        }

        Stage.Current = before;
        // Five guests lose 10 each. Two sums of 50, and not 50 and 100, show that the second cast
        // starts counting from nothing.
        Assert.Equal([50, 50], sums.Shown);
    }

    sealed class Sums : Stage
    {
        public List<int> Shown { get; } = [];

        public override void DamageText(Vector3 at, int damage, eDamageTextType type, ISkillAdpator? skill)
        {
            // Single hits are told here too, and would fill the list if they were let through.
            if (type is eDamageTextType.Total or eDamageTextType.TotalPlus)
                Shown.Add(damage);
        }
    }

    [Fact]
    public void WhoCastsAroundItselfTurnsItsBackOnNobody()
    {
        mBattle.Guest(speed: 0, at: 22);
        var tower = Tower(0);
        var before = tower.AngleY;
        mBattle.Proxy.IsAutoFight = true;
        mBattle.Step(16);
        Assert.Equal((1, before), (tower.FirstActiveSkill!.CastCount, tower.AngleY));
    }

    [Fact]
    public void NobodyInAnIdleBattleHurries()
    {
        mBattle.Guest(speed: 0, at: 20);
        var towers = new[] { Tower(0), Tower(1), Tower(2) };
        mBattle.Battle.SetIsGuaji(true);
        // ToList makes the waits run one after the other. Each begins where the one before it left
        // the battle, so the towers take turns instead of casting together.
        var frames = towers.Select(tower => mBattle.StepUntil(() => tower.FirstActiveSkill!.CastCount == 1)).ToList();
        Assert.Equal([91, 91, 91], frames);
    }

    [Fact]
    public void TheBattleWaitsWhileASkillIsShownOff()
    {
        var tower = Tower(0);
        mBattle.Step();
        mBattle.Battle.OnCastActiveSkill(tower, default);
        Assert.Equal((1, 0), (tower.FirstActiveSkill!.CastCount, tower.CurEnergy));
        // The cast itself is done at once, but a maskTime of 0.5 holds the clock for 15 frames.
        // After 14 it still shows 1; of the next two, one ends the pause and one counts, which
        // gives 2.
        mBattle.Step(14);
        Assert.Equal((1, true, 1), (mBattle.Now, SkillMgr.IsSkillPause, tower.MaskSkillId));
        mBattle.Step(2);
        Assert.Equal((2, false, 0), (mBattle.Now, SkillMgr.IsSkillPause, tower.MaskSkillId));

        // The end of such a pause is not for the next battle.
        tower.CurEnergy = 10;
        mBattle.Battle.OnCastActiveSkill(tower, default);
        mBattle.Battle.Clear();
        Assert.Equal((false, true), (SkillMgr.IsSkillPause, UtilBattle.IsBattleNotChangeLayer));
        // The 20 frames are more than the 15 the old pause had left. Were its end still waiting,
        // it would wake the new battle, and IsPause would be false.
        mBattle.Battle.StartBattle();
        mBattle.Battle.PauseBattle();
        mBattle.Step(20);
        Assert.True(mBattle.Proxy.IsPause);
    }

    [Fact]
    public void ABattleThatEndsWhileASkillIsShownOffStaysStill()
    {
        var tower = Tower(0);
        mBattle.Step();
        mBattle.Battle.OnCastActiveSkill(tower, default);
        mBattle.Battle.EndBattle();
        // Long enough for the skill's own pause to run out, which must not set the ended battle
        // going again.
        mBattle.Step(20);
        Assert.Equal((true, false), (mBattle.Proxy.IsPause, SkillMgr.IsSkillPause));
    }

    /// <summary>
    /// Ready to cast at once: 10 is the energy that a cast of skill 1 uses up.
    /// </summary>
    AttributeTower Tower(float x)
    {
        var tower = mBattle.Tower(x, 0, skills: 1);
        tower.CurEnergy = 10;
        return tower;
    }
}
