/*
 * Checks buffs that act over time, react to damage or to other buffs, or must give back what they
 * lent. A test hands out rows of Tables with Give, lets time pass with Run and reads the values of
 * the owner. Run moves the shared clock of BattleModel and executes the buffs of one owner,
 * without walking or shooting; Wait executes the model instead, which delayed buffs need. The last
 * test throws hundreds of generated rows together and expects each value to return to zero.
 */
namespace Brenk.Tests;

/// <summary>Buffs that do more than to change a number.</summary>
public sealed class BuffKindTests : IDisposable
{
    /// <summary>
    /// Times are in seconds of 30 frames. Row 20 serves as a marker: it adds 5 to the attack, so
    /// the attack tells how often rows 12, 18 and 19 have handed it out.
    /// </summary>
    const string Tables = """
        CfgBuffRule {0:{"type":Value}}
        CfgSkill {1:{"type":SkillBuff,"waitTime":1.0,"implementTime":1.0}}
        CfgBuff {
            10:{"type":AddHpByMaxHp,"mathType":PerType,"value":-1.0,"duration":3.0,"interval":1.0,"buffType":ContinuedExecute,"targetType":-1},
            11:{"type":BuffDot,"value":105.0,"buffType":Once,"targetType":-1},
            12:{"type":AddBuffWithCheckHpPercent,"value":0.2,"duration":9.0,"listInt":[20,20],"targetType":-1},
            13:{"type":InterruptSkillByHp,"value":10.0,"duration":9.0,"targetType":-1},
            14:{"type":ReBornOnBuff,"value":50.0,"duration":1.0,"targetType":-1},
            15:{"type":AttackSpeed,"value":50.0,"duration":3.0,"interval":1.0,"buffType":ContinuedExecute,"targetType":-1},
            16:{"type":AttackSpeed,"value":-100.0,"duration":1.0,"targetType":-1},
            17:{"type":DamageShieldByMaxHp,"value":10.0,"duration":9.0,"targetType":-1},
            18:{"type":BuffAddBuff,"value":20.0,"duration":9.0,"interval":1.0,"buffType":ContinuedExecuteAndFirstExecute,"targetType":-1},
            19:{"type":AddBuffAtCalcDebuff,"mathType":IntType,"value":101.0,"duration":9.0,"listInt":[20],"targetType":-1},
            20:{"type":PhysicalAttack,"mathType":IntType,"value":5.0,"duration":99.0,"targetType":-1},
            21:{"type":MoveSpeed,"mathType":PerType,"value":-10.0,"debuff":1,"duration":9.0,"targetType":-1},
            22:{"type":ControlImmune,"duration":1.0,"targetType":-1},
            23:{"type":Invincible,"duration":1.0,"targetType":-1},
            24:{"type":HpToAttack,"mathType":IntType,"duration":1.0,"targetType":-1},
            25:{"type":PhysicalAttack,"mathType":IntType,"value":5.0,"duration":9.0,"delay":1.0,"targetType":-1},
            26:{"type":ReverseForward,"duration":1.0,"targetType":-1},
            27:{"type":AddHpByMaxHp,"mathType":PerType,"value":-50.0,"buffType":Once,"targetType":-1},
            28:{"type":AddHpByMaxHp,"mathType":PerType,"value":50.0,"buffType":Once,"targetType":-1},
            29:{"type":DamageShieldByMaxHp,"value":5.0,"duration":1.0,"targetType":-1},
            30:{"type":PhysicalAttack,"mathType":IntType,"value":5.0,"duration":1.0,"effectColor":1,"targetType":-1},
            31:{"type":PhysicalAttack,"mathType":IntType,"value":5.0,"duration":3.0,"effectColor":2,"targetType":-1},
            32:{"type":DamageShieldByMaxHp,"value":20.0,"buffType":Once,"targetType":-1},
            33:{"type":DamageShieldByMaxHp,"value":-5.0,"duration":1.0,"targetType":-1}}
        CfgBuffColor {1:{"b":200,"a":120},2:{"r":200,"a":120}}
        """;

    readonly SmallBattle mBattle = new(Tables);
    readonly AttributeEnemy mGuest;

    /// <summary>
    /// With 1000 health one per cent is 10, and from an attack of 0 whatever buffs add can be read
    /// directly.
    /// </summary>
    public BuffKindTests()
    {
        mGuest = mBattle.Guest(hp: 1000);
        mGuest.PhysicalAttack = 0;
    }

    public void Dispose() => mBattle.Dispose();

    [Fact]
    public void AllThatAPoisonHasLeftCanHappenAtOnce()
    {
        Give(mGuest, 10);
        // Row 10 takes 1 %, or 10 health, each second for 3 s. One frame more than a second lets
        // the first of three portions fall due.
        Run(mGuest, 31);
        Assert.Equal(990, mGuest.Hp);
        // The two portions still to come, 20 health, are taken at once, and the poison is gone.
        Give(mGuest, 11);
        Assert.Equal(970, mGuest.Hp);
        Assert.False(Buffs.HasBuffByConfigID(10));
    }

    [Fact]
    public void LostHealthAndDebuffsBringOtherBuffs()
    {
        Give(mGuest, 12);
        // The value 0.2 of row 12 stands for 200 of 1000 health. 150 lost is too little, but with
        // the next 70 it is 220, and both entries of its list arrive: 5 + 5.
        mGuest.AddHp(-150, null, false);
        Run(mGuest, 1);
        Assert.Equal(0, mGuest.PhysicalAttack);
        mGuest.AddHp(-70, null, false);
        Run(mGuest, 10);
        Assert.Equal(10, mGuest.PhysicalAttack);

        // Row 19 answers a debuff with marker 20. Row 21 is one, so the attack rises from 10 to
        // 15.
        Give(mGuest, 19);
        Give(mGuest, 21);
        Run(mGuest, 10);
        Assert.Equal(15, mGuest.PhysicalAttack);

        // Row 18 acts at once and again after each second. In 31 frames that makes two markers,
        // from 15 to 25.
        Give(mGuest, 18);
        Run(mGuest, 31);
        Assert.Equal(25, mGuest.PhysicalAttack);
    }

    [Fact]
    public void PainBreaksOffASkill()
    {
        var skill = mGuest.Skills!.AddSkill(eSkillTriggerType.NormalSkill, SkillMgr.Instance.GetSkill(1)!);
        mGuest.Skills.SkillCurrent = skill;
        // Puts the skill in the midst of being carried out, so that there is something to break
        // off.
        skill.CurrentExecuteFrame = mBattle.Now;
        Give(mGuest, 13);
        mGuest.AddHp(-99, null, false);
        Run(mGuest, 1);
        Assert.NotNull(mGuest.Skills.SkillCurrent);
        // The limit of row 13 is 10 %, or 100 health, and hits add up: 99 is not enough, this last
        // point is. The buff goes together with the skill.
        mGuest.AddHp(-1, null, false);
        Run(mGuest, 2);
        Assert.Null(mGuest.Skills.SkillCurrent);
        Assert.Empty(Buffs.Buffs);
    }

    [Fact]
    public void TheDeadMayComeBack()
    {
        Give(mGuest, 14);
        mGuest.AddHp(-1000, null, false);
        // No frame has run since his death. Clearing the buffs must not lose the return that row
        // 14 promised: half of 1000 health.
        Buffs.Clear(mGuest, mBattle.Datas);
        Assert.Equal((false, 500), (mGuest.IsDead, mGuest.Hp));
    }

    [Fact]
    public void AttackSpeedAddsUpAndGoesWhollyAway()
    {
        var tower = mBattle.Tower(skills: 1);
        Give(tower, 15);
        // Row 15 adds 50 % each second. After two of them the speed is 1 + 0.5 + 0.5 = 2, and an
        // attack of 30 frames takes 15.
        Run(tower, 61);
        Assert.Equal(2, tower.AttackSpeed, 4);
        Assert.Equal(15, tower.NormalSkill!.WaitFrame + tower.NormalSkill.ExecuteFrame, 3);
        Run(tower, 31);
        Assert.Equal(1, tower.AttackSpeed);

        // Nearly nothing, but it goes on; and guests have no such speed.
        Give(tower, 16);
        // A loss of 100 % would leave a speed of 0 and a wait without end. The wait becomes
        // thousands of frames instead, but stays finite.
        Assert.InRange(tower.NormalSkill.CalcWaitFrame, 1000, 5000);
        Give(mGuest, 16);

        // It ends while the tower has another attack.
        tower.ChangeShape(1, 9, 1);
        Run(tower, 31);
        // Brings back the attack that the buff had slowed. The buff ended while it was set aside,
        // so it must learn of the normal speed too, or it would stay slow for good.
        tower.Skills!.RestorteNormalSkill();
        Assert.Equal(30, tower.NormalSkill.WaitFrame + tower.NormalSkill.ExecuteFrame, 3);
    }

    [Fact]
    public void ShieldsEndWhenTheyAreUsedUp()
    {
        Give(mGuest, 17);
        Assert.Equal(100, mGuest.DamageShield);
        Run(mGuest, 1);
        // Leaves 0.5 of the 100. Less than one point counts as used up, so the rest and the buff
        // go as well.
        mGuest.AddDamageShield(-99.5f);
        Run(mGuest, 1);
        Assert.Equal((0, 0), (mGuest.DamageShield, Buffs.Buffs.Count));

        // What the first of two lent was used up, and is not taken from the other.
        Give(mGuest, 17);
        Give(mGuest, 29);
        Run(mGuest, 1);
        // Lent are 100 for 9 s and 50 for 1 s. The 30 come out of the 50, whose last 20 vanish at
        // its end, so the 100 stay whole.
        mGuest.AddDamageShield(-30);
        Run(mGuest, 31);
        Assert.Equal((100, 1), (mGuest.DamageShield, Buffs.Buffs.Count));
        Give(mGuest, 29);
        // More than the 50 can bear: the other 30 come out of the longer shield, and 70 are left.
        mGuest.AddDamageShield(-80);
        Run(mGuest, 32);
        Assert.Equal((70, 1), (mGuest.DamageShield, Buffs.Buffs.Count));
    }

    /// <summary>One is his for good, and one takes some of it away for a while.</summary>
    [Theory]
    [InlineData(29, 250)]
    [InlineData(33, 150)]
    public void TheEndOfAShieldTakesNoOtherAway(int other, int together)
    {
        Give(mGuest, 32);
        // Row 32 acts once and keeps no buff, so its 200 have no end. The other row then adds or
        // takes 50, and its end must undo just that.
        Run(mGuest, 2);
        Give(mGuest, other);
        Assert.Equal(together, mGuest.DamageShield);
        Run(mGuest, 32);
        Assert.Equal((200, 0), (mGuest.DamageShield, Buffs.Buffs.Count));
    }

    [Fact]
    public void ABuffTakesItsOwnColourAway()
    {
        Give(mGuest, 30);
        Give(mGuest, 31);
        // Row 30, the blue one, was given first and ends first. Taking away simply the last colour
        // would remove the red of row 31, which still has two seconds to go.
        Run(mGuest, 32);
        Assert.True(mGuest.ColorForce[^1].ColTo.R > 0.5f);
        Run(mGuest, 90);
        Assert.Single(mGuest.ColorForce);
    }

    [Fact]
    public void SomeWalkBackForAWhile()
    {
        var way = mGuest.GetComp<ComForward>()!;
        Give(mGuest, 26);
        // Turning round also changes the next point of the way: 0, behind him, while he goes back,
        // and 1 again afterwards.
        Assert.Equal((true, 0), (way.IsReverseForward, way.NextAttackPathIndex));
        Run(mGuest, 31);
        Assert.Equal((false, 1), (way.IsReverseForward, way.NextAttackPathIndex));
    }

    [Fact]
    public void HalfOfAGiantsHealthIsStillTakenAndNotGiven()
    {
        var giant = mBattle.Guest(hp: 10_000_000_000);
        Give(giant, 27);
        // Half would be 5,000,000,000, more than an int can hold. The amount stops at
        // 2,147,483,647, which leaves about 7,852,500,000; an overflow could turn the loss into a
        // gain. The range allows for the inexactness of floats.
        Assert.InRange(giant.Hp, 7_852_000_000, 7_853_000_000);
        Give(giant, 28);
        Assert.InRange(giant.Hp, 9_999_000_000, 10_000_000_000);
    }

    [Fact]
    public void SomeAreSafeForAWhile()
    {
        Give(mGuest, 21);
        // Immunity does two things: it removes the debuff he already has and keeps off the one
        // given next.
        Give(mGuest, 22);
        Assert.False(Buffs.HasDebuff());
        Give(mGuest, 21);
        Assert.False(Buffs.HasDebuff());

        Give(mGuest, 23);
        // Given twice on purpose: when both have ended he must be hurtable again, so the two may
        // not leave a count behind.
        Give(mGuest, 23);
        Assert.False(mGuest.IsHurtable);
        Run(mGuest, 31);
        Assert.True(mGuest.IsHurtable);
        Assert.False(mGuest.ImmumeControl);
    }

    [Fact]
    public void WrongRowsAreToldAndChangeNothing()
    {
        // Row 24 names no listInt, and row 99 does not exist. Both must end in a line of the log,
        // not in an exception.
        Give(mGuest, 24);
        Give(mGuest, 99);
        Assert.Contains(mBattle.Log.Lines, line => line.Contains("CfgBuff 24"));
        Assert.Contains(mBattle.Log.Lines, line => line.Contains("99"));
        Assert.Equal(0, mGuest.PhysicalAttack);
    }

    [Fact]
    public void ADelayedBuffComesOnlyIfItsGiverIsStillThere()
    {
        var giver = mBattle.Guest();
        // Row 25 waits a second before it takes hold. Both of these are for mGuest, but the giver
        // of the first is deleted meanwhile, so the attack becomes 5 and not 10.
        BuffMgr.AddBuff(25, giver, mGuest, null, mBattle.Datas, forceTarget: mGuest);
        BuffMgr.AddBuff(25, mGuest, mGuest, null, mBattle.Datas);
        mBattle.Battle.DeleteEnity(giver);
        Wait(30);
        Assert.Equal(5, mGuest.PhysicalAttack);
    }

    /// <summary>Buffs of all types and rules meet by chance. In the end nothing of them is left.</summary>
    [Fact]
    public void WhatIsLentComesBack()
    {
        var rules = string.Join(",", Enumerable.Range(1, 6).Select(rule => $"{rule}:{{\"type\":{rule}}}"));
        var rows = string.Join(",", Enumerable.Range(0, 600).Select(Row));
        using var battle = new SmallBattle($"CfgBuffRule {{{rules},31:{{\"type\":3}},33:{{\"type\":4}},999999:{{\"type\":1}}}}\nCfgBuff {{{rows}}}");
        var (guest, tower) = (battle.Guest(hp: 1_000_000), battle.Tower());
        // The fixed seed repeats the same sequence in every run, so a failure can be looked into.
        var dice = new Rng(7);
        for (var i = 0; i < 2000; i++)
        {
            var owner = i % 2 == 0 ? guest : (AttributeEntity)tower;
            BuffMgr.AddBuff(dice.Int(0, 600), owner, owner, null, battle.Datas);
            if (dice.Int(0, 50) == 0)
                owner.GetBuff()!.ClearDeBuff(owner, battle.Datas);
            Run(owner, dice.Int(0, 5));
        }

        foreach (var owner in new AttributeEntity[] { guest, tower })
        {
            // Long enough for the longest buff to run out. Then the list must be empty and the sum
            // of every type back at 0, to four decimals.
            Run(owner, 20_000);     // some have made others last very long
            Assert.Empty(owner.GetBuff()!.Buffs);
            Assert.All(Enumerable.Range(0, 256), type => Assert.Equal(0, owner.GetBuffValue(type), 4));
        }

        string Row(int id)
        {
            // All columns follow from the id, with different divisors so that they combine in many
            // ways. Row 10, for example, gets the type Lent[10], mathType 2 - 1 = 1, the value
            // 5.3, a duration of 2.5 s and overlay group 10 / 7 % 6 + 1 = 2. Values begin at -5.3,
            // so some buffs take instead of give.
            var type = Lent[id % Lent.Length];
            var group = id % 97 == 0 ? 33 : id % 89 == 0 ? 999_999 : id % 83 == 0 ? 31 : id / 7 % 6 + 1;
            return $"{id}:{{\"type\":{type},\"mathType\":{id % 5 + 1},\"value\":{id % 23 - 5}.3,\"duration\":{id % 4}.5,\"overlayType\":{group}," +
                $"\"priority\":{id % 4},\"limit\":{id % 3},\"debuff\":{id % 2},\"scale\":0.1,\"maxValue\":{id % 11 * 3}.0,\"ignoreBuff\":[{id % 6 + 1},4],\"targetType\":-1}}";
        }
    }

    /// <summary>
    /// Types whose effect is lent and must be given back. One that changes health for good does not
    /// belong here. The place in the list decides which rows get a type.
    /// </summary>
    static readonly int[] Lent =
    [
        eAttribute.MoveSpeed, eAttribute.PhysicalAttack, eAttribute.PhysicalDefense, eAttribute.Dodge, eAttribute.AttackSpeed, eAttribute.Stunning,
        eAttribute.UnHurt, eAttribute.Invincible, eAttribute.HpToAttack, eAttribute.AddUnhurtByHpPercent, eAttribute.IsCanNoAttacked,
        eAttribute.ControlImmune, eAttribute.DamageShieldByMaxHp, eAttribute.CastProbability, eAttribute.ExtraDamage,
    ];

    ComBuff Buffs => mGuest.GetBuff()!;
    /// <summary>
    /// The owner is also the giver, so the giver is there as long as the owner is.
    /// </summary>
    void Give(AttributeEntity owner, int id) => BuffMgr.AddBuff(id, owner, owner, null, mBattle.Datas);

    /// <summary>
    /// Time moves first, so the buffs see the new frame. The clock is shared, but buffs of others
    /// are not executed here and catch up at their own next turn.
    /// </summary>
    void Run(AttributeEntity owner, int frames)
    {
        for (var i = 0; i < frames; i++)
        {
            BattleModel.Instance.AddTime();
            owner.GetBuff()!.Execute(owner, mBattle.Now, mBattle.Datas);
        }
    }

    /// <summary>
    /// Executes the model, not one owner's buffs: a delayed buff is not in its owner's list yet, so
    /// Run would not bring it.
    /// </summary>
    static void Wait(int frames)
    {
        for (var i = 0; i < frames; i++)
        {
            BattleModel.Instance.AddTime();
            BattleModel.Instance.Execute();
        }
    }
}
