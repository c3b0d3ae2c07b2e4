/*
 * Checks that what is drawn of a battle follows its rules and that the rules do not need the
 * drawing. A test opens a Field or a NightWatch, adds entities, waits for IsFinishRender because
 * models come some frames later, and compares an entity with its view through ViewOf. Models are
 * pooled across tests, so a test that needs a real load clears that path first. Play runs a whole
 * opening with and without pictures to compare the frames.
 */
using Brenk.Render;

namespace Brenk.Tests;

/// <summary>What is seen of those who fight the battle against guests.</summary>
[Collection(RunningGame.Collection)]
public class ViewTests(RunningGame game)
{
    const string Caterpillar = "Battle/Role/2001.tmpl", Beetle = "Battle/Role/2002.tmpl";

    /// <summary>
    /// Asked anew at each use, so that a test does not hold on to the data of an earlier battle.
    /// </summary>
    static BattleDatas Datas => BattleProxy.Instance.Datas;
    static EntityBattle? ViewOf(AttributeEntity entity) => PveStage.Views.SafeGetEntityBy(entity);

    /// <summary>What is switched off waits for its next use.</summary>
    static IEnumerable<string> Shown(SceneObject holder) => holder.Children.Where(child => child.Active).SelectMany(child => Shown(child).Prepend(child.FullPath));
    /// <summary>
    /// One text of the active paths under the four roots. Two of them can be compared to see
    /// whether something was left behind.
    /// </summary>
    static string OnField() => string.Join('\n', new[] { RootTag.Entity, RootTag.Effect, RootTag.Shadow, RootTag.Pandant }.SelectMany(tag => Shown(SceneRoot.Instance.GetRoot(tag))));

    /// <summary>The rules know nothing of models: he walks, is hit and dies. He can be tapped, too.</summary>
    [Fact]
    public void AGuestWithoutAModelStillPlays()
    {
        using var field = new Field();
        var guest = field.Guest(-10, "Battle/Role/none.tmpl");
        guest.SetMoveSpeed(3);
        game.Step(30);
        // Falls from a height of 9 straight through his place, so he has to have a collider even
        // without a model.
        var above = new Ray(guest.PosCurrent with { Y = 9 }, -Vector3.UnitY);
        Assert.True(ViewOf(guest) is EntityPlayer view && view.IsRayHitCollider(above));
        Assert.True(guest.PosCurrent.X > -10);
        // With no model there is no hanging point either, and his own position is the answer.
        Assert.Equal(guest.PosCurrent, Stage.Current.Point(guest, eHangingPoint.Hit));
        // These three would work on a model. They only have to return without an exception.
        Stage.Current.ChangeShape(guest, 2002);
        Stage.Current.Flash(guest);
        Stage.Current.HitStop(guest, 3, 0.5f);

        // Scripts may give him another number.
        var seen = ViewOf(guest);
        guest.SetGeneralId(190_000);
        Assert.Same(seen, ViewOf(guest));
        guest.AddHp(-guest.Hp, null, false);
        // Looked for under the new number, which is the one he dies with.
        game.RunUntil(() => Datas.GetEntity(190_000) == null);
        Assert.False(seen.IsAlive());
    }

    /// <summary>After the blow there are buffs to give, energy to carry and others to hit.</summary>
    [Fact]
    public void ABlowThatCannotBeShownStillStrikes()
    {
        using var field = new Field();
        using var log = new LogLines();
        // None of the three calls may throw, since the blow goes on after them. The failure is
        // logged once and not three times.
        for (var i = 0; i < 3; i++)
            Stage.Current.Effect(null!, default, 1);
        Assert.Single(log.Lines, line => line.Contains(nameof(ArgumentNullException)));
    }

    [Fact]
    public void WhoDiesBeforeHisModelHasComeLeavesNothing()
    {
        using var field = new Field();
        // Without this the model could come from the pool at once, and there would be no time in
        // which to die before it.
        ModelPoolMgr.Instance.Clear(Beetle);
        game.Step(5);
        var before = OnField();
        var guest = field.Guest(0, Beetle);
        // No step since he was added, so his model is still on its way.
        Field.Battle.DeleteEnity(guest);
        // Waits until no model is being loaded, so that a late arrival has had its chance to
        // appear. Neither the field nor the pool may then hold it.
        game.RunUntil(() => UtilClick.LoadModel == 0);
        game.Step(5);
        Assert.Equal((before, false), (OnField(), ModelPoolMgr.Instance.ContainKey(Beetle)));
    }

    /// <summary>It is there and can be tapped, only without what is missing.</summary>
    [Fact]
    public void ATowerStandsWithoutAPartThatCannotBeLoaded()
    {
        using var field = new Field();
        var tower = Field.Battle.GetTower(1001, 0, 0, 3, eAttackDamageType.PhysicalAttack);
        tower.ViewAssetPath = "Battle/Constellation/1001.tmpl";
        tower.AddWeapon("0", "Battle/Constellation/none.tmpl");
        Field.Battle.AddEntity(tower);
        // The wait itself is the check: the tower has to be finished although its weapon does not
        // come.
        game.RunUntil(() => tower.IsFinishRender);
    }

    /// <summary>The old one waits until the new one is there. Once he is sold, nothing of him stays.</summary>
    [Fact]
    public void AStandIsNotEmptyWhileItsTowerIsRenewed()
    {
        using var field = new Field();
        var tower = field.Tower(0, 3);
        game.RunUntil(() => tower.IsFinishRender);
        // Both happen in one frame and on the same stand. The loop looks before it steps, so the
        // very frame of the change is checked too.
        Field.Battle.DeleteEnity(tower);
        tower = field.Tower(0, 3);
        for (var i = 0; i < 10; i++)
        {
            Assert.Contains("1001_fbx", OnField());
            game.Step();
        }

        Field.Battle.DeleteEnity(tower);
        game.Step(10);
        Assert.DoesNotContain("1001_fbx", OnField());
    }

    [Fact]
    public void AWeaponAndADecorationShareAPoint()
    {
        var loader = new ComModelResLoader(eModelShaderType.NULL);
        loader.AddBaseAssets("Battle/Constellation/1001.tmpl", Vector3.Zero);
        loader.AddWeapon("6", "Battle/Deco/saucer2.tmpl");
        // The second weapon at point "6" takes the place of the first, while the decoration there
        // stands beside it. That leaves saucer3 as the weapon and saucer2 as the decoration.
        loader.AddWeapon("6", "Battle/Deco/saucer3.tmpl");
        loader.AddDecoration("6", "Battle/Deco/saucer2.tmpl");
        SceneObject? turn = null;
        // The body is there only after loading, so the callback hands out the node, and the wait
        // below ends with it.
        loader.Callback = body => turn = body.Find("turn");
        loader.StartLoad();
        game.RunUntil(() => turn != null);
        Assert.Equal(["saucer3", "saucer2"], turn!.Children.Select(part => Path.GetFileNameWithoutExtension(part.Name)).Where(name => name.StartsWith("saucer")));
        loader.Clear();
    }

    [Fact]
    public void WhatStandsStillCanBeHidden()
    {
        using var field = new Field();
        var goal = BattleProxy.Instance.Datas.EndPointsMgr.EndPointList[0];
        game.RunUntil(() => goal.IsFinishRender);
        foreach (var isShown in new[] { false, true })
        {
            // Ten quiet steps first, so that the change meets an entity at which nothing else is
            // happening.
            game.Step(10);
            goal.SetVisible(isShown);
            game.Step(4);
            Assert.Equal(isShown, ViewOf(goal)!.Owner.Active);
        }
    }

    /// <summary>Whoever gets a model next finds it as it was made, whatever has just been done with it.</summary>
    [Fact]
    public void AModelGoesBackAsItWasMade()
    {
        using var field = new Field();
        // Makes sure that the model is newly loaded and carries nothing from an earlier test.
        ModelPoolMgr.Instance.Clear(Caterpillar);
        // He is hidden while his model loads, so that state is part of what has to be undone as
        // well.
        var guest = field.Guest(-10, prepare: guest => guest.SetVisible(false));
        game.RunUntil(() => guest.IsFinishRender);
        guest.SetVisible(true);
        // Taken before the changes below, as the layer it has to come back to.
        var (model, layer) = (ViewOf(guest)!.View!, ViewOf(guest)!.View!.Layer);
        guest.Height = 3;
        guest.Scale = 2;
        guest.IsInvisible = true;
        game.Step(3);
        // Shows that the invisibility has reached the material. Otherwise the 1 at the end would
        // prove nothing.
        Assert.Equal(0.5f, Opacity());
        ViewOf(guest)!.SetLayer(ConstLayer.FxLayer);
        // The layer is changed past the view as well, so the way back cannot rely on what the view
        // remembers.
        ViewOf(guest)!.Owner.SetLayers(ConstLayer.FxLayer);
        Field.Battle.DeleteEnity(guest);

        var next = field.Guest(0);
        game.RunUntil(() => next.IsFinishRender);
        // The pool has to hand out the very same model, or the values below would belong to
        // another one.
        Assert.Same(model, ViewOf(next)!.View);
        game.Step(40);
        Assert.Equal((Vector3.Zero, Vector3.One, layer, 1), (model.LocalPosition, model.LocalScale, model.Layer, Opacity()));

        float Opacity() => model.GetInChildren<Renderer>(inactive: false)!.Material.GetFloat("_Alpha");
    }

    [Fact]
    public void AnEffectIsAsFastAsItsUse()
    {
        var effect = new SceneObject("effect");
        var particles = effect.Add<ParticleSystem>();
        particles.Speed = 0.5f;
        var speeds = new List<float>();
        foreach (var speed in new[] { 1, 3, 1 })
        {
            var use = new RenderCompEffectSpeed(effect);
            use.SetSpeed(speed);
            speeds.Add(particles.Speed);
            use.Clear();
        }

        // The speed is set and not multiplied: 1 gives 1 although the particles had 0.5. The last
        // 1 shows that the 3 before it was not kept.
        Assert.Equal([1, 3, 1], speeds);
        effect.Destroy();
    }

    [Fact]
    public void AnEffectThatHangsOnAGuestLooksWhereHeLooks()
    {
        using var field = new Field();
        var guest = field.Guest(-10, prepare: guest => guest.SetMoveSpeed(3));
        var effect = BattleFactory.Create<AttributeEffect>();
        effect.InitAttri(0);
        effect.ViewAssetPath = "Battle/Effect/501.tmpl";
        (effect.chaseType, effect.ChaseTarget) = (eEffectChaseType.ChaseHitFollowDir, guest);
        Field.Battle.AddEntity(effect);
        game.RunUntil(() => guest.IsFinishRender && effect.IsFinishRender);
        game.Step(5);
        // He walks towards greater x, which is a turn of 90 about the y axis.
        Assert.Equal(90, ViewOf(effect)!.View!.LocalEuler.Y, 0.1f);
    }

    [Fact]
    public void APlaceThatFadesLeavesItsEffectAsItWas()
    {
        using var field = new Field();
        var tints = new List<float>();
        // The same effect three times. Five steps after it is ready, the one that fades over 13
        // frames is still on its way, so its alpha differs. The third has to equal the first, even
        // if it is given the model that was fading.
        foreach (var frames in new[] { 0, 13, 0 })
        {
            var place = BattleFactory.Create<AttributeAffect>();
            place.InitAttri(0);
            place.ViewAssetPath = "Battle/Effect/501.tmpl";
            place.fadeInFrame = frames;
            Field.Battle.AddEntity(place);
            game.RunUntil(() => place.IsFinishRender);
            game.Step(5);
            tints.Add(ViewOf(place)!.View!.GetInChildren<Renderer>(inactive: false)!.Material.GetColor("_TintColor").A);
            Field.Battle.DeleteEnity(place);
        }

        Assert.Equal(tints[0], tints[2]);
        Assert.NotEqual(tints[0], tints[1]);
    }

    /// <summary>Scripts may hold the night by speed 0, and go on calling helpers.</summary>
    [Fact]
    public void AHelperLandsWhileTheNightIsHeld()
    {
        using var night = new NightWatch(game);
        NightWatch.Proxy.SetSpeed(0);
        // He is placed while the rules stand still and goes on from there once the speed is 1
        // again. His view has to arrive exactly where the rules have him.
        game.Run($"Battle.Place({NightWatch.Pot}, 1, 1, 1)");
        NightWatch.Proxy.SetSpeed(1);
        game.Step(60);
        var tower = Datas.Towers.GetIndex(0);
        Assert.Equal(tower.PosCurrent, ViewOf(tower)!.Owner.Position);
    }

    [Fact]
    public void WhoeverWasASheepIsHimselfAgainInHisOwnSize()
    {
        using var field = new Field();
        var guest = field.Guest(-10, prepare: guest => guest.Scale = 1.5f);
        game.RunUntil(() => guest.IsFinishRender);
        var (view, own) = (ViewOf(guest)!, ViewOf(guest)!.View!);
        var sheep = guest.CheckAndAddComp<ComSheep>();
        sheep.InitSheepData(2002, 1, false, 0, 0, 3);
        sheep.TurnSheep(guest);
        // His own model stays in view until the sheep has been loaded.
        game.RunUntil(() => view.View != own);
        // The sheep has the 3 of its data and not 3 times the guest's 1.5.
        Assert.Equal(3, view.View!.LocalScale.X);
        sheep.RestoreShape(guest);
        // Read right after the call: his own model was kept, so there is nothing to wait for.
        Assert.Equal((own, 1.5f), (view.View, own.LocalScale.X));
    }

    [Fact]
    public void AGuestHasOneShapeAtATime()
    {
        using var field = new Field();
        ModelPoolMgr.Instance.Clear(Beetle);
        var guest = field.Guest(-10);
        game.RunUntil(() => guest.IsFinishRender);
        var (view, own) = (ViewOf(guest)!, ViewOf(guest)!.View!);

        Stage.Current.ChangeShape(guest, 2002);
        game.RunUntil(() => view.View != own);
        var other = view.View!;
        game.Step(3);
        // His own model is switched off and not given away, as he will need it again.
        Assert.Equal((false, true), (own.Active, other.Active));

        // A trick lights it as it is seen.
        view.SetLayer(ConstLayer.FxLayer);
        // The layer goes to the shape that is seen. The hidden one is left alone.
        Assert.Equal((ConstLayer.FxLayer, false), (other.Layer, own.Layer == ConstLayer.FxLayer));
        view.RestoreLayer();

        // A faster battle and a changed guest, so that the borrowed shape has something to lose
        // when it is put away.
        BattleProxy.Instance.SetSpeed(3);
        guest.IsModify = true;
        game.Step(3);
        Stage.Current.ChangeShape(guest, null);
        game.Step(3);
        Assert.Equal((true, false), (own.Active, other.Active));
        // The shape that was put away plays at 1 again although the battle still runs at 3.
        // Whoever gets it next must not inherit the haste.
        Assert.Equal(1, other.GetInChildren<Animator>(inactive: true)!.Speed);
        BattleProxy.Instance.SetSpeed(1);
    }

    [Fact]
    public void NothingPilesUpFromBattleToBattle()
    {
        var left = new List<string>();
        for (var night = 0; night < 20; night++)
        {
            using (var field = new Field())
            {
                var tower = field.Tower(0, 3, 10019);
                var guests = new[] { field.Guest(-6), field.Guest(-3), field.Guest(0, Beetle) };
                game.RunUntil(() => tower.IsFinishRender && guests.All(guest => guest.IsFinishRender));
                // A fire and a death shortly before the end, so that the night closes with effects
                // still under way.
                Field.Battle.OnSetFire(guests[0]);
                guests[1].AddHp(-guests[1].Hp, null, false);
                game.Step(20);
            }

            // The field is already disposed here. Five steps are left for what is removed later.
            game.Step(5);
            Assert.Empty(PveStage.Views.GetAllRenderBattles);
            left.Add(OnField());
        }

        // The third night is the measure, which leaves the first two to fill what is kept for
        // reuse. From there on 17 more nights may add nothing.
        Assert.Equal(left[2], left[^1]);
    }

    /// <summary>For the rules it is enough to be near.</summary>
    [Fact]
    public void AShotIsSeenToReachWhomItHits()
    {
        using var night = new NightWatch(game);
        night.Tower(NightWatch.Pot);
        var guest = night.Guest();
        // If no bullet is seen at all, this value stays and the range check fails.
        var missed = float.MaxValue;
        game.RunUntil(() =>
        {
            for (var i = 0; i < Datas.Effects.Count; i++)
            {
                // Overwritten at each poll, so what remains is the distance at the last sight of a
                // bullet before the guest lost health.
                if (Datas.Effects.GetIndex(i) is AttributeBullet bullet && ViewOf(bullet) is { } shot)
                    missed = Vector3.Distance(shot.Owner.Position, guest.HitPoint);
            }

            return guest.Hp < guest.MaxHp;
        });
        Assert.InRange(missed, 0, 0.2f);
    }

    /// <summary>Pictures decide nothing.</summary>
    [Fact]
    public void TheFirstShotFallsInTheSameFrameWithAndWithoutPictures()
    {
        // Its result is dropped: loading must not lie within the run that is compared.
        Play();                         // loads the models
        var drawn = Play();
        var stage = Stage.Current;
        // A bare Stage takes the place of the one that draws. It is static, so the old one has to
        // come back even when the assert fails.
        Stage.Current = new Stage();
        try
        {
            Assert.Equal(drawn, Play());
        }
        finally
        {
            Stage.Current = stage;
        }

        // A shot of 0 would mean that no bullet was noticed, and the two runs could then agree for
        // no reason.
        Assert.InRange(drawn.Shot, 1, drawn.Hit);
    }

    (int Shot, int Hit) Play()
    {
        game.Run("Battle.Start(Maps[1])");
        // The same seed in each run, set before the first step. Without it chance alone could make
        // the frames differ.
        UtilBattle.Random.SetSeed(1);
        var shot = 0;
        game.RunUntil(() =>
        {
            // 0 stands for "not yet", so only the first bullet sets the frame. The search goes on
            // until a guest has lost health, which gives the second number.
            if (shot == 0 && Enumerable.Range(0, Datas.Effects.Count).Any(i => Datas.Effects.GetIndex(i) is AttributeBullet))
                shot = BattleModel.Instance.Now;
            return Enumerable.Range(0, Datas.Attacks.Count).Any(i => Datas.Attacks.GetIndex(i).Hp < Datas.Attacks.GetIndex(i).MaxHp);
        }, 3000);
        var hit = BattleModel.Instance.Now;
        BattleController.Instance.Clear();
        ConstApp.SetFps(60);
        game.Step();
        return (shot, hit);
    }
}
