/*
 * Plays battle effects in the running game and compares scene objects, materials and energy after
 * a counted number of frames. Tests that look at a model first run the game until it is finished,
 * as it is not there in the frame in which its entity is added. The battle, the pools and the
 * darkness are shared, so some tests repeat an effect or clear the battle halfway to see that
 * nothing is carried into the next use.
 */
namespace Brenk.Tests;

/// <summary>What flies, bursts and darkens in a battle.</summary>
[Collection(RunningGame.Collection)]
public class BattleEffectTests(RunningGame game)
{
    const int Trick = 10019;

    /// <summary>
    /// Counts active balls only, so one that rests in a pool is not taken for a flying one.
    /// </summary>
    static List<EnergyBallFx> Balls => SceneRoot.Instance.GetRoot(RootTag.Entity).GetAllInChildren<EnergyBallFx>(inactive: false);
    static int Flying => Balls.Count;

    [Fact]
    public void TheEnergyOfAKillArrivesOnce()
    {
        using var field = new Field();
        var (tower, guest) = (field.Tower(0, 4, Trick), field.Guest(-5));
        // The template has to be loaded beforehand, because the ball is looked for right after the
        // call, with no frame in between.
        game.RunUntil(() => GameMgr.Loader.Load("Battle/Pendant/EnenyFx.tmpl") != null);
        for (var ball = 1; ball <= 5; ball++)
        {
            Stage.Current.EnergyBall(guest, tower, 3);
            // Energy is booked on arrival, not on departure: while the third ball flies the tower
            // has 3 * 2 = 6, and 9 once it has landed.
            Assert.Equal((1, 3 * (ball - 1)), (Flying, tower.CurEnergy));
            Assert.Equal(ConstLayer.FxLayer, Balls[0].Owner.Layer);     // also one that has flown before
            game.RunUntil(() => Flying == 0);
            Assert.Equal(3 * ball, tower.CurEnergy);
        }

        // A battle that ends takes them along: the next tower may be the same object.
        Stage.Current.EnergyBall(guest, tower, 3);
        Field.Battle.Clear();
        var next = field.Tower(0, 4, Trick);
        game.Step(120);
        Assert.Equal((0, 0), (Flying, next.CurEnergy));
    }

    [Fact]
    public void CoinsFlyIntoThePurseAndAreUsedAgain()
    {
        using var field = new Field();
        var guest = field.Guest(0);
        var purse = new SceneObject("purse", FlyEffect.Instance.Rect) { Position = new Vector3(3, 2, 0) };
        game.Step();
        const string coin = "Battle/Pendant/coin.tmpl";
        // The second round would show a scale left over from the first flight.
        for (var i = 0; i < 2; i++)
        {
            Field.Battle.FlyEffectByID(guest.ID, coin, purse);
            SceneObject? thing = null;
            game.RunUntil(() => (thing = FlyEffect.Instance.Rect.Children.FirstOrDefault(child => child != purse)) != null);
            Assert.Equal(Vector3.One, thing!.LocalScale);
            var last = Vector3.Zero;
            game.RunUntil(() =>
            {
                // The place is noted only while the coin is active, so what remains is the last
                // spot where it was seen, whatever happens to it after its flight.
                if (thing.Active)
                    last = thing.Position;
                return !thing.Active;
            });
            Assert.Equal(0, Vector3.Distance(purse.Position, last), 0.1f);
        }

        Assert.True(ModelPoolMgr.Instance.ContainKey(coin));

        // They wait with the battle.
        Field.Battle.FlyEffectByID(guest.ID, coin, purse);
        game.RunUntil(() => Coin() is { Active: true });
        game.Step(25);
        Field.Battle.PauseBattle();
        // The pause gets two frames to take hold before the place is noted; the 90 frames after
        // that must not move the coin.
        game.Step(2);
        var place = Coin()!.Position;
        game.Step(90);
        Assert.Equal(place, Coin()!.Position);
        Field.Battle.ResumeBattle();
        game.RunUntil(() => Coin() is not { Active: true }, 60);
        purse.Destroy();

        // May give null or a coin that is switched off, so callers also have to ask whether it is
        // active.
        SceneObject? Coin() => FlyEffect.Instance.Rect.Children.FirstOrDefault(child => child != purse);
    }

    /// <summary>
    /// The larger of the two counts holds, and one frame more: with 3 and 0 the block is still
    /// there after 4 steps and gone after the fifth, with 2 it is gone after the fourth.
    /// </summary>
    [Theory]
    [InlineData(3, 0, 4)]
    [InlineData(3, 1, 4)]      // the longer one holds
    [InlineData(0, 2, 3)]
    public void TheDarknessBehindATrickGoesByItself(int frames, int more, int steps)
    {
        // The controller is shared, so what an earlier case left has to go first, or its count
        // could hold longer.
        BlackBlockController.Hide();
        BlackBlockController.Show(Vector3.Zero, frames, true, false);
        BlackBlockController.Show(Vector3.Zero, more, true, false);
        var block = BlackBlockController.Instance.Owner;
        game.Step(steps);
        Assert.True(block.Active);
        game.Step();
        Assert.False(block.Active);
    }

    [Fact]
    public void AnEffectHidesABodyAndGivesItBack()
    {
        using var field = new Field();
        var guest = field.Guest(-10);
        game.RunUntil(() => guest.IsFinishRender);
        var body = PveStage.Views.GetPointTransform(eHangingPoint.Turn, guest)!;
        // Half a second is about 30 frames at 60 a second: the body is still hidden after 2 and
        // back after 42.
        Stage.Current.Cover(guest, 501, 0.5f);
        game.Step(2);
        Assert.False(body.Active);
        game.Step(40);
        Assert.True(body.Active);

        // One that cannot be seen yet is covered when it can.
        guest.SetVisible(false);
        game.Step(2);
        Stage.Current.Cover(guest, 501, 0.5f);
        game.Step(2);
        guest.SetVisible(true);
        game.Step(3);
        Assert.False(body.Active);
        game.Step(40);
        Assert.True(body.Active);

        // Also when the model goes back to its pool meanwhile.
        Stage.Current.Cover(guest, 501, 5);
        game.Step(2);
        Field.Battle.Clear();
        game.Step(2);
        Assert.True(body.Active);
    }

    /// <summary>Buffs take turns this way, also on somebody who stands still.</summary>
    [Fact]
    public void AnEffectThatRestsCanBeHiddenAndShown()
    {
        const int atFeet = 999998;
        using var field = new Field();
        var tower = field.Tower(0, 4);
        game.RunUntil(() => tower.IsFinishRender);
        var effect = UtilEffect.CreateEffectForAttr(atFeet, tower)!;
        effect.SetAsNotDisapear();
        game.RunUntil(() => effect.IsFinishRender);
        game.Step(5);
        foreach (var isSeen in new[] { false, true })
        {
            effect.SetVisible(isSeen);
            game.Step(2);
            Assert.Equal(isSeen, PveStage.Views.SafeGetEntityBy(effect)!.Owner.Active);
        }
    }

    [Fact]
    public void ASlowedGuestKeepsItsTintThroughAHit()
    {
        using var field = new Field();
        var guest = field.Guest(-10);
        game.RunUntil(() => guest.IsFinishRender);
        var body = PveStage.Views.SafeGetEntityBy(guest)!.View!.GetInChildren<Renderer>(inactive: false)!;
        Color Blend() => body.Material.GetColor("_ColorBlend");

        var cold = new ShaderData { ColTo = new Color(0, 0, 1, 0.5f) };
        guest.ColorForce.Add(cold);
        // A change to ColorForce reaches the material with this command, so it is sent after
        // adding the colour and again after removing it.
        Facade.Command<AttributeBase>(ConstCtrl.BattleForceColor, guest);
        // The material gets half of the given alpha: 0.5 becomes 0.25.
        Assert.Equal((1, 0.25f), (Blend().B, Blend().A));

        Hit(guest);
        game.Step(2);
        Assert.True(Blend().R > 0.5f);
        game.Step(12);
        // The flash has run out and the tint is back by itself, without another command.
        Assert.Equal((0, 0.25f), (Blend().R, Blend().A));

        guest.ColorForce.Remove(cold);
        Facade.Command<AttributeBase>(ConstCtrl.BattleForceColor, guest);
        Assert.Equal(0, Blend().A);
    }

    /// <summary>Their faces have to be seen, too.</summary>
    [Fact]
    public void WhoeverIsHitAllTheTimeFlashesAndFlinchesNowAndThen()
    {
        using var field = new Field();
        var guest = field.Guest(-10);
        game.RunUntil(() => guest.IsFinishRender);
        var model = PveStage.Views.SafeGetEntityBy(guest)!.View!;
        var (body, look) = (model.GetInChildren<Renderer>(inactive: false)!, model.GetInChildren<UnitLook>(inactive: false)!.Owner);
        var (white, flat) = (0, 0);
        for (var frame = 0; frame < 60; frame++)
        {
            Hit(guest);
            game.Step(1);
            white += body.Material.GetColor("_ColorBlend").A > 0.1f ? 1 : 0;
            flat += look.LocalScale.Y < 0.9f ? 1 : 0;
        }

        // A flash that began anew with each of the 60 hits could stay white throughout and hide
        // the face. The upper bounds demand pauses, the lower ones that hits are still seen.
        Assert.InRange(white, 12, 36);
        Assert.InRange(flat, 6, 20);

        game.Step(20);
        Assert.Equal(Vector3.One, look.LocalScale);
    }

    /// <summary>
    /// DefaultHit is one object shared by all who are hit, so its colour is reset before the guest
    /// gets it; Flash then shows what ColorData holds.
    /// </summary>
    static void Hit(AttributeEntity guest)
    {
        ShaderData.DefaultHit.ResetHitColor();
        guest.ColorData = ShaderData.DefaultHit;
        Stage.Current.Flash(guest);
    }
}
