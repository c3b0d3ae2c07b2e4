/*
 * Checks rich text on a real canvas, where it needs picture objects, a size and a place that can
 * be clicked. The constructor hangs a panel on the top canvas, NewText puts texts of 200 by 100
 * into it, and Dispose destroys the panel with whatever is left in it. Pictures are child objects
 * with an ImageEx, and Shown counts the enabled ones, since a picture that isn't needed may stay
 * as a disabled child.
 */
namespace Brenk.Tests;

/// <summary>Rich text that is seen: its pictures, its size, its links.</summary>
[Collection(RunningGame.Collection)]
public sealed class TextOnScreenTests : IDisposable
{
    readonly RunningGame mGame;
    readonly SceneObject mPanel = new("panel");

    public TextOnScreenTests(RunningGame game)
    {
        mGame = game;
        mPanel.Add<UIRect>().Fill();
        ViewMgr.Instance.AddToAndCanvas(CANVAS_TAG.ROOT_ABSOLUTE_TOP, mPanel);
    }

    public void Dispose()
    {
        mPanel.Destroy();
        mGame.Step();
    }

    InlineText NewText(string text, Align alignment = Align.UpperLeft)
    {
        var o = new SceneObject("text", mPanel);
        (o.Add<UIRect>().Width, o.Rect!.Height) = (200, 100);
        return o.Add(new InlineText { fontSize = 20, lineHeght = 20, offCharX = 0, alignment = alignment, text = text });
    }

    static string Sprites(int count) => string.Concat(Enumerable.Repeat("<sprite=seal w=40 h=20 frame=1/>", count));
    static IEnumerable<ImageEx> Shown(InlineText text) => text.Owner.Children.Select(child => child.Get<ImageEx>()!).Where(image => image.Enabled);

    /// <summary>
    /// Positions are the picture's centre, seen from the middle of the text. At the upper left a
    /// picture of 40 by 20 lies at -100 + 20 = -80 and 50 - 10 = 40.
    /// </summary>
    [Theory]
    [InlineData(Align.UpperLeft, -80, 40)]
    [InlineData(Align.UpperCenter, 0, 40)]
    [InlineData(Align.MiddleRight, 80, 0)]
    [InlineData(Align.LowerLeft, -80, -40)]
    public void PicturesLieWhereTheLinesLeaveRoom(Align alignment, float x, float y)
    {
        var text = NewText(Sprites(1), alignment);
        mGame.Step();
        var image = Assert.Single(Shown(text));
        Assert.Equal((new Vector3(x, y, 0), 40f), (image.Owner.LocalPosition, image.Owner.Rect!.Width));
        mGame.RunUntil(() => image.Sprite?.Name == "seal");
    }

    [Fact]
    public void TextsSharePictures()
    {
        var (first, second) = (NewText(Sprites(3)), NewText("a"));
        mGame.Step();
        var all = Shown(first).ToList();
        // The first text must shrink before the second grows: that frees two of its three
        // pictures, and the second text is then expected to show two objects out of the same
        // three. No frame passes in between, so setting the text must already hand them over.
        first.text = Sprites(1);
        second.text = "<sprite=tj_icon_wk_1 w=9 h=9 frame=3/>" + Sprites(1);
        Assert.Single(Shown(first));
        Assert.Equal(2, Shown(second).Count());
        Assert.All(Shown(second), image => Assert.Contains(image, all));

        // One that moved stands still in its next text.
        var moving = Assert.Single(Shown(second), image => image.Owner.Get<SpriteSheet>() != null);
        second.text = Sprites(2);
        // The SpriteSheet stays on the reused object and is switched off; left on, it would go on
        // changing a picture that should stand still.
        Assert.False(moving.Owner.Get<SpriteSheet>()!.Enabled);

        Assert.Single(Shown(first.Owner.Clone(mPanel).Get<InlineText>()!));
        first.Owner.Active = false;
        Assert.Empty(Shown(first));
        first.Owner.Active = true;
        mGame.Step();
        Assert.Single(Shown(first));
    }

    [Fact]
    public void ItsRectangleTakesTheTextsSize()
    {
        var text = NewText("");
        text.isAutoAdaptiveWidthHeight = true;
        text.horizontalOverflow = 1;
        text.text = "abc";
        // A side is adapted only if the text may overflow it. The width becomes 3 * 10 = 30, while
        // the height stays at 100 until verticalOverflow is 1 as well.
        Assert.Equal((30f, 100f), (text.Owner.Rect!.Width, text.Owner.Rect.Height));
        text.verticalOverflow = 1;
        mGame.Step();
        Assert.Equal((30f, 20f), (text.Owner.Rect!.Width, text.Owner.Rect.Height));
    }

    [Fact]
    public void LinksAreClickedInEachOfTheirLines()
    {
        var text = NewText("a<url=far away>bcd efg hij klm nop qrs</url>");
        var clicked = "";
        text.onLinkClick.Add(link => clicked += link + " ");
        mGame.Step();

        // The first line, "abcd efg hij klm", ends at 160, because "nop" would touch the edge at
        // 200. So -95 hits the "a" before the link, -85 hits "b", and in the second line -95 hits
        // "n" while 90 lies beyond its 70 of text. Two clicks count.
        Click(-95, 90);
        Click(-85, 90);
        Click(-95, 70);
        Click(90, 70);
        Assert.Equal("far away far away ", clicked);

        // Both ends lie on the link, yet a pointer that travels is a drag and not a click.
        mGame.Drag(At(-85, 90), At(-20, 90));
        Assert.Equal("far away far away ", clicked);

        void Click(float x, float y) => mGame.Drag(At(x, y), At(x, y), frames: 1);

        // Seen from the middle of the text's lower edge.
        Vector2 At(float x, float y)
        {
            // PointToWorld counts from the middle of the text, hence half its height of 100 is
            // taken off.
            var point = ViewMgr.Instance.GetCam2D().ToScreen(text.Owner.PointToWorld(new Vector3(x, y - 50, 0)));
            return new Vector2(point.X, point.Y);
        }
    }

    [Fact]
    public void TurnsGrayWithTheTextureOfItsFont()
    {
        var text = NewText("a");
        var material = text.Material;
        Assert.Same(Font.Default.Material, material);
        // The gray shader has to be loaded before SetGray, and Load gives null until it is.
        mGame.RunUntil(() => ShaderMgr.Load("Text/DefaultGray") != null);
        GrayMgr.SetGray(text);
        Assert.Equal("Text/DefaultGray", text.Material.Shader.Name);
        Assert.Same(Font.Default.Material.MainTexture, text.MainTexture);
        GrayMgr.SetDefault(text);
        Assert.Same(material, text.Material);
    }
}
