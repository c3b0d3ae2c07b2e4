/*
 * Checks the lines drawn between entities: marks from towers, chain lightning, shared health and
 * the gate clock over a guest. A test sets up the link in the battle or builds the view object
 * directly, then runs the game until a line with the expected number of points appears or goes.
 * The views are loaded later and reused, so several tests check what happens when their owner ends
 * first.
 */
namespace Brenk.Tests;

/// <summary>Lines between those who have to do with each other.</summary>
[Collection(RunningGame.Collection)]
public sealed class LineTests(RunningGame game) : IDisposable
{
    readonly NightWatch mNight = new(game);

    public void Dispose() => mNight.Dispose();

    /// <summary>
    /// Null while the template is not in the scene or its line is hidden, so it serves both to wait
    /// for a line and to wait for its end.
    /// </summary>
    static LineRenderer? Line(string template) => Scenes.Find(template)?.GetInChildren<LineRenderer>(inactive: false);

    [Fact]
    public void ATowerIsJoinedWithWhomItHasMarkedForAWhile()
    {
        var (pot, guest) = (mNight.Tower(NightWatch.Pot), mNight.Guest());
        pot.LinkTarget(guest, BattleModel.Instance.Now + 30);
        game.RunUntil(() => Line("TargetLink") != null, 20);
        Assert.Equal(2, Line("TargetLink")!.Count);
        game.RunUntil(() => Line("TargetLink") == null, 60);

        // The mark would last 300 this time, so when the line goes soon after the guest's death,
        // it is the death that ends it.
        pot.LinkTarget(guest, BattleModel.Instance.Now + 300);
        game.RunUntil(() => Line("TargetLink") != null, 20);
        guest.AddHp(-guest.Hp, null, false);
        game.RunUntil(() => Line("TargetLink") == null, 10);
    }

    /// <summary>
    /// The points are the hits plus the tower, cut to the last three: 1 hit gives 2, 5 hits would
    /// give 6 but give 3, and without a hit there is no line at all.
    /// </summary>
    [Theory]
    [InlineData(0, 0)]
    [InlineData(1, 2)]      // the one who was hit, and the tower
    [InlineData(5, 3)]
    public void LightningJumpsAlongTheLastThree(int hits, int points)
    {
        var pot = mNight.Tower(NightWatch.Pot);
        var bullet = BattleFactory.Create<AttributeBounceBullet>();
        bullet.Source = pot;
        for (var i = 0; i < hits; i++)
            bullet.AttackedEntities.Add(mNight.Guest().ID);

        var chain = UIPoolableFactory.Get<LightningChain, LightningChainData>(new LightningChainData(new(bullet)));
        game.RunUntil(() => chain.IsCreated);
        game.Step(2);
        Assert.Equal(points, Line("LightningChain")!.Count);

        // The chain is not cut off at once but may fade, so its end is waited for.
        chain.DelayDispose();
        game.RunUntil(() => Line("LightningChain") == null, 40);
    }

    /// <summary>It may be gone before its lightning has been loaded.</summary>
    [Fact]
    public void ABulletThatGoesWithItsOnlyHitStillShowsIt()
    {
        var (pot, guest) = (mNight.Tower(NightWatch.Pot), mNight.Guest());
        // The bullet is given back before its lightning can be loaded, yet the line must still
        // show the tower and the one guest.
        End();
        game.RunUntil(() => Line("LightningChain") is { Count: 2 }, 30);
        game.RunUntil(() => Line("LightningChain") == null, 40);

        // Its view may stay for a moment. By then the bullet is another one.
        var last = BattleFactory.Create<AttributeBounceBullet>();
        var late = new BounceChain(last);
        BattleFactory.Dispose(last);
        // Takes bullets until the factory hands out the very instance given back above, now with a
        // new source and hit. The old chain still refers to it, and clearing that chain must not
        // draw the new bullet's line.
        while (Hit() != last) { }       // others wait for their next use before it
        late.Clear();
        BattleFactory.Dispose(last);
        game.Step(10);
        Assert.Null(Line("LightningChain"));

        // Not when it goes with the whole battle.
        BattleController.Instance.EndBattle();
        End();
        game.Step(10);
        Assert.Null(Line("LightningChain"));

        void End()
        {
            var bullet = Hit();
            // The chain is cleared before the bullet is given back, as it still needs the bullet's
            // source and hits.
            new BounceChain(bullet).Clear();
            BattleFactory.Dispose(bullet);
        }

        AttributeBounceBullet Hit()
        {
            var bullet = BattleFactory.Create<AttributeBounceBullet>();
            (bullet.Source, bullet.LinkBounceTarget) = (pot, true);
            // One hit, so the lightning has two points: the tower and this guest.
            bullet.AttackedEntities.Add(guest.ID);
            return bullet;
        }
    }

    [Fact]
    public void TwoWhoShareTheirHealthAreJoinedOnce()
    {
        var (first, second) = (mNight.Guest(), mNight.Guest());
        second.SetLifeLinkTarget(first);
        game.RunUntil(() => Line("TargetLink02") != null, 20);
        // Only one of the two was given the link, and exactly one active item may stand for the
        // pair.
        Assert.Single(SceneRoot.Instance.GetRoot(RootTag.Effect).Children, item => item is { Name: nameof(LifeLinkItem), Active: true });

        second.SetLifeLinkTarget(null);
        first.SetLifeLinkTarget(null);
        game.RunUntil(() => Line("TargetLink02") == null, 10);
    }

    [Fact]
    public void AGuestOnHisWayThroughAGateHasOneClock()
    {
        var guest = mNight.Guest();
        // Shown twice but hidden once: the second call must not leave another clock behind.
        for (var i = 0; i < 2; i++)
            Facade.Command<AttributeEntity>(ConstCtrl.BattleGateClockShow, guest);
        game.RunUntil(() => Scenes.Find("gate_clock") != null, 20);
        Facade.Command<AttributeEntity>(ConstCtrl.BattleGateClockHide, guest);
        Assert.Null(Scenes.Find("gate_clock"));
        // With no clock left, hiding again must simply pass.
        Facade.Command<AttributeEntity>(ConstCtrl.BattleGateClockHide, guest);

        // It does not outlast him either.
        Facade.Command<AttributeEntity>(ConstCtrl.BattleGateClockShow, guest);
        game.RunUntil(() => Scenes.Find("gate_clock") != null, 20);
        BattleController.Instance.DeleteEnity(guest);
        game.RunUntil(() => Scenes.Find("gate_clock") == null, 10);
    }

    [Fact]
    public void WhatWasMarkedOnceCanStillBeStruckByLightning()
    {
        var (pot, guest) = (mNight.Tower(NightWatch.Pot), mNight.Guest());
        pot.LinkTarget(guest, BattleModel.Instance.Now + 10);
        game.RunUntil(() => Line("TargetLink") != null, 20);
        game.RunUntil(() => Line("TargetLink") == null, 60);
        // Set directly, without an end time as LinkTarget takes. IsModify then makes the view look
        // at the change.
        pot.linkTarget = guest;
        pot.IsModify = true;
        game.RunUntil(() => Line("LightningLink") != null, 20);

        var link = Scenes.Find(nameof(LightningLink))!.Get<LightningLink>()!;
        link.DelayDispose();
        // The link is held for three times TargetRate after DelayDispose and only then given back.
        game.Step(3 * Clock.TargetRate);
        Assert.False(link.IsGivenBack);
        game.RunUntil(() => link.IsGivenBack, 10);
    }

    [Fact]
    public void ALineJoinsEntitiesOfAnyBattle()
    {
        var (from, to) = (new Stranger { Place = new Vector3(1, 0, 2), IsFinishRender = true }, new Stranger { IsFinishRender = true });
        // With int.MaxValue as its end the line does not run out during the test, so it is
        // disposed by hand.
        var link = UIPoolableFactory.Get<LinkTargetItem, LinkTargetData>(new LinkTargetData(new(from), new(to), int.MaxValue));
        game.RunUntil(() => Line("TargetLink") != null, 60);
        // The line's object stands at the place of the first of the two, here (1, 0, 2).
        Assert.Equal(from.Place, Scenes.Find("TargetLink")!.Position);
        link.Dispose();
    }

    /// <summary>Somebody who is neither guest nor tower.</summary>
    sealed class Stranger : AttributeBase
    {
        /// <summary>
        /// GetPoint returns this for each hanging point, so the end of the line is known exactly.
        /// </summary>
        public Vector3 Place { get; init; }
        public override eAnimationState AnimationState => eAnimationState.Idle;
        public override Vector3 GetPoint(eHangingPoint point) => Place;
    }
}
