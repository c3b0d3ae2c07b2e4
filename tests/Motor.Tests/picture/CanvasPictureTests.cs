/*
 * Checks how canvases become draw calls: how they are batched, ordered, masked and clipped. Each
 * test builds a small hierarchy on a Board, steps its game and reads parts, items and vertices
 * from the frame. The order of the parts is the order of drawing, so most tests compare the names
 * found there.
 */
namespace Motor.Tests;

public sealed class CanvasPictureTests : IDisposable
{
    readonly Board board = new();

    public void Dispose() => board.Dispose();

    /// <summary>
    /// Read anew at each use, so it shows the picture of the latest step.
    /// </summary>
    DrawList Frame => board.Game.Frame;

    [Fact]
    public void NeighboursShareADrawCallInTheWorldAndAsFaintAsTheirGroups()
    {
        var group = board.Add("group").Owner;
        group.Add(new CanvasGroup { Alpha = 0.5f });
        AddTile("left", group, x: -200).Color = new Color(1, 1, 1, 0.5f);
        AddTile("right", group, x: 200);
        AddTile("clear", group).Color = Color.Clear;
        board.Game.Step();

        Assert.Equal(1, Frame.Items.Length);
        Assert.Equal(["left", "right"], Names);
        // Alphas multiply and are cut to a byte: 0.5 * 0.5 * 255 = 63.75 becomes 63. Each tile has
        // four corners, so vertex 4 is the first of "right", with 127.
        Assert.Equal(63, Frame.Vertices[0].Color.A);
        Assert.Equal(127, Frame.Vertices[4].Color.A);
        // The lower left corner of "left": from the middle (568, 320) it is 200 + 50 to the left
        // and 50 down, at the canvas's distance of 100.
        Assert.Equal(new Vector3(318, 270, 100), board.Camera.ToScreen(Frame.Vertices[0].Position), Near);
    }

    [Fact]
    public void ParticlesFitBetweenCanvases()
    {
        board.Canvas.SortingOrder = 2000;
        AddTile("back", board.Canvas.Owner);
        var front = board.Add("front").Owner;
        front.Add(new Canvas { OverrideSorting = true, SortingOrder = 4000 });
        AddTile("button", front);
        // An order of 3000 lies between the 2000 and the 4000 of the canvases, so particles and
        // canvases must be sorted in one list.
        new SceneObject("sparks") { Position = new Vector3(0, 0, 50) }.Add(new ParticleSystem { Burst = 1, SortingOrder = 3000 });
        board.Game.Step();

        Assert.Equal(["back", "sparks", "button"], Names);
    }

    [Fact]
    public void CanvasesOfOneOrderFollowTheHierarchy()
    {
        AddTile("first", board.Canvas.Owner);
        var other = new SceneObject("other");
        other.Add(new Canvas { Mode = CanvasMode.Camera });
        AddTile("second", other);
        board.Game.Step();
        Assert.Equal(["first", "second"], Names);

        // Both canvases have the same order, so their place among the siblings decides, and moving
        // one must show in the next frame.
        other.SiblingIndex = 0;
        board.Game.Step();
        Assert.Equal(["second", "first"], Names);
    }

    [Fact]
    public void MasksEncloseWhatTheyCutWhateverItsQueue()
    {
        var outer = AddTile("outer", board.Canvas.Owner).Owner;
        outer.Add(new Mask { ShowGraphic = false });
        // A queue of 3500 would normally put this tile behind the others. It must stay inside its
        // mask, or the mask would have been left before it is drawn.
        AddTile("late", outer).Material = new Material(Shader.Find("UI/Default")!) { Queue = 3500 };
        var inner = AddTile("inner", outer).Owner;
        inner.Add<Mask>();
        AddTile("deep", inner);
        AddTile("after", board.Canvas.Owner);

        // A canvas with an order of its own is drawn when the mask has left already.
        var free = board.Add("free", outer).Owner;
        free.Add(new Canvas { OverrideSorting = true, SortingOrder = 10 });
        AddTile("above", free);
        board.Game.Step();

        Assert.Equal(["late", "inner", "deep", "after", "above"], Names);
        var hits = new List<UIHit>();
        board.Events.HitAll(Board.Middle, hits);
        // Hits come front to back, the reverse of drawing. "outer" is hit although its graphic
        // isn't shown.
        Assert.Equal(["after", "deep", "inner", "late", "outer"], hits.Select(hit => hit.Object!.Name));
        // Each mask raises the level on entering and lowers it on leaving, the inner one first.
        // The last item, at level 0, holds both "after" and "above".
        Assert.Equal(
            [
                (MaskStep.Enter, 0), (MaskStep.Test, 1), (MaskStep.Enter, 1), (MaskStep.Test, 2), (MaskStep.Leave, 2), (MaskStep.Leave, 1),
                (MaskStep.Test, 0)
            ],
            Frame.Items.ToArray().Select(item => (item.Mask, (int)item.MaskLevel)));
    }

    [Fact]
    public void RectangleMasksCutByABoxInTheWorld()
    {
        var list = board.Add("list", width: 300, height: 200).Owner;
        list.Add<RectMask>();
        var material = new Material(Shader.Read("test", System.Text.Json.JsonDocument.Parse(
            """{ "family": "UI", "properties": { "_MinX": { "slot": "Clip.x", "value": -10000 } } }""").RootElement));
        material.SetFloat("_MinX", -20);
        AddTile("row", list).Material = material;
        board.Game.Step();

        // The tighter limit wins on each side: the list spans -150 to 150 and -100 to 100, and the
        // material's -20 replaces only the left edge.
        Assert.Equal(new Vector4(-20, -100, 150, 100), Frame.Instances[0].Clip, (a, b) => Vector4.Distance(a, b) < 0.01f);
    }

    List<string> Names => [.. Frame.Parts.ToArray().Select(part => part.Source.Name)];

    Tile AddTile(string name, SceneObject parent, float x = 0) => board.Add(name, parent, x).Owner.Add(new Tile());

    static bool Near(Vector3 a, Vector3 b) => Vector3.Distance(a, b) < 0.1f;

    sealed class Tile : Graphic;
}
