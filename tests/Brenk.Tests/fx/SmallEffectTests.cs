/*
 * Puts one small component at a time on a fresh object, runs a counted number of frames and
 * compares places, sizes and states with values worked out by hand. New gives a component an
 * object of its own, and fields set in the initialiser are there before it is added. Objects are
 * destroyed at the end so that they do not run on in the tests that follow.
 */
namespace Brenk.Tests;

/// <summary>The small behaviours that effects and screens are put together from.</summary>
[Collection(RunningGame.Collection)]
public class SmallEffectTests(RunningGame game)
{
    const float Tolerance = 0.001f;

    static T New<T>(T component) where T : Component => new SceneObject("thing").Add(component);

    [Fact]
    public void ATrailSmoothsWhatItRecords()
    {
        var blade = new SceneObject("blade");
        var (hilt, point) = (new SceneObject("hilt", blade), new SceneObject("point", blade) { LocalPosition = Vector3.UnitY });
        // The places below lie at least one unit apart, more than minVertexDistance, so each step
        // records one.
        var trail = blade.Add(new SfxTrail { baseGO = hilt, tipGO = point, minVertexDistance = 0.5f, maxAngle = 1, lifeTime = 0.5f });
        Vector3[] places = [new(1, 0, 0), new(2, 0, 0), new(3, 1, 0), new(3, 2, 0)];
        foreach (var place in places)
        {
            blade.Position = place;
            game.Step();
        }

        // 16 smoothed ones lead through the last three parts, with the recorded places among them.
        Assert.Equal(16, trail.Shown.Count);
        // Each part is cut into five, which makes 3 * 5 + 1 = 16 points and puts the recorded
        // places at 0, 5, 10 and 15.
        Assert.Equal(places, Enumerable.Range(0, 4).Select(i => trail.Shown[5 * i].basePosition));
        var ribbon = Scenes.Find("Trail")!.Get<MeshRenderer>()!.Mesh!;
        // The path climbs 2 and the blade is 1 long, which makes 3; the smoothed curve may swing a
        // little beyond that.
        Assert.InRange(ribbon.Bounds.Size.Y, 3, 3.5f);

        trail.emit = false;
        trail.autoDestruct = true;
        // Nothing new is recorded, and one second is longer than the lifeTime of 0.5, so the trail
        // runs empty and takes both blade and ribbon with it.
        game.Step(60);
        Assert.True(blade.IsDestroyed);
        Assert.Null(Scenes.Find("Trail"));
    }

    /// <summary>The face is what tells units apart, and nobody jumps round a corner.</summary>
    [Fact]
    public void AUnitShowsItsFaceAndTurnsInSeveralFrames()
    {
        var walker = new SceneObject("walker") { Euler = new Vector3(0, 90, 0) };
        var model = new SceneObject("model", walker).Add(new UnitLook { Shown = 0.6f }).Owner;
        float Seen() => MathF.Abs(Angles.Difference(180, model.Euler.Y));

        game.Step();
        // The walker looks 90 degrees away from 180, and Shown leaves 0.6 of that: 54.
        Assert.Equal(54, Seen(), Tolerance);

        walker.Euler = new Vector3(0, 180, 0);
        game.Step();
        // Some of the 54 degrees must be gone after one frame, but not all of them.
        Assert.InRange(Seen(), 30, 53);
        game.Step(30);
        Assert.Equal(0, Seen(), Tolerance);
        walker.Destroy();
    }

    [Fact]
    public void AModelGrowsStaysAndShrinks()
    {
        var scaler = New(new ModelScaler());
        float Size() => scaler.Owner.LocalScale.X;
        scaler.OnDoScale(1, 0, 0, 0.5f, 1.2f);
        game.Step(15);
        Assert.Equal(1.2f, Size(), Tolerance);
        game.Step(15);
        Assert.Equal(1.2f, Size(), Tolerance);
        game.RunUntil(() => !scaler.IsScaling);
        // Compared without tolerance: the size has to be set back exactly, or small errors would
        // add up over many turns.
        Assert.Equal(1, Size());
        scaler.Owner.Destroy();
    }

    [Theory]
    [InlineData(-2, true)]
    [InlineData(-1.2f, false)]
    public void WhatFallsBouncesUntilItIsSlow(float speed, bool bounces)
    {
        var drop = New(new DropItemEffect { initPos = Vector3.Zero });
        drop.Drop(Vector3.Zero, new Vector3(0, speed, 0));
        game.Step(6);
        // It starts on the ground, so being above it after 6 frames means that it bounced: a speed
        // of 2 is enough, 1.2 is not.
        Assert.Equal(bounces, drop.Owner.Position.Y > 0);
        game.Step(60);
        Assert.Equal(0, drop.Owner.Position.Y);
        drop.Owner.Destroy();
    }

    [Fact]
    public void PicturesOfATexturePlayOnceAndStayAtTheLast()
    {
        var wearer = new SceneObject("smoke");
        var renderer = wearer.Add(new MeshRenderer { Mesh = Mesh.Quad });
        var player = wearer.Add(new UvAnimator { tileX = 2, tileY = 2, delayTime = 0 });
        Vector2 Offset() => renderer.Material.GetTiling("_MainTex").Offset;
        game.Step();
        // Each picture covers half of the texture both ways. The first lies at (0, 0.5) and the
        // last at (0.5, 0), so the row at 0.5 is played before the row at 0.
        Assert.Equal(new Vector2(0, 0.5f), Offset());
        game.RunUntil(() => !player.isPlay);
        game.Step(30);
        Assert.Equal(new Vector2(0.5f, 0), Offset());
        wearer.Destroy();
    }

    [Fact]
    public void ThingsAppearAndGoInTheirTime()
    {
        var late = New(new Delay { delayTime = 0.2f }).Owner;
        var parts = new[] { new SceneObject("a"), new SceneObject("b") };
        var row = New(new EffectDelayActive()).Owner;
        // Switched off while the lists are set, because the delays start when it becomes active.
        row.Active = false;
        (row.Get<EffectDelayActive>()!.objs, row.Get<EffectDelayActive>()!.Delays) = (parts, [0, 0.5f]);
        row.Active = true;
        game.Step(2);
        Assert.Equal((false, true, false), (late.Active, parts[0].Active, parts[1].Active));

        // Also while the game stands still.
        Clock.Scale = 0;
        // EffectDelayActive goes by real time and shows "b" after its 0.5 seconds, while Delay
        // goes by game time and keeps waiting.
        game.Step(60);
        // Set back before the checks, so that a failing one does not leave the clock standing for
        // other tests.
        Clock.Scale = 1;
        Assert.Equal((false, true), (late.Active, parts[1].Active));
        game.Step(30);
        Assert.True(late.Active);
        foreach (var thing in new[] { late, row, parts[0], parts[1] })
            thing.Destroy();
    }

    [Fact]
    public void LinesGrowFromCornerToCorner()
    {
        Vector3[] corners = [Vector3.Zero, new(2, 0, 0), new(2, 2, 0)];
        var line = New(new LineRenderer());
        // Speed counts sides, not length: 1.5 of them in one frame are the whole first side and
        // half of the second.
        var drawing = line.Owner.Add(new TriangleAnimation { render = line, points = corners, Speed = Clock.TargetRate * 1.5f });
        Assert.False(line.Enabled);
        drawing.Replay();
        game.Step();
        Assert.True(line.Enabled);
        // The bounds include the thickness of the line, which is taken off to leave the height of
        // 1.
        Assert.Equal(1, line.Bounds.Size.Y - line.StartWidth, Tolerance);     // half of its second side
        line.Owner.Destroy();
    }
}
