/*
 * Plays short battles frame by frame and checks what becomes of those who take part: how they
 * walk, die, are pushed, call guests or change their shape. Each test puts its units into a
 * SmallBattle built from Tables, acts on them directly or through a skill or buff, then runs Step
 * or StepUntil and reads positions, health and the battle's lists. Time is counted in frames, 30
 * to a second, so a speed of 3 means 0.1 units a frame. The lane of a guest runs along X from -20,
 * which makes `at: 23` the point X = 3.
 */
namespace Brenk.Tests;

/// <summary>What units are about, and how one thing gives way to the next.</summary>
public sealed class WillTests : IDisposable
{
    /// <summary>
    /// Rows refer to one another by id, so one changed number may alter several tests. Skill 8, for
    /// example, names bullet 2 in buttleId, and that bullet names knock 2, a push of 3 units in 0.5
    /// s, both for the living (knock) and for the dying (deadKnock). The calling skills 2, 3, 5 and
    /// 7 lead in the same way to rows 1 to 4 of CfgBossSummonMonster.
    /// </summary>
    const string Tables = """
        CfgSkill {
            1:{"type":SkillRangedAttack,"skillType":TowerNormalSkill,"probability":100,"attackRange":60.0,"damageType":PhysicalAttack,"target":1,"buttleId":1,"limitOfReleaseTimes":1},
            2:{"type":SkillTriggerSummonMonster,"summonId":1},
            3:{"type":SkillTriggerSummonMonster,"summonId":2},
            4:{"type":SkillBuff,"castType":SelectTower,"target":2,"attackRange":60.0,"waitTime":1.0,"implementTime":0.5},
            5:{"type":SkillTriggerSummonMonster,"summonId":3},
            6:{"type":SkillSelfDestroy,"castAudio":99},
            7:{"type":SkillTriggerSummonMonster,"summonId":4},
            8:{"type":SkillRangedAttack,"skillType":TowerNormalSkill,"probability":100,"attackRange":60.0,"damageType":PhysicalAttack,"target":1,"buttleId":2,"limitOfReleaseTimes":1},
            9:{"type":SkillRangedAttack,"skillType":TowerNormalSkill,"probability":100,"attackRange":60.0,"damageType":PhysicalAttack,"target":1,"buttleId":3,"limitOfReleaseTimes":1},
            10:{"type":SkillRangedAttack,"skillType":TowerNormalSkill,"probability":100,"attackRange":60.0,"damageType":PhysicalAttack,"target":1,"buttleId":4,"limitOfReleaseTimes":1}}
        CfgEffect {1:{"type":NoChaseExplode,"res":1}}
        CfgBuff {1:{"type":ReBornOnBuff,"value":50.0,"duration":9.0,"targetType":-1},2:{"type":PVEShapeShift,"value":1.0,"duration":2.0,"targetType":-1}}
        CfgShapeShift {
            1:{"shiftType":1,"shiftTrigger":1.0,"duration":1.0,"shiftTime":0.5,"addPhyDef":20},
            2:{"shiftType":2,"shiftTrigger":0.5,"shiftTime":0.5,"addPhyDef":20},
            3:{"shiftType":3,"shiftTrigger":2.0,"duration":1.0,"shiftTime":0.5,"addPhyDef":20},
            4:{"shiftType":5,"shiftTime":0.5}}
        CfgBullet {
            1:{"moveSpeed":30.0,"firstHurtRate":1.0,"knock":1,"knockProbability":100,"shotPlaneDisappearSec":1},
            2:{"moveSpeed":45.0,"firstHurtRate":1.0,"knock":2,"deadKnock":2,"knockProbability":100},
            3:{"isAOE":1,"targetType":1,"explodeTarget":1,"aoeRangeType":Circle,"aoeRangeWidth":5,"aoeRangeHeight":5,
                "moveSpeed":45.0,"firstHurtRate":1.0,"knock":2,"deadKnock":2,"knockProbability":100},
            4:{"moveSpeed":45.0,"firstHurtRate":1.0,"knock":3,"knockProbability":100}}
        CfgTarget {1:{"conTypes":[eConUnSameSide,eConIsAttackAndDead,eConAttackRange,eConNearest,eConNumber],"num":1},2:{"conTypes":[eConTower],"num":1}}
        CfgKnock {
            1:{"type":Back,"distance":3.0,"totalTime":0.5,"weight":100,"knockCount":1},
            2:{"type":AttackDirection,"distance":3.0,"totalTime":0.5,"weight":100,"knockCount":1},
            3:{"type":AttackDirection,"distance":1.0,"totalTime":0.13,"weight":100,"knockCount":3}}
        CfgBossSummonMonster {
            1:{"monster":2001,"num":2,"brushNum":3,"interval":1.0,"hpAddPercent":10},
            2:{"monster":2001,"num":2,"brushNum":3,"path":99},
            3:{"monster":2001,"num":-1,"brushNum":1,"interval":1.0,"path":1},
            4:{"monster":2001,"num":2,"brushNum":1,"interval":0.5,"path":1,"stateEffect":[1]}}
        """;

    /// <summary>
    /// xUnit makes a new instance of the class for every test and every row of a theory, so each
    /// has a battle of its own, and Dispose ends it even if an assertion fails.
    /// </summary>
    readonly SmallBattle mBattle = new(Tables);

    public void Dispose() => mBattle.Dispose();

    [Fact]
    public void AGuestWalksToTheEndAndTakesALife()
    {
        var guest = mBattle.Guest(speed: 30);
        // 30 units a second is one unit a frame, so ten frames lead from -20 to -10.
        mBattle.Step(10);
        Assert.Equal(-10, guest.PosCurrent.X, 1f);
        mBattle.StepUntil(() => mBattle.Lives == 9, 60);
        mBattle.Step(2);
        Assert.Equal(0, mBattle.Datas.Attacks.Count);
    }

    [Fact]
    public void AKillGivesEnergyOnceAndTheBodyLiesThere()
    {
        var guest = mBattle.Guest(hp: 5, speed: 0, at: 23);
        guest.Energy = 7;
        var tower = mBattle.Tower(skills: 1);
        tower.MaxEnergy = 100;
        var before = tower.CurEnergy;
        mBattle.StepUntil(() => guest.IsDead);
        // One second after his death the body must still be listed, and it must be gone 60 frames
        // later. Energy is compared with what the tower had before, so a reward paid twice would
        // show as 14.
        mBattle.Step(30);
        Assert.Equal((7, 1), (tower.CurEnergy - before, mBattle.Datas.Attacks.Count));
        Assert.Equal(eAnimationState.Dead, guest.AnimationState);
        mBattle.Step(60);
        Assert.Equal(0, mBattle.Datas.Attacks.Count);
    }

    [Theory]
    [InlineData(50, 3)]
    [InlineData(100, 0)]        // too heavy
    public void AHitPushesBack(int weight, float distance)
    {
        // The guest stands at X = 3, and knock 1 would take him back by 3 units to 0. That row has
        // a weight of 100, and whoever weighs less is moved: 50 gives way, 100 does not.
        var guest = mBattle.Guest(hp: 1000, speed: 0, at: 23);
        guest.weight = weight;
        mBattle.Tower(skills: 1);
        mBattle.StepUntil(() => guest.Hp < 1000);
        mBattle.Step(30);
        Assert.Equal(3 - distance, guest.PosCurrent.X, 0.2f);
    }

    /// <summary>He walks towards the tower. By the time that the push is due, the bullet may be on the far side of him, or gone.</summary>
    [Theory]
    [InlineData(8, 1000)]
    [InlineData(9, 1000)]       // one that strikes all around
    [InlineData(8, 5)]          // he dies of it
    [InlineData(9, 5)]
    [InlineData(10, 1000)]      // in three short pushes
    public void AShotPushesAwayFromWhoeverFiredIt(int skill, int hp)
    {
        var guest = mBattle.Guest(hp: hp, speed: 3, at: 23);
        mBattle.Tower(x: 10, z: 0, skills: skill);
        mBattle.StepUntil(() => guest.Hp < hp);
        // Taken in the frame of the hit. Knock 2 needs 0.5 s, which is 15 frames, and the three
        // pushes of knock 3 about 4 frames each, so 16 frames cover both. The tower stands at X =
        // 10, hence away from it is -3. The tolerance leaves room for the 0.1 units a frame that
        // he walks by himself.
        var hitAt = guest.PosCurrent.X;
        mBattle.Step(16);
        Assert.Equal(-3, guest.PosCurrent.X - hitAt, 0.3f);
    }

    [Fact]
    public void ABossCallsGuestsInWavesThatGrowStronger()
    {
        var boss = mBattle.Guest(speed: 3);
        // Summon row 1 asks for two waves (num) of three guests (brushNum), a second apart. So
        // three have been called after 5 frames and six after 65. The boss stands at his start
        // while he calls and walks on afterwards.
        SkillMgr.Instance.GetSkill(2)!.Cast(boss, mBattle.Datas);
        mBattle.Step(5);
        Assert.Equal(3, Called());
        Assert.Equal(-20, boss.PosCurrent.X);
        mBattle.Step(60);
        Assert.Equal(6, Called());
        Assert.True(boss.PosCurrent.X > -20);

        int Called() => mBattle.Told.Count(told => told.StartsWith("BattleBossSummon"));
    }

    [Fact]
    public void ABossWithoutALaneForItsGuestsGoesOnAlone()
    {
        var boss = mBattle.Guest(speed: 3);
        // Skill 3 leads to summon row 2, whose path 99 does not exist. Comparing the whole log
        // shows that this is told once and not again in every frame.
        SkillMgr.Instance.GetSkill(3)!.Cast(boss, mBattle.Datas);
        mBattle.Step(10);
        Assert.True(boss.PosCurrent.X > -20);
        Assert.Equal(["error: CfgBossSummonMonster: there is no lane 99."], mBattle.Log.Lines);
    }

    [Fact]
    public void WhoIsCalledBackToLifeStays()
    {
        var guest = mBattle.Guest(speed: 3);
        BuffMgr.AddBuff(1, guest, guest, null, mBattle.Datas);
        // This takes all of his 100 health. Buff 1 has the value 50 and calls him back with half
        // of it.
        guest.AddHp(-100, null, false);
        mBattle.Step(90);
        Assert.Equal((50, 1, false), (guest.Hp, mBattle.Datas.Attacks.Count, guest.IsStateDead));
        Assert.True(guest.PosCurrent.X > -20);

        // The buff was given for 9 s, or 270 frames, and 90 have passed. So it has not run out: it
        // is used up by the first return.
        guest.AddHp(-50, null, false);
        mBattle.Step(90);
        Assert.Equal(0, mBattle.Datas.Attacks.Count);
    }

    /// <summary>Called back by a buff, and killed again before he has come to himself.</summary>
    [Fact]
    public void WhoIsKilledAgainAtOnceIsDead()
    {
        var guest = mBattle.Guest(speed: 3);
        BuffMgr.AddBuff(1, guest, guest, null, mBattle.Datas);
        guest.AddHp(-100, null, false);
        mBattle.StepUntil(() => !guest.IsDead);
        // StepUntil stops in the first frame in which he is no longer dead. He has 50 health by
        // then, so this blow is deadly although his return is not finished.
        guest.AddHp(-50, null, false);
        mBattle.Step(90);
        Assert.Equal(0, mBattle.Datas.Attacks.Count);
    }

    [Fact]
    public void WhoCallsGuestsWithoutEndCanBeKilled()
    {
        var statue = mBattle.Battle.CreateStaicMonster(0, 0, 0, 2001);
        statue.InitHp(100);
        mBattle.Step();
        // Summon row 3 has num -1 and never finishes. If dying waited for the running skill, the
        // statue would stay in the list for ever.
        SkillMgr.Instance.GetSkill(5)!.Cast(statue, mBattle.Datas);
        mBattle.Step(10);
        statue.AddHp(-100, null, false);
        mBattle.Step(90);
        Assert.Equal(0, mBattle.Datas.Attacks.Count);
    }

    /// <summary>A statue does nothing after it, so nothing else ends them.</summary>
    [Fact]
    public void WhatIsSeenOfACallEndsWithIt()
    {
        var statue = mBattle.Battle.CreateStaicMonster(0, 0, 0, 2001);
        statue.InitHp(100);
        mBattle.Step();
        // Summon row 4 calls twice, 0.5 s apart, and shows effect 1 meanwhile. After 10 frames it
        // is still busy, after 30 it is over.
        SkillMgr.Instance.GetSkill(7)!.Cast(statue, mBattle.Datas);
        mBattle.Step(10);
        Assert.Equal(1, mBattle.Datas.Effects.Count);
        mBattle.Step(20);
        Assert.Equal(0, mBattle.Datas.Effects.Count);
    }

    [Fact]
    public void ALastSkillThatFailsKeepsNobodyFromDying()
    {
        // Skill 6 plays sound 99 when it is cast, and HoarseStage throws at that number. So the
        // guest's last skill fails in the middle of his dying.
        mBattle.Battle.AddDeadSkill(mBattle.Guest(hp: 1), 6);
        var stage = Stage.Current;
        Stage.Current = new HoarseStage();
        try
        {
            mBattle.Datas.Attacks.GetIndex(0).AddHp(-1, null, false);
            // The exception comes out of Step and breaks the frame off. The 90 frames after it
            // must still run and remove the guest.
            Assert.Throws<InvalidOperationException>(() => mBattle.Step(2));
            mBattle.Step(90);
        }
        finally
        {
            // Stage.Current is static, so a stage left here would reach the tests that follow.
            Stage.Current = stage;
        }

        Assert.Equal(0, mBattle.Datas.Attacks.Count);
    }

    sealed class HoarseStage : Stage
    {
        public override void Sound(int id)
        {
            if (id == 99)
                throw new InvalidOperationException("no voice");
        }
    }

    /// <summary>What the old battle was about to do must not reach those who take part in the next one.</summary>
    [Fact]
    public void ScriptsMayClearTheBattleWhenAGuestComesThrough()
    {
        mBattle.Proxy.IsEndPointProtect = true;
        mBattle.Guest(speed: 30, at: 39).ConsumeLife = 99;
        // Runs inside the step, while the battle is still dealing with the guest at the end of the
        // lane. After Clear the rest of that step must not put him on the delete list, where the
        // next battle would find him.
        mBattle.OnTold = told =>
        {
            if (told.StartsWith("OnEndPointProtect"))
                mBattle.Battle.Clear();
        };
        mBattle.Step(5);
        Assert.Equal((0, 0), (BattleFactory.Count, mBattle.Proxy.DeleteList.Count));
    }

    /// <summary>By time, when half of its health is gone, and after the second hit. In its other shape it has more armour.</summary>
    [Theory]
    [InlineData(1, "0 0 0 20 20 20 0 0 0")]
    [InlineData(2, "0 0 0 20 20 20 20 20 20")]
    [InlineData(3, "0 0 20 20 20 0 0 0 0")]
    public void SomeChangeTheirShape(int shape, string armour)
    {
        var guest = mBattle.Guest(hp: 100, speed: 0);
        guest.SetShapeShift(shape);
        guest.OnInit();
        var seen = new List<int>();
        for (var i = 0; i < 9; i++)
        {
            // One sample every 15 frames, or 0.5 s, taken before the hit of that round. Row 1
            // starts at 1.0 s and needs 0.5 s to change, so armour shows from sample 3; after a
            // second in that shape and another 0.5 s it is gone at sample 6. In row 2 health goes
            // 80, 60, 40 and falls below half at sample 2; without a duration the shape stays. In
            // row 3 the second hit falls at sample 1, so the armour is there at sample 2.
            seen.Add(guest.PhysicalDefense);
            if (i < 3)
                guest.AddHp(-20, null, false);
            mBattle.Step(15);
        }

        Assert.Equal(armour, string.Join(' ', seen));
    }

    /// <summary>Whoever shares his health with another one is no stronger for that.</summary>
    [Fact]
    public void WhoRunsIntoSomebodyLedThroughTheFieldDiesAlone()
    {
        var (near, far) = (mBattle.Guest(speed: 0, at: 10), mBattle.Guest(speed: 0, at: 30));
        near.SetLifeLinkTarget(far);
        var friend = mBattle.Battle.GetNpc(1);
        friend.InitHp(10);
        friend.SetMoveSpeed(3);
        mBattle.Battle.SetNpcData(friend, 0, SmallBattle.Lane, null, "", "");
        mBattle.StepUntil(() => near.IsDead, 200);
        mBattle.Step(10);
        // The collision costs the friend one of his 10 health and kills `near`, who had 100. It
        // must end with him: damage handed on through the link could keep him alive or pull `far`
        // down too.
        Assert.Equal((9, false), (friend.Hp, far.IsDead));
    }

    [Fact]
    public void HitsDoNotPutOffTheChangeThatTheyBring()
    {
        var guest = mBattle.Guest(hp: 1000);
        guest.SetShapeShift(3);
        // The second hit starts the change of row 3, which takes 0.5 s, or 15 frames. It is done
        // well within 25 frames unless each further hit starts it anew.
        for (var i = 0; i < 25; i++)
        {
            guest.AddHp(-1, null, false);
            mBattle.Step();
        }

        Assert.True(guest.IsInAlterShape());
    }

    [Fact]
    public void WhoWaitsForABuffToChangeHimWalksOn()
    {
        var guest = mBattle.Guest(speed: 3);
        guest.SetShapeShift(4);
        // Row 4 gives no trigger, so the change waits for a buff. In 30 frames he walks about 3
        // units, to -17; if waiting held him, he would still be at -20.
        mBattle.Step(30);
        Assert.True(guest.PosCurrent.X > -18);
    }

    [Fact]
    public void ABuffGivesAShapeAndTakesItBack()
    {
        var guest = mBattle.Guest(speed: 0);
        guest.SetShapeShift(1);
        guest.OnInit();
        mBattle.StepUntil(() => guest.IsInAlterShape());
        // Given while his own timed change is in force. That one would end after a second, but the
        // buff lasts 2 s and holds the shape longer. Armour must stay at 20, not be added twice to
        // make 40. After 120 frames both are over.
        BuffMgr.AddBuff(2, guest, guest, null, mBattle.Datas);
        mBattle.Step(30);
        Assert.Equal((true, 20), (guest.IsInAlterShape(), guest.PhysicalDefense));
        mBattle.Step(90);
        Assert.Equal((false, 0), (guest.IsInAlterShape(), guest.PhysicalDefense));
    }

    /// <summary>Whoever is hit just when the change would be done takes it a little later.</summary>
    [Fact]
    public void WhoFlinchesMissesNoChangeOfShape()
    {
        var guest = mBattle.Guest(speed: 0);
        BuffMgr.AddBuff(2, guest, guest, null, mBattle.Datas);
        // The change takes 15 frames, but from frame 10 to 30 he flinches, so it can be done only
        // afterwards; it is checked at frame 40. The buff ends at frame 60 and the way back would
        // be done at about 75. The second flinch, from 65 to 85, covers that moment as well.
        mBattle.Step(10);
        Flinch();
        Assert.True(guest.IsInAlterShape());

        mBattle.Step(25);
        Flinch();
        Assert.False(guest.IsInAlterShape());
        mBattle.Step(60);
        Assert.False(guest.IsInAlterShape());

        void Flinch()
        {
            guest.GetComp<ComBeAttack>()!.SetHurtFrame(20);
            mBattle.Step(30);
        }
    }

    /// <summary>Whoever wants to have his health may be gone before he can give it. Nobody could hurt him any more.</summary>
    [Fact]
    public void WhoIsToGiveHimselfForSomebodyGoneGoesToo()
    {
        var (guest, other) = (mBattle.Guest(speed: 3), mBattle.Guest(speed: 3));
        guest.SetStandTime(1);
        guest.InitSacrifice(other, 0.5f);
        // The other one is removed before the standing time of a second is over, so the sacrifice
        // finds nobody. At a speed of 3 the guest walks at most 9 units in these 90 frames and
        // cannot have left through the end of the lane.
        mBattle.Proxy.AddDeleteAttr(other);
        mBattle.Step(90);
        Assert.Equal(0, mBattle.Datas.Attacks.Count);
    }

    [Fact]
    public void AnAngryWandererGoesForATowerAgainAndAgain()
    {
        var tower = mBattle.Tower(5, 5);
        var wanderer = mBattle.Battle.CreateWandererMonster(0, 0, 0, 1);
        wanderer.InitHp(100);
        wanderer.SetMoveSpeed(3);
        mBattle.Battle.AddNormalSkill(wanderer, 4, 1, -1, -1);
        mBattle.Battle.SetWandererMonsterData(wanderer, 0, null);
        // Three seconds are longer than the skill's waiting time of one, so it is not this wait
        // that holds him back: nobody has hurt him yet.
        mBattle.Step(90);
        var skill = wanderer.Skills!.FirstNormalSkill!;
        Assert.Equal(0, skill.CastCount);

        // A single point of damage makes him angry. He must walk up to the tower before he casts,
        // and the second cast shows that his anger outlasts the first.
        wanderer.AddHp(-1, null, false);
        mBattle.StepUntil(() => skill.CastCount == 1);
        Assert.Equal(0, Vector3.Distance(wanderer.PosCurrent, tower.PosCurrent), 0.5f);
        mBattle.StepUntil(() => skill.CastCount == 2);
    }

    [Fact]
    public void TowersAlsoShootAtTheMiddleOfTheField()
    {
        var guest = mBattle.Guest(speed: 0, at: 20);
        // Makes sure that he really stands at the zero vector, the value that a position never set
        // would also have. A tower that took it for "no target" would not shoot.
        Assert.Equal(default, guest.PosCurrent);
        mBattle.Tower(skills: 1);
        mBattle.StepUntil(() => guest.Hp < 100);
    }

    [Fact]
    public void ASheepTurnsBackAtTheThirdHit()
    {
        var guest = mBattle.Guest(speed: 3, hp: 1000);
        guest.AddTrigger<TriggerHpChange>();
        guest.AddComp<ComSheep>().InitSheepData(1, 100, true, 0, 0, 1);
        // Walking would bring him 3 units forward in this time. The exact -20 shows that the sheep
        // state holds him, as it still does after two hits.
        mBattle.Step(30);
        Assert.Equal((-20, true), (guest.PosCurrent.X, guest.IsInSheepState));
        for (var i = 0; i < 2; i++)
            guest.AddHp(-1, null, false);
        mBattle.Step(10);
        Assert.Equal(-20, guest.PosCurrent.X);
        guest.AddHp(-1, null, false);
        mBattle.Step(10);
        Assert.True(guest.PosCurrent.X > -20);
    }

    [Fact]
    public void WhoStandsStillDoesNotMissItsTime()
    {
        var guest = mBattle.Guest(speed: 3);
        guest.SetStandTime(1);
        // The second of standing is 30 frames. He is checked two frames before its end and eight
        // after, so the exact frame in which he sets off is left open.
        mBattle.Step(28);
        Assert.Equal(-20, guest.PosCurrent.X);
        mBattle.Step(10);
        Assert.True(guest.PosCurrent.X > -20);
    }
}
