/*
 * Runs buffs and triggers on two fighters of an OtherBattle, to show that they need only what
 * IBattleData answers. SmallBattle is here just for its tables, while mBattle plays the battle.
 * Give lets mOne give a buff to himself, and mBattle.Step moves one fighter's clock at a time, so
 * time passes for mOne and mOther separately. Results are read from attributes, from the buff list
 * and from the lines in Shown.
 */
namespace Brenk.Tests;

/// <summary>Buffs and triggers serve whoever carries them, through what his battle answers.</summary>
public sealed class OtherBattleTests : IDisposable
{
    const string Tables = """
        CfgBuffRule {0:{"type":Value}}
        CfgBuffAction {1:{"actionType":0,"data":0.5},2:{"actionType":1,"data":1.0},3:{"actionType":3,"listRemove":[10]},4:{"actionType":4,"data":1.0}}
        CfgTriggerEffect {
            1:{"triggetEffectType":AddDamage,"triggetTimeType":SkillCast,"CountLimit":2},
            2:{"triggetEffectType":AddDamage,"triggetTimeType":Damage,"attrType":PhysicalAttack,"value":2.0,"listCond":[1]},
            3:{"triggetEffectType":AddBuffWithCondition,"triggetTimeType":Damage,"buffIDList":[20]},
            4:{"triggetEffectType":AddBuffWithCondition,"triggetTimeType":Damage,"buffIDList":[20],"listCond":[2]}}
        CfgSkill {1:{"type":1,"triggetEffectIDList":[1],"rndBuff":[10,18]}}
        CfgBuff {
            10:{"type":PhysicalAttack,"mathType":IntType,"value":5.0,"duration":1.0,"effect":9,"enterFx":7,"exitFx":8,"targetType":-1},
            11:{"type":AddHpByMaxHp,"mathType":PerType,"value":-10.0,"buffType":ContinuedExecute,"interval":1.0,"duration":2.0,"debuff":1,"targetType":-1},
            12:{"type":AddHpByMaxHp,"mathType":PerType,"value":5.0,"buffType":Once,"targetType":-1},
            13:{"type":BuffDot,"value":105.0,"buffType":Once,"targetType":-1},
            14:{"type":PhysicalAttack,"mathType":PerType,"value":20.0,"duration":1.0,"tip":"攻击","tipNum":1,"targetType":-1},
            15:{"type":PhysicalAttack,"mathType":IntType,"value":10.0,"duration":1.0,"listActionID":[1,2],"listActionIDExit":[3],"targetType":-1},
            16:{"type":900,"duration":1.0,"targetType":-1},
            17:{"type":PhysicalAttack,"mathType":IntType,"value":3.0,"duration":1.0,"delay":1.0,"targetType":-1},
            18:{"type":IsOnlyCanCastNormalAndDieSkill,"duration":1.0,"targetType":-1},
            19:{"type":PhysicalAttack,"mathType":IntType,"duration":1.0,"listActionID":[4],"targetType":-1},
            20:{"type":PhysicalAttack,"mathType":IntType,"value":5.0,"duration":1.0,"targetSelect":1,"targetType":-1},
            21:{"type":901,"buffType":ContinuedExecute,"duration":9.0,"targetType":-1}}
        """;

    readonly SmallBattle mTables = new(Tables);
    readonly OtherBattle mBattle = new();
    readonly OtherBattle.Fighter mOne;
    readonly OtherBattle.Fighter mOther;

    public OtherBattleTests()
    {
        mOne = mBattle.Add(1);
        mOther = mBattle.Add(2);
    }

    public void Dispose()
    {
        BattleFactory.Clear<OtherBattle.Fighter>();
        mTables.Dispose();
    }

    [Fact]
    public void TheyHurtHealShowAndEnd()
    {
        Give(10);
        Assert.Equal((5, 77), (mOne.PhysicalAttack, Buffs.Buffs[0].EffectId));
        mBattle.Step(mOne, 31);
        Assert.Equal(0, mOne.PhysicalAttack);
        Assert.Equal(["1 effect 7", "1 begins 9", "1 ends 77", "1 effect 8"], mBattle.Shown);

        // 11 takes ten percent of 1000 after a second, leaving 900. 13 then takes 200 at one blow,
        // twice a single hit of 11, and 12 gives back five percent, which makes 750.
        Give(11);
        mBattle.Step(mOne, 30);
        Assert.Equal(900, mOne.Hp);
        Give(13);
        Assert.Equal((700, "1 loses 200"), (mOne.Hp, mBattle.Shown[^1]));
        Give(12);
        Assert.Equal(750, mOne.Hp);
    }

    [Fact]
    public void TheRulesOfTheirBattleComeFirst()
    {
        // 900 has no meaning but the one given here, so the hit points can fall to 1 only through
        // the battle's own rule.
        mBattle.Kinds[900] = new((_, owner, _) => owner.SetHp(1));
        Give(16);
        Assert.Equal(1, mOne.Hp);

        // One that fails costs the others nothing.
        Give(10);
        mBattle.Kinds[901] = new((_, _, _) => throw new InvalidOperationException("must not stop the others"));
        // 21 is newer than 10 and so has its turn first. Its exception must be caught for each
        // buff alone, or 10 would never reach its end.
        Give(21);
        mBattle.Step(mOne, 31);
        Assert.Equal(0, mOne.PhysicalAttack);

        // One that waits goes by its giver's clock.
        BuffMgr.AddBuff(17, mOther, mOne, null, mBattle, forceTarget: mOne);
        // The delay of 17 is one second of mOther's clock. Sixty frames of mOne's do not bring it
        // nearer; thirty of mOther's do.
        mBattle.Step(mOne, 60);
        Assert.Equal(0, mOne.PhysicalAttack);
        mBattle.Step(mOther, 30);
        Assert.Equal((3, mOther), (mOne.PhysicalAttack, Buffs.Buffs[0].SourceAttr));
    }

    [Fact]
    public void SomeTellWhatTheyAreAndActWhenTheyBeginAndEnd()
    {
        Give(14);
        Assert.Equal("攻击+20%", ((BuffTipData)mOne.TipQueue.Dequeue().Data!).TipText);

        Give(15);
        // The row alone would give 10 for 30 frames. Its two actions at the beginning raise that
        // to 15 and 60; the 20 percent of 14 add nothing to an attack that starts at zero.
        Assert.Equal((15, 60), (mOne.PhysicalAttack, Buffs.Buffs[0].GetLeftTime(mOne.Now)));
        mBattle.Step(mOne, 40);
        // Given at frame 40, 10 would last until frame 70. 15 ends at frame 61, and its exit
        // action removes 10 along with it, so the list is empty early.
        Give(10);
        mBattle.Step(mOne, 21);
        Assert.Empty(Buffs.Buffs);

        Give(10);
        Give(11);
        // The action of 19 removes the debuff 11 and leaves 10 alone. The list names the newest
        // first.
        Give(19);
        Assert.Equal([19, 10], Buffs.Buffs.Select(buff => buff.BuffConfigId));
    }

    [Fact]
    public void OneOfManyIsChosenOnlyIfThereIsSomebody()
    {
        PVPRndUtil.InitSeed(1);
        var before = PVPRndUtil.Cursors;
        // With no target, and with no debuff on either fighter, nothing may be drawn: one needless
        // draw would shift all random numbers after it.
        BuffMgr.AddRndBuffByCastTarget(1, mOne, new List<OtherBattle.Fighter>(), null, mBattle);
        BuffUtil.RemoveRandomAllyDebuff([mOne, mOther], mBattle);
        Assert.Equal(before, PVPRndUtil.Cursors);

        // The buffs of a hit are for whoever gives them, unless their rows say otherwise.
        BuffMgr.AddRndBuffByCastTarget(1, mOne, new List<OtherBattle.Fighter> { mOther }, null, mBattle);
        Assert.Equal((5, 1), (mOne.PhysicalAttack, mOne.IsOnlyCanCastNormalAndDieSkill));

        Give(11);
        // mOther stands first but carries no debuff, so the choice has to fall on mOne.
        BuffUtil.RemoveRandomAllyDebuff([mOther, mOne], mBattle);
        Assert.False(Buffs.HasDebuff());
        Assert.NotEqual(before, PVPRndUtil.Cursors);
        PVPRndUtil.Cursors = before;
        Assert.Equal(before, PVPRndUtil.Cursors);
    }

    [Fact]
    public void ALockedTargetKeepsItsBuffUntilItIsLetGo()
    {
        for (var i = 0; i < 3; i++)
        {
            // 10 lasts 30 frames, yet 100 pass between the calls. Attack must stay at 5: 0 would
            // mean that it ran out, 15 that each call added another.
            Buffs.CheckHasLocckBuff(10, mOne, mBattle);
            mBattle.Step(mOne, 100);
        }

        Assert.Equal(5, mOne.PhysicalAttack);
        Buffs.ClearLockonBuff(mOne, mBattle);
        Assert.Equal(0, mOne.PhysicalAttack);
        Buffs.CheckHasLocckBuff(10, mOne, mBattle);
        Assert.Equal(5, mOne.PhysicalAttack);
    }

    [Fact]
    public void TriggersServeAnySkillAndCountItsHits()
    {
        var action = new Counting();
        // The same object is handed out for each request, so Runs counts them all together.
        mBattle.Action = () => action;
        var skill = new Skill();
        mOne.Skill = skill;
        skill.InitTriggerEffect(mOne, mBattle);

        mOne.SendTrigger<TriggerTimeCastSkill>(mBattle);
        mOne.GetComp<CompTrigger>()!.Run(typeof(TriggerTimeCastSkill), mOne, mBattle);
        Assert.Equal(2, action.Runs);
        // The index is the number of runs already used. At 2 the CountLimit of 2 is reached and
        // nothing happens; set back to 1, it leaves room for one more.
        skill.SetTriggerEffectIndex(eTriggerTimeType.SkillCast, 2);
        mOne.SendTrigger<TriggerTimeCastSkill>(mBattle);
        Assert.Equal(2, action.Runs);
        skill.SetTriggerEffectIndex(eTriggerTimeType.SkillCast, 1);
        mOne.SendTrigger<TriggerTimeCastSkill>(mBattle);
        Assert.Equal(3, action.Runs);

        mOne.AddTrigger<TriggerChangeShape>();
        mOne.SendTrigger<TriggerChangeShape>(mBattle);
        Assert.Equal("1 changes", mBattle.Shown[^1]);
    }

    [Theory]
    [InlineData(2, 990, 0)]
    [InlineData(3, 1000, 5)]
    [InlineData(4, 1000, 0)]        // its condition does not hold
    public void AHitCanBringMoreThanItsDamage(int effect, int hp, int attack)
    {
        mOther.PhysicalAttack = 5;
        // The hit carries only an id, by which the attacker is found. Effect 2 takes twice his
        // attack, 2 * 5 = 10, and leaves 990; mOne's own attack is zero and would take nothing.
        mOne.Hit = new Hit(mOther.ID);
        var effects = new ComTriggerEffect();
        effects.InitByIDList(mOne, [effect], null, mBattle);
        Assert.Equal(effect != 4, effects.RunTriggerEffect(eTriggerTimeType.Damage, mOne, mBattle, false, []));
        Assert.Equal((hp, attack), (mOne.Hp, mOne.PhysicalAttack));
    }

    sealed record Hit(int AttackId) : ILastHit
    {
        public bool IsNormalSkill => true;
        public bool IsProbabilitySkill => false;
    }

    ComBuff Buffs => mOne.GetBuff()!;
    void Give(int id) => BuffMgr.AddBuff(id, mOne, mOne, null, mBattle);

    sealed class Skill : SkillBase
    {
        /// <summary>
        /// The id ties this skill to row 1 of CfgSkill, whose trigger effect is the one counted
        /// above.
        /// </summary>
        public Skill() => SkillConfigId = 1;
        public override int GetRealProbability() => 100;
    }

    sealed class Counting : TriggerAction
    {
        public int Runs { get; private set; }

        public override bool Run(AttributeBase en, IBattleData battleDatas, ReadOnlySpan<object?> datas)
        {
            Runs++;
            return true;
        }
    }
}
