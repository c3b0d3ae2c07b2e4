/*
 * Checks where and when guests, friends, ground effects, obstacles and gates called by skills
 * appear in a small battle, what they do there and when they vanish. The tables are linked by id:
 * a skill points to its summon, gate or obstacle, which may in turn point to an affect or another
 * skill. xUnit builds the class anew for each test, so each has its own battle and Dispose ends
 * it. Most tests cast a skill, move the battle on with Step or StepUntil, and read positions and
 * counts. Thirty steps make a second, and a guest placed at n starts at X n - 20 on the default
 * lane.
 */
namespace Brenk.Tests;

/// <summary>What skills call to the field.</summary>
public sealed class SummonTests : IDisposable
{
    const string Tables = """
        CfgSkill {
            5:{"type":SkillSummon,"summonId":1},
            6:{"type":SkillInfectAttack,"attackRange":9.0,"damageType":PhysicalAttack,"target":1,"buttleId":1},
            7:{"type":SkillSummonObstacle,"ObstacleId":1,"buttleId":1},
            10:{"type":SkillSummonGate,"gateID":1},
            11:{"type":SkillSummonAlly,"summonId":1},
            12:{"type":SkillRangedAttack,"probability":100,"attackRange":5.0,"damageType":PhysicalAttack,"target":1,"buttleId":1},
            15:{"type":SkillFlyAndSummon,"summonId":1,"movePoint":[0],"moveline":[1]},
            19:{"type":SkillSummonAffect,"summonId":1},
            20:{"type":SkillTriggerSummonMonster,"summonId":1}}
        CfgSummon {1:{"type":2,"count":3,"angle":120,"posDistance":[2,2,2],"initAni":[1,2]}}
        CfgSummonAlly {1:{"effectRes":"friend","attackType":3,"liveTime":5.0}}
        CfgSummonAffect {1:{"count":2,"affectId":1,"mapPath":[1,1],"mapPoint":[0,1],"summonTime":[0.0,1.5]}}
        CfgObstacle {1:{"effectRes":"wall","rangeType":1.0,"rangeWidth":2.0,"rangeHeight":2.0,"livetime":4.0,"attackSkill":12,"attackType":3}}
        CfgGate {1:{"effectRes":"in","effectResExit":"out","liveSecs":20,"gateFromPos":3,"gateToPos":15,"duration":1}}
        CfgAffect {1:{"effectId":1,"hp":5,"hpDamageType":1,"time":3.0},2:{"effectId":1,"hp":5,"skillId":6,"time":1.0}}
        CfgEffect {1:{"type":NoChaseExplode,"res":1}}
        CfgBullet {1:{"moveSpeed":30.0,"firstHurtRate":1.0}}
        CfgTarget {1:{"conTypes":[eConUnSameSide,eConIsAttackAndDead,eConAttackRange,eConNearest,eConNumber],"num":1}}
        CfgBossSummonMonster {1:{"monster":2001,"num":2,"brushNum":1}}
        """;

    readonly SmallBattle mBattle = new(Tables);

    public void Dispose() => mBattle.Dispose();

    [Fact]
    public void GuestsAreCalledInARing()
    {
        var boss = mBattle.Guest(speed: 0, at: 10);
        Cast(boss, 5);
        var summon = boss.GetComp<ComSummon>()!;
        Assert.Contains(mBattle.Told, told => told.StartsWith("BattleEnemySummon "));
        Assert.All(summon.CurPos, place => Assert.Equal(2 * MathF.Sqrt(2), Vector3.Distance(place, boss.PosCurrent), 3));
        Assert.Equal((3, 3, 3, 1, 2), (summon.CurPos.Count, summon.EndPos.Count, summon.NextIndex.Count, summon.BornTime, summon.BornToMoveTime));
        // The third place is 2√2 from the boss and 2 from the spot beside him at X + 2. From 8 -
        // 4x + 4 = 4 follows x = 2, so it lies 2 along X and 2 across. The last two numbers above
        // are initAni, [1,2].
        Assert.Equal(2, Vector3.Distance(summon.CurPos[2], boss.PosCurrent + new Vector3(2, 0, 0)), 3);
    }

    /// <summary>
    /// The skill's movePoint has one entry, which leads to the birth point added here at X 10. The
    /// first cast takes the boss there from X -10, and with that entry used up the second cast
    /// returns false.
    /// </summary>
    [Fact]
    public void ABossFliesAsOftenAsItHasPlaces()
    {
        mBattle.Proxy.AddBirthPoint(10, 0, 0);
        var boss = mBattle.Guest(speed: 0, at: 10);
        var skill = SkillMgr.Instance.GetSkill(15)!;
        Assert.True(skill.Cast(boss, mBattle.Datas));
        mBattle.Step(2);
        Assert.Equal(10, boss.PosCurrent.X);
        Assert.False(skill.Cast(boss, mBattle.Datas));
    }

    /// <summary>
    /// A friend lives 5 seconds, or 150 steps. The second cast, at step 100, pays its 10 energy
    /// again but restarts the time of the one already there, which therefore ends near step 250:
    /// present at 200, gone at 260. Were the times added up, it would last until 300.
    /// </summary>
    [Fact]
    public void AFriendStaysLongerInsteadOfBeingTwo()
    {
        var tower = mBattle.Tower();
        var skill = SkillMgr.Instance.GetSkill(11)!;
        (skill.TriggerType, skill.OwnerTower, skill.NeedEnergy) = (eSkillCastType.Energy, tower, 10);
        (tower.MaxEnergy, tower.CurEnergy) = (25, 25);
        skill.Cast(tower, mBattle.Datas);
        mBattle.Step(100);
        Assert.Equal((1, 15), (mBattle.Datas.SummonAllies.Count, tower.CurEnergy));
        skill.Cast(tower, mBattle.Datas);
        Assert.Equal(5, tower.CurEnergy);
        mBattle.Step(100);
        Assert.Equal(1, mBattle.Datas.SummonAllies.Count);
        mBattle.Step(60);
        Assert.Equal(0, mBattle.Datas.SummonAllies.Count);
    }

    [Fact]
    public void ScriptsLayAPlaceOnTheFirstLane() =>
        Assert.Equal(20, mBattle.Battle.CreateAffectByIdAndPointWithSkillId(2, 1, 0)!.PosCurrent.X);

    [Fact]
    public void PlacesComeAtTheirTimesAndWearOut()
    {
        var tower = mBattle.Tower();
        Cast(tower, 19);
        mBattle.Step(3);
        var place = (AttributeAffect)mBattle.Datas.Affects.GetIndex(0);
        // Of the two places in the table only the one with summonTime 0.0 is there yet, at the
        // start of lane 1. The other is due after 1.5 seconds, at about step 45.
        Assert.Equal((1, -20f), (mBattle.Datas.Affects.Count, place.PosCurrent.X));
        // With hpDamageType 1 a hit takes one point whatever its size, so hp 5 needs five hits of
        // 50.
        for (var i = 0; i < 5; i++)
            place.AddHp(-50, null, false);
        Assert.True(place.IsDead);
        // At step 63 the second place has come and the first is gone, though its 3 seconds would
        // have kept it until about step 90. The second runs out by itself near step 135, well
        // inside the next 150 steps.
        mBattle.Step(60);
        Assert.Equal(1, mBattle.Datas.Affects.Count);
        mBattle.Step(150);
        Assert.Equal(0, mBattle.Datas.Affects.Count);
    }

    /// <summary>It has a second, and two more for the guest that it fells.</summary>
    [Fact]
    public void APlaceThatHuntsStaysLongerForItsPrey()
    {
        mBattle.Guest(hp: 1, speed: 0, at: 21);
        mBattle.Guest(hp: 100_000, speed: 0, at: 22);
        UtilAffect.CreateAffectByAffectId(null, mBattle.Tower(), null, default, 2);
        // Waits until the place is on the field, so that the steps counted next cover its life
        // alone: 30 for its own second and 60 for the prey. The sturdy guest at 22 outlives the
        // attacks and must add nothing.
        mBattle.StepUntil(() => mBattle.Datas.Affects.Count == 1);
        Assert.InRange(mBattle.StepUntil(() => mBattle.Datas.Affects.Count == 0), 85, 95);
    }

    /// <summary>
    /// The guest walks 0.1 a step from X -10 and would be at 0 after 100 steps, but the obstacle at
    /// X -5 stops him near -7. Its attackSkill 12 hurts him meanwhile. It stands for 4 seconds, so
    /// by step 160 he has had about 40 free steps and is well past -6.
    /// </summary>
    [Fact]
    public void ObstaclesHoldGuestsForAWhileAndHurtThem()
    {
        var guest = mBattle.Guest(hp: 100_000, speed: 3, at: 10);
        var skill = SkillMgr.Instance.GetSkill(7)!;
        skill.ActivePos = new Vector3(-5, 0, 0);
        skill.Cast(mBattle.Tower(), mBattle.Datas);
        mBattle.Step(100);
        Assert.InRange(guest.PosCurrent.X, -7.5f, -6.5f);
        Assert.True(guest.Hp < 100_000);
        mBattle.Step(60);
        Assert.True(guest.PosCurrent.X > -6);
    }

    /// <summary>
    /// The gate opens 3 and 15 further along the lane than its caster: from X -15 that is -12 and
    /// 0. Walking to X -1 would take 140 steps. Through the gate it takes about 30 to reach it and
    /// 30 for its duration, hence the upper bound of 120.
    /// </summary>
    [Fact]
    public void GatesAreAShorterWay()
    {
        var guest = mBattle.Guest(speed: 3, at: 5);
        Cast(guest, 10);
        mBattle.StepUntil(() => guest.PosCurrent.X > -1, 200);
        Assert.InRange(mBattle.Now, 30, 120);
        mBattle.StepUntil(() => mBattle.Lives < 10, 400);
    }

    /// <summary>It takes in whoever comes near. His own lane is shorter, and would be at its end.</summary>
    [Fact]
    public void AGuestOfAnotherLaneGoesOnAlongThatOfTheGate()
    {
        mBattle.Battle.AddAttackPath(2, -12, 0, -5);
        mBattle.Battle.AddAttackPath(2, -12, 0, 5);
        mBattle.Battle.AddLineOnly([2], SmallBattle.End);
        Cast(mBattle.Guest(speed: 0, at: 5), 10);
        var guest = mBattle.Battle.GetEnemy(2001);
        guest.InitHp(100);
        guest.SetMoveSpeed(3);
        guest.ConsumeLife = 1;
        mBattle.Battle.SetEnemyData(guest, 0, 2, 0, null);
        mBattle.StepUntil(() => guest.PosCurrent.X > -1, 200);
        // Lane 2 is 10 long, which is 100 steps at speed 3, and crosses the gate's entrance
        // halfway. After about 50 steps to the gate, 30 inside and these 30, he would have
        // finished his own lane and cost a life. Z 0 shows that he is on the caster's lane
        // instead.
        mBattle.Step(30);
        Assert.Equal((10, 0f), (mBattle.Lives, guest.PosCurrent.Z));
        mBattle.StepUntil(() => mBattle.Lives == 9, 400);
    }

    /// <summary>
    /// The guest starts right at the entrance, X -12, and is held for 60 steps. The gate's duration
    /// of one second runs out during that time, yet he stays there marked as IsTransfering. Once
    /// the hold ends he comes out at X 0 within the next few steps.
    /// </summary>
    [Fact]
    public void WhoIsHeldUpAtAGateGoesThroughAfterwards()
    {
        Cast(mBattle.Guest(speed: 0, at: 5), 10);
        var guest = mBattle.Guest(speed: 3, at: 8);
        guest.SetStandTime(2);
        mBattle.Step(59);
        Assert.Equal((-12, true), (guest.PosCurrent.X, guest.IsTransfering));
        mBattle.Step(5);
        Assert.False(guest.IsTransfering);
        Assert.InRange(guest.PosCurrent.X, 0, 1);
    }

    /// <summary>
    /// Drops the result of the cast, so tests that need to know whether a skill was refused call
    /// Cast on the skill themselves.
    /// </summary>
    void Cast(AttributeEntity owner, int id) => SkillMgr.Instance.GetSkill(id)!.Cast(owner, mBattle.Datas);
}
