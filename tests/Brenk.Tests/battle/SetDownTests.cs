/*
 * Combines a push or a turn that takes time with a sudden change of place, and checks that the
 * older movement does not undo the newer one. A guest starts at 8 on the lane, which is x = -12,
 * before the corner at x = 0. The push or turn begins first, then SetDown moves him, except for
 * the gate, which StepIntoGate has to start beforehand. The frames that follow show where he ends
 * up and which point he heads for.
 */
namespace Brenk.Tests;

/// <summary>Guests who are set down elsewhere while something else happens to them. The lane has a corner in the middle.</summary>
public sealed class SetDownTests : IDisposable
{
    /// <summary>
    /// Ids count within their own table: Push is a row of CfgKnock, Turn one of CfgBuff, and the
    /// other four are rows of CfgSkill.
    /// </summary>
    const int Push = 1, Turn = 1, Gate = 1, Fly = 2, Back = 3, SlowFly = 4;

    readonly SmallBattle mBattle = new("""
        CfgSkill {
            1:{"type":SkillSummonGate,"gateID":1},
            2:{"type":SkillFlyAndSummon,"movePoint":[0],"moveline":[1]},
            3:{"type":SkillBuff,"returnDistance":4.0},
            4:{"type":SkillFlyAndSummon,"movePoint":[0],"moveline":[1],"delayTime":1.0}}
        CfgGate {1:{"liveSecs":20,"gateFromPos":3,"gateToPos":22,"duration":1}}
        CfgMonsterGoTo {1:{"gotoPos":0}}
        CfgKnock {1:{"type":Back,"distance":3.0,"totalTime":0.5,"weight":100,"knockCount":1}}
        CfgBuff {1:{"type":ReverseForward,"duration":1.0,"targetType":-1}}
        """);

    public SetDownTests() => mBattle.Proxy.AddBirthPoint(8, 0, 0);

    public void Dispose() => mBattle.Dispose();

    /// <summary>The push goes on from there.</summary>
    [Theory]
    [InlineData("gate", 7)]
    [InlineData("jump", 8)]
    [InlineData("fly", 8)]
    [InlineData("script", 8)]
    [InlineData("back", -16)]
    public void APushDoesNotBringThemBack(string how, float place)
    {
        var guest = mBattle.Guest(speed: 3, at: 8);
        if (how == "gate")
            StepIntoGate(guest);
        StateKnock.KnockEnemyWithKnockId(Push, guest, default);
        SetDown(guest, how);
        // The push takes 0.5 seconds, 15 frames, and moves him 3 back from wherever he was set
        // down. After the gate that is 7 - 3 = 4; the tolerance leaves room for the step or so he
        // walks afterwards.
        mBattle.Step(16);
        Assert.Equal(place - 3, guest.PosCurrent.X, 0.4f);
    }

    /// <summary>Afterwards they go on to the point that is ahead of them.</summary>
    [Theory]
    [InlineData("gate", 2)]
    [InlineData("jump", 2)]
    [InlineData("fly", 2)]
    [InlineData("script", 2)]
    [InlineData("back", 1)]
    public void WhoIsTurnedRoundKeepsToHisLane(string how, int next)
    {
        var guest = mBattle.Guest(speed: 3, at: 8);
        if (how == "gate")
            StepIntoGate(guest);
        BuffMgr.AddBuff(Turn, guest, guest, null, mBattle.Datas);
        SetDown(guest, how);
        mBattle.StepUntil(() => guest.GetBuff()!.Buffs.Count == 0, 60);
        mBattle.Step(15);
        Assert.Equal(next, guest.GetComp<ComForward>()!.NextAttackPathIndex);
    }

    [Fact]
    public void WhoIsThereBeforeHeLandsSkipsNoPoint()
    {
        var guest = mBattle.Guest(speed: 3, at: 27);
        SkillMgr.Instance.GetSkill(SlowFly)!.Cast(guest, mBattle.Datas);
        mBattle.Step(20);
        // At 3 units a second he covers 2 in 20 frames and has passed the birth point at 8 before
        // the delay of one second ends. Walking on for 35 frames would bring him to about 10.5, so
        // a place below 9 shows that he was set back.
        Assert.True(guest.PosCurrent.X > 8);
        mBattle.Step(15);
        Assert.Equal((true, 2), (guest.PosCurrent.X < 9, guest.GetComp<ComForward>()!.NextAttackPathIndex));
    }

    [Fact]
    public void AJumpNeedsNoLane()
    {
        var wanderer = mBattle.Battle.CreateWandererMonster(0, 0, 0, 1);
        mBattle.Battle.SetWandererMonsterData(wanderer, 0, null);
        SetDown(wanderer, "jump");
        Assert.Equal(8, wanderer.PosCurrent.X);
    }

    /// <summary>Somebody else has opened it, right before him.</summary>
    void StepIntoGate(AttributeEnemy guest)
    {
        // The caster stands at 5, x = -15. The entry is 3 further on, where the guest is, and the
        // exit 22 further on, at x = 7.
        SkillMgr.Instance.GetSkill(Gate)!.Cast(mBattle.Guest(speed: 0, at: 5), mBattle.Datas);
        mBattle.StepUntil(() => guest.IsTransfering, 30);
        mBattle.Step(5);
    }

    void SetDown(AttributeEnemy guest, string how)
    {
        // "gate" has no case here, since that guest is already on his way through.
        switch (how)
        {
            case "jump":
                TriggerAction.GetTriggerAction(eTriggerType.MonsterGoto, 1, [1], null, mBattle.Datas).Run(guest, mBattle.Datas, []);
                break;
            case "fly":
                SkillMgr.Instance.GetSkill(Fly)!.Cast(guest, mBattle.Datas);
                break;
            case "script":
                guest.SetAttackPathIndex(2, 8, 0);
                break;
            case "back":
                ActionExplodeResult.DoMonsterReturn(guest, ConfigMgr.GetSkillConfig().GetItem(Back)!);
                break;
        }
    }
}
