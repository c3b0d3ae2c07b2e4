/*
 * Checks particles, trails and lines by counting and measuring the corners in the engine's last
 * frame. Effects are put ten units ahead of the camera, the engine is stepped, and the frame is
 * read. Studio.Step takes a number of frames, reckoned here as sixty to the second, Engine.Step
 * the length of one frame in seconds.
 */
namespace Motor.Tests;

public sealed class EffectsTests : IDisposable
{
    readonly Studio studio = new();

    public void Dispose() => studio.Dispose();

    [Fact]
    public void ParticlesBurstFlyAndEnd()
    {
        var sparks = Add(new ParticleSystem
        {
            Burst = 8, Delay = 0.1f, Life = new Vector2(0.5f, 0.5f), StartSpeed = new Vector2(4, 4), StartSize = new Vector2(0.2f, 0.2f)
        });
        studio.Step(4);
        Assert.Equal(0, Corners);

        // 34 frames are 0.567 s, so with the delay of 0.1 s the sparks are 0.467 s old, just
        // within their life, and have risen 4 * 0.467 = 1.87 units.
        studio.Step(30);
        Assert.Equal(8 * 4, Corners);
        Assert.InRange(sparks.Bounds.Center.Y, 1.5f, 2);
        Assert.True(studio.Frame.Shows(sparks.Owner) && sparks.IsPlaying);

        studio.Step(10);
        Assert.Equal((0, false), (Corners, sparks.IsPlaying));
    }

    [Fact]
    public void RateAndMaxHoldHoweverLongTheFrames()
    {
        var smoke = Add(new ParticleSystem { Rate = 30, Duration = 0.5f, Life = new Vector2(9, 9), Spread = 30, StartSpeed = Vector2.One });
        var few = Add(new ParticleSystem { Rate = 30, Loop = true, Max = 5, Life = new Vector2(9, 9) });
        // One long frame has to give the full number: 30 * 0.5 = 15 for smoke, which ends with its
        // duration, and for few 30 * 0.7 = 21, held at 5.
        Engine.Step(0.7f);
        Assert.Equal((15 + 5) * 4, Corners);

        (smoke.Speed, few.Speed) = (0, 0);
        var before = smoke.Bounds;
        studio.Step(10);
        Assert.Equal(before, smoke.Bounds);
    }

    [Theory]
    [InlineData(0.26f, 60)]
    [InlineData(1.7f, 60)]
    [InlineData(2.1f, 60)]
    [InlineData(2.1f, 30)]
    public void AGlowThatLivesAsLongAsItsLoopIsAlwaysThereOnce(float seconds, int rate)
    {
        Add(new ParticleSystem { Burst = 1, Loop = true, Duration = seconds, Life = new Vector2(seconds, seconds) });
        for (var i = 0; i < 600; i++)
        {
            Engine.Step(1f / rate);
            // The old glow must end in the very frame in which the next begins: a gap gives 0
            // corners, an overlap 8.
            Assert.Equal((i, 4), (i, Corners));
        }
    }

    [Fact]
    public void NearerParticlesKeepTheirPlaceAndSizeOnTheScreen()
    {
        var glow = Add(new ParticleSystem { Burst = 1 });
        glow.Owner.Position = new Vector3(1, 2, 10);
        studio.Step();
        var before = studio.Camera.ToScreen(studio.Frame.Vertices[2].Position);

        glow.Nearer = 1.5f;
        studio.Step();
        var after = studio.Camera.ToScreen(studio.Frame.Vertices[2].Position);

        // Corner 2 lies off the middle of the quad, so it keeps its place on the screen only if
        // the quad also shrinks as it comes nearer.
        Assert.Equal(0, Vector2.Distance(new Vector2(before.X, before.Y), new Vector2(after.X, after.Y)), 0.5f);
        Assert.Equal(1.5f, before.Z - after.Z, 0.1f);
    }

    [Fact]
    public void ATrailIsCutExactly()
    {
        var trail = new SceneObject("bullet") { Position = new Vector3(0, 0, 10) }.Add(new TrailRenderer { Seconds = 0.25f, Width = 0.5f });
        for (var i = 0; i < 60; i++)
        {
            trail.Owner.Position += new Vector3(6f / 60, 0, 0);
            studio.Step();
        }

        // Six units a second for a quarter of one.
        Assert.Equal((4.5f, 6f), (Left(), Right()), (a, b) => Math.Abs(a.Item1 - b.Item1) + Math.Abs(a.Item2 - b.Item2) < 0.01f);

        // Twenty frames at rest, 0.33 s, outlast the 0.25 s for which the trail is kept.
        studio.Step(20);
        Assert.Equal(0, Corners);

        float Left() => studio.Frame.Vertices.ToArray().Min(corner => corner.Position.X);
        float Right() => studio.Frame.Vertices.ToArray().Max(corner => corner.Position.X);
    }

    [Fact]
    public void ALineKeepsItsWidthRoundACorner()
    {
        var line = new SceneObject("line").Add(new LineRenderer { StartWidth = 2, EndWidth = 2 });
        line.SetPoints([new Vector3(-3, 0, 10), new Vector3(0, 0, 10), new Vector3(0, 3, 10)]);
        studio.Camera.Orthographic = true;
        studio.Step();

        // Corners 2 and 3 are the pair at the bend. They lie on the diagonal, 2.83 apart, which
        // keeps both arms 2 wide.
        var corner = studio.Frame.Vertices[2].Position - studio.Frame.Vertices[3].Position;
        Assert.Equal(new Vector3(2, 2, 0), Vector3.Abs(corner), (a, b) => Vector3.Distance(a, b) < 0.01f);
        Assert.Equal(4 * 3, studio.Frame.Indices.Length);
    }

    int Corners => studio.Frame.Vertices.Length;

    static ParticleSystem Add(ParticleSystem system) => new SceneObject("effect") { Position = new Vector3(0, 0, 10) }.Add(system);
}
