/*
 * Checks Between, which mixes the last two frames into a picture that lies between them, so that
 * movement looks smooth. Each test steps the Studio, changes the scene, steps again and asks Mix
 * for a share: 0 is the earlier frame, 1 the later. Things are then looked up by name in the draw
 * list. The tests settle what glides, what jumps at once, and what follows the pointer instead.
 */
namespace Motor.Tests;

public sealed class BetweenTests : IDisposable
{
    readonly Studio studio = new();
    readonly Between between = new();

    public void Dispose() => studio.Dispose();

    [Fact]
    public void ThingsAreOnTheirWay()
    {
        var (guest, wing) = (AddModel("guest", new(0, 0, 10)), AddModel("wing", new(3, 0, 10)));
        var line = new SceneObject("line").Add(new LineRenderer());
        line.SetPoints([new(0, 0, 10), new(2, 0, 10)]);
        studio.Step();
        guest.Position += new Vector3(1, 0, 0);
        wing.Turn(new Vector3(0, 0, 90));
        line.SetPoints([new(0, 0, 10), new(1, 0, 10)]);
        studio.Step();

        var picture = Mix(0.25f);
        Assert.Equal(new Vector3(0.25f, 0, 10), PlaceOf("guest", picture).Translation);
        // Mixing the matrices number by number would shrink the wing: a quarter of the way into a
        // turn of 90 degrees its axis would have a length of about 0.79. It has to stay 1.
        Assert.Equal(1, PlaceOf("wing", picture).X.Length(), 1e-5f);
        // The line's far end goes from 2 to 1, and a quarter of that way is 1.75. Its own vertices
        // are mixed, not only its place.
        Assert.Equal([0, 0, 1.75f, 1.75f], picture.Vertices.ToArray().Select(corner => corner.Position.X));
        // Mix must leave the frame it reads unchanged, so there the guest is still at its final
        // place.
        Assert.Equal(new Vector3(1, 0, 10), PlaceOf("guest", studio.Frame).Translation);
    }

    /// <summary>From a pool, out of the dark, or simply too far: none of them streaks over the picture.</summary>
    [Fact]
    public void WhatAppearsIsInItsPlaceAtOnce()
    {
        var things = new[] { "pool", "hidden", "leap" }.Select(name => AddModel(name, new(0, 0, 10))).ToArray();
        things[1].Active = false;
        studio.Step();
        // Off and on again with no step between, so both frames contain the object. Still it must
        // not glide from its old place, as it stands for a new thing.
        things[0].Active = false;
        things[0].Active = things[1].Active = true;
        things[0].Position = things[1].Position = new Vector3(1, 0, 10);
        things[2].Position = new Vector3(4, 0, 10);
        studio.Step();

        var picture = Mix(0.5f);
        Assert.Equal([1, 1, 4], things.Select(thing => PlaceOf(thing.Name, picture).Translation.X));
    }

    /// <summary>A coin that flies off, a camera that follows a blow: each frame it goes somewhat further.</summary>
    [Fact]
    public void WhatGetsFastIsStillOnItsWay()
    {
        var coin = AddModel("coin", new(0, 0, 10));
        studio.Step();
        for (var way = 1; way < 10; way++)
        {
            // The later steps are longer than the 4 units that count as a leap for a thing at
            // rest. They still glide, because the step before was nearly as long.
            coin.Position += new Vector3(way, 0, 0);
            studio.Camera.Owner.Position = coin.Position - new Vector3(0, 0, 10);
            studio.Step();
            var picture = Mix(0.5f);
            // The inverse of a view matrix holds the camera's place in its translation.
            Matrix4x4.Invert(picture.Passes[0].View, out var eye);
            Assert.Equal((coin.Position.X - way / 2f, coin.Position.X - way / 2f), (PlaceOf("coin", picture).Translation.X, eye.Translation.X));
        }
    }

    /// <summary>Particles have no names: when the oldest ends, the others would take each other's places.</summary>
    [Fact]
    public void ParticlesFlyEvenly()
    {
        var sparks = new SceneObject("sparks") { Position = new(0, 0, 10) }.Add(new ParticleSystem
        {
            Rate = 10, Loop = true, Life = new Vector2(0.5f), StartSpeed = new Vector2(6), StartSize = new Vector2(0.1f)
        });
        for (var frame = 0; frame < 60; frame++)
        {
            studio.Step();
            var (now, half) = (studio.Frame.Vertices.ToArray(), Mix(0.5f).Vertices.ToArray());
            // At a speed of 6 a particle rises 0.1 in a sixtieth of a second, so half a frame is
            // 0.05. A difference of 0 belongs to one that has just appeared. A mix-up of
            // neighbours would give other distances.
            foreach (var (corner, before) in now.Zip(half))
                Assert.True(corner.Position.Y - before.Position.Y is 0 or > 0.049f and < 0.051f);
        }
    }

    [Theory]
    [InlineData(0.5f, 2, true)]
    [InlineData(8, 0, false)]
    [InlineData(0, 40, false)]
    public void ACameraGlidesOrCuts(float way, float turn, bool glides)
    {
        var guest = AddModel("guest", new(0, 0, 10));
        studio.Step();
        guest.Position = new(1, 0, 10);
        studio.Camera.Owner.Position = new(way, 0, 0);
        studio.Camera.Owner.Euler = new(0, turn, 0);
        studio.Step();

        var picture = Mix(0.5f);
        Matrix4x4.Invert(picture.Passes[0].View, out var eye);
        // When the camera cuts, by 8 units or by 40 degrees, nothing else glides either: the guest
        // is shown at 1 and not at 0.5.
        Assert.Equal(glides ? (way / 2, 0.5f) : (way, 1), (eye.Translation.X, PlaceOf("guest", picture).Translation.X), (a, b) => Vector2.Distance(new(a.Item1, a.Item2), new(b.Item1, b.Item2)) < 1e-4f);
    }

    [Fact]
    public void WhatIsDraggedStaysAtThePointer()
    {
        studio.Camera.Owner.Position = new Vector3(0, 20, 0);
        studio.Camera.Owner.Euler = new Vector3(60, 0, 0);
        var (ring, guest) = (AddModel("ring", default), AddModel("guest", default));
        Drag(new Vector2(500, 300));
        Drag(new Vector2(540, 320));

        var picture = Mix(0.5f, new Vector2(20, 10));
        var place = PlaceOf("ring", picture).Translation;
        // The pointer has gone on by (20, 10) since the last step at (540, 320). The ring lay
        // under it in both frames, so it is drawn ahead at (560, 330), still on the ground.
        Assert.Equal(new Vector2(560, 330), Flat(studio.Camera.ToScreen(place)), (a, b) => Vector2.Distance(a, b) < 0.5f);
        Assert.Equal(0, place.Y, 1e-3f);
        // The guest moves during the drag too, but not with the pointer, so it is mixed as usual:
        // half of its 0.2 is missing.
        Assert.Equal(guest.Position - new Vector3(0.1f, 0, 0), PlaceOf("guest", picture).Translation);

        void Drag(Vector2 pointer)
        {
            Engine.Input.Pointer(0, pointer);
            Engine.Input.Button(0, 0, true);
            var ray = studio.Camera.ToRay(pointer);
            // Where the ray meets the ground, y = 0. This divides by the ray's y, which isn't 0
            // because the camera looks down at 60 degrees.
            ring.Position = ray.Origin - ray.Direction * (ray.Origin.Y / ray.Direction.Y);
            guest.Position += new Vector3(0.2f, 0, 0);
            studio.Step();
        }
    }

    static Vector2 Flat(Vector3 point) => new(point.X, point.Y);

    SceneObject AddModel(string name, Vector3 at) => studio.AddQuad(name, at, new Material(Studio.Model)).Owner;

    DrawList Mix(float share, Vector2 pointer = default) => between.Mix(studio.Frame, share, pointer);

    /// <summary>
    /// Finds the first part whose source has this name, so names within a test must differ. A
    /// missing one throws instead of returning an empty matrix.
    /// </summary>
    static Matrix4x4 PlaceOf(string name, DrawList picture)
    {
        foreach (ref readonly var part in picture.Parts)
        {
            if (part.Source.Name == name)
                return picture.Instances[part.Instance].World;
        }

        throw new ArgumentException($"'{name}' is not in the picture.");
    }
}
