/*
 * Checks how labels break, style, align and measure their text, and when they write it anew. Tests
 * of the layout call TextLayout.Shared.Write and read its Letters and Lines; as that object is
 * shared, they must be read before another text is laid out. The other tests step the game and
 * look at the label's mesh, its preferred size or the number of writes. In the mesh a letter has
 * four corners.
 */
namespace Motor.Tests;

// Every letter is half as wide as the text is high, a Chinese one as wide: 10 and 20 here.
public sealed class LabelTests : IDisposable
{
    readonly Board board = new();

    public void Dispose() => board.Dispose();

    /// <summary>
    /// In expected, | marks a break. A word longer than the line starts on a line of its own and is
    /// then cut, as "abcde|fgh". In "守住茶|壶，今夜" four signs would fit, but 壶 moves down with the
    /// comma. Tags take no room and do not part a word.
    /// </summary>
    [Theory]
    [InlineData("one two three", 80, "one two |three")]             // the space hangs over the edge
    [InlineData("abcdefghijkl", 50, "abcde|fghij|kl")]
    [InlineData("a abcdefgh", 50, "a |abcde|fgh")]
    [InlineData("茶壶守山今夜", 80, "茶壶守山|今夜")]
    [InlineData("守pot茶cup", 65, "守pot|茶cup")]
    [InlineData("守住茶壶，今夜", 80, "守住茶|壶，今夜")]              // no line begins with a comma
    [InlineData("a\n\nb", 80, "a||b")]
    [InlineData("a<b>b c</b>d", 25, "ab |cd")]
    [InlineData("😀\u200b😀\t😀", 50, "😀\u200b😀 |😀")]       // one sign each, nothing and a space
    [InlineData("", 80, "")]
    public void LongLinesAreBroken(string text, float width, string expected)
    {
        var label = Add(text, width);

        Assert.Equal(expected, Lines(label));
        // An empty text still has one line, 24 high.
        Assert.Equal(24 * (expected.Count(c => c == '|') + 1), label.PreferredHeight);
    }

    /// <summary>
    /// A closing tag returns to the look before its opening one, so c is red again after the green
    /// b. Tags without a partner or with a value that is no number stay in the text as letters.
    /// </summary>
    [Theory]
    [InlineData("<b>a</b>b", "a Bold, b Normal")]
    [InlineData("<b>a<i>b</i></b>", "a Bold, b BoldItalic")]
    [InlineData("<size=30>a</size>b", "a Normal 30, b Normal")]
    [InlineData("<color=#ff0000>a<color=#00ff0080>b</color>c</color>d", "a Normal #ff0000ff, b Normal #00ff0080, c Normal #ff0000ff, d Normal")]
    [InlineData("<b>a", "< Normal, b Normal, > Normal, a Normal")]
    [InlineData("</b>", "< Normal, / Normal, b Normal, > Normal")]
    [InlineData("<size=x>", "< Normal, s Normal, i Normal, z Normal, e Normal, = Normal, x Normal, > Normal")]
    [InlineData("1<2", "1 Normal, < Normal, 2 Normal")]
    public void TagsChangeTheLook(string text, string expected)
    {
        // Without a limit to the width no line is broken.
        TextLayout.Shared.Write(Add(text, 400), text, float.PositiveInfinity);

        var found = new List<string>();
        foreach (var letter in TextLayout.Shared.Letters)
        {
            // Size 20 and white are what Add gives, so they are left out and expected names what a
            // tag has changed.
            var (size, color) = (letter.Size == 20 ? "" : $" {letter.Size}", letter.Color);
            var tint = color == new Color32(255, 255, 255, 255) ? "" : $" #{color.R:x2}{color.G:x2}{color.B:x2}{color.A:x2}";
            found.Add($"{letter.Value} {letter.Style}{size}{tint}");
        }

        Assert.Equal(expected, string.Join(", ", found));
    }

    /// <summary>
    /// "ab" is 20 wide and 24 high in a rectangle reaching from -50 to 50. Centred it starts at -10
    /// and 12; in the lower right at 50 - 20 = 30 and -50 + 24 = -26.
    /// </summary>
    [Theory]
    [InlineData(Align.UpperLeft, -50, 50)]
    [InlineData(Align.MiddleCenter, -10, 12)]
    [InlineData(Align.LowerRight, 30, -26)]
    public void TextIsAligned(Align align, float left, float top)
    {
        var label = Add("ab", 100);
        label.Align = align;
        board.Game.Step();

        // The line is 24 high, its baseline 18 below its top, and letters reach 16 above that.
        var first = label.Mesh.Vertices[1].Position;
        Assert.Equal((left, top - 2), (first.X, first.Y));
    }

    /// <summary>
    /// The second line still shows, though two need 48 of the 45 there are. The third would begin
    /// at 48, below the edge.
    /// </summary>
    [Fact]
    public void LinesWithoutRoomAreLeftOut()
    {
        var label = Add("a\nb\nc", 100);
        label.Owner.Rect!.Height = 45;
        board.Game.Step();
        Assert.Equal(2 * 4, label.Mesh.Count);

        label.Overflow = true;
        board.Game.Step();
        Assert.Equal(3 * 4, label.Mesh.Count);
    }

    [Fact]
    public void ALayoutFollowsTheText()
    {
        var label = Add("ab", 100);
        label.Owner.Add(new ContentFitter { Horizontal = Fit.Preferred });
        board.Game.Step();
        Assert.Equal(20, label.Owner.Rect!.Width);

        label.Text = "abcd";
        board.Game.Step();
        Assert.Equal(40, label.Owner.Rect!.Width);
    }

    /// <summary>
    /// The texts are collected and the labels settled beforehand, so the measured part contains the
    /// assignments and the canvases' step. A single byte allocated there fails the test.
    /// </summary>
    [Fact]
    public void TheSameTextAgainCostsNothing()
    {
        var labels = Enumerable.Range(0, 20).Select(i => Add($"{i}", 100)).ToList();
        var texts = labels.ConvertAll(label => label.Text);
        board.Game.Step(3);

        var before = GC.GetAllocatedBytesForCurrentThread();
        for (var i = 0; i < labels.Count; i++)
            labels[i].Text = texts[i];
        Canvases.Step();

        Assert.Equal(before, GC.GetAllocatedBytesForCurrentThread());
    }

    /// <summary>
    /// A sign looks for the sprite named Prefix plus itself. Without one it keeps 10 units and
    /// draws nothing, as x does, and as all three do before the material comes. The picture of 40
    /// by 40 is scaled to the size of 20.
    /// </summary>
    [Fact]
    public void DigitsCanBePictures()
    {
        var texture = new Texture(64, 64);
        var atlas = new Material(Shader.Find("UI/Default")!)
        {
            MainTexture = texture,
            Sprites = new() { ["hit1"] = new Sprite(texture, new Rect(0, 0, 40, 40), Vector2.Zero, name: "hit1") }
        };
        var label = board.Add("digits").Owner.Add(new SpriteLabel { Text = "1x1", Size = 20, Prefix = "hit" });
        board.Game.Step();
        Assert.Equal(3 * 10, label.PreferredWidth);

        label.Material = atlas;     // often comes later
        board.Game.Step();
        Assert.Equal(20 + 10 + 20, label.PreferredWidth);
        Assert.Equal(2 * 4, label.Mesh.Count);
        Assert.Equal(texture, board.Game.Frame.Parts[0].Texture);
    }

    /// <summary>When the screen shows texts in another size, all are written anew.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void OneWhoseCanvasWasOffIsWrittenForTheScreenAsItIs(bool wasOn)
    {
        board.Canvas.Mode = CanvasMode.World;
        var screen = board.Add("screen").Owner.Add<Canvas>();
        var label = board.Add("label", screen.Owner).Owner.Add(new Counted { Text = "tea" });
        board.Game.Step(3);
        var before = label.Writes;

        screen.Enabled = wasOn;
        // Half the height in view shows texts twice as large. A canvas that is on has them
        // rewritten now, one that is off when it is enabled; either way it is one write more.
        board.Camera.HalfHeight /= 2;
        board.Game.Step(3);
        screen.Enabled = true;
        board.Game.Step(3);
        Assert.Equal(before + 1, label.Writes);
    }

    /// <summary>
    /// Counts how often the mesh is written, which cannot be told from the mesh itself.
    /// </summary>
    sealed class Counted : Label
    {
        public int Writes { get; private set; }

        protected override void Build(UIMesh mesh)
        {
            Writes++;
            base.Build(mesh);
        }
    }

    Label Add(string text, float width) =>
        board.Add("label", width: width).Owner.Add(new Label { Text = text, Size = 20 });

    /// <summary>
    /// Lays the text out again at the label's own width and joins the lines with |. End is the
    /// index after a line's last letter.
    /// </summary>
    static string Lines(Label label)
    {
        TextLayout.Shared.Write(label, label.Text, label.Owner.Rect!.Width);
        var lines = new List<string>();
        foreach (var line in TextLayout.Shared.Lines)
            lines.Add(string.Concat(TextLayout.Shared.Letters[line.First..line.End].ToArray().Select(letter => letter.Value)));
        return string.Join("|", lines);
    }
}
