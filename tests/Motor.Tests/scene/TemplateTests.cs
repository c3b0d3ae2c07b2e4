/*
 * Checks how template and scene files become objects and how objects are cloned. Tests write JSON
 * into a test folder, fetch it through Assets.Find or Scenes.Load, and compare values, references
 * and the log; Gadget offers members of many kinds, and Recorder tells when callbacks run. Files
 * may be written after the engine has started, but must be there before they are asked for.
 */
namespace Motor.Tests;

public sealed class TemplateTests : IDisposable
{
    readonly TestFolder folder = new();
    readonly Headless game;

    /// <summary>
    /// A layer's number is its place in this list: UI is 1 and Fx is 2. The assembly makes Gadget
    /// known by name.
    /// </summary>
    public TemplateTests() =>
        game = new Headless(new(folder.Place, Layers: ["Default", "UI", "Fx"], Components: [typeof(Gadget).Assembly]));

    public void Dispose()
    {
        game.Dispose();
        folder.Dispose();
    }

    [Fact]
    public void FieldsOfEveryKindAreReadAndCloned()
    {
        // Names match whatever their case, as MASK and loop show.
        folder.With("other.tmpl", """{ "name": "other" }""").With("gadget.tmpl", """
            { "name": "gadget", "layer": "UI", "components": [
              { "type": "Gadget", "count": 3, "MASK": ["UI", "Fx"], "mode": "loop", "tint": "#ff000080", "way": [[0, 0, 0, 1], [1, 1, 1, 0]],
                "parts": [{ "name": "lid", "at": [1, 2, 3] }], "others": ["@", "@a/b"], "partner": "@a/b", "model": "other.tmpl", "rung": ["@a/b:Hear"] } ],
              "children": [ { "name": "a", "at": [1, 0, 0], "turn": [0, 90, 0], "scale": [2, 2, 2], "active": false, "children": [
                { "name": "b", "components": [ { "type": "Gadget", "enabled": false } ] } ] } ] }
            """);
        var template = (SceneObject)Assets.Find("gadget.tmpl")!;
        // A template is itself switched on but counts as inactive in the hierarchy, and a search
        // of the scenes does not find it.
        Assert.True(template.IsTemplate && template.Active && !template.ActiveInHierarchy);
        Assert.Null(Scenes.Find("gadget"));
        template.Get<Gadget>()!.Secret = 5;

        var clone = template.Clone();

        var (gadget, b) = (clone.Get<Gadget>()!, clone.Find("a/b")!);
        // The mask has one bit per layer: 1 << 1 for UI and 1 << 2 for Fx make 6. The colour's
        // last byte, 80 in hex, is an alpha of 128.
        Assert.Equal((3, 6, WrapMode.Loop, Color.FromBytes(255, 0, 0, 128)), (gadget.Count, gadget.Mask, gadget.Mode, gadget.Tint));
        Assert.Equal(("lid", new Vector3(1, 2, 3)), (gadget.Parts[0].Name, gadget.Parts[0].At));
        // References inside the template lead to the clone's own objects, while model, which lies
        // outside, stays the shared template.
        Assert.Equal([clone, b], gadget.Others);
        Assert.Same(b.Get<Gadget>(), gadget.Partner);
        Assert.Same(Assets.Find("other.tmpl"), gadget.Model);
        // Secret was 5 in the template but is no template field, so the clone has 0.
        Assert.Equal((1, 0, 0.5f), (clone.Layer, gadget.Secret, gadget.Way.At(0.5f)));
        Assert.False(b.Get<Gadget>()!.Enabled || b.ActiveInHierarchy);
        Assert.Equal(new Vector3(2), clone.Find("a")!.LocalScale);

        gadget.Rung.Add(_ => gadget.Count = 100);
        // The second clone's signal reaches its own b. Had it kept the first b, Heard would be 2 +
        // 1 = 3 below.
        clone.Clone().Get<Gadget>()!.Rung.Raise(2);
        gadget.Rung.Raise(1);
        Assert.Equal((1, 100), (b.Get<Gadget>()!.Heard, gadget.Count));
        Assert.NotSame(template.Get<Gadget>()!.Parts[0], gadget.Parts[0]);
        Assert.Empty(game.Log);

        b.Destroy();
        game.Step();
        // The destroyed b has no counterpart in the new clone, so the reference goes on naming the
        // dead object.
        Assert.Equal([b], clone.Clone().Get<Gadget>()!.Others.Where(other => !other.IsAlive()));
    }

    [Fact]
    public void AnotherTemplateCanBeTheStart()
    {
        folder.With("base.tmpl", """
            { "name": "base", "at": [1, 1, 1], "components": [ { "type": "Gadget", "count": 1, "partner": "@x" } ],
              "children": [ { "name": "x", "components": [ { "type": "Gadget", "count": 2, "mode": "Loop" } ] } ] }
            """).With("more.tmpl", """
            { "name": "more", "from": "base.tmpl", "components": [ { "type": "Gadget", "count": 10 }, { "type": "Gadget", "count": 11 } ],
              "children": [ { "name": "x", "components": [ { "type": "Gadget", "count": 20 } ] }, { "name": "y", "from": "base.tmpl", "at": [0, 0, 0] } ] }
            """);

        var more = (SceneObject)Assets.Find("more.tmpl")!;

        // Depth first: the first Gadget entry changes the inherited one to 10 and the second adds
        // 11; x is matched by name and set to 20; y brings 1 and its own x with 2.
        Assert.Equal([10, 11, 20, 1, 2], more.GetAllInChildren<Gadget>(inactive: true).ConvertAll(gadget => gadget.Count));
        Assert.Equal(("more", new Vector3(1), 2), (more.Name, more.LocalPosition, more.Children.Count));
        Assert.Equal(WrapMode.Loop, more.Find("x")!.Get<Gadget>()!.Mode);
        Assert.Same(more.Find("x")!.Get<Gadget>(), more.Get<Gadget>()!.Partner);
        Assert.Same(more.Find("y/x")!.Get<Gadget>(), more.Find("y")!.Get<Gadget>()!.Partner);
        Assert.Equal(Vector3.Zero, more.Find("y")!.LocalPosition);
    }

    [Fact]
    public void RectanglesTakeTheirPlaceFromTheirAnchors()
    {
        folder.With("panel.tmpl", """
            { "name": "panel", "rect": { "size": [400, 300] }, "children": [
              { "name": "corner", "at": [5, 6, 7], "rect": { "anchors": [0, 0, 0, 0], "pivot": [0, 0], "size": [20, 10] } },
              { "name": "all", "rect": { "anchors": [0, 0, 1, 1], "offsets": [1, 2, -3, -4] } } ] }
            """);

        var panel = ((SceneObject)Assets.Find("panel.tmpl")!).Clone();

        // The panel's pivot is its middle, which puts its lower left corner at (-200, -150);
        // adding (5, 6) gives (-195, -144).
        Assert.Equal(new Vector3(-195, -144, 7), panel.Find("corner")!.LocalPosition);
        // Stretched over the parent, less the offsets: 400 - 1 - 3 = 396 and 300 - 2 - 4 = 294.
        Assert.Equal(new Vector2(396, 294), panel.Find("all")!.Rect!.Area.Max - panel.Find("all")!.Rect!.Area.Min);
    }

    [Fact]
    public void WhatIsWrongIsNamedAndLeftOut()
    {
        folder.With("broken.tmpl", """
            { "name": "broken", "from": "nowhere.tmpl", "colour": 1, "at": "here", "components": [
              { "type": "Gizmo" },
              { "type": "Gadget", "wheels": 4, "mode": "Sideways", "partner": "@nobody", "others": ["@", "missing.tmpl"], "parts": [{ "nme": "x" }], "rung": ["Hear"], "count": 7 } ],
              "children": [ { "name": "child", "layer": [1] } ] }
            """);

        var broken = (SceneObject)Assets.Find("broken.tmpl")!;

        Assert.Equal(7, broken.Get<Gadget>()!.Count);
        // A reference that can't be found is left out of the array, not kept as null.
        Assert.Equal([broken], broken.Get<Gadget>()!.Others);
        Assert.NotNull(broken.Find("child"));
        // The order counts too: a component's fields come after the children, which they may refer
        // to.
        string[] places = ["from", "colour", "at", "components[0]", "children[0].layer", "components[1].wheels", "components[1].mode", "components[1].partner",
            "components[1].others[1]", "components[1].parts[0].nme", "components[1].rung"];
        Assert.Equal(places.Select(place => $"broken.tmpl: {place}"), game.Log.Select(entry => string.Join(": ", entry.Text.Split(": ")[..2])));
    }

    [Fact]
    public void ACloneComesToLifeAtOnceAndWhole()
    {
        var original = new SceneObject("top") { LocalPosition = Vector3.UnitX };
        new SceneObject("low", original).Add<Recorder>();
        original.Add<Recorder>();
        var parent = new SceneObject("parent") { Position = Vector3.UnitY };
        Recorder.Take();

        var local = original.Clone(parent);
        Assert.Equal("top create, low create, top enable, low enable", Recorder.Take());
        // Under a parent the clone keeps its local position, so in the world it is at (1, 0, 0) +
        // (0, 1, 0).
        Assert.Equal((new Vector3(1, 1, 0), "parent/top"), (local.Position, local.FullPath));

        var placed = original.Clone(Vector3.UnitZ, Quaternion.Identity, parent);
        // A position passed to Clone is one in the world, whatever the parent's own.
        Assert.Equal(Vector3.UnitZ, placed.Position);
        parent.Active = false;
        Recorder.Take();
        original.Clone(parent);
        Assert.Equal("", Recorder.Take());
    }

    [Fact]
    public void ScenesBringTheirObjectsAndTakeThemAlong()
    {
        folder.With("maps/Meadow.motor", """
            { "name": "Meadow", "children": [
              { "name": "sun", "components": [ { "type": "Gadget", "partner": "@tree" } ] }, { "name": "tree", "components": [ { "type": "Gadget" } ] } ] }
            """);
        var keeper = new SceneObject("keeper");

        var load = Scenes.Load("maps/Meadow");
        // Loading takes effect in later frames, so nothing can be found yet.
        Assert.Null(Scenes.Find("sun"));
        game.RunUntil(() => load.IsOver);

        Assert.True(load.Result);
        Assert.Equal("Meadow", Scenes.Active);
        Assert.Equal(["sun", "tree"], Scenes.Objects("Meadow").Select(o => o.FullPath));
        Assert.Same(Scenes.Find("tree")!.Get<Gadget>(), Scenes.Find("sun")!.Get<Gadget>()!.Partner);

        Scenes.Unload("Meadow");
        game.Step();
        Assert.Empty(Scenes.Objects("Meadow"));
        Assert.Null(Scenes.Find("sun"));
        Assert.True(keeper.IsAlive());
        // A scene that can't be found gives false, not an exception, and with now the result is
        // there at once.
        Assert.False(Scenes.Load("Nowhere", now: true).Result);
    }
}
