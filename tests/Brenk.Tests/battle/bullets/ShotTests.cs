/*
 * Fires the skills of the tables from a tower, a guest or the artifact, and checks whom they hit,
 * how often, and that each shot comes to an end. Stand places a guest who does not walk; Ready
 * places a tower and hands out its skill, so that a test can aim with ActivePos or SelectTarget
 * and then call Cast or Execute itself. Other tests let the tower fire in its own time. Flying
 * shots are found in Datas.Effects, and a skill's own in its BullectList.
 */
namespace Brenk.Tests;

/// <summary>What skills fire, and whom it hits.</summary>
public sealed class ShotTests : IDisposable
{
    /// <summary>
    /// Shared by the rows below. One cast is allowed, with a count of 3, and its targets come from
    /// row 1 of CfgTarget, which picks the two nearest.
    /// </summary>
    const string Skill = "\"skillType\":TowerNormalSkill,\"probability\":100,\"attackRange\":60.0,\"waitTime\":3.0,\"implementTime\":1.0,\"damageType\":PhysicalAttack,\"target\":1,\"limitOfReleaseTimes\":1,\"count\":3,\"attackInterval\":0.1";
    const string Bullet = "\"moveSpeed\":30.0,\"firstHurtRate\":1.0,\"explodeTarget\":2,\"aoeRangeType\":Circle,\"aoeRangeWidth\":5,\"aoeRangeHeight\":5,\"ejectionTarget\":3,\"targetType\":1";

    /// <summary>
    /// Three dollar signs leave single braces to the table text, and only triple ones insert a
    /// fragment. A field that differs from the fragment is written after it, as the count of 41 is,
    /// because the later one counts.
    /// </summary>
    static readonly string Tables = $$$"""
        CfgSkill {
            2:{"type":SkillRangedAttack,"buttleId":1,{{{Skill}}} },
            3:{"type":SkillRangedAttack,"buttleId":2,{{{Skill}}} },
            4:{"type":SkillRangedAttack,"buttleId":3,{{{Skill}}} },
            5:{"type":SkillRangedAttack,"buttleId":4,{{{Skill}}} },
            8:{"type":SkillRepeat,"buttleId":1,{{{Skill}}} },
            9:{"type":SkillRangedAttack,"buttleId":9,{{{Skill}}} },
            12:{"type":SkillManyBullet,"buttleId":1,{{{Skill}}} },
            18:{"type":SkillLaser,{{{Skill}}} },
            21:{"type":SkillMultipleBullet,"buttleId":1,{{{Skill}}} },
            24:{"type":SkillScrapeByTargetDirection,"buttleId":1,{{{Skill}}} },
            25:{"type":SkillIncludeSkill,"buttleId":1,"atkCountSkill":18,"atkCountTrigger":2,{{{Skill}}},"limitOfReleaseTimes":0 },
            27:{"type":SkillScrapeEightDir,"buttleId":1,{{{Skill}}} },
            29:{"type":SkillFanSplit,"buttleId":1,"storageTime":0.5,{{{Skill}}} },
            36:{"type":SkillBoomerangScrape,"buttleId":5,{{{Skill}}} },
            37:{"type":SkillRangedAttack,"buttleId":6,{{{Skill}}} },
            38:{"type":SkillRangedAttack,"buttleId":99,{{{Skill}}},"limitOfReleaseTimes":0 },
            39:{"type":SkillRangedAttack,"buttleId":2,{{{Skill}}},"skillTriggerType":ArtifactSkill,"waitTime":0.0,"realDamage":50},
            40:{"type":SkillRangedAttack,"buttleId":7,{{{Skill}}} },
            41:{"type":SkillScrapeByDirection,"buttleId":1,{{{Skill}}},"count":1},
            42:{"type":SkillScrapeByFaceToDirection,"buttleId":1,{{{Skill}}},"count":1},
            43:{"type":SkillSpinningBall,"buttleId":8,{{{Skill}}},"count":1},
            44:{"type":SkillScrapeByDirection,"buttleId":1,{{{Skill}}},"count":2147483647},
            45:{"type":SkillMultipleAOE,"buttleId":1,{{{Skill}}},"count":2147483647},
            46:{"type":SkillFanScrapeByTargetDirection,"buttleId":1,{{{Skill}}},"count":2147483647},
            47:{"type":SkillSpinningBall,"buttleId":1,{{{Skill}}},"count":2147483647}}
        CfgBullet {
            1:{"isAOE":0,{{{Bullet}}} },
            2:{"isAOE":1,{{{Bullet}}} },
            3:{"isAOE":2,"bounceTaget":3,{{{Bullet}}} },
            4:{"isAOE":3,{{{Bullet}}} },
            5:{"boomerangDistance":10.0,{{{Bullet}}} },
            6:{},
            7:{"isAOE":3,{{{Bullet}}},"moveSpeed":90.0},
            8:{"boomerangDistance":10.0,"spinningBallAngle":5.0,{{{Bullet}}},"moveSpeed":15.0},
            9:{"disappearWay":Reflect,"reflectDelay":1.0,{{{Bullet}}} } }
        CfgTarget {
            1:{"conTypes":[eConUnSameSide,eConIsAttackAndDead,eConAttackRange,eConNearest,eConNumber],"num":2},
            2:{"conTypes":[eConUnSameSide,eConIsAttackAndDead,eConAttackRange],"num":-1},
            3:{"conTypes":[eConUnSameSide,eConIsAttackAndDead,eConAttackRange,eConSelectUnAttacked,eConNearest],"num":-1}}
        """;

    readonly SmallBattle mBattle = new(Tables);

    public void Dispose() => mBattle.Dispose();

    /// <summary>Three guests stand close together, a fourth one far off. Each hit takes ten.</summary>
    [Theory]
    [InlineData(2, "10 0 0 0")]         // one shot
    [InlineData(3, "10 10 10 0")]       // all around
    [InlineData(4, "10 10 10 0")]       // from one to the next
    [InlineData(5, "10 10 10 0")]       // a rocket
    [InlineData(8, "30 0 0 0")]         // three times
    [InlineData(12, "10 10 0 0")]       // one for each target
    [InlineData(18, "10 0 0 0")]        // a beam
    [InlineData(21, "20 10 0 0")]       // a burst, shared out
    [InlineData(24, "30 30 30 30")]     // sweeps along the lane
    [InlineData(36, "60 60 60 0")]      // out and back
    [InlineData(40, "10 10 10 0")]      // a rocket that flies further in a frame than its target is wide
    public void EachKindHitsInItsWay(int skill, string lost)
    {
        // An attack of 10 against 1000 hit points makes the loss tell the number of hits. The
        // boomerang's 60 is three throws that each hit on the way out and on the way back; the
        // burst's 20 and 10 are three shots for two targets.
        AttributeEnemy[] guests = [Stand(22.5f), Stand(23), Stand(23.5f), Stand(37)];
        mBattle.Tower(-5, 0, 10, skill);
        mBattle.Step(110 + 60);
        Assert.Equal(lost, string.Join(' ', guests.Select(guest => 1000 - guest.Hp)));
    }

    [Theory]
    [InlineData(2)]
    [InlineData(4)]
    public void AShotAtSomebodyWhoHasGoneMeetsNobodyInSilence(int skill)
    {
        var guest = Stand(37);
        mBattle.Tower(-5, 0, 10, skill);
        mBattle.StepUntil(() => mBattle.Datas.Effects.Count > 0);
        // The guest is marked as gone while the shot is in the air. The shot must still end, and
        // without a line in the log.
        guest.IsDelete = true;
        mBattle.StepUntil(() => mBattle.Datas.Effects.Count == 0);
        Assert.Empty(mBattle.Log.Lines);
    }

    [Fact]
    public void ASkillMayHandEverySecondCastToAnother()
    {
        Stand(21);
        var skill = mBattle.Tower(-5, 0, 10, 25).NormalSkill!;
        var (casts, frames) = (0, new List<int>());
        // Both counters are added up, so each turn of the loop waits for the next cast, whichever
        // of the two skills makes it.
        while (frames.Count < 5)
        {
            mBattle.StepUntil(() => skill.CastCount + skill.OtherSkill!.CastCount > casts);
            casts++;
            frames.Add(mBattle.Now);
        }

        Assert.Equal((3, 2), (skill.CastCount, skill.OtherSkill!.CastCount));
        // Handing a cast on must not cost or save a frame: four gaps of 31 lie between the five
        // casts.
        Assert.Equal([31, 31, 31, 31], frames.Zip(frames.Skip(1), (one, next) => next - one));
    }

    [Fact]
    public void TheArtifactReachesGuestsLikeEverybodyElse()
    {
        var guest = Stand(21);
        // The row has a realDamage of 50, so the guest keeps 950 although no tower stands there.
        mBattle.Battle.AddArtifactSkill(39, (int)eBattleSide.Defense, 1);
        mBattle.Battle.CastArtifact();
        mBattle.Step(60);
        Assert.Equal(950, guest.Hp);
    }

    [Theory]
    [InlineData(0)]             // he stands where they begin
    [InlineData(3)]
    public void EightWaysHitEverybodyOnce(float beside)
    {
        var guest = Stand(21);
        var skill = Ready(27, out var tower);
        // With 0 all eight shots begin on the guest himself, with 3 they begin beside him. Either
        // way he may lose only 10, so the eight have to share whom they have hit.
        skill.ActivePos = guest.PosCurrent - new Vector3(beside, 0, 0);
        skill.Execute(tower, mBattle.Datas);
        mBattle.Step(2);
        Assert.Equal(8, skill.BullectList.Count);
        mBattle.Step(60);
        Assert.Equal(990, guest.Hp);
    }

    [Fact]
    public void ASweepWithNowhereToGoIsOver()
    {
        var skill = Ready(41, out var tower);
        // Aiming at the tower's own place leaves a sweep of no length, and so no direction. It has
        // to end by itself within three frames.
        skill.ActivePos = tower.PosCurrent;
        skill.Cast(tower, mBattle.Datas);
        mBattle.Step(3);
        Assert.Equal(0, mBattle.Datas.Effects.Count);
    }

    [Fact]
    public void AGuestSweepsTheWayHeWalks()
    {
        var guest = mBattle.Guest(speed: 3);
        mBattle.Step(5);
        // The guest has walked for five frames, so there is a way for the shot to follow. At 30 a
        // second it gains far more than 5 on his speed of 3 within ten frames.
        SkillMgr.Instance.GetSkill(42)!.Cast(guest, mBattle.Datas);
        mBattle.Step(10);
        Assert.True(mBattle.Datas.Effects.GetIndex(0).PosCurrent.X > guest.PosCurrent.X + 5);
    }

    /// <summary>Both begin as high as a tower's hand, and end above its feet.</summary>
    [Theory]
    [InlineData(36, 1, false)]
    [InlineData(36, 1, true)]
    [InlineData(43, 0.5f, false)]
    public void WhatIsThrownComesBack(int id, float step, bool isSold)
    {
        var skill = Ready(id, out var tower);
        skill.ActivePos = new Vector3(5, 0, 0);
        skill.Cast(tower, mBattle.Datas);
        mBattle.StepUntil(() => mBattle.Datas.Effects.Count > 0);
        var thrown = (AttributeBoomerang)mBattle.Datas.Effects.GetIndex(0);
        // Start and present place are raised together, so that the first step is measured from the
        // same height.
        thrown.PosCurrent = thrown.PosStart = thrown.PosStart with { Y = 2.2f };
        mBattle.Step();
        // A step is the speed divided by 30 frames: 30 gives 1, and 15 gives 0.5.
        Assert.Equal(step, Vector3.Distance(thrown.PosCurrent, thrown.PosStart), 0.01f);
        // With its tower deleted, the throw must still turn and end without anybody to return to.
        if (isSold)
            mBattle.Battle.DeleteEnity(tower);
        mBattle.StepUntil(() => thrown.IsBackward, 60);
        mBattle.StepUntil(() => mBattle.Datas.Effects.Count == 0, 100);
    }

    [Fact]
    public void WhatAGuestHasThrownIsOverWhereItBegan()
    {
        var guest = mBattle.Guest(speed: 6);
        mBattle.Step(5);
        var skill = SkillMgr.Instance.GetSkill(36)!;
        skill.ActivePos = guest.PosCurrent + new Vector3(0, 0, 5);
        skill.Cast(guest, mBattle.Datas);
        mBattle.StepUntil(() => mBattle.Datas.Effects.Count > 0);
        // He walks on at 6 a second while it flies, and it still has to be over within 100 frames.
        mBattle.StepUntil(() => mBattle.Datas.Effects.Count == 0, 100);
    }

    [Theory]
    [InlineData(44)]
    [InlineData(45)]
    [InlineData(46)]
    [InlineData(47)]
    public void ASlipInATableDoesNotHoldUpTheBattle(int id)
    {
        var skill = Ready(id, out var tower);
        skill.Cast(tower, mBattle.Datas);
        // These rows ask for 2147483647 shots. Without the limit the cast would go on filling the
        // list and hold up the frame.
        Assert.Equal(SkillBase.MostAtOnce, skill.BullectList.Count);
    }

    [Fact]
    public void AFanWaitsUntilAllStrengthIsGathered()
    {
        var skill = Ready(29, out var tower);
        // A storageTime of 0.5 is 15 frames. The first 15 calls gather strength and fire nothing,
        // and the next one lets go all five shots.
        for (var i = 0; i < 15; i++)
        {
            skill.Execute(tower, mBattle.Datas);
            Assert.Empty(skill.BullectList);
            mBattle.Step();
        }

        skill.Execute(tower, mBattle.Datas);
        Assert.Equal(5, skill.BullectList.Count);
    }

    [Fact]
    public void ShotsDoNotStartAtTheDeadNorStayWithTheirSkill()
    {
        var guest = Stand(21);
        var skill = Ready(2, out var tower);
        // Execute fires at what SelectTarget has found, so the choice has to come first.
        skill.SelectTarget(tower, mBattle.Datas);
        skill.Execute(tower, mBattle.Datas);
        Assert.Single(skill.BullectList);
        guest.AddHp(-1000, null, false);
        mBattle.Step(20);
        Assert.Empty(skill.BullectList);

        Stand(21);
        skill.SelectTarget(tower, mBattle.Datas);
        skill.DoCastSkill(tower, mBattle.Datas);
        mBattle.Step();
        // This empties the battle without the shots coming to their usual end, so the skill has to
        // let go of them by itself.
        mBattle.Battle.ClearBattleEffectNoLogic();
        Assert.Equal(0, mBattle.Datas.Effects.Count);
        mBattle.Step(20);
        Assert.Empty(skill.BullectList);
    }

    [Fact]
    public void AShotWithNoWayToGoStillLands()
    {
        var guest = Stand(21);
        var tower = mBattle.Tower(0, 0, 10, 2);
        // Tower and guest now share one X, which leaves the shot no distance to take a direction
        // from.
        tower.SetPosition(guest.PosCurrent.X, 0, 0);
        mBattle.Step(120);
        Assert.Equal(990, guest.Hp);
    }

    [Fact]
    public void WhatHasJumpedOffLiesThereForAWhile()
    {
        Stand(21);
        mBattle.Tower(-5, 0, 10, 9);
        mBattle.StepUntil(() => mBattle.Datas.Effects.Count == 1);
        var shot = (AttributeBullet)mBattle.Datas.Effects.GetIndex(0);
        mBattle.StepUntil(() => shot.IsLanded);
        // The reflectDelay of 1.0 is 30 frames, with a few allowed on either side.
        Assert.InRange(mBattle.StepUntil(() => mBattle.Datas.Effects.Count == 0), 29, 33);
    }

    [Fact]
    public void AShotWithoutSpeedDoesNotStayForEver()
    {
        Stand(21);
        mBattle.Tower(-5, 0, 10, 37);
        mBattle.StepUntil(() => mBattle.Datas.Effects.Count == 1);
        // Bullet 6 is an empty row and so has no speed. 1810 frames are one minute and ten frames
        // more, by which time the shot must have been given up.
        mBattle.StepUntil(() => mBattle.Datas.Effects.Count == 0, 1810);
    }

    [Fact]
    public void WithoutARowForItsBulletASkillShootsNothing()
    {
        Stand(21);
        var tower = mBattle.Tower(-5, 0, 10, 38);
        mBattle.StepUntil(() => tower.NormalSkill!.CastCount == 3);
        Assert.Equal(0, mBattle.Datas.Effects.Count);
        // Three casts meet the missing row 99, but the log may name the skill only once.
        Assert.Single(mBattle.Log.Lines, line => line.Contains("CfgSkill 38"));
    }

    /// <summary>
    /// Neighbours lie 30 degrees apart. Three spread evenly about zero; two and four have no middle
    /// and reach one step further to the negative side.
    /// </summary>
    [Theory]
    [InlineData(1, "0")]
    [InlineData(2, "0 -30")]
    [InlineData(3, "30 0 -30")]
    [InlineData(4, "0 -30 30 -60")]
    public void Fans(int count, string yaws) => Assert.Equal(yaws, string.Join(' ', Enumerable.Range(0, count).Select(i => Fan.Yaw(i, count))));

    AttributeEnemy Stand(float at) => mBattle.Guest(hp: 1000, speed: 0, at: at);

    PVESkill Ready(int id, out AttributeTower tower)
    {
        tower = mBattle.Tower(-5, 0, 10, id);
        return tower.NormalSkill!;
    }
}
