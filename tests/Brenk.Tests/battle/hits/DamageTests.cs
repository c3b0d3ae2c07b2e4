/*
 * Checks what single hits take, with numbers that can be worked out by hand. Each test starts with
 * a tower of attack 100 and a guest of 1000 hp. Some ask PVEDamageUtil.GetDamage for the bare
 * number; the others send a skill row through ActionDamageEnemy.DamageBy with Hit and read the
 * loss from the guest's hp. No step is played in between, but hp, shields and hit counts carry
 * over from one hit to the next within a test, so the order of the hits matters.
 */
namespace Brenk.Tests;

/// <summary>How much a hit takes, and what it brings.</summary>
public sealed class DamageTests : IDisposable
{
    /// <summary>
    /// Row 1 is the plain hit that the others vary. From 11 on, the id is 10 plus the formulatype:
    /// row 17 has formula 7.
    /// </summary>
    const string Tables = """
        CfgSkill {
            1:{"type":SkillBuff,"damageType":PhysicalAttack},
            2:{"type":SkillBuff,"damageType":PhysicalAttack,"skillDamage":[1.5,0.5],"firmDamage":[7]},
            3:{"type":SkillBuff,"damageType":PhysicalAttack,"crit_rate":2.0},
            4:{"type":SkillBuff,"damageType":PhysicalAttack,"crit_rate":2.0,"atkCountType":Crit,"atkCountTrigger":1},
            5:{"type":SkillBuff,"damageType":PhysicalAttack,"addDamageByRatio":10,"addDamageStep":10},
            6:{"type":SkillBuff,"damageType":PhysicalAttack,"damageId":1},
            7:{"type":SkillBuff,"damageType":PhysicalAttack,"realDamage":100},
            8:{"type":SkillBuff,"damageType":PhysicalAttack,"atkCountType":AddDamageByRatio,"atkCountTrigger":1,"consumehp":150.0},
            11:{"type":SkillBuff,"damageType":PhysicalAttack,"formulatype":1},
            12:{"type":SkillBuff,"damageType":PhysicalAttack,"formulatype":2},
            14:{"type":SkillBuff,"damageType":PhysicalAttack,"formulatype":4},
            16:{"type":SkillBuff,"damageType":PhysicalAttack,"formulatype":6},
            17:{"type":SkillBuff,"damageType":PhysicalAttack,"formulatype":7,"firmDamage":[10]},
            18:{"type":SkillBuff,"damageType":PhysicalAttack,"formulatype":8},
            20:{"type":SkillBuff,"damageType":PhysicalAttack,"formulatype":10},
            21:{"type":SkillBuff,"damageType":PhysicalAttack,"formulatype":11}}
        CfgDamage {1:{"defenseRatio":0.5}}
        """;

    readonly SmallBattle mBattle = new(Tables);
    readonly AttributeTower mTower;
    readonly AttributeEnemy mGuest;

    public DamageTests()
    {
        mTower = mBattle.Tower(attack: 100);
        mGuest = mBattle.Guest(hp: 1000);
    }

    public void Dispose() => mBattle.Dispose();

    [Theory]
    [InlineData(eAttackDamageType.None, 1)]
    [InlineData(eAttackDamageType.PhysicalAttack, 80)]
    [InlineData(eAttackDamageType.MagicAttack, 50)]
    [InlineData(eAttackDamageType.PhyCombineMag, 130)]
    [InlineData(eAttackDamageType.IgnoreDefense, 100)]
    [InlineData(eAttackDamageType.BaseOnDefense, 50)]
    [InlineData(eAttackDamageType.PhyTrueDamage, 100)]
    [InlineData(eAttackDamageType.MagTrueDamage, 100)]
    public void DefenceSoftensDamageByItsKind(eAttackDamageType type, int damage)
    {
        // Against attack 100, these leave 80 of a physical and 50 of a magic hit. The combined
        // kind adds both up to 130, and the kinds that pass over defence keep 100.
        mGuest.PhysicalDefense = 20;
        mGuest.MagicDefense = 50;
        Assert.Equal(damage, PVEDamageUtil.GetDamage(type, mTower, mGuest, 1));
    }

    [Fact]
    public void EveryAttackTakesSomething()
    {
        // Counted in ten-thousandths: 10,000 would take the whole hit away, but 1 is left as the
        // least. A penetration of 5,000 then brings half of the damage back.
        mGuest.UnHurt = 10_000;
        Assert.Equal(1, Damage());
        mTower.Penetration = 5_000;
        Assert.Equal(50, Damage());

        // Now penetration cancels UnHurt, which makes 100 again. Of 12 attacks suffered, two full
        // fives cut 0.1 each, so 100 * (1 - 0.2) = 80 remains.
        mGuest.UnHurt = 5_000;
        mGuest.CurAttackedCount = 12;
        mBattle.Proxy.AttackCountCutDamage = 5;
        mBattle.Proxy.AttackCountCutDamageFactor = 0.1f;
        Assert.Equal(80, Damage());
        mBattle.Proxy.AttackCountCutDamage = 0;

        int Damage() => PVEDamageUtil.GetDamage(eAttackDamageType.PhysicalAttack, mTower, mGuest, 1);
    }

    [Theory]
    [InlineData(1, 100)]
    [InlineData(2, 157)]
    [InlineData(4, 200)]        // its turn, so no luck is needed
    [InlineData(5, 100)]
    [InlineData(6, 90)]
    [InlineData(8, 150)]
    [InlineData(12, 36)]        // made for crowds
    [InlineData(17, 21)]        // (1.1 - 1) * 110 / 0.92, and 10 once more
    [InlineData(18, 100)]
    [InlineData(21, 119)]
    public void SkillsHaveTheirOwnWays(int skill, int lost)
    {
        // Row 6 needs a defence to show its ratio: 20 * 0.5 = 10, so 90 is lost. The others hit a
        // bare guest. Row 2 takes the first entry of its lists, 100 * 1.5 + 7 = 157, and row 5
        // adds nothing because the guest has lost no hp yet.
        if (skill == 6)
            mGuest.PhysicalDefense = 20;

        Hit(skill);
        Assert.Equal(1000 - lost, mGuest.Hp);
    }

    [Fact]
    public void NobodyIsLuckyWhileTheGuideRuns()
    {
        // Also in ten-thousandths, so a critical hit is certain and the test does not depend on
        // luck. With crit_rate 2.0 it takes 200, but 100 while the guide runs.
        mTower.Critic = 10_000;
        mBattle.Proxy.IsGuideRunning = true;
        Hit(3);
        Assert.Equal(900, mGuest.Hp);
        mBattle.Proxy.IsGuideRunning = false;
        Hit(3);
        Assert.Equal(700, mGuest.Hp);
    }

    [Fact]
    public void WhoIsWeakOrHitOftenSuffersMore()
    {
        // Half of the hp is missing, which is five steps of 10 percent, and each adds 10 percent:
        // 100 * 1.5 = 150.
        mGuest.SetHp(500);
        Hit(5);
        Assert.Equal(350, mGuest.Hp);

        mGuest.SetHp(1000);
        var skill = Skill(16);
        Hit(skill);
        Assert.Equal(900, mGuest.Hp);
        // The second hit in a row is stronger. The logarithm is to base 10: 100 + 133.9 = 233.9,
        // of which 233 are taken.
        Hit(skill);
        Assert.Equal(667, mGuest.Hp);   // 100 and 445 * log 2

        // Nobody was counted: that is as good as one.
        mTower.GetComp<ComAttack>()!.SetMultipleAttackFactor(0);
        Hit(20);
        Assert.Equal(567, mGuest.Hp);
    }

    [Fact]
    public void ShieldsAndLimitsHold()
    {
        // One shield swallows one hit whole. The next hit gets through, which shows that the
        // shield is used up.
        mGuest.AddMagicShield(1);
        Hit(1);
        Assert.Equal(1000, mGuest.Hp);

        // Limits a hit to this share of the hp: 1000 * 0.05 = 50 instead of 100.
        mGuest.SetBuffData(eAttribute.CheckDamageWithHpPercent, 0.05f);
        Hit(1);
        Assert.Equal(950, mGuest.Hp);

        mGuest.IsHurtable = false;
        Hit(1);
        Assert.Equal(950, mGuest.Hp);
    }

    [Fact]
    public void TheArtifactHasDamageOfItsOwn()
    {
        var artifact = BattleFactory.Create<AttributeArtifactSkill>();
        artifact.InitAttri(1);
        artifact.SetBasicData(eAttribute.RefineLevel, 2);
        ActionDamageEnemy.DamageBy(0, mGuest.ID, null, artifact, false, 7, Skill(7), mBattle.Datas);
        // The power comes to about 350.7, and with the realDamage of row 7 to 450.7, which counts
        // as 451. The attack of the tower plays no part.
        Assert.Equal(1000 - 451, mGuest.Hp);    // 100 + 126.6 * 2^1.47
    }

    [Fact]
    public void TheScriptsHearOfHitsAndDeathsAndMayEndTheBattle()
    {
        // DamageRecord keeps its sums by this id, which the last check of the first part asks for.
        mTower.UniqueId = 5;
        mTower.PhysicalAttack = 1000;
        var deaths = new List<PVEMonsterDeadInfo>();
        NotifyHandler<PVEMonsterDeadInfo> hear = (_, info) => deaths.Add(info);
        // The channel is static and would keep the listener beyond this test, so it is removed
        // right after the hit.
        Facade.CtrlChannel.AddListener(ConstCtrl.MonsterDeadBySkillIdEvent, hear);
        Hit(1);
        Facade.CtrlChannel.RemoveListener(ConstCtrl.MonsterDeadBySkillIdEvent, hear);

        Assert.True(mGuest.IsDead);
        Assert.Equal([new PVEMonsterDeadInfo(1, 2001)], deaths);
        Assert.Contains(mBattle.Told, line => line.StartsWith("MonsterDamage"));
        Assert.Equal(1000, mBattle.Proxy.DamageRecord.GetDamageByUniqueId(5));

        var other = mBattle.Guest();
        // Clears the battle from within the hit, at the first thing told. DamageBy has to come
        // through although its guest is gone. It is set after the second guest is made, so that
        // making it cannot trigger it.
        mBattle.OnTold = _ => mBattle.Battle.Clear();
        ActionDamageEnemy.DamageBy(0, other.ID, null, mTower, false, 1, Skill(1), mBattle.Datas);
        Assert.Equal(0, mBattle.Datas.GetAttacksCount());
    }

    static PVESkill Skill(int id) => SkillMgr.Instance.GetSkill(id)!;
    void Hit(int skill) => Hit(Skill(skill));
    void Hit(PVESkill skill) => ActionDamageEnemy.DamageBy(0, mGuest.ID, null, mTower, false, skill.SkillConfigId, skill, mBattle.Datas);
}
