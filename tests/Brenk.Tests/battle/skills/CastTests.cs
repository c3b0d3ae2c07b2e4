/*
 * Drives skills from one cast to the next in a small battle and checks gathering, waiting, limits,
 * casts left to another skill and the choice between several skills. Some tests take a loose skill
 * from Make and call TryCastCheck, Execute and Clear themselves; others hand skills to a tower, a
 * guest or the artifact slot and let mBattle.Step run the battle. Both kinds read their rows from
 * Tables, and the numbers they expect are frames, 30 to a second. xUnit builds the class anew for
 * every case, so no count or waiting time carries over.
 */
namespace Brenk.Tests;

/// <summary>What happens from one cast of a skill to the next.</summary>
public sealed class CastTests : IDisposable
{
    /// <summary>
    /// Times are in seconds: a waitTime of 1.0 is 30 frames, an implementTime of 0.5 is 15. Rows
    /// point at each other by id, so 10 and 13 need row 11 as their other skill, and changing its
    /// attackRange of 8 changes what they are expected to do. Target 1 is the caster, 2 the other
    /// side, 3 the nearest one of the other side within reach.
    /// </summary>
    const string Tables = """
        CfgSkill {
            1:{"type":SkillBuff,"target":1,"probability":100,"waitTime":1.0,"implementTime":0.5},
            2:{"type":SkillBuff,"target":1,"storageTime":0.5,"effectStorage":1},
            3:{"type":SkillBuff,"target":1,"limitOfReleaseTimes":2},
            4:{"type":SkillBuff,"target":1,"atkCountType":CastAnotherSkillForEveryType,"atkCountTrigger":3,"atkCountSkill":1},
            5:{"type":SkillBuff,"target":1,"cdType":1,"cdPoint":[1,1,0]},
            6:{"type":SkillBuff,"target":1,"skillTriggerType":ArtifactSkill,"waitTime":10.0},
            7:{"type":SkillBuff,"target":1,"probability":0},
            8:{"type":SkillBuff,"target":2},
            10:{"type":SkillRangedAttack,"target":3,"attackRange":30.0,"probability":100,"waitTime":0.5,"implementTime":0.5,"buttleId":1,
                "damageType":PhysicalAttack,"atkCountType":CastAnotherSkillForEveryType,"atkCountTrigger":3,"atkCountSkill":11},
            11:{"type":SkillRangedAttack,"target":3,"attackRange":8.0,"buttleId":1,"damageType":PhysicalAttack},
            12:{"type":SkillMultipleAOE,"buttleId":1},
            13:{"type":SkillCreateAffectAtBirthPoint,"waitTime":0.5,"implementTime":0.5,"atkCountType":CastAnotherSkillForEveryType,"atkCountTrigger":3,"atkCountSkill":11},
            14:{"type":SkillRepeat,"target":3,"attackRange":30.0,"count":3,"implementTime":0.5,"waitTime":0.5,"limitOfReleaseTimes":1,"buttleId":1,"damageType":PhysicalAttack,"effect":[1]},
            15:{"type":SkillRangedAttack,"target":3,"attackRange":30.0,"waitTime":0.2,"buttleId":1,"atkCountType":RemoveGoodBuff,"atkCountTrigger":2},
            16:{"type":SkillBuff,"target":1,"probability":20}}
        CfgBullet {1:{"moveSpeed":30.0,"firstHurtRate":1.0}}
        CfgTarget {1:{"num":-1,"conTypes":[eConSelf]},2:{"num":-1,"conTypes":[eConUnSameSide]},3:{"num":1,"conTypes":[eConUnSameSide,eConIsAttackAndDead,eConAttackRange,eConNearest,eConNumber]}}
        CfgEffect {1:{"res":1,"type":ChaseAttacker}}
        CfgEffectTime {1:{"time":9.0}}
        CfgBuffRule {0:{"type":Value}}
        CfgBuff {1:{"type":PhysicalAttack,"mathType":IntType,"value":5.0,"duration":99.0,"targetType":-1}}
        """;

    readonly SmallBattle mBattle = new(Tables);
    BattleDatas Datas => mBattle.Datas;

    public void Dispose() => mBattle.Dispose();

    /// <summary>
    /// A storageTime of 0.5 is 15 frames. Execute after 1 + 13 = 14 frames must still leave
    /// CastCount at 0, and one frame later the same call casts. The effect of gathering outlasts
    /// the cast itself and goes only with Clear and one more step.
    /// </summary>
    [Fact]
    public void StrengthIsGatheredFirst()
    {
        var tower = mBattle.Tower();
        var skill = Make(2);
        skill.SelectTarget(tower, Datas);
        skill.Execute(tower, Datas);
        mBattle.Step();
        Assert.Equal((true, 1), (skill.IsStoring(), Datas.Effects.Count));

        mBattle.Step(13);
        skill.Execute(tower, Datas);
        Assert.Equal(0, skill.CastCount);
        mBattle.Step();
        skill.Execute(tower, Datas);
        Assert.Equal((false, 1), (skill.IsStoring(), skill.CastCount));

        skill.Clear(tower, Datas);
        mBattle.Step();
        Assert.Equal(0, Datas.Effects.Count);
    }

    /// <summary>
    /// The same 15 frames of gathering, this time driven by the tower's own loop, which may need a
    /// few frames around them; hence 15 to 18.
    /// </summary>
    [Fact]
    public void TowersGatherStrengthToo()
    {
        var tower = mBattle.Tower(skills: 2);
        Assert.InRange(mBattle.StepUntil(() => tower.NormalSkill!.CastCount == 1), 15, 18);
    }

    /// <summary>
    /// The new wait of 30 frames is counted from Clear, not from Execute. Execute is followed by 15
    /// frames of casting and 5 idle ones, so the skill is ready 15 + 5 + 30 = 50 frames after it; a
    /// wait counted from Execute would leave only 10 after Clear.
    /// </summary>
    [Fact]
    public void WaitingBeginsWhenTheCastIsOver()
    {
        var tower = mBattle.Tower();
        var skill = Make(1);
        // The first cast has a waiting time of its own, so the flag is taken away to test the
        // ordinary one.
        skill.IsFirstCast = false;
        mBattle.Step(30);
        Assert.True(skill.TryCastCheck(tower, Datas, 0));
        skill.Execute(tower, Datas);
        Assert.Equal(15, mBattle.StepUntil(() => !skill.IsCasting(Datas)));
        mBattle.Step(5);
        skill.Clear(tower, Datas);
        Assert.Equal(30, mBattle.StepUntil(() => skill.TryCastCheck(tower, Datas, 0)));
    }

    /// <summary>
    /// Row 3 has no waiting time, so the third refusal can only come from limitOfReleaseTimes,
    /// which is 2.
    /// </summary>
    [Fact]
    public void SomeSkillsCanBeCastOnlySoOften()
    {
        var tower = mBattle.Tower();
        var skill = Make(3);
        for (var i = 0; i < 2; i++)
        {
            Assert.True(skill.TryCastCheck(tower, Datas, 0));
            mBattle.Battle.CastSkill(tower, skill);
        }

        Assert.False(skill.TryCastCheck(tower, Datas, 0));
    }

    /// <summary>Each guest falls at the first hit, and the next one comes.</summary>
    [Theory]
    [InlineData(10, 5, 3)]
    [InlineData(10, 15, 0)]         // out of reach for the other one
    [InlineData(13, 5, 3)]          // looks for nobody itself
    public void EveryThirdCastIsLeftToAnotherSkill(int id, float distance, int others)
    {
        var skill = mBattle.Tower(0, 0, skills: id).NormalSkill!;
        var guest = Next();
        mBattle.StepUntil(() => skill.CastCount == 1);
        // Skills 10 and 13 take 15 frames to wait and 15 to cast, and 31 a round leaves one to
        // spare. Eight rounds after the first cast make 9 casts, of which 9 / 3 = 3 fall to skill
        // 11. At a distance of 15 that one reaches only 8 and casts nothing, yet the count of the
        // first skill runs on to 9.
        for (var i = 0; i < 31 * 8 + 5; i++)
        {
            mBattle.Step();
            if (guest.IsDead)
                guest = Next();
        }

        Assert.Equal((9, others), (skill.CastCount, skill.OtherSkill!.CastCount));

        AttributeEnemy Next()
        {
            // The lane begins at x = -20, so 20 + distance puts the guest that far from the tower
            // at 0. With 5 health he falls at one hit, and speed 0 keeps him at his distance.
            var next = mBattle.Guest(hp: 5, speed: 0, at: 20 + distance);
            next.DeadType = 1;              // he leaves no body to turn to
            return next;
        }
    }

    /// <summary>
    /// One cast fires three shots, and limitOfReleaseTimes keeps a second cast from mixing in. The
    /// effect lasts 9 seconds, or 270 frames, so one effect per shot would still show as 3 here.
    /// </summary>
    [Fact]
    public void ABurstIsSeenOnce()
    {
        var guest = mBattle.Guest(speed: 0, at: 25);
        mBattle.Tower(0, 0, skills: 14);
        mBattle.StepUntil(() => guest.Hp == 70);
        mBattle.Step(5);
        Assert.Equal(1, Datas.Effects.Count);
    }

    /// <summary>
    /// Skill 15 is ready again after 0.2 seconds, or 6 frames, but takes a buff away only once in a
    /// while. The first Strip sets that pause going and its result is dropped; the second measures
    /// it. At least 60 frames fit an atkCountTrigger of 2 read as seconds, since two hits would be
    /// over in about 12.
    /// </summary>
    [Fact]
    public void WhatHelpsAGuestIsNotTakenFromHimAtEveryHit()
    {
        var guest = mBattle.Guest(hp: 1000, speed: 0, at: 25);
        mBattle.Tower(0, 0, skills: 15);
        Strip();
        Assert.InRange(Strip(), 60, 75);

        int Strip()
        {
            BuffMgr.AddBuff(1, guest, guest, null, Datas);
            return mBattle.StepUntil(() => guest.GetBuff()!.Buffs.Count == 0);
        }
    }

    /// <summary>Such a skill waits for a target that it never looks for.</summary>
    [Fact]
    public void AnAttackThatLooksForNobodyIsNamed()
    {
        // Skill 12 has no target in its row. It is handed out four times, to a tower, twice to the
        // end point and to a guest, and exactly two of these may be complained about, so a warning
        // for every owner would fail as well.
        mBattle.Tower(skills: 12);
        mBattle.Datas.EndPointsMgr.AddSkill(12, eSkillTriggerType.EndPointSingleUse);
        mBattle.Datas.EndPointsMgr.AddSkill(12, eSkillTriggerType.EndPointDamageSkill);
        mBattle.Battle.AddNormalSkill(mBattle.Guest(), 12, 1, -1, -1);
        Assert.Equal(2, mBattle.Log.Lines.Count(line => line.Contains("CfgSkill 12 is never cast")));
    }

    /// <summary>
    /// cdPoint [1,1,0] is a stock that is used up: point 1 at x = 10 serves twice because it is
    /// listed twice, point 0 at x = 0 once. At x = 5 neither is near, while 0.9 to the side still
    /// counts as being there.
    /// </summary>
    [Fact]
    public void EveryPointOfTheMapServesOnce()
    {
        mBattle.Proxy.AddBirthPoint(0, 0, 0);
        mBattle.Proxy.AddBirthPoint(10, 0, 0);
        var skill = Make(5);
        var guest = mBattle.Guest();
        // The query is lazy: each move and check runs when Assert.Equal reads that element.
        // IsVaildCast uses points up, so reading the query a second time would give other answers.
        var casts = new[] { 5, 10, 10, 10, 0, 0 }.Select(x =>
        {
            guest.PosCurrent = new Vector3(x, 0, 0.9f);
            return skill.IsVaildCast(guest, Datas);
        });
        Assert.Equal([false, true, true, false, true, false], casts);
    }

    [Fact]
    public void GuestsTryTheirLastSkillFirst()
    {
        var guest = mBattle.Guest();
        foreach (var id in new[] { 1, 7, 8 })
            mBattle.Battle.AddNormalSkill(guest, id, 1, 0, 0);
        // Skill 7 is taken although its probability is 0 and skill 1 has 100, so for this choice
        // the order of adding counts and the probability doesn't.
        Assert.Equal(7, SkillMgr.Instance.TryCastMonsterSkill(guest, Datas)!.SkillConfigId);     // 8 finds nobody
        mBattle.Tower();
        Assert.Equal(7, SkillMgr.Instance.TryCastMonsterSkill(guest, Datas)!.SkillConfigId);     // towers are not among the defenders
    }

    /// <summary>
    /// Skill 16 has a probability of 20 and skill 1 one of 100, so about 20 in 100 choices should
    /// fall on 16. The bounds are wide because the draw is random. Nothing is cast in between, so
    /// neither skill begins to wait.
    /// </summary>
    [Fact]
    public void OfTwoSkillsTheRareOneIsCastNowAndThen()
    {
        var guest = mBattle.Guest();
        foreach (var id in new[] { 16, 1 })
            mBattle.Battle.AddNormalSkill(guest, id, 1, 0, 0);
        Assert.InRange(Enumerable.Range(0, 100).Count(_ => SkillMgr.Instance.TryCastNormalSkill(guest, Datas)!.SkillConfigId == 16), 5, 40);
    }

    /// <summary>
    /// The waitTime of 10 seconds gives the first cast at frame 300. A second value of 20 seconds
    /// makes the longest wait 600 from then on, so the second cast comes at 300 + 600 = 900; with 0
    /// it stays at 300.
    /// </summary>
    [Theory]
    [InlineData(0, 300, 301, 600)]
    [InlineData(20, 300, 900, 1200)]
    public void AnArtifactWaitsLongerWithEveryCast(int seconds, int first, int second, int third)
    {
        mBattle.Battle.AddArtifactSkill(6, (int)eBattleSide.Defense, 1);
        mBattle.Battle.SetArtifactSkillSecondCDValue(seconds);
        mBattle.Battle.AddCanCastNum(2);
        var frames = new List<int>();
        mBattle.Proxy.IsAutoFight = true;
        while (mBattle.Now < 1500)
        {
            // A cast shows as a drop in the number of casts left during one step. The whole list
            // is compared at the end, so a fourth cast before frame 1500 fails too.
            var left = mBattle.Battle.GetCanCastNum();
            Assert.Equal(frames.Count > 0 && seconds > 0 ? 600 : 300, mBattle.Battle.GetArtifactSkillMaxCD());
            mBattle.Step();
            if (mBattle.Battle.GetCanCastNum() < left)
                frames.Add(mBattle.Now);
        }

        mBattle.Proxy.IsAutoFight = false;
        Assert.Equal([first, second, third], frames);
    }

    static PVESkill Make(int id) => SkillMgr.Instance.GetSkill(id)!;
}
