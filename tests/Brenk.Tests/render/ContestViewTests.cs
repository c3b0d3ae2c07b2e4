/*
 * Plays contests with a fixed seed and checks their pictures: models, shots, effects, camera,
 * clips and colours. Begin starts a contest and lets it fight by itself; the tests then step the
 * game up to the wanted moment and compare the battle's data with the views that PVPMotorBridging
 * keeps by ID. Battle, views, camera and clock outlive a test, so Dispose clears the battle,
 * restores the frame rate and leaves the screens. Two tests need no contest and work on a camera
 * or a bare model.
 */
namespace Brenk.Tests;

/// <summary>What is seen of a tea contest, and that it changes nothing in it.</summary>
[Collection(RunningGame.Collection)]
public sealed class ContestViewTests(RunningGame game) : IDisposable
{
    const int Foe = 2, Seed = 7, Missile = 30048;

    /// <summary>
    /// Read when the test object is made, before a contest can change it, so that Dispose can put
    /// it back.
    /// </summary>
    readonly int mFrameRate = ConstApp.FRAME_PER_SECOND;

    static PVPController Battle => PVPController.Instance;
    static PVPDatas Datas => Battle.DatasInstance;
    static SceneObject Eye => MainCamera.Instance.TSCamera;

    static List<PVPRenderPlayer> Generals
    {
        get
        {
            // Attackers come first and defenders last, so [0] and [^1] are foes as long as both
            // sides have someone. The list is built anew at each call. Waits ask for Count > 0
            // because TrueForAll also holds for an empty list.
            var views = new List<PVPRenderPlayer>();
            foreach (var general in Datas.AttackGenerals)
                views.Add(PVPMotorBridging.Views.GetGeneral(general.ID)!);
            foreach (var general in Datas.DefenseGenerals)
                views.Add(PVPMotorBridging.Views.GetGeneral(general.ID)!);
            return views;
        }
    }

    public void Dispose()
    {
        Battle.Clear();
        ConstApp.SetFps(mFrameRate);
        game.LeaveScreens();
    }

    static void Begin()
    {
        // The same tray, foe and seed each time, so that two runs can be compared.
        var tray = Host.Scripts!.Table("Trays")!.Get<LuaTable>(0)!.Get<LuaTable>("spirits");
        Host.Scripts.Call("Duel.Start", tray, Foe, null, Seed);
        Battle.SetAutoFight(true);
    }

    /// <summary>Nobody is in the picture any more, nor anything of his.</summary>
    static int CountLeft() => new[] { RootTag.Entity, RootTag.Effect, RootTag.Shadow }.Sum(tag => SceneRoot.Instance.GetRoot(tag).Children.Count(child => child.Active));

    [Fact]
    public void PicturesDecideNothing()
    {
        var seen = Play();
        var pictures = PVPRenderCtrl.Instance;
        // The second run goes through PVPNoBridging instead. The instance is static, so the
        // finally block restores it even when the hashes differ.
        PVPRenderCtrl.Instance = new PVPNoBridging();
        try
        {
            Assert.Equal(seen, Play());
        }
        finally
        {
            PVPRenderCtrl.Instance = pictures;
        }
    }

    List<long> Play()
    {
        var hashes = new List<long>();
        // Each hash the battle notes is kept in order. The two lists must agree in length and in
        // each entry, so a difference at a single moment is enough to fail.
        PVPController.HashNoted = (_, hash) => hashes.Add(hash);
        Begin();
        while (!Battle.IsEnd)
            game.Step();
        PVPController.HashNoted = null;
        return hashes;
    }

    /// <summary>It would be over before its file had been read.</summary>
    [Fact]
    public void TheFirstShotIsSeenFromItsFirstFrame()
    {
        // With the pool empty and loading slowed to 3, the model can't be there by chance from an
        // earlier test.
        ModelPoolMgr.Instance.Clear();
        Assets.LoadFrames = 3;
        Begin();
        PVPRenderBase? shot = null;
        game.RunUntil(() =>
        {
            for (var i = 0; i < Datas.Others.Count; i++)
            {
                if (Datas.Others.GetIndex(i) is PVPEntityBullet bullet)
                    shot = PVPMotorBridging.Views.Get(bullet.ID);
            }

            return shot != null;
        });
        Assets.LoadFrames = 1;
        Assert.NotNull(shot!.View);
    }

    /// <summary>Whoever shows off a skill and whom he meets stand out and go on; all others wait in the dark.</summary>
    [Fact]
    public void ATrickIsShownOffAndLeavesNothing()
    {
        Battle.Clear();
        game.Step(3);                   // what other tests have left goes first
        var left = CountLeft();
        Begin();
        var (place, zoom) = (Eye.Position, MainCamera.Instance.Camera.FieldOfView);
        game.RunUntil(() => PVPHalfPauseMgr.HalfPauseCount > 0, 2000);      // from the first picture on
        var lit = Generals.Where(view => view.IsLit).ToList();
        Assert.Contains(lit, view => PVPHalfPauseMgr.IsEntityHalfPausing(view.ComData));
        // Someone must be lit and someone dark, or the comparisons below would prove little.
        Assert.InRange(lit.Count, 1, Generals.Count - 1);
        Assert.All(Generals, view => Assert.Equal(view.IsLit, view.View!.Layer == ConstLayer.FxLayer));
        Assert.All(Generals, view => Assert.Equal(view.IsLit, view.View!.GetInChildren<Animator>(inactive: true)!.Enabled));

        // They stay lit until it is light again.
        game.RunUntil(() => !PVPHalfPauseMgr.IsAnyHalfPausingNow(), 2000);
        game.RunUntil(() => !PVPActiveSkillBgMgr.Instance.IsDark, 10);
        game.Step(2);
        Assert.All(Generals, view => Assert.True(!view.IsLit && view.View!.Layer != ConstLayer.FxLayer && view.View.GetInChildren<Animator>(inactive: true)!.Enabled));

        // The battle is left in the middle of the next one.
        game.RunUntil(() => PVPHalfPauseMgr.HalfPauseCount > 0, 2000);
        game.Step(3);
        // An effect added just before the end must go with the battle too. Camera place, angle,
        // clock and the count of active objects are then compared in one go.
        Stage.Current.Effect("Battle/Effect/gone.tmpl", Vector3.Zero, 60);
        Battle.Clear();
        game.Step(3);
        Assert.Equal((place, zoom, 1f, left), (Eye.Position, MainCamera.Instance.Camera.FieldOfView, Clock.Scale, CountLeft()));
    }

    /// <summary>A step that leads back also forgets the angle of the steps before it.</summary>
    [Fact]
    public void TheCameraWidensWhereItGoesBack()
    {
        var (camera, zoom) = (new SkillCamera(), MainCamera.Instance.Camera.FieldOfView);
        camera.Play([
            new CamEventConfig { Type = 2, FOV = zoom / 2 },
            new CamEventConfig { Type = 0, TargetType = 3 },
            new CamEventConfig { Type = 1, Interval = 0.1f },
            new CamEventConfig { Type = 2, Duration = 0.1f },
            new CamEventConfig { Type = 1, Interval = 1 },
        ], default);
        game.Step(5);
        Assert.True(MainCamera.Instance.Camera.FieldOfView < zoom);
        game.Step(20);
        // The fourth event names no angle, yet the camera must be back at zoom before GoBack is
        // called.
        Assert.Equal(zoom, MainCamera.Instance.Camera.FieldOfView, 0.01f);
        camera.GoBack();
    }

    [Fact]
    public void OthersHearOfEnergyAndOfAttacks()
    {
        var speeds = new Dictionary<int, float>();
        // Keyed by attacker, so repeated attacks by one general don't raise the count that the
        // wait below compares with the number of generals.
        void Hear(int key, EffectSpeedInfo info) => speeds[info.AttackerId] = info.speed;
        game.Run("EnergyChanges = 0 OnView('OnEnergyChange', function() EnergyChanges = EnergyChanges + 1 end)");
        Facade.AddViewListener<EffectSpeedInfo>(ConstView.UpdateEffectSpeed, Hear);
        Begin();
        game.RunUntil(() => Datas.EnergyForAtkSide > 1 && speeds.Count == Generals.Count);
        Facade.RemoveViewListener<EffectSpeedInfo>(ConstView.UpdateEffectSpeed, Hear);
        game.Run("assert(EnergyChanges > 1) OnView('OnEnergyChange', nil)");
        Assert.All(speeds.Values, speed => Assert.True(speed > 0));
    }

    /// <summary>Some models have a mark for each point of it.</summary>
    [Fact]
    public void OfTheMarksOfEnergyOneIsLit()
    {
        var (model, energy) = (new SceneObject("model"), 0f);
        for (var i = 1; i <= 5; i++)
            new SceneObject($"{i}", model).Add(new EnergyEffectCom { Index = i });
        // The points are read through the lambda, so setting energy before OnFrame is enough.
        var marks = new RenderCompSkillEnergy(model, () => energy);
        var lit = new List<string>();
        // 0 lights nothing, 2.6 lights mark 3 instead of 2, and 6 lies beyond the last mark, so
        // nothing is lit again.
        foreach (var points in new[] { 0, 1, 2.6f, 5, 6 })
        {
            energy = points;
            marks.OnFrame();
            lit.Add(string.Concat(model.Children.Where(mark => mark.Active).Select(mark => mark.Name)));
        }

        Assert.Equal(["", "1", "3", "5", ""], lit);
        model.Destroy();
    }

    /// <summary>A blow hits as soon as it begins, so whoever strikes must have gathered himself before.</summary>
    [Fact]
    public void ABlowIsSeenComing()
    {
        Begin();
        game.RunUntil(() => Generals.Count > 0 && Generals.TrueForAll(view => view.View != null));
        var views = Generals;
        var (clips, ready) = (views.ConvertAll(_ => ""), new int[views.Count]);
        var (blows, gathered, longest) = (0, 0, 0);
        for (var frame = 0; frame < 300; frame++)
        {
            game.Step();
            for (var i = 0; i < views.Count; i++)
            {
                // While anyone shows off a skill the frame is left out, and the clip and count
                // from before the pause stay as they are.
                if (views[i].View is not { } body || PVPHalfPauseMgr.IsAnyHalfPausingNow())
                    continue;

                var clip = body.GetInChildren<Animator>(inactive: true)!.CurrentClip ?? "";
                // A blow counts once, in the frame where its clip begins, and as gathered if the
                // clip noted before was ready. An attack_01 that follows straight on another is
                // not seen as new.
                if (clip == "attack_01" && clips[i] != clip)
                    (blows, gathered) = (blows + 1, gathered + (clips[i] == "ready" ? 1 : 0));
                ready[i] = clip == "ready" ? ready[i] + 1 : 0;
                longest = Math.Max(longest, ready[i]);
                clips[i] = clip;
            }
        }

        // With 6 generals and 40 blows, at least 34 must have been gathered, which allows one
        // exception per general. The floor of 20 keeps a run with hardly any blows from passing.
        Assert.InRange(gathered, Math.Max(20, blows - views.Count), blows);     // the first blow comes when he does
        Assert.InRange(longest, 3, 10);
    }

    /// <summary>Also when the battle stops at that moment.</summary>
    [Fact]
    public void WhoeverIsHitIsWhiteOnlyForAMoment()
    {
        // A view without model or renderer gives null, which fails the pattern and so counts as
        // not white.
        static bool IsWhite(PVPRenderPlayer view) =>
            view.View?.GetInChildren<Renderer>(inactive: false)?.Material.GetColor("_ColorBlend") is { A: > 0.5f, R: > 0.9f };

        Begin();
        game.RunUntil(() => Generals.Exists(IsWhite), 600);
        // The battle stops while someone is white; the colour must be gone after six frames
        // although the battle stands.
        Battle.Pause();
        game.Step(6);
        Assert.DoesNotContain(Generals, IsWhite);
        Battle.Resume();
    }

    /// <summary>As a lid he is somebody else for a while; paused, nobody moves.</summary>
    [Fact]
    public void AnotherShapeAndAPauseEndAsTheyBegan()
    {
        Begin();
        game.RunUntil(() => Generals.Count > 0 && Generals.TrueForAll(view => view.View != null));
        var view = Generals[0];
        var own = view.View!;
        view.ComData.HandleRenderEvent(ConstRenderEvent.OnChangeShape, new RenderEventChangeShapeData("1004"));
        // Waits for another object to take the model's place instead of trusting in a number of
        // steps.
        game.RunUntil(() => view.View != own);
        Assert.Equal(1, view.View!.LocalScale.X, 0.001f);
        Battle.Pause();
        game.Step(2);
        Assert.False(view.View!.GetInChildren<Animator>(inactive: true)!.Enabled);
        Battle.Resume();
        view.ComData.HandleRenderEvent(ConstRenderEvent.RecoverShape, null);
        game.Step(2);
        // His own model was set aside, not destroyed: the very same object returns, with its clips
        // running although a pause lay between.
        Assert.True(view.View == own && own.Active && own.GetInChildren<Animator>(inactive: true)!.Enabled);
    }

    /// <summary>Two buffs change him. The first is obeyed as long as it works, then the second.</summary>
    [Fact]
    public void HeIsHimselfAgainWhenNobodyWantsAnotherShape()
    {
        Begin();
        game.RunUntil(() => Generals.Count > 0 && Generals.TrueForAll(view => view.View != null));
        var view = Generals[0];
        var own = view.View!;
        // Both wishes stand at once, each under its buff. When the first is taken back the second
        // takes over, and only after that does his own model return, at once and without a step.
        Want("first", "1004");
        Want("second", "1001");
        Assert.Equal("1004", Shape());
        view.ComData.HandleRenderEvent(ConstRenderEvent.RecoverShape, "first");
        Assert.Equal("1001", Shape());
        Assert.False(own.Active);
        view.ComData.HandleRenderEvent(ConstRenderEvent.RecoverShape, "second");
        Assert.Equal((own, true), (view.View, own.Active));

        void Want(string buff, string shape) => view.ComData.HandleRenderEvent(ConstRenderEvent.OnChangeShape, new RenderEventChangeShapeData(shape, buff));

        string Shape()
        {
            // Ten frames leave time for the change; the name is a path, whose last part without
            // its ending is the shape.
            game.Step(10);
            return Path.GetFileNameWithoutExtension(view.View!.Name);
        }
    }

    [Fact]
    public void AnEffectOfAStateLooksWhereHeLooks()
    {
        Begin();
        game.RunUntil(() => Generals.Count > 0 && Generals.TrueForAll(view => view.View != null));
        var view = Generals[0];
        // Tied to each state, the effect can appear whichever one he is in.
        foreach (var state in Enum.GetValues<eAnimationState>())
            Battle.AddAnimEffect(view.ComData.ID, (int)state, 501);
        SceneObject? effect = null;
        game.RunUntil(() => (effect = view.Owner.Children.FirstOrDefault(child => child.Active && child.Name.Contains("501"))) != null);
        game.Step();
        Assert.Equal(0, Angles.Difference(view.Owner.Euler.Y, effect!.Euler.Y), 0.1f);
    }

    [Fact]
    public void AMissileThatWaitsLooksAtItsTarget()
    {
        Begin();
        game.RunUntil(() => Generals.Count > 0 && Generals.TrueForAll(view => view.View != null));
        var (general, target) = (Generals[0].General, Generals[^1].General);
        var missile = PVPBulletUtil.CreateBullet(general, target.ID, Missile, general.NormalSkill!, ePVPBulletType.MissileAttack, 1, null, Datas, 0)!;
        missile.BulletData!.DelayFrames = 30;
        game.RunUntil(() => missile.BulletData.CurDelayFrames == 3);
        var way = PVPRenderCtrl.Instance.GetPoint(target.ID, (int)eHangingPoint.Hit) - missile.BaseData.Position;
        // The dot product of two unit vectors is 1 when they point the same way; 0.01 allows about
        // 8 degrees.
        Assert.Equal(1, Vector3.Dot(Vector3.Normalize(way), PVPMotorBridging.Views.Get(missile.ID)!.Owner.Forward), 0.01f);
    }

    /// <summary>The winners are seen, alive, until the next contest begins; the slow moment and the camera's turn towards the last one end by themselves.</summary>
    [Fact]
    public void TheWinnersStay()
    {
        Begin();
        game.RunUntil(() => Generals.Count > 0 && Generals.TrueForAll(view => view.View != null));
        var (turn, zoom) = (Eye.Rotation, MainCamera.Instance.Camera.FieldOfView);
        PVPRenderCtrl.Instance.ShowRedUIItem();
        game.RunUntil(() => Scenes.Find("red") != null);
        Battle.ShowLastFall(Generals[^1].ComData.ID);
        game.Step(8);
        Assert.Null(Scenes.Find("red"));
        // Eight frames in, time runs slower and the angle is narrower; 60 frames later both must
        // be exactly as before, and the camera's turn as well.
        Assert.True(Clock.Scale < 1 && MainCamera.Instance.Camera.FieldOfView < zoom);
        game.Step(60);
        Assert.Equal((turn, zoom, 1f), (Eye.Rotation, MainCamera.Instance.Camera.FieldOfView, Clock.Scale));

        Generals.ForEach(view => Battle.Cheer(view.ComData.ID));
        Battle.Skip();
        game.RunUntil(() => Datas.Status == BattleStatus.None, 3000);
        game.Step(3);
        Assert.InRange(Generals.Count, 1, 9);
        // No shot or other thing may keep a view once the contest is over.
        Assert.Equal(Generals.Count, PVPMotorBridging.Views.Count);
        Assert.All(Generals, view => Assert.True(view.View!.GetInChildren<Animator>(inactive: true) is { Enabled: true, CurrentClip: "cheer" }));

        Battle.Clear();
        Assert.Equal(0, PVPMotorBridging.Views.Count);
    }

    [Fact]
    public void NothingPilesUpFromContestToContest()
    {
        var left = new List<int>();
        for (var contest = 0; contest < 8; contest++)
        {
            Host.Scripts!.Call("Duel.Example");
            game.Step(400);
            Battle.Clear();
            game.Step(3);
            left.Add(CountAll(SceneRoot.Instance.Root));
        }

        Assert.Equal(0, PVPMotorBridging.Views.Count);
        // What is kept for reuse may grow during the first contests, so the eighth count is held
        // against the fourth, not against the first.
        Assert.InRange(left[^1], 0, left[3]);
    }

    /// <summary>With what waits for its next use.</summary>
    static int CountAll(SceneObject o) => 1 + o.Children.Sum(CountAll);
}
