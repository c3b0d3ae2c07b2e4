/*
 * Pins down how buffs add up, replace, put aside and undo one another on a single guest. Give
 * hands him a buff from himself through BuffMgr.AddBuff. Run then moves the battle clock and
 * executes only that guest's buffs, at 30 frames to the second, while Step moves the whole battle
 * where effects matter. The outcome is read from his attributes and his ComBuff. xunit builds a
 * new object for each case, so battle and guest start fresh.
 */
namespace Brenk.Tests;

/// <summary>What buffs do to those who carry them, and to each other.</summary>
public sealed class BuffTests : IDisposable
{
    // Groups: 1 replaces, 2 lengthens, 3 lets all in, 4 goes by rank, 5 ignores the second, 6 adds up.
    const string Tables = """
        CfgBuffRule {0:{"type":Value},1:{"type":Mutex},2:{"type":Time},3:{"type":Value},4:{"type":Priority},5:{"type":IgnoreSame},6:{"type":AppendValue},31:{"type":Value},33:{"type":Value},999999:{"type":Value}}
        CfgBuff {
            10:{"type":MoveSpeed,"mathType":PerType,"value":-50.0,"duration":1.0,"overlayType":0,"targetType":-1},
            11:{"type":PhysicalAttack,"mathType":IntType,"value":10.0,"duration":3.0,"overlayType":1,"targetType":-1},
            12:{"type":PhysicalAttack,"mathType":IntType,"value":5.0,"duration":3.0,"overlayType":2,"targetType":-1},
            13:{"type":PhysicalAttack,"mathType":IntType,"value":5.0,"duration":3.0,"overlayType":3,"targetType":-1,"limit":2},
            14:{"type":PhysicalAttack,"mathType":IntType,"value":3.0,"duration":3.0,"overlayType":4,"priority":3,"targetType":-1},
            15:{"type":PhysicalAttack,"mathType":IntType,"value":5.0,"duration":1.0,"overlayType":4,"priority":5,"targetType":-1},
            16:{"type":PhysicalAttack,"mathType":IntType,"value":5.0,"duration":3.0,"overlayType":5,"targetType":-1},
            17:{"type":PhysicalAttack,"mathType":IntType,"value":5.0,"duration":3.0,"overlayType":6,"targetType":-1},
            20:{"type":AddHpByMaxHp,"mathType":PerType,"value":-5.0,"duration":3.0,"interval":1.0,"buffType":ContinuedExecuteAndFirstExecute,"debuff":1,"targetType":-1},
            21:{"type":AddHpByMaxHp,"mathType":PerType,"value":-5.0,"duration":3.0,"interval":1.0,"buffType":ContinuedExecute,"debuff":1,"targetType":-1},
            30:{"type":PhysicalAttack,"mathType":IntType,"value":1.0,"duration":1.0,"overlayType":33,"ignoreBuff":[3],"targetType":-1},
            31:{"type":PhysicalAttack,"mathType":IntType,"value":1.0,"duration":1.0,"overlayType":31,"targetType":-1},
            32:{"type":PhysicalAttack,"mathType":IntType,"value":1.0,"duration":1.0,"overlayType":999999,"limit":1,"targetType":-1},
            40:{"type":MagicShield,"mathType":IntType,"value":2.0,"duration":9.0,"buffType":BuffValue,"targetType":-1},
            41:{"type":PhysicalAttack,"mathType":IntType,"value":40.0,"maxValue":50.0,"duration":1.0,"targetType":-1},
            50:{"type":PhysicalAttack,"mathType":IntType,"duration":99.0,"effect":1,"targetType":-1},
            60:{"type":BuffAddBuff,"value":60.0,"duration":9.0,"targetType":-1},
            61:{"type":BuffAddBuff,"value":62.0,"duration":9.0,"buffType":ContinuedExecuteAndFirstExecute,"targetType":-1},
            62:{"type":BuffAddBuff,"value":61.0,"duration":9.0,"buffType":ContinuedExecuteAndFirstExecute,"targetType":-1},
            63:{"type":AddHpByMaxHp,"mathType":PerType,"value":-5.0,"duration":999999.0,"buffType":ContinuedExecute,"targetType":-1},
            64:{"type":BuffDot,"value":105.0,"buffType":Once,"targetType":-1},
            65:{"type":PhysicalAttack,"mathType":IntType,"value":5.0,"duration":99999999.0,"overlayType":2,"targetType":-1},
            70:{"type":PhysicalAttack,"mathType":IntType,"value":7.0,"duration":3.0,"overlayType":4,"priority":3,"buffType":Once,"effectColor":1,"targetType":-1},
            71:{"type":MaxHPAndHP,"mathType":IntType,"value":100.0,"duration":1.0,"overlayType":4,"priority":3,"targetType":-1},
            72:{"type":MagicShield,"mathType":IntType,"value":2.0,"duration":9.0,"overlayType":3,"buffType":BuffValue,"targetType":-1}}
        CfgBuffColor {1:{"r":120,"a":120}}
        CfgEffect {1:{"type":ChaseHit,"res":1}}
        """;

    readonly SmallBattle mBattle = new(Tables);
    readonly AttributeEnemy mGuest;

    public BuffTests()
    {
        mGuest = mBattle.Guest(hp: 1000);
        mGuest.PhysicalAttack = 0;
    }

    public void Dispose() => mBattle.Dispose();

    [Fact]
    public void ABuffLastsThroughItsLastFrameAndLeavesNothing()
    {
        Assert.Equal(0.1f, mGuest.MoveSpeed, 4);
        Give(10);
        Assert.Equal(0.05f, mGuest.MoveSpeed, 4);
        Run(30);
        Assert.Equal(0.05f, mGuest.MoveSpeed, 4);
        // Set to false first, so that the true read below can only come from the buff's end.
        mGuest.IsModify = false;
        Run(1);
        Assert.Equal(0.1f, mGuest.MoveSpeed, 4);
        Assert.True(mGuest.IsModify);       // or somebody who stands still would go on looking as he did with it
        Assert.Empty(Buffs.Buffs);
    }

    [Fact]
    public void WhatClearsOthersFindsRoomAmongAllThatOneCanCarry()
    {
        // 400 has to be more than one guest can carry, for below that limit Give(10) would raise
        // the count.
        for (var i = 0; i < 400; i++)
            Give(20);
        var most = Buffs.Buffs.Count;
        Give(10);
        Assert.Equal(most, Buffs.Buffs.Count);
        // 31 has to clear the rest before room is looked for, or it would be turned away as 10
        // was.
        Give(31);
        Assert.Equal(31, Assert.Single(Buffs.Buffs).BuffConfigId);
    }

    [Fact]
    public void WhoeverLeavesTakesTheEffectsOfHisBuffsAlong()
    {
        Give(50);
        mBattle.Step(2);
        Assert.Equal(1, mBattle.Datas.Effects.Count);
        mBattle.Battle.DeleteEnity(mGuest);
        mBattle.Step(2);
        Assert.Equal(0, mBattle.Datas.Effects.Count);
    }

    [Theory]
    [InlineData(11, 10, 1, 90)]
    [InlineData(12, 5, 1, 180)]
    [InlineData(13, 10, 2, 90)]
    [InlineData(16, 5, 1, 90)]
    [InlineData(17, 15, 1, 90)]
    public void GroupsDecideWhatASecondOneDoes(int id, int attack, int count, int frames)
    {
        // Of three givings, 11 keeps one buff of 10, 13 stops at its limit with two of 5, 16 keeps
        // the first 5, and 17 gathers 3 * 5 into one buff of 15.
        for (var i = 0; i < 3; i++)
            Give(id);
        // Each giving adds its whole duration, so three make 3 * 90 = 270 frames, where the row
        // names 180.
        if (id == 12)
            frames += 90;

        Assert.Equal((attack, count), (mGuest.PhysicalAttack, Buffs.Buffs.Count));
        Assert.Equal(frames, Buffs.Buffs[0].GetLeftTime(mBattle.Now));
        Run(frames + 1);
        Assert.Equal(0, mGuest.PhysicalAttack);
    }

    [Fact]
    public void OfAGroupWithRanksTheHighestWorks()
    {
        // 14 gives 3 for 90 frames, 15 gives 5 for 30. The lower rank waits and is not added, so
        // attack is 5 and not 8 or 11.
        Give(14);
        Give(15);
        Give(14);
        Assert.Equal(5, mGuest.PhysicalAttack);
        Run(31);
        Assert.Equal((3, 1), (mGuest.PhysicalAttack, Buffs.Buffs.Count));
        Run(90);
        Assert.Equal((0, 0), (mGuest.PhysicalAttack, Buffs.Buffs.Count));

        // The dead who come back can be given all of it again.
        Give(15);
        // 15 still has its full second left here. If any trace of its rank outlived Clear, 14
        // would be put aside and not show 3.
        Buffs.Clear(mGuest, mBattle.Datas);
        Give(14);
        Assert.Equal(3, mGuest.PhysicalAttack);
    }

    [Fact]
    public void WhatWasPutAsideComesBackAsItWas()
    {
        // What happens once does so once, and its colour goes with it.
        Give(70);
        Give(15);
        Run(31);
        // Working anew on its return, 70 would make 14; taken back at its end after 90 frames, it
        // would leave 0. The 7 stays through both, and only the colour goes.
        Assert.Equal((7, 2), (mGuest.PhysicalAttack, mGuest.ColorForce.Count));
        Run(60);
        Assert.Equal((7, 1), (mGuest.PhysicalAttack, mGuest.ColorForce.Count));

        // Nobody comes back whose own time is over, or who goes together with the other.
        Give(71);
        // Time runs on for what is put aside. 71 and 15 both last 30 frames, so neither is left at
        // frame 31, and MaxHp stays at 1100; a return of 71 would add another 100.
        Give(15);
        Run(31);
        Assert.Equal(1100, mGuest.MaxHp);
        Give(71);
        Give(15);
        // Were 15 removed first and 71 let back in before its own removal, MaxHp would read 1300.
        Buffs.ClearPositiveBuff(mGuest, mBattle.Datas);
        Assert.Equal((1200, 0), (mGuest.MaxHp, Buffs.Buffs.Count));

        Give(72);
        Give(30);
        Run(31);
        Assert.Equal(2, mGuest.MagicShield);
    }

    [Theory]
    [InlineData(20, 950)]       // at once, and then every second
    [InlineData(21, 1000)]      // only after a second
    public void PoisonWorksAgainAndAgain(int id, int hp)
    {
        // Each hit takes five percent of 1000, which is 50. 20 begins at once and 21 a second
        // later, yet both come to three hits and end at 850.
        Give(id);
        Run(29);
        Assert.Equal(hp, mGuest.Hp);
        Run(100);
        Assert.Equal(850, mGuest.Hp);
    }

    [Fact]
    public void SomeBuffsKeepOthersOff()
    {
        // The ignoreBuff of 30 names group 3, so the first 13 waits and the second is refused. Had
        // both waited, attack would come back as 10.
        Give(13);
        Give(30);
        Give(13);
        Assert.Equal(1, mGuest.PhysicalAttack);
        Run(31);
        Assert.Equal(5, mGuest.PhysicalAttack);

        Give(20);
        Give(31);
        Assert.False(Buffs.HasDebuff());
        Give(32);
        Give(32);
        Give(20);
        Assert.False(Buffs.HasDebuff());
        Run(31);
        Give(20);
        Assert.True(Buffs.HasDebuff());
    }

    [Fact]
    public void WhatWasUsedUpOrCutOffIsNotTakenBack()
    {
        // The shield is spent before its buff ends; taking the value off once more would leave -2.
        Give(40);
        mGuest.AddMagicShield(-2);
        Run(1);
        Assert.Equal((0, 0), (mGuest.MagicShield, Buffs.Buffs.Count));

        // maxValue stops the sum at 50, so the second 41 adds only 10 of its 40. Each takes back
        // what it really added: the first leaves 10 at frame 31, the second 0 at frame 41.
        Give(41);
        Run(10);
        Give(41);
        Assert.Equal(50, mGuest.PhysicalAttack);
        Run(21);
        Assert.Equal(10, mGuest.PhysicalAttack);
        Run(10);
        Assert.Equal(0, mGuest.PhysicalAttack);
    }

    [Fact]
    public void TheNewestHasItsTurnFirst()
    {
        Give(20);
        Give(10);
        Give(13);
        Run(1);
        Assert.Equal([13, 10, 20], Buffs.ExcutingBuffList.Select(buff => buff.BuffConfigId));
    }

    [Fact]
    public void BuffsThatBringEachOtherComeToAnEnd()
    {
        // 60 names itself in its value, 61 and 62 name each other. Since 61 and 62 also work at
        // once, Give returns only because the chain is cut.
        Give(60);
        Give(61);
        Run(3);
        Assert.All([60, 61], id => Assert.Single(Buffs.Buffs, buff => buff.BuffConfigId == id));
        Assert.Equal(3, Buffs.Buffs.Count(buff => buff.BuffConfigId == 62));
    }

    [Fact]
    public void WhatLastsForGoodNeitherEndsAtOnceNorHurtsTheDead()
    {
        // 99999999 seconds are 2,999,999,970 frames, more than an int holds, and the second giving
        // lengthens that. An end that wrapped round to a negative frame would remove the buff at
        // once.
        Give(65);
        Give(65);
        Run(10);
        Assert.Equal(5, mGuest.PhysicalAttack);

        var told = mBattle.Told.Count;
        // Each hit of 63 takes 50, so twenty empty the guest, though its duration has room for
        // millions. 64 brings them on at once, and the bound of 60 holds only if they stop with
        // his death.
        Give(63);
        Give(64);
        Assert.True(mGuest.IsDead);
        Assert.InRange(mBattle.Told.Count - told, 20, 60);
    }

    ComBuff Buffs => mGuest.GetBuff()!;
    void Give(int id) => BuffMgr.AddBuff(id, mGuest, mGuest, null, mBattle.Datas);

    /// <summary>
    /// The clock moves before the buffs do, and nobody walks or shoots meanwhile, which keeps the
    /// frame counts exact.
    /// </summary>
    void Run(int frames)
    {
        for (var i = 0; i < frames; i++)
        {
            BattleModel.Instance.AddTime();
            Buffs.Execute(mGuest, mBattle.Now, mBattle.Datas);
        }
    }
}
