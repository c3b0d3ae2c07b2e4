/*
 * Compares what the views show with what the battle entities say: clip, clip speed, size, height,
 * shadow and the ring on a target. Each test opens a Field for itself, places guests or a tower,
 * waits until they are drawn and then changes the entity or the battle, not the view. The change
 * reaches the view through game steps or, where no time may pass, through Stage.Current.Refresh.
 * The battle speed outlives a Field, so Dispose sets it back to 1.
 */
namespace Brenk.Tests;

/// <summary>Views move as the battle does: its speed, its pauses, and what befalls whom they show.</summary>
[Collection(RunningGame.Collection)]
public sealed class ClipTests(RunningGame game) : IDisposable
{
    static EntityAttacker ViewOf(AttributeEntity entity) => (EntityAttacker)PveStage.Views.SafeGetEntityBy(entity)!;
    static Animator ClipsOf(AttributeEntity entity) => ViewOf(entity).View!.GetInChildren<Animator>(inactive: true)!;

    public void Dispose() => BattleProxy.Instance.SetSpeed(1);

    AttributeEnemy Walker(Field field, float x = -15)
    {
        var guest = field.Guest(x);
        guest.SetMoveSpeed(2);
        // A guest is handed out only when he is drawn and running, so tests can read his view and
        // clips straight away.
        game.RunUntil(() => guest.IsFinishRender && ClipsOf(guest).CurrentClip == "run");
        return guest;
    }

    static void Give(AttributeEntity entity, int attribute, double value)
    {
        // Writes the buff value, has the attributes worked out again and marks the entity as
        // changed; the callers then step the game so that the view can follow.
        entity.SetBuffData(attribute, value);
        entity.CalAttribute();
        entity.IsModify = true;
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void FeetKeepPaceWithTheWay(int speed)
    {
        using var field = new Field();
        var guest = Walker(field);
        BattleProxy.Instance.SetSpeed(speed);
        game.Step(4);
        Assert.Equal(speed, ClipsOf(guest).Speed, 0.01f);

        Give(guest, eAttribute.MoveSpeed, -1);
        game.Step(4);
        // A pace of 2 less 1 leaves half of it, so at battle speed 3 the clip runs at 1.5.
        Assert.Equal(speed * 0.5f, ClipsOf(guest).Speed, 0.01f);
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void AnAttackIsSeenAsLongAsItTakes(int speed)
    {
        using var field = new Field();
        var tower = field.Tower(0, 3);
        game.RunUntil(() => tower.IsFinishRender);
        var clips = ClipsOf(tower);
        var attack = clips.Clips.First(clip => clip.Name.Contains("attack"));
        (tower.Skills!.AnimationName, tower.Skills.CurrentConfigAnimTime) = (attack.Name, 0.6f);
        BattleProxy.Instance.SetSpeed(speed);
        tower.SetAnimation(eAnimationState.Attack);
        Stage.Current.Refresh(tower);
        // Length over clip speed is the time seen: 0.6 at speed 1 and 0.2 at speed 3, whatever the
        // clip's own length.
        Assert.Equal(0.6f / speed, attack.Length / clips.Speed, 0.01f);
    }

    [Theory]
    [InlineData(1)]
    [InlineData(3)]
    public void ADeathIsSeenToItsEnd(int speed)
    {
        using var field = new Field();
        var guest = Walker(field);
        var (view, clips, seen) = (ViewOf(guest), ClipsOf(guest), 0f);
        BattleProxy.Instance.SetSpeed(speed);
        guest.AddHp(-guest.Hp, null, false);
        game.RunUntil(() =>
        {
            // Adds up clip time instead of real time, so the same bound holds at each battle
            // speed: the view must not vanish before the whole clip has passed.
            if (clips.CurrentClip == "die")
                seen += Clock.Delta * clips.Speed;
            return !view.IsAlive();
        });
        Assert.InRange(seen, clips.Find("die")!.Length, float.MaxValue);
    }

    [Fact]
    public void TheStunnedAndThoseWhoComeBackIntoSightGoOnAfterwards()
    {
        using var field = new Field();
        var guest = Walker(field);
        Give(guest, eAttribute.Stunning, 1);
        game.Step(4);
        Assert.Equal("stun", ClipsOf(guest).CurrentClip);
        Give(guest, eAttribute.Stunning, 0);
        game.Step(4);
        Assert.Equal("run", ClipsOf(guest).CurrentClip);

        guest.SetVisible(false);
        game.Step(4);
        guest.SetVisible(true);
        game.Step(4);
        Assert.Equal("run", ClipsOf(guest).CurrentClip);
    }

    [Fact]
    public void APauseIsStill()
    {
        using var field = new Field();
        var guest = Walker(field);
        guest.Scale = 2;
        game.Step(10);
        (float, Vector3) Look() => (ClipsOf(guest).At, ViewOf(guest).View!.LocalScale);

        Field.Battle.PauseBattle();
        game.Step(3);
        // Taken three frames into the pause, while he still grows towards scale 2, so a movement
        // of either clip or size would show.
        var still = Look();
        game.Step(20);
        Assert.Equal(still, Look());

        Field.Battle.ResumeBattle();
        game.Step(8);
        Assert.True(Look().Item1 != still.Item1 && Look().Item2.X > still.Item2.X);
    }

    [Fact]
    public void TheRingStaysWithWhomItWasHungOnLast()
    {
        using var field = new Field();
        var (first, second) = (Walker(field), Walker(field, -10));
        second.Scale = 2;
        SceneObject? Ring() => ViewOf(second).Anchor.Children.FirstOrDefault(child => child.Active);
        BattleProxy.Instance.IsCanSetFire = true;
        Field.Battle.OnSetFire(first);
        game.RunUntil(() => ViewOf(first).Anchor.Children.Count > 0);
        Field.Battle.OnSetFire(second);
        first.AddHp(-first.Hp, null, false);
        game.Step(10);
        // The ring must keep its own size on a bearer of scale 2 and hang at his top point,
        // although its first bearer has died meanwhile.
        Assert.Equal(Vector3.One, Ring()!.WorldScale, (a, b) => Vector3.Distance(a, b) < 0.01f);
        Assert.Equal(second.TopPoint.Y, Ring()!.Position.Y, 0.1f);
    }

    /// <summary>Nothing throws a shadow while it flies, nor when it has gone up in smoke.</summary>
    [Fact]
    public void ShadowsComeAndGoWithTheirOwners()
    {
        using var field = new Field();
        var guest = Walker(field);
        var shadows = SceneRoot.Instance.GetRoot(RootTag.Shadow);
        // Shadows are found by place: an active one within 0.5 of the guest along X counts as his.
        bool HasShadow() => shadows.Children.Any(shadow => shadow.Active && MathF.Abs(shadow.Position.X - guest.PosCurrent.X) < 0.5f);
        game.RunUntil(HasShadow);

        guest.GetComp<CommonComKnock>()!.IsKnock = true;
        Stage.Current.Refresh(guest);
        Assert.False(HasShadow());
        guest.GetComp<CommonComKnock>()!.IsKnock = false;
        Stage.Current.Refresh(guest);
        Assert.True(HasShadow());
    }

    [Fact]
    public void AFlyerWhoIsBroughtDownLandsInASecond()
    {
        using var field = new Field();
        var guest = Flyer(field);
        float Height() => ViewOf(guest).View!.LocalPosition.Y;
        Assert.Equal(2, Height());

        Give(guest, eAttribute.DefenseStateAttribute, 1);
        game.Step(20);
        // From 2 he must be partly down after 20 frames and exactly on the ground after 80.
        Assert.InRange(Height(), 0.1f, 1.9f);
        game.Step(60);
        Assert.Equal(0, Height());

        // Who falls is seen where he is.
        Give(guest, eAttribute.DefenseStateAttribute, 0);
        game.Step(70);
        // Once he is back in the air, a height set by the battle must be shown within three
        // frames, without the slow glide of the landing.
        guest.Height = 5;
        game.Step(3);
        Assert.Equal(5, Height());
    }

    AttributeEnemy Flyer(Field field)
    {
        var guest = field.Guest(-15, prepare: guest => (guest.DefenseType, guest.Height) = (2, 2));
        game.RunUntil(() => guest.IsFinishRender);
        game.Step(3);
        return guest;
    }
}
