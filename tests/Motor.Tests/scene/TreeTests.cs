/*
 * Checks the tree of scene objects: lookup by name and path, local against world placement, the
 * order of siblings and the search for components. xUnit makes a new instance of the class for
 * each test, so each one gets its own headless game and an empty tree, and Dispose ends that game.
 * Placements are compared through Near, as turning and scaling leave small rounding errors.
 */
namespace Motor.Tests;

public sealed class TreeTests : IDisposable
{
    /// <summary>
    /// Hands over the test assembly so that Recorder can also be added by its name, as in
    /// on.Add("Recorder").
    /// </summary>
    readonly Headless game = new(new(Components: [typeof(Recorder).Assembly]));

    public void Dispose() => game.Dispose();

    [Fact]
    public void ObjectsAreFoundByNameAndPath()
    {
        var a = new SceneObject("a");
        var hidden = new SceneObject("b", a) { Active = false };
        var b = new SceneObject("b", a);
        var c = new SceneObject("c", b);

        Assert.Same(hidden, a.Find("b"));
        Assert.Same(c, a.Find("b/c"));
        Assert.Null(a.Find("c"));
        // Find on an object also returns inactive children, but Scenes.Find passes over the hidden
        // "b" and takes the active one.
        Assert.Same(b, Scenes.Find("b"));
        Assert.Same(c, Scenes.Find("a/b/c"));
        Assert.Null(Scenes.Find("b/c"));
        Assert.Equal("a/b/c", c.FullPath);
    }

    [Fact]
    public void ChildrenKeepTheirPlaceInTheWorldWhenWanted()
    {
        var parent = new SceneObject("parent") { Position = new Vector3(1, 2, 3), Euler = new Vector3(0, 90, 0), LocalScale = new Vector3(2) };
        var o = new SceneObject("o") { Position = new Vector3(1, 2, 5) };

        // The parent is turned by 90 degrees, so its local X points along world -Z. The world
        // offset (0, 0, 2) thus becomes -2 on X, and the parent's scale of 2 halves it to -1.
        o.SetParent(parent, keepWorld: true);
        Near(new Vector3(1, 2, 5), o.Position);
        Near(new Vector3(-1, 0, 0), o.LocalPosition);
        Near(Vector3.One, o.WorldScale);
        Near(Vector3.UnitZ, o.Forward);

        o.SetParent(null, keepWorld: false);
        Near(new Vector3(-1, 0, 0), o.Position);
        Near(new Vector3(0.5f), o.LocalScale);
    }

    [Fact]
    public void AMoveReachesEverythingBelow()
    {
        var top = new SceneObject("top");
        var middle = new SceneObject("middle", top) { LocalPosition = Vector3.UnitX };
        var low = new SceneObject("low", middle) { LocalPosition = Vector3.UnitX };
        Near(new Vector3(2, 0, 0), low.Position);
        var version = low.PlaceVersion;

        top.Turn(new Vector3(0, 90, 0));
        middle.LocalScale = new Vector3(3);

        // The turn carries X to -Z: middle lies at -1, and low another 1 * 3 further, at -4.
        Near(new Vector3(0, 0, -4), low.Position);
        Assert.NotEqual(version, low.PlaceVersion);
        Near(new Vector3(0, 0, 1), low.PointToLocal(low.PointToWorld(new Vector3(0, 0, 1))));
    }

    [Fact]
    public void LooksAtPointsButNotAtItself()
    {
        var o = new SceneObject("o") { Position = Vector3.One, Euler = new Vector3(0, 30, 0) };

        // A point at the object's own place gives no direction, so the 30 degrees must stay.
        o.LookAt(Vector3.One);
        Near(new Vector3(0, 30, 0), o.Euler);
        o.LookAt(new Vector3(0, 1, 1));
        Near(new Vector3(0, 270, 0), o.Euler);
    }

    [Fact]
    public void SiblingsAreOrderedAndDetached()
    {
        var parent = new SceneObject("parent");
        var (a, b, c) = (new SceneObject("a", parent), new SceneObject("b", parent), new SceneObject("c", parent));

        // Indices out of range are clamped: a, b, c becomes b, c, a and then c, b, a.
        a.SiblingIndex = int.MaxValue;
        c.SiblingIndex = -1;
        Assert.Equal([c, b, a], parent.Children);

        Assert.Throws<InvalidOperationException>(() => parent.SetParent(b, keepWorld: false));
        parent.DetachChildren();
        Assert.Empty(parent.Children);
        Assert.Null(b.Parent);
    }

    [Fact]
    public void ComponentsAreFoundDepthFirst()
    {
        var top = new SceneObject("top");
        var off = new SceneObject("off", top) { Active = false };
        var on = new SceneObject("on", top);
        var (first, second) = (off.Add<Recorder>(), (Recorder)on.Add("Recorder"));

        Assert.Same(first, top.GetInChildren<Recorder>(inactive: true));
        Assert.Same(second, top.GetInChildren<Behaviour>(inactive: false));
        Assert.Equal([first, second], top.GetAllInChildren<Recorder>(inactive: true));
        Assert.Same(second, on.Get("Recorder"));
        Assert.Null(on.GetInParents<Camera>());
    }

    static void Near(Vector3 expected, Vector3 actual) =>
        Assert.True(Vector3.Distance(expected, actual) < 1e-4f, $"{actual} in place of {expected}");
}
