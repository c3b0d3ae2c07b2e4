/*
 * Checks which effects the battle creates, where they stand and how long they last. Hit fills in
 * the target's attack component and calls CreateHit; new effects wait in OtherDelayList until the
 * contest is stepped, and then move on to Others, where they stay until their time is over. Tests
 * read the first list right after creation and count the second after stepping. Two static
 * switches, for slow devices and for rendering, turn effects off.
 */
namespace Brenk.Tests;

/// <summary>What is seen of a contest besides those who fight.</summary>
public sealed class ContestEffectTests : IDisposable
{
    // Effects: 1 goes with whom it hits, 2 stands in the middle of the enemies, 3 goes with the attacker and begins later.
    const string Tables = """
        CfgSkill {1:{"type":101,"hitEffect":[1,2]}}
        CfgEffect {1:{"res":5,"type":ChaseHit},2:{"res":6,"type":EnemySideCenter},3:{"res":5,"type":ChaseAttacker,"delayTime":0.5,"dirSide":3}}
        CfgEffectTime {5:{"time":1.0}}
        CfgEffectOffset {5:{"pos":[0.0,2.0,0.0]}}
        """;

    readonly SmallContest mContest = new(Tables);
    readonly PVPEntityRole mAttacker;
    readonly PVPEntityRole mTarget;

    public ContestEffectTests()
    {
        mAttacker = mContest.General(eBattleSide.Attack);
        mTarget = mContest.General(eBattleSide.Defense);
        mContest.General(eBattleSide.Defense, index: 2);
        mContest.Begin().Step();
    }

    /// <summary>
    /// The switch is static and would otherwise stay on for tests that run later.
    /// </summary>
    public void Dispose()
    {
        PVPController.IsLowLevelDevice = false;
        mContest.Dispose();
    }

    /// <summary>
    /// Reads the list before a step is taken, so it also holds effects of earlier calls that still
    /// wait. The cast throws if something other than an effect is among them.
    /// </summary>
    PVPEntityEffect[] Hit(int instead = 0)
    {
        var attack = mTarget.GetComp<PVPComAttack>()!;
        (attack.SkillId, attack.AlterHitFxId) = (1, instead);
        mContest.Battle.CreateHit(null, mAttacker, mTarget, attack);
        return [.. mContest.Datas.OtherDelayList.GetList().Cast<PVPEntityEffect>()];
    }

    /// <summary>
    /// Effect 1 is tied to the target, effect 2 stands between the two defenders and follows
    /// nobody. One second is 30 frames: both are there after 29 steps and gone after 33, although
    /// res 6 has no row in CfgEffectTime.
    /// </summary>
    [Fact]
    public void AHitIsSeenWhereItsRowsSay()
    {
        var effects = Hit();
        Assert.Equal([mTarget, null], effects.Select(effect => effect.ChaseTarget));
        Assert.Equal([new(10, 0, 0), new(10, 0, 3)], effects.Select(effect => effect.BaseData.Position));

        // They last for a second.
        mContest.Step(29);
        Assert.Equal(2, mContest.Datas.Others.Count);
        mContest.Step(4);
        Assert.Equal(0, mContest.Datas.Others.Count);
    }

    /// <summary>
    /// Effect 3 takes the place of 1 and 2 for the first hit. In the second list it comes first
    /// because it is still waiting.
    /// </summary>
    [Fact]
    public void AnotherEffectServesOneHit()
    {
        Assert.Equal([3], Hit(instead: 3).Select(effect => effect.ConfigId));
        Assert.Equal([3, 1, 2], Hit().Select(effect => effect.ConfigId));
    }

    /// <summary>
    /// The first switch is turned back before the second is tried, so each is seen to work alone.
    /// </summary>
    [Fact]
    public void WhoDoesNotLookOrIsInAHurrySeesNone()
    {
        PVPController.IsLowLevelDevice = true;
        Assert.Empty(Hit());
        PVPController.IsLowLevelDevice = false;
        PVPController.IsRender = false;
        Assert.Empty(Hit());
        Assert.Null(mContest.Battle.CreateBuffEffect(1, mTarget, mTarget, null));
    }

    [Fact]
    public void AnEffectWithoutARowIsNoneAndADelayComesOnTop()
    {
        Assert.Null(mContest.Battle.CreateEffectAtPos(777, default, 0));
        Assert.Null(mContest.Battle.CreateEffectAtPos(0, default, 0));

        // The row's 0.5 seconds are 15 frames, and the 20 asked for are added to them: 35. After
        // 34 steps it is still waiting, and after 64 its second is not yet over.
        var effect = mContest.Battle.CreateEffectAtPos(3, default, 20)!;
        Assert.Equal(35, effect.DelayFrame);
        mContest.Step(34);
        Assert.Equal(0, mContest.Datas.Others.Count);
        mContest.Step(30);
        Assert.Equal(1, mContest.Datas.Others.Count);
    }

    /// <summary>
    /// Its resource has a time of one second, but an effect made for a buff is still there after
    /// 100 frames. The offset comes from the row of res 5.
    /// </summary>
    [Fact]
    public void TheEffectOfABuffStays()
    {
        var effect = mContest.Battle.CreateBuffEffect(3, mTarget, mTarget, null)!;
        Assert.Equal((15, eEffectRotateOption.FollowHangPoint, new Vector3(0, 2, 0)), (effect.DelayFrame, effect.RatateOption, effect.HangingPointOffsetPos));
        mContest.Step(100);
        Assert.Equal(1, mContest.Datas.Others.Count);
    }
}
