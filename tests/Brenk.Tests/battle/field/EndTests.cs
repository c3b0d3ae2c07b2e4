/*
 * Checks the ends that guests try to reach, the rules for when a battle counts as won or lost, and
 * the record of damage, kills and skills. Lives belong to an end and are looked up by lane, so
 * several lanes can share them; WallHp answers for single lanes and for all ends together. Most
 * tests use the battle built from the small tables here, while those that need working skills make
 * a second one with tables of their own, which is disposed when the method ends.
 */
namespace Brenk.Tests;

/// <summary>What the guests are after, and what the battle writes down.</summary>
public sealed class EndTests : IDisposable
{
    readonly SmallBattle mBattle = new("""
        CfgSkill {1:{"type":SkillLifeLink},2:{"type":SkillLifeLink}}
        CfgShapeShift {1:{"shiftType":1,"shiftTrigger":1.0,"duration":9.0}}
        """);
    WallHp Wall => mBattle.Datas.comWallHP;

    public void Dispose()
    {
        mBattle.Proxy.SetSpeed(1);
        mBattle.Dispose();
    }

    [Theory]
    [InlineData(10, 3, false, 7, false)]
    [InlineData(2, 5, false, 0, true)]      // never below nothing
    [InlineData(2, 5, true, 1, false)]      // protected, it keeps its last life
    [InlineData(1, 1, true, 1, false)]
    [InlineData(5, 3, true, 2, false)]
    [InlineData(3, 2, true, 1, false)]
    public void GuestsTakeLives(int before, int life, bool isProtected, int after, bool isEnd)
    {
        mBattle.Battle.SetEndPointHp(SmallBattle.Lane, before);
        mBattle.Proxy.IsEndPointProtect = isProtected;
        Assert.Equal(after, Wall.DelHp(SmallBattle.Lane, life));
        Assert.Equal((after, isEnd), (mBattle.Lives, Wall.IsEnd()));
        // The scripts hear of the protection when it brings the lives down to the last one, even
        // if the sum comes out at 1 anyway, as in 3 - 2. An end that already had one life left
        // tells nothing.
        Assert.Equal(isProtected && after == 1 && before > 1, mBattle.Told.Contains("OnEndPointProtect 13"));
    }

    [Fact]
    public void SeveralLanesLeadToOneEndAndAllEndsCount()
    {
        mBattle.Battle.AddWall(5, [2, 3], 7);
        mBattle.Battle.AddEndPoint(7, 1, 2, 3, 5);
        // Lanes 2 and 3 share end 7, so lives set through lane 3 are read back through lane 2.
        // Together with the 10 of the default end that makes 10 + 5 = 15 at most and 10 + 2 = 12
        // now, a share of 0.8.
        mBattle.Battle.SetEndPointHp(3, 2);

        Assert.Equal((2, 7, 2), (mBattle.Battle.GetEndPointCount(), mBattle.Battle.GetEndPointPathIndex(1), mBattle.Battle.GetEndPointHp(2)));
        Assert.Equal((15, 12, 0.8f), (Wall.MaxHP, Wall.CurHP, Wall.HPPercent));
        // An unknown lane gives 0 lives and path -1 rather than an exception. The two questions
        // leave one line in the log.
        Assert.Equal((0, -1), (Wall.GetHpByLine(99), Wall.GetPathByLine(99)));
        Assert.NotNull(mBattle.Datas.GetEntity(mBattle.Datas.EndPointsMgr[7]!.ID));

        // No wall was added for end 8, so this only logs an error.
        mBattle.Battle.AddEndPoint(8, 0, 0, 0, 5);
        Assert.Equal(["error: 没有lineID 99", "error: 没有终点 8"], mBattle.Log.Lines);
    }

    /// <summary>He stands there until the next frame, and may have something else to do before it.</summary>
    [Theory]
    [InlineData(0, 9, 0)]
    [InlineData(2, 10, 1)]
    public void WhoChangesHisShapeAtTheEndGetsInOnce(int shield, int lives, int shieldLeft)
    {
        var end = mBattle.Datas.EndPointsMgr[SmallBattle.End]!;
        end.AddMagicShield(shield);
        mBattle.Proxy.SetSpeed(3);
        // He stands at X 17 and moves 1 a step, so he reaches the end at X 20 within the first
        // frame of three steps. The steps left over must not count him again: he costs one life,
        // or one point of the shield if there is one, but never two.
        var guest = mBattle.Guest(speed: 30, at: 37);
        guest.SetShapeShift(1);
        guest.ShapeShift!.ShiftTriggerCd = 5;
        mBattle.Step(5);
        Assert.Equal((lives, shieldLeft), (mBattle.Lives, end.MagicShield));
    }

    /// <summary>An end that falls uses its skills for that, one after the other, and then the night is over.</summary>
    [Fact]
    public void ALostNightEndsWhateverItsEndsCanDo()
    {
        mBattle.Battle.AddWall(5, [2], 7);
        mBattle.Battle.AddEndPoint(7, 1, 2, 3, 5);
        mBattle.Datas.EndPointsMgr.AddSkill(1, eSkillTriggerType.DeadlyHit);
        mBattle.Datas.EndPointsMgr.AddSkill(2, eSkillTriggerType.DieSkill);
        // Next to the end, and costing more than all the lives there are.
        mBattle.Guest(speed: 30, at: 39).ConsumeLife = 99;
        mBattle.StepUntil(() => mBattle.Lives == 0, 10);
        // Cleared only after the fall, so BattleCheckEnd must have been told afterwards. The
        // second end, with its 5 lives, must not hold it back.
        mBattle.Told.Clear();
        mBattle.Step(10);
        Assert.Contains("BattleCheckEnd", mBattle.Told);
    }

    /// <summary>Whoever has just come through is the nearest, and would draw every shot upon himself.</summary>
    [Theory]
    [InlineData(eSkillTriggerType.EndPointDamageSkill, 1)]
    [InlineData(eSkillTriggerType.DieSkill, 99)]
    public void AnEndStrikesThoseWhoAreStillOnTheirWay(eSkillTriggerType type, int lives)
    {
        using var battle = new SmallBattle("""
            CfgSkill {1:{"type":SkillRangedAttack,"attackRange":30.0,"damageType":PhysicalAttack,"target":1,"buttleId":1}}
            CfgBullet {1:{"moveSpeed":30.0,"firstHurtRate":1.0}}
            CfgTarget {1:{"conTypes":[eConUnSameSide,eConIsAttackAndDead,eConAttackRange,eConNearest,eConNumber],"num":1}}
            """);
        // Its attack of 50 is what the end's shot deals, so 950 means that the waiting guest was
        // hit exactly once.
        battle.Tower(attack: 50);
        battle.Datas.EndPointsMgr.AddSkill(1, type);
        var next = battle.Guest(hp: 1000, speed: 0, at: 35);
        // He arrives at X 20 after a step or so, while the other waits at X 15. One life sets off
        // the skill for damage, 99 the one for the fall.
        battle.Guest(speed: 30, at: 39).ConsumeLife = lives;
        battle.Step(60);
        Assert.Equal(950, next.Hp);
    }

    [Fact]
    public void AnswerOfAnEndCanSetItsLives()
    {
        using var battle = new SmallBattle("""CfgSkill {1:{"type":SkillBuff,"triggerEffect":[[1,2,3]]}}""");
        var end = battle.Datas.EndPointsMgr[SmallBattle.End]!;
        end.Skills!.AddSkill(eSkillTriggerType.EndPointDamageSkill, 1, 1);
        // Called directly, so no guest takes a life here; the change from 10 to 3 comes from the
        // skill's effect alone.
        end.OnDamaged();
        Assert.Equal(3, battle.Lives);
    }

    [Fact]
    public void WhoMayLiveDoesNotKeepTheBattleFromItsEnd()
    {
        // He counts as dead at once but is still on the field, which is the difference between the
        // two questions below.
        mBattle.Guest(speed: 0).IsStateDead = true;
        Assert.True(mBattle.Proxy.IsAttackAllDead);
        Assert.False(mBattle.Proxy.IsAttackAllDeadAndDisappear);

        mBattle.Datas.Clear();
        mBattle.Guest(speed: 0).SetMonsterType(eMonsterType.UnCalcBattleEnd);
        var statue = BattleFactory.Create<AttributeStaticMosnter>();
        statue.InitAttri(1);
        statue.Category = eEntityCategory.StaticMonster;
        statue.NeedToKill = false;
        mBattle.Battle.AddEntity(statue);
        // Changed after the statue was added, to show that DontNeedKillCount keeps what was true
        // at that moment. The deletion below still takes it back to 0, while IsAttackAllDead goes
        // by the present value and is false until the statue is gone.
        statue.NeedToKill = true;
        Assert.Equal((1, true, false), (mBattle.Proxy.DontNeedKillCount, mBattle.Proxy.IsAttackAllDeadAndDisappear, mBattle.Proxy.IsAttackAllDead));

        mBattle.Battle.DeleteEnity(statue);
        // The guest marked UnCalcBattleEnd still counts as remaining, but does not keep the battle
        // from its end.
        Assert.Equal((0, true, 1), (mBattle.Proxy.DontNeedKillCount, mBattle.Proxy.IsAttackAllDead, mBattle.Proxy.GetRemainEnemyCount()));

        // Scripts may spare one more.
        mBattle.Guest(speed: 0).IsStateDead = true;
        Assert.False(mBattle.Proxy.IsAttackAllDeadAndDisappear);
        // Each point spares one entity that is still on the field, here the dead guest.
        mBattle.Proxy.DontNeedKillCount++;
        Assert.True(mBattle.Proxy.IsAttackAllDeadAndDisappear);

        // What only stands about spares nobody else.
        var box = BattleFactory.Create<AttributeBox>();
        box.InitAttri(1);
        mBattle.Battle.AddEntity(box);
        mBattle.Guest(speed: 0);
        Assert.False(mBattle.Proxy.IsAttackAllDeadAndDisappear);
    }

    [Fact]
    public void TheRecordCountsByTower()
    {
        var record = mBattle.Proxy.DamageRecord;
        var tower = mBattle.Tower();
        // The tower has no UniqueId yet, so these 10 appear in no sum, and neither do the 7 of the
        // guest below. What remains is 30 + 12 = 42.
        record.AddRecord(tower.ID, 10);
        tower.UniqueId = 5;
        record.AddRecord(tower.ID, 30);
        record.AddRecord(tower.ID, 12);
        record.AddRecord(mBattle.Guest().ID, 7);
        Assert.Equal((42, 42, 0), (record.GetDamageByUniqueId(5), record.TotalDamage, record.GetDamageByUniqueId(6)));

        // The sum stops at the largest int instead of wrapping round to a negative number.
        record.AddRecord(tower.ID, int.MaxValue);
        Assert.Equal(int.MaxValue, record.TotalDamage);
    }

    [Fact]
    public void TheRecordIsReadByPlace()
    {
        var record = mBattle.Proxy.DamageRecord;
        foreach (var monster in new[] { 1001, 1002, 1001 })
            Facade.Command(ConstCtrl.MonsterDeadEvent, monster);
        // This call also prepares the list that the lookups by index read, so it has to come
        // before them.
        Assert.Equal(2, record.GetMonsterRecordCountAndInitList());
        Assert.Equal((1001, 2, 1002, 1), (record.GetMonsterKillId(0), record.GetMonsterKillCount(0), record.GetMonsterKillId(1), record.GetMonsterKillCount(1)));

        record.AddHeroSkillRecord(7, 71);
        record.AddHeroSkillRecord(7, 72);
        record.AddHeroSkillRecord(7, 72);
        // Drops the kills, as the last line shows, but keeps the skills. InitHeroSkillRecord then
        // makes them readable by index: hero 7 with two skills, of which the second, 72, was cast
        // twice.
        record.Clear();
        record.InitHeroSkillRecord();
        Assert.Equal((1, 7, 2, 72, 2), (record.GetHeroSkillRecordCount(), record.GetHeroSkillRecordId(0), record.GetHeroSkillRecordCountByIndex(0), record.GetHeroSkillRecordId(0, 1), record.GetHeroSkillRecordCastNum(0, 1)));
        Assert.Equal(0, record.GetMonsterRecordCountAndInitList());
    }
}
