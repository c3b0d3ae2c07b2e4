/*
 * Sends single bullets and reads what they do to two defenders in a line, 10 and 12 away from the
 * attacker. Nobody has an AI, so the damage comes from the bullets that a test sends. Send makes
 * the bullet from a table row, a kind of flight and a skill, and the contest is then stepped until
 * nothing is left in the lists of other entities. A plain hit costs 100, the attack of 100 times
 * rates of 1.0, and the losses of both defenders tell which way a bullet went.
 */
namespace Brenk.Tests;

/// <summary>What generals send at each other.</summary>
public sealed class ContestBulletTests : IDisposable
{
    // Bullets: 1 plain, 2 an area, 3 from above, 4 a sticky one and 5 what sticks, 6 leaves a bomb and 7 is the bomb, 8 jumps on.
    const string Tables = """
        CfgSkill {
            1:{"type":101,"damageType":PhysicalAttack,"skillDamage":[1.0],"crit_rate":1.5,"attackRange":6},
            2:{"type":PVPSkillHeal,"skillDamage":[0.5]},
            3:{"type":101,"damageType":PhysicalAttack,"skillDamage":[1.0],"atkCountType":Bounce,"atkCountTrigger":1}}
        CfgTarget {1:{"num":0,"conTypes":[NotSide,InRange]},2:{"num":0,"conTypes":[NotSide]}}
        CfgBullet {
            1:{"moveSpeed":30.0,"firstHurtRate":1.0},
            2:{"moveSpeed":30.0,"firstHurtRate":1.0,"isAOE":1,"aoeRangeType":Circle,"aoeRangeWidth":3,"explodeTarget":1},
            3:{"moveSpeed":60.0,"yOffSet":4,"firstHurtRate":1.0},
            4:{"moveSpeed":30.0,"firstHurtRate":1.0,"spList":[1.0,5.0,0.1,50.0,1.0,100.0,2.0]},
            5:{"firstHurtRate":1.0,"isAOE":1,"aoeRangeType":Circle,"aoeRangeWidth":3,"explodeTarget":1},
            6:{"moveSpeed":30.0,"firstHurtRate":1.0,"bomb":[7,0,2,1]},
            7:{"res":7,"firstHurtRate":3.0,"aoeRangeType":Circle,"aoeRangeWidth":3,"explodeTarget":1},
            8:{"moveSpeed":30.0,"firstHurtRate":1.0,"ejectionTarget":5},
            9:{"moveSpeed":30.0,"firstHurtRate":1.0,"bomb":[7,0,1,1]}}
        """;

    readonly SmallContest mContest = new(Tables);
    readonly PVPEntityRole mAttacker;
    readonly PVPEntityRole mTarget;
    readonly PVPEntityRole mBehind;

    /// <summary>
    /// The distance of 2 between the defenders matters: an area of 3 around the first reaches the
    /// second too. The step after Begin lets them enter before a bullet is made.
    /// </summary>
    public ContestBulletTests()
    {
        mAttacker = Add(eBattleSide.Attack, 1, new(0, 0, 0));
        mTarget = Add(eBattleSide.Defense, 1, new(10, 0, 0));
        mBehind = Add(eBattleSide.Defense, 2, new(12, 0, 0));
        mContest.Begin();
        mContest.Step();
    }

    public void Dispose() => mContest.Dispose();

    PVPEntityRole Add(eBattleSide side, int index, Vector3 place)
    {
        var general = mContest.General(side, index, hp: 1000, attack: 100);
        general.GetComp<PVPComAI>()!.AI = null;
        general.InitPos(place);
        return general;
    }

    /// <summary>
    /// The skill is made anew for each bullet and is no skill of the general, so the source must be
    /// set by hand.
    /// </summary>
    PVPEntityBullet Send(int bullet, ePVPBulletType type = ePVPBulletType.Attack, int skill = 1, PVPEntity? target = null)
    {
        var made = PVPSkillMgr.GetSkill(skill);
        made.SourceEntity = mAttacker;
        return PVPBulletUtil.CreateBullet(mAttacker, (target ?? mTarget).ID, bullet, made, type, 1, null, mContest.Datas, 0)!;
    }

    (long, long) Hurt => (1000 - mTarget.Hp, 1000 - mBehind.Hp);

    /// <summary>Until nothing flies any more.</summary>
    int StepToEnd() => mContest.StepUntil(() => mContest.Datas.Others.Count + mContest.Datas.OtherDelayList.Count == 0, 200);

    /// <summary>
    /// Sweeps strike both on the way out and again on the way back, which makes 200. A bounce needs
    /// a skill whose atkCountType is Bounce: with skill 1 the same bullet stops at its first
    /// target.
    /// </summary>
    [Theory]
    [InlineData(1, ePVPBulletType.Attack, 100, 0)]
    [InlineData(2, ePVPBulletType.Attack, 100, 100)]
    [InlineData(3, ePVPBulletType.MissileAttack, 100, 0)]
    [InlineData(2, ePVPBulletType.Scrape, 200, 200)]       // on its way out and back
    [InlineData(2, ePVPBulletType.Through, 100, 100)]      // each of them once
    [InlineData(8, ePVPBulletType.Bounce, 100, 100, 3)]    // on to the other, and then there is nobody left
    [InlineData(8, ePVPBulletType.Bounce, 100, 0)]         // its skill sends it nowhere
    public void EachKindFliesAndStrikes(int bullet, ePVPBulletType type, int first, int second, int skill = 1)
    {
        Send(bullet, type, skill);
        StepToEnd();
        Assert.Equal((first, second), Hurt);
    }

    /// <summary>
    /// The row's speed of 30 a second is 1 for each of the 30 frames, so a distance of 10 takes 10
    /// frames. With one to enter, one to wait and one to strike that makes 13.
    /// </summary>
    [Fact]
    public void ItFliesAsLongAsItIsFar()
    {
        var bullet = Send(1);
        Assert.Equal((10, 1.5f), (bullet.BulletData!.TotalMoveFrames, bullet.AttackData.CritFactor));

        // It enters, waits for a frame, flies ten, and strikes.
        Assert.Equal(13, mContest.StepUntil(() => mTarget.Hp < 1000));
    }

    /// <summary>
    /// It starts 3 short of the target on the attacker's side and 4 up, as yOffSet says.
    /// </summary>
    [Fact]
    public void AMissileBeginsAboveItsTarget()
    {
        Assert.Equal(new Vector3(7, 4, 0), Send(3, ePVPBulletType.MissileAttack).BaseData.Position);
    }

    /// <summary>
    /// Half of the attack of 100 is healed, 500 to 550. The cursors must stand where they stood: a
    /// draw here would shift the luck of the rest of a battle.
    /// </summary>
    [Fact]
    public void HealingNeedsNoLuck()
    {
        mAttacker.SetHp(500);
        var dice = PVPRndUtil.Cursors;
        var heal = Send(1, ePVPBulletType.Heal, skill: 2, target: mAttacker);
        mContest.StepUntil(() => heal.BulletData!.IsExplose);
        Assert.Equal((550, dice), (mAttacker.Hp, PVPRndUtil.Cursors));
    }

    /// <summary>
    /// Two are sent, but one target carries one sticky bullet at a time.
    /// </summary>
    [Fact]
    public void OneSticksAndHurtsUntilItsTargetDies()
    {
        Send(4);
        Send(4);
        mContest.StepUntil(() => mTarget.HasStickyBullet);
        mContest.Step(1);
        Assert.Equal(1, Count<PVPEntityStickyBullet>());

        // Half an attack every fourth frame.
        var before = mTarget.Hp;
        // Eight steps hold two strikes of 50.
        mContest.Step(8);
        Assert.Equal(before - 100, mTarget.Hp);

        // By now it does as much again for each second, but not more than twice.
        mContest.Step(30);
        // With 1 health left, the next strike kills the target and the bullet bursts. The general
        // behind has lost nothing until then, so his loss is that of the burst alone, which has
        // grown with time up to its limit.
        mTarget.SetHp(1);
        StepToEnd();
        Assert.InRange(1000 - mBehind.Hp, 200, 300);
    }

    /// <summary>Wherever it is just then, at its turning point too.</summary>
    [Theory]
    [InlineData(2)]
    [InlineData(12)]
    [InlineData(16)]
    public void ASweepStandsStillWhileAnotherOneShowsOff(int frames)
    {
        // The sweep needs about 12 steps to the target, so the cases stop it soon after its start,
        // near the turn and on its way back. The pause must neither let a hit through nor swallow
        // one: afterwards the sum is still 200 for both.
        Send(2, ePVPBulletType.Scrape);
        mContest.Step(frames);
        PVPHalfPauseMgr.AddHalfPause(mBehind, PVPSkillMgr.GetSkill(1));
        var before = Hurt;
        mContest.Step(20);
        Assert.Equal(before, Hurt);

        PVPHalfPauseMgr.Clear();
        StepToEnd();
        Assert.Equal((200, 200), Hurt);
    }

    /// <summary>
    /// Counts those that have entered; what still waits in OtherDelayList is left out.
    /// </summary>
    int Count<T>()
    {
        var count = 0;
        for (var i = 0; i < mContest.Datas.Others.Count; i++)
            count += mContest.Datas.Others.GetIndex(i) is T ? 1 : 0;
        return count;
    }

    /// <summary>
    /// The third number of bomb is the count of hits until it bursts. Bullet 6 leaves the bomb and
    /// is the first hit, bullet 1 the second. So the target loses 100 + 100 + 300 and the general
    /// behind him the 300 of the burst, at a rate of 3.0.
    /// </summary>
    [Fact]
    public void ABombBurstsAtItsLastHit()
    {
        // The hit that leaves it counts, and there is room for one.
        Send(6);
        StepUntilHurt(100);
        mContest.Step(3);
        Assert.Equal((1, 100), (Count<PVPEntityHitBomb>(), 1000 - mTarget.Hp));

        Send(1);
        StepToEnd();
        Assert.Equal((500, 300), Hurt);
        Assert.Empty(mTarget.GetComp<ComHitBomb>()!.Bombs);
    }

    /// <summary>
    /// With a count of 1, the hit that leaves the bomb is also its last: 100 + 300 for the target.
    /// </summary>
    [Fact]
    public void ABombForOneHitBurstsWhereItHangs()
    {
        Send(9);
        StepToEnd();
        Assert.Equal((400, 300), Hurt);
    }

    /// <summary>What fails in a step fails the test.</summary>
    [Theory]
    [InlineData(ePVPBulletType.Attack)]
    [InlineData(ePVPBulletType.Bounce)]
    public void ScriptsMayEndTheBattleWhenTheyHearOfAHit(ePVPBulletType type)
    {
        // Lets messages for the view run through the function for control messages, so that OnTold
        // hears of the damage as well.
        var notify = Host.Scripts!.Table("Notify")!;
        notify.Set("ViewCsToLua", notify.Get<LuaFunction>("CtrlCsToLua"));
        mContest.OnTold = told =>
        {
            // The space after the number keeps longer numbers with the same beginning from
            // matching.
            if (told.StartsWith($"{ConstView.OnPVPRoleGetDamage} "))
                mContest.Battle.Clear();
        };
        // The battle is cleared from inside the hit, while the bullet is still at work. The step
        // after it must also get through with everybody gone.
        PVPBulletUtil.CreateBullet(mTarget, mAttacker.ID, 1, PVPSkillMgr.GetSkill(1), type, 1, null, mContest.Datas, 0);
        mContest.StepUntil(() => mContest.Datas.AttackGenerals.Count == 0, 100);
        mContest.Step();
    }

    /// <summary>
    /// Deleting the target while he lives must take the sticky bullet and the bomb along without a
    /// burst, or the general behind would lose health. StepToEnd also proves that neither of them
    /// stays behind.
    /// </summary>
    [Fact]
    public void WhatSitsOnSomebodyGoesWithHim()
    {
        Send(4);
        mContest.StepUntil(() => mTarget.HasStickyBullet);
        Send(6);
        mContest.StepUntil(() => Count<PVPEntityStickyBullet>() + Count<PVPEntityHitBomb>() == 2);

        // Images leave alive when their time is over.
        mContest.Datas.AddDelete(mTarget);
        StepToEnd();
        Assert.Equal(1000, mBehind.Hp);
    }

    /// <summary>
    /// Stops at the damage asked for or more, so callers check the exact sum themselves.
    /// </summary>
    void StepUntilHurt(int damage) => mContest.StepUntil(() => 1000 - mTarget.Hp >= damage);
}
