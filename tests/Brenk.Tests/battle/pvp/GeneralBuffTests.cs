/*
 * Checks what buffs change for a general or his whole side, and that ending them undoes just their
 * own part. Give puts a buff from the tables on its owner, who is also its source, and End takes
 * all his buffs off. Most tests read the result at once without running the contest; only the one
 * about effects steps through time. Two generals on one side show how buffs of different owners
 * meet in values the side shares.
 */
namespace Brenk.Tests;

/// <summary>Buffs that only generals have.</summary>
public sealed class GeneralBuffTests : IDisposable
{
    /// <summary>
    /// Durations matter only in the test that steps frames. Buffs 10 and 11 differ in nothing but
    /// their id, and the effects of 7 and 8 share point 4, so that they compete.
    /// </summary>
    const string Tables = """
        CfgBuffRule {0:{"type":Value}}
        CfgSkill {1:{"type":1},2:{"type":1}}
        CfgBuff {
            1:{"type":PVPActiveSkillEnergyRate,"value":-1.0,"duration":1.0,"targetType":-1},
            2:{"type":PVPActiveSkillEnergyRate,"value":0.5,"duration":9.0,"targetType":-1},
            3:{"type":PVPActiveSkillEnergy,"value":2.0,"duration":1.0,"targetType":-1},
            4:{"type":ShareDamageRate,"value":1.0,"duration":1.0,"targetType":-1},
            5:{"type":Charmed,"mathType":IntType,"value":1.0,"duration":1.0,"targetType":-1},
            6:{"type":ChangeSkillList,"duration":1.0,"targetType":-1},
            7:{"type":900,"duration":9.0,"targetType":-1,"effect":1,"IsFxTakeTurn":1},
            8:{"type":900,"duration":5.0,"targetType":-1,"effect":2,"IsFxTakeTurn":1},
            9:{"type":PVPActiveSkillEnergy,"value":2.0,"duration":9.0,"interval":5.0,"buffType":ContinuedExecute,"targetType":-1},
            10:{"type":ShareDamageRate,"mathType":IntType,"value":0.3,"duration":9.0,"targetType":-1},
            11:{"type":ShareDamageRate,"mathType":IntType,"value":0.3,"duration":9.0,"targetType":-1},
            12:{"type":Invincible,"duration":9.0,"targetType":-1},
            13:{"type":PhysicalAttack,"mathType":IntType,"value":5.0,"duration":9.0,"effectColor":1,"targetType":-1}}
        CfgBuffColor {1:{"r":200,"a":120}}
        CfgEffect {1:{"point":4,"res":1},2:{"point":4,"res":2}}
        """;

    readonly SmallContest mContest = new(Tables);
    readonly PVPEntityRole mOne;
    readonly PVPEntityRole mFriend;

    public GeneralBuffTests()
    {
        mOne = mContest.General(eBattleSide.Attack);
        mFriend = mContest.General(eBattleSide.Attack, index: 2);
    }

    public void Dispose() => mContest.Dispose();

    [Fact]
    public void TheEnergyOfASideChangesWithThem()
    {
        Give(mOne, 2);
        Give(mFriend, 1);
        // A rate of -1 stops the energy altogether, whatever else is active: a plain sum of 1 +
        // 0.5 - 1 would leave 0.5. When it ends, the friend's buff remains and gives 1.5.
        Assert.Equal(0, mContest.Datas.AtkEnergyTotalFrameRate);
        End(mFriend);
        Assert.Equal(1.5f, mContest.Datas.AtkEnergyTotalFrameRate);

        var energy = mContest.Datas.EnergyForAtkSide;
        Give(mFriend, 3);
        Assert.Equal(energy + 2, mContest.Datas.EnergyForAtkSide);
        End(mFriend);
        Assert.Equal(energy, mContest.Datas.EnergyForAtkSide);

        // What has not come yet is not taken back.
        Give(mFriend, 3);
        // Buff 9 pays only after an interval, and no time passes here. Clearing it must therefore
        // take nothing, which leaves the 2 that buff 3 gave.
        Give(mFriend, 9);
        mFriend.GetBuff()!.ClearBuffByConfigID(mFriend, 9, mContest.Datas);
        Assert.Equal(energy + 2, mContest.Datas.EnergyForAtkSide);
    }

    [Fact]
    public void AnOlderSharerDoesNotEndANewerOne()
    {
        Give(mOne, 4);
        Give(mFriend, 4);
        End(mOne);
        // There is one entry for each side, and the latest sharer holds it. Ending the older buff
        // must leave it alone, since it names somebody else by now.
        Assert.Same(mFriend, mContest.Datas.DictCurrent.TryGet((int)eBattleSide.Attack));
        End(mFriend);
        Assert.Equal(0, mContest.Datas.DictCurrent.Count);

        Give(mOne, 10);
        Give(mOne, 11);
        // Both buffs have the same owner here, so comparing owners is not enough to tell whether
        // the ending buff still holds the entry.
        mOne.GetBuff()!.ClearBuffByConfigID(mOne, 10, mContest.Datas);
        Assert.Same(mOne, mContest.Datas.DictCurrent.TryGet((int)eBattleSide.Attack));
    }

    [Fact]
    public void TheCharmedChooseAgainAndSkillsComeBack()
    {
        // Any id but 0 will do: charm must drop the target he had, so that he looks for a new one.
        mOne.TargetData!.MoveTargetId = 7;
        Give(mOne, 5);
        Assert.Equal((0, true), (mOne.TargetData.MoveTargetId, mOne.IsCharmed));

        var skill = mOne.SkillData!.AddSkill(eSkillTriggerType.NormalSkill, PVPSkillMgr.GetSkill(1));
        // Buff 6 names no skills, so the list is empty while it lasts. The second round shows that
        // the skill is put back once each time, neither lost nor doubled.
        for (var i = 0; i < 2; i++)
        {
            Give(mOne, 6);
            Assert.Null(mOne.SkillData.NormalSkill);
            End(mOne);
            Assert.Equal([skill], mOne.SkillData.GetSkills(eSkillTriggerType.NormalSkill));
        }
    }

    [Fact]
    public void WhoeverIsHealedWhileHeCannotDieLives()
    {
        mOne.AddHp(-100, null, false);
        // He has lost all 100 health, yet does not count as dead under this buff. The 50 he gets
        // before it ends are what he lives on.
        Give(mOne, 12);
        Assert.False(mOne.IsDead);
        mOne.AddHp(50, null, false);
        End(mOne);
        Assert.Equal((false, 50), (mOne.IsDead, mOne.Hp));
    }

    [Fact]
    public void EffectsAtOnePointAreSeenInTurn()
    {
        mContest.General(eBattleSide.Defense);
        mContest.Begin().Step();
        Give(mOne, 7);
        Give(mOne, 8);
        mContest.Step(5);
        Assert.Equal([1], Seen());
        // Now 95 frames after both were given: neither buff is over, but the turn has passed to
        // the second effect.
        mContest.Step(90);
        Assert.Equal([2], Seen());

        // When that one ends, the other does not wait for its turn.
        mContest.Step(65);
        Assert.Equal([1], Seen());
    }

    /// <summary>
    /// Evaluated only when the assertion reads it, so it shows the effects visible at that moment,
    /// in the order of Others.
    /// </summary>
    IEnumerable<int> Seen() => Enumerable.Range(0, mContest.Datas.Others.Count).Select(i => mContest.Datas.Others.GetIndex(i))
        .OfType<PVPEntityEffect>().Where(effect => effect.GetVisible()).Select(effect => effect.ConfigId);

    [Fact]
    public void APictureThatFailsTakesNothingFromThem()
    {
        NotifyHandler<AttributeBase> broken = (_, _) => throw new InvalidOperationException("no such colour");
        // Buff 13 has a colour, so giving it calls this listener, which throws.
        Facade.CtrlChannel.AddListener(ConstCtrl.BattleForceColor, broken);
        var before = mOne.PhysicalAttack;
        Give(mOne, 13);
        // The channel is static, so the listener has to go before the assertions, where a failure
        // would leave it behind for other tests.
        Facade.CtrlChannel.RemoveListener(ConstCtrl.BattleForceColor, broken);
        Assert.Equal(before + 5, mOne.PhysicalAttack);
        // The error must not vanish either: it is expected in the log.
        Assert.Contains(mContest.Log.Lines, line => line.Contains("no such colour"));
    }

    void Give(PVPEntity owner, int id) => BuffMgr.AddBuff(id, owner, owner, null, mContest.Datas);
    /// <summary>
    /// Needs an owner who has had a buff, as GetBuff is taken to be there.
    /// </summary>
    void End(PVPEntity owner) => owner.GetBuff()!.Clear(owner, mContest.Datas);
}
