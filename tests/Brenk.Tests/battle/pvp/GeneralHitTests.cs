/*
 * Checks the arithmetic of a single hit: shields, healing, marks, critical hits, defence and
 * skills that look at their target. Hit builds a bullet by hand and passes it straight to
 * PVPActionDamage, so there is no flight or aiming and the result can be read at once. Both sides
 * start with 1000 health and 100 attack, which makes a plain hit worth 100. Tests change one or
 * two of these values first; the last theory calls the defence formula directly instead.
 */
namespace Brenk.Tests;

/// <summary>What one hit does to a general.</summary>
public sealed class GeneralHitTests : IDisposable
{
    /// <summary>
    /// The same field means different things by atkCountType: consumehp is a bonus for each mark in
    /// skill 2, but a health limit in skills 4 and 5.
    /// </summary>
    const string Tables = """
        CfgSkill {
            1:{"type":101,"damageType":PhysicalAttack,"skillDamage":[1.0]},
            2:{"type":101,"damageType":PhysicalAttack,"skillDamage":[2.0],"atkCountType":IgniteDamageMark,"atkCountTrigger":2,"consumehp":10.0,"deducthp":30},
            3:{"type":101,"damageType":PhysicalAttack,"atkCountType":IncreaseDamageOnSameTarget},
            4:{"type":101,"damageType":PhysicalAttack,"atkCountType":AddBuffOrAddDamage,"atkCountTrigger":1,"consumehp":30.0,"atkCountSkill":2},
            5:{"type":101,"damageType":PhysicalAttack,"atkCountType":AddBuffWhenKillEnemy,"atkCountTrigger":1,"consumehp":30.0,"cdPoint":[1,50]},
            6:{"type":101,"damageType":PhysicalAttack,"consumehp":10.0,"skillTriggerType":HpChangeTriggerSkill}}
        CfgBuff {1:{"type":PhysicalAttack,"mathType":IntType,"value":7.0,"duration":9.0,"targetType":-1},2:{"type":PhysicalAttack,"mathType":IntType,"value":5.0,"duration":9.0,"targetType":-1,"debuff":1}}
        CfgBullet {1:{"bulletType":Attack,"firstHurtRate":1.0}}
        """;

    readonly SmallContest mContest = new(Tables);
    readonly PVPEntityRole mAttacker;
    readonly PVPEntityRole mTarget;

    public GeneralHitTests()
    {
        mAttacker = mContest.General(eBattleSide.Attack, hp: 1000, attack: 100);
        mTarget = mContest.General(eBattleSide.Defense, hp: 1000, attack: 100);
    }

    public void Dispose() => mContest.Dispose();

    [Fact]
    public void TheShieldTakesItFirstAndReflectedDamageCountsWhole()
    {
        mTarget.AddDamageShield(30);
        // The attacker gets back half of the whole 100, not half of the 70 that got past the
        // shield: 1000 - 50 = 950. In the second round the shield takes everything and he still
        // loses 50.
        Set(mTarget, eAttribute.Rebound, 0.5f);
        Hit();
        Assert.Equal((930, 0, 950), (mTarget.Hp, mTarget.DamageShield, mAttacker.Hp));

        mTarget.AddDamageShield(150);
        Hit();
        Assert.Equal((930, 50, 900), (mTarget.Hp, mTarget.DamageShield, mAttacker.Hp));
    }

    [Fact]
    public void ArmourDoesNotCountUnderAShield()
    {
        // Defence this high would lower the hit if it counted. The shield loses the full 100, from
        // 300 to 200.
        mContest.Battle.SetRolePhyDef(mTarget.ID, 1000);
        mTarget.AddDamageShield(300);
        Hit();
        Assert.Equal(200, mTarget.DamageShield);
    }

    [Theory]
    [InlineData(0, 10)]
    [InlineData(1.5f, 250)]      // a critical hit: a quarter of his health at most
    public void WhatHeDoesHealsHim(float crit, int healed)
    {
        // He starts low so that there is room to heal; at full health the gain could not be seen.
        mAttacker.SetHp(100);
        mAttacker.SetBuffData(eAttribute.SuckBloodRate, crit > 0 ? 0 : 0.1f);
        // This rate is for critical hits only. A plain hit heals 100 * 0.1 = 10 in spite of it; a
        // critical one would heal 150 * 5 = 750 and is held to 1000 / 4 = 250.
        mAttacker.SetBuffData(eAttribute.SuckBloodRateCrit, 5);
        mAttacker.ForceCritCount = crit > 0 ? 1 : 0;
        Hit(crit: crit);
        Assert.Equal(100 + healed, mAttacker.Hp);
    }

    [Fact]
    public void MarksBurnDownAtOnce()
    {
        // One mark more than atkCountTrigger lets burn. The damage is 200 * (1 + 2 * 0.1 + 0.3) =
        // 300, and the third mark adds nothing but is gone as well.
        mTarget.DamageMark = 3;
        Hit(skill: 2);

        // Twice the attack, a tenth more for each of two marks, and 30 % because there were as many as can burn.
        Assert.Equal((1000 - 300, 0), (mTarget.Hp, mTarget.DamageMark));
    }

    /// <summary>In the end he has lost as much as the three numbers say that fly up.</summary>
    [Theory]
    [InlineData(3, 1000, 104)]   // the first one on this target: 4 % more
    [InlineData(3, 1000, 108, true)]
    [InlineData(4, 500, 100)]
    [InlineData(4, 300, 300)]    // thrice as much for the weak
    [InlineData(5, 300, 100)]
    [InlineData(5, 299, 150)]
    public void SomeSkillsAskHowTheTargetIs(int skill, int health, int damage, bool isSecond = false)
    {
        // Between the two, somebody else falls.
        var before = isSecond ? Hit(skill) : null;
        // The skill remembers its target, and the death of anybody else must not make it forget.
        // The second hit then adds 4 % again: 108.
        before?.OnEntityDead(mAttacker, mContest.Datas);

        // Set after the first hit, so that only the second counts. For skill 4 exactly 30 % of
        // health is already weak, while skill 5 wants less: 300 gives 100, 299 gives 150.
        mTarget.SetHp(health);
        var numbers = new Numbers();
        PVPRenderCtrl.Instance = numbers;
        Hit(skill, again: before);
        // Damage is shown in three parts, and 100 does not divide by three: 33 each would lose
        // one, so the parts must make up the remainder.
        Assert.Equal((health - damage, 3, damage), (mTarget.Hp, numbers.Count, numbers.Sum));
    }

    sealed class Numbers : PVPNoBridging
    {
        public int Count { get; private set; }
        public int Sum { get; private set; }
        /// <summary>
        /// Keeps a running count and sum in place of drawing anything, so a test needs a new
        /// instance to start from zero.
        /// </summary>
        public override void ShowPVPDamgeText(int frame, PVPEntity en, eDamageTextType type, int damage, ISkillAdpator? sourceSkill) => (Count, Sum) = (Count + 1, Sum + damage);
    }

    [Fact]
    public void WhoHasLostEnoughAnswersOnce()
    {
        mContest.Begin();
        // Below 85 % of his health he gets buff 1, which adds 7 to his attack. The first hit
        // leaves 900, which is still above the limit of 850.
        mTarget.AddHpTriiger(0.85f, 1, (int)eHpSkillTrigger.Buff);
        Hit();
        mContest.Step();
        Assert.Equal(100, mTarget.PhysicalAttack);

        for (var i = 0; i < 2; i++)
        {
            Hit();
            mContest.Step();
            // The hit to 800 sets it off. The next one, to 700, must not do so again, or the
            // attack would be 114.
            Assert.Equal(107, mTarget.PhysicalAttack);
        }
    }

    [Fact]
    public void AForcedCriticalHitDrawsNoDice()
    {
        mAttacker.ForceCritCount = 1;
        // Taken before the hit and compared after it: equal cursors mean that no random number was
        // drawn. A needless draw would shift all later ones.
        var dice = PVPRndUtil.Cursors;
        Hit(crit: 1.5f);
        Assert.Equal((850, 0, true, dice), (mTarget.Hp, mAttacker.ForceCritCount, mTarget.GetComp<PVPComAttack>()!.IsCritical, PVPRndUtil.Cursors));
    }

    [Fact]
    public void MagicMeetsAnotherDefence()
    {
        // Only the physical defence is raised, so a magic hit must still do its full 100.
        mContest.Battle.SetRolePhyDef(mTarget.ID, 1000);
        mContest.Battle.SetRoleDamageType(mAttacker.ID, (int)eAttackDamageType.MagicAttack);
        Hit();
        Assert.Equal(900, mTarget.Hp);
    }

    [Fact]
    public void WhoIsGuardedAgainstGreatBlowsTakesNone()
    {
        // The hit is 10 % of his health, above the 5 % he is guarded from, so it does nothing and
        // is counted once.
        mTarget.OverloadShield = 0.05f;
        Hit();
        Assert.Equal((1000, 1), (mTarget.Hp, mTarget.OverloadShieldCount));
    }

    [Fact]
    public void DamageBeyondAllNumbersDoesNotHeal()
    {
        // 2,000,000,000 * 2 * 3 is far beyond what an int can hold. A result that wrapped to a
        // negative number would add health, and health must also stop at 0.
        Set(mAttacker, eAttribute.PhysicalAttack, 2_000_000_000);
        Hit(skill: 2, crit: 3);
        Assert.Equal(0, mTarget.Hp);
    }

    /// <summary>
    /// Real damage ignores defence, so 500 stays 500. Huge defence still lets a fifth through, 500
    /// * 0.2 = 100, and a change of 1 takes off everything but the last point.
    /// </summary>
    [Theory]
    [InlineData(0, 500, 0, false, 0, 500)]
    [InlineData(1000, 500, 0, false, 0, 347)]
    [InlineData(1000, 500, 0, true, 0, 500)]
    [InlineData(1000, 500, 1000, false, 0, 382)]         // a tenth of penetration
    [InlineData(2_000_000_000, 500, 0, false, 0, 100)]   // defence alone keeps off four fifths at most
    [InlineData(0, 500, 0, false, 1, 1)]
    public void DefenceKeepsOffItsPart(int defence, int attack, float penetration, bool isReal, float change, int damage) =>
        Assert.Equal(damage, PVPDamageUtil.GetDamageByAtkAndDef(defence, attack, penetration, 0, isReal, change));

    static void Set(PVPEntity entity, int attribute, float value) => entity.SetBaseData(value, attribute);

    /// <summary>
    /// Returns the skill used, so that a test can pass it back as again and strike twice with what
    /// the skill has remembered. Without it the skill is fetched anew by id.
    /// </summary>
    PVPSkillBase Hit(int skill = 1, float crit = 0, PVPSkillBase? again = null)
    {
        var datas = mContest.Datas;
        var bullet = datas.CreateEntity<PVPEntityBullet>();
        bullet.CheckAndAddComp<PVPComBaseData>();
        bullet.CheckAndAddComp<PVPComBullet>();
        bullet.ConfigId = 1;
        bullet.SouceSkill = again ?? PVPSkillMgr.GetSkill(skill);
        bullet.SouceSkill.SourceEntity = mAttacker;
        bullet.AttackData.AttackId = mAttacker.ID;
        bullet.AttackData.SkillId = skill;
        bullet.AttackData.CritFactor = crit;
        // Splits what is shown into three numbers; the health lost is the same as for one.
        bullet.AttackData.SplitDamageCount = 3;
        bullet.AttackData.AddDamageTarget(mTarget);
        PVPActionDamage.Run(bullet, datas);
        return bullet.SouceSkill;
    }
}
