/*
 * Checks the geometry and the drawing order of images: sliced sprites, partial filling, outlines,
 * fading and masks. Add puts a graphic on the board and steps the game once, so its mesh is built
 * when a test gets it; what is changed later needs another step. Tests of shape read that mesh
 * through Places or Area, while those of masks and fading read board.Game.Frame, the result of the
 * last step. All sprites are cut from one texture of 200 by 100 pixels.
 */
namespace Motor.Tests;

public sealed class ImageTests : IDisposable
{
    readonly Board board = new();
    readonly Texture texture = new(200, 100);

    public void Dispose() => board.Dispose();

    /// <summary>
    /// The margin of 10 pixels puts the edges 5 units outside, at -105 and 105. Borders are
    /// measured from there: 30 pixels are 15 units, so -90, and 40 are 20, so 85. In the texture
    /// the cuts lie at 100, 130, 160 and 200 of 200 pixels.
    /// </summary>
    [Fact]
    public void CornersKeepTheirSize()
    {
        // 200 pixels fill 100 units, so all measures of the picture count half.
        var sprite = Sprite(new Rect(100, 0, 100, 100), border: new Vector4(30, 20, 40, 20), margin: 10);
        var image = Add(new Image { Sprite = sprite }, 200, 60);

        Assert.Equal([-105, -90, 85, 105], Places(image, vertex => vertex.Position.X));
        Assert.Equal([-35, -25, 25, 35], Places(image, vertex => vertex.Position.Y));
        Assert.Equal([0.5f, 0.65f, 0.8f, 1], Places(image, vertex => vertex.Uv.X));
        Assert.Equal([0, 0.2f, 0.8f, 1], Places(image, vertex => vertex.Uv.Y));
    }

    /// <summary>
    /// Two borders of 80 do not fit into 100 pixels, so each gets 50: 0.25 of the texture, or 25
    /// units. That is enough for the height, with cuts at -75 and 75. The width of 20 has no room
    /// for twice 25 either, so they meet at 0.
    /// </summary>
    [Fact]
    public void CornersShareWhatIsTooSmallForThem()
    {
        var sprite = Sprite(new Rect(0, 0, 100, 100), border: new Vector4(80, 80, 80, 80), margin: 0);
        var image = Add(new Image { Sprite = sprite }, 20, 200);

        Assert.Equal([-10, 0, 10], Places(image, vertex => vertex.Position.X));
        Assert.Equal([-100, -75, 75, 100], Places(image, vertex => vertex.Position.Y));
        Assert.Equal([0, 0.25f, 0.5f], Places(image, vertex => vertex.Uv.X));
    }

    /// <summary>
    /// (120 - 2 * 10) / 2 = 50 and (80 - 2 * 10) / 2 = 30.
    /// </summary>
    [Fact]
    public void NativeSizeLeavesTheMarginOut()
    {
        var image = Add(new Image { Sprite = Sprite(new Rect(0, 0, 120, 80), Vector4.Zero, margin: 10) }, 5, 5);

        image.SetNativeSize();

        Assert.Equal((50f, 30f), (image.Owner.Rect!.Width, image.Owner.Rect.Height));
    }

    /// <summary>
    /// Radial filling shares out the angle, not the area. At 0.9 a wedge of 36 degrees is missing,
    /// a triangle with sides 50 and 50 * tan 36° = 36.3, so about 908 of 10000. An amount below 0
    /// counts as 0, and FillWay.None ignores it.
    /// </summary>
    [Theory]
    [InlineData(FillWay.Horizontal, 0.25f, 2500)]
    [InlineData(FillWay.Vertical, 0.5f, 5000)]
    [InlineData(FillWay.Radial, 0.125f, 1250)]
    [InlineData(FillWay.Radial, 0.5f, 5000)]
    [InlineData(FillWay.Radial, 0.9f, 9091.5f)]
    [InlineData(FillWay.Radial, 1, 10000)]
    [InlineData(FillWay.Horizontal, -1, 0)]
    [InlineData(FillWay.None, 0.5f, 10000)]
    public void OnlyTheFilledShareShows(FillWay way, float amount, float area)
    {
        var image = Add(new Image { Filling = way, FillAmount = amount }, 100, 100);

        Assert.Equal(area, Area(image), 1f);
    }

    /// <summary>
    /// The parts end at -50, -40, 40 and 50, and 0.95 of the width ends at 45, halfway through the
    /// right border. Its picture is cut there too, at 30 of 200 pixels, instead of being squeezed.
    /// </summary>
    [Fact]
    public void AFilledBarIsCutThroughItsParts()
    {
        var sprite = Sprite(new Rect(0, 0, 40, 40), border: new Vector4(20, 0, 20, 0), margin: 0);
        var image = Add(new Image { Sprite = sprite, Filling = FillWay.Horizontal, FillAmount = 0.95f }, 100, 20);

        Assert.Equal([-50, -40, 40, 45], Places(image, vertex => vertex.Position.X));
        Assert.Equal([0, 0.1f, 0.15f], Places(image, vertex => vertex.Uv.X));
    }

    /// <summary>
    /// The outline added last is drawn first, so it lies farthest back. Black and red are opaque
    /// themselves but take over the image's alpha of 0.5.
    /// </summary>
    [Fact]
    public void OutlinesLieBehind()
    {
        var image = Add(new Image(), 100, 100);
        image.Color = Color.White.WithAlpha(0.5f);
        image.Owner.Add(new Outline { Color = Color.Black, Distance = new Vector2(2, 2) });
        image.Owner.Add(new Outline { Color = new Color(1, 0, 0), Distance = new Vector2(4, 4) });
        board.Game.Step();

        var drawn = image.Mesh.Indices.ToArray().Select(i => image.Mesh.Vertices[i].Color).Distinct();
        Assert.Equal([new Color32(255, 0, 0, 127), new Color32(0, 0, 0, 127), new Color32(255, 255, 255, 127)], drawn);
        // 50 + 4: the second outline goes around the image, not around the first outline, which
        // would give -56.
        Assert.Equal(-54, image.Mesh.Vertices.ToArray().Min(vertex => vertex.Position.X));
    }

    /// <summary>
    /// The fade is a factor on top of Color. Halfway through one second 127 has become about 64,
    /// and the range allows for the length of a frame. Back at 1 the alpha is 127 again, and
    /// Color.A was 0.5 throughout.
    /// </summary>
    [Fact]
    public void FadingLeavesTheColourAlone()
    {
        var image = Add(new Image { Color = Color.White.WithAlpha(0.5f) }, 10, 10);
        image.CrossFade(0, 1);
        board.Game.RunUntil(() => Clock.Game > 0.5f);
        Assert.InRange(board.Game.Frame.Vertices[0].Color.A, 55, 75);

        board.Game.RunUntil(() => !board.Game.Frame.Shows(image.Owner), frames: 60);
        image.CrossFade(1, 0);
        board.Game.Step();
        Assert.Equal((127, 0.5f), (board.Game.Frame.Vertices[0].Color.A, image.Color.A));
    }

    /// <summary>
    /// The mask is drawn twice, to open its area and to close it after its children. Between them
    /// inner is tested at level 1, while free, not maskable, stays at level 0 like the image
    /// outside.
    /// </summary>
    [Fact]
    public void MasksCutWhatLiesBelow()
    {
        var mask = Add(new Image(), 100, 100).Owner;
        mask.Add(new Mask { ShowGraphic = false });
        var inner = new SceneObject("inner", mask).Add<Image>();
        var free = new SceneObject("free", mask).Add(new Image { Maskable = false });
        Add(new Image(), 10, 10);
        board.Game.Step();

        var steps = board.Game.Frame.Items.ToArray().Select(item => (item.Mask, item.MaskLevel));
        Assert.Equal([(MaskStep.Enter, 0), (MaskStep.Test, 1), (MaskStep.Test, 0), (MaskStep.Leave, 1), (MaskStep.Test, 0)], steps);
        Assert.True(board.Game.Frame.Shows(inner.Owner));
        Assert.True(board.Game.Frame.Shows(free.Owner));
        Assert.Equal(3, board.Game.Frame.Parts.Length);
    }

    /// <summary>
    /// Inner reaches from -50 to 150 and outer ends at 100, so their overlap ends at 100. The image
    /// on inner itself is cut by outer alone; a RectMask works on what lies below it, here content.
    /// </summary>
    [Fact]
    public void RectangleMasksCutTheirOverlap()
    {
        var outer = board.Add("outer", width: 200, height: 100).Owner;
        outer.Add<RectMask>();
        var inner = board.Add("inner", outer, x: 50, width: 200, height: 50).Owner;
        inner.Add<RectMask>();
        inner.Add<Image>();
        new SceneObject("content", inner).Add<Image>();
        board.Game.Step();

        var cuts = board.Game.Frame.Items.ToArray().Select(item => board.Game.Frame.Instances[item.FirstInstance].Clip);
        Assert.Equal([new(-100, -50, 100, 50), new(-50, -25, 100, 25)], cuts);
    }

    T Add<T>(T graphic, float width, float height) where T : Graphic
    {
        board.Add("graphic", width: width, height: height).Owner.Add(graphic);
        board.Game.Step();
        return graphic;
    }

    Sprite Sprite(Rect pixels, Vector4 border, float margin) =>
        new(texture, pixels, new Vector2(0.5f), pixelsPerUnit: 200) { Border = border, Margin = margin };

    /// <summary>
    /// Corners that share a place count once, so four values mean three parts along that axis.
    /// Rounding joins those that differ by float error.
    /// </summary>
    static float[] Places(Graphic graphic, Func<DrawVertex, float> which) =>
        [.. graphic.Mesh.Vertices.ToArray().Select(which).Select(place => MathF.Round(place, 3)).Distinct().Order()];

    /// <summary>
    /// Triangles that overlap count twice, and one turned the other way is subtracted, so wrong
    /// winding shows as a wrong area. For (0,0), (0,2), (2,0) the cross product is -4, which adds
    /// 2.
    /// </summary>
    static float Area(Graphic graphic)
    {
        var corners = graphic.Mesh.Vertices;
        var triangles = graphic.Mesh.Indices;
        var area = 0f;
        for (var i = 0; i < triangles.Length; i += 3)
        {
            var (a, b, c) = (corners[triangles[i]].Position, corners[triangles[i + 1]].Position, corners[triangles[i + 2]].Position);
            area -= Vector3.Cross(b - a, c - a).Z / 2;      // clockwise ones count
        }

        return area;
    }
}
