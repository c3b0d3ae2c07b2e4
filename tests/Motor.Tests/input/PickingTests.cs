/*
 * Sends one ray through boxes that are turned, scaled, switched off, beside it or behind it, and
 * checks which are hit, in which order and how far away.
 */
namespace Motor.Tests;

public sealed class PickingTests : IDisposable
{
    readonly Headless game = new();

    public void Dispose() => game.Dispose();

    [Fact]
    public void RaysMeetTurnedAndScaledBoxesNearestFirst()
    {
        Box("far", new Vector3(0, 0, 20));
        var near = Box("near", new Vector3(0, 0, 10));
        Box("beside", new Vector3(3, 0, 5));
        var off = Box("off", new Vector3(0, 0, 2));
        off.Active = false;
        Box("behind", new Vector3(0, 0, -5));
        near.Layer = 4;
        near.LocalScale = new Vector3(2);
        near.Euler = new Vector3(0, 45, 0);

        var ray = new Ray(Vector3.Zero, new Vector3(0, 0, 5));      // lengths are those of the world, whatever the ray's
        var hits = Picking.All(ray);

        Assert.Equal(["near", "far"], hits.Select(hit => hit.Collider.Name));
        // A box of 1, scaled to 2 and turned by 45 degrees, points an edge at the ray: half its
        // diagonal is the root of 2, so the hit is at about 8.586. The limit of 8 below therefore
        // falls short.
        Assert.Equal(10 - MathF.Sqrt(2), hits[0].Distance, 0.001f);
        Assert.Equal(hits[0].Distance, hits[0].Point.Z, 0.001f);
        Assert.Equal("far", Assert.Single(Picking.All(ray, ~(1 << 4))).Collider.Name);
        Assert.False(hits[0].Collider.Hits(ray, 8, out _));
    }

    static SceneObject Box(string name, Vector3 place)
    {
        var box = new SceneObject(name) { Position = place };
        box.Add<BoxCollider>();
        return box;
    }
}
