/*
 * Checks how tagged text is parsed, broken into lines and underlined, by reading the layout's
 * numbers instead of drawing it. NewText builds an inactive text with a fixed font size, and the
 * tests read its Lines or ask Preferred, where 0 gives the width and 1 the height. Widths count in
 * tens because a plain letter at size 20 is 10 wide, so expected values can be worked out by hand.
 */
namespace Brenk.Tests;

/// <summary>Rich text: tags, lines, strokes. Every letter is 10 wide and 20 high, a Chinese one 20 wide.</summary>
[Collection(RunningGame.Collection)]
public class RichTextTests(RunningGame game)
{
    const string Sprite = "<sprite=seal w=30 h=60 frame=1/>";
    static readonly string LongLink = $"<url={new string('x', 94)}>";       // 100 letters with its brackets

    // Nobody sees it, so it needs no pictures.
    static InlineText NewText(string text, int width = 100)
    {
        var o = new SceneObject("text") { Active = false };
        o.Add<UIRect>().Width = width;
        // The rectangle gets a width but no height, so verticalOverflow must be 1 here: with 0,
        // lines that don't fit the height are dropped.
        return o.Add(new InlineText { fontSize = 20, lineHeght = 20, offCharX = 0, verticalOverflow = 1, text = text });
    }

    /// <summary>
    /// Widths are listed line by line. With size 30 a letter is 15 wide: 40 for the two Chinese
    /// letters and 60 for "beat" would touch 100, so the word moves down and makes 60 + 30 = 90,
    /// and the height is 20 + 30 = 50. Size 400 is cut to 300, giving a letter 150 wide below an
    /// empty line: 20 + 300 = 320.
    /// </summary>
    [Theory]
    [InlineData("abc", "30", 20)]
    [InlineData("abcdefghij", "90 10", 40)]                     // what would touch the edge goes to the next line
    [InlineData("beats the foam", "90 40", 40)]                 // between words
    [InlineData("beats <b>the</b>  foam", "90 40", 40)]          // spaces hang over the edge
    [InlineData("热茶<size=30>beat</size>all", "40 90", 50)]
    [InlineData("热茶热茶，好", "60 60", 40)]                   // no line begins with a comma
    [InlineData("ab<r>c\nd", "20 10 10", 60)]
    [InlineData("茶<b>a</b><i>b</i><color=#11223344>c</color>", "50", 20)]
    [InlineData("<size=40>a</size>b", "30", 40)]
    [InlineData("a" + Sprite + "b", "50", 60)]
    [InlineData("<size=400>a", "0 150", 320)]                    // wider than the text: alone in its line, and no larger than 300
    [InlineData("</u></d>ab", "90 10", 40)]                      // nothing to end
    [InlineData("<sprite=a>", "90 10", 40)]
    [InlineData("<size=99999999999>", "90 90", 40)]
    [InlineData("<res=a.png>a", "10", 20)]
    [InlineData("a\tb\u0001\r", "30", 20)]
    [InlineData("", "", 0)]
    public void BreaksIntoLines(string text, string widths, float height)
    {
        var shown = NewText(text);
        Assert.Equal(widths, string.Join(' ', shown.Lines.Select(line => line.Width)));
        Assert.Equal(height, shown.Preferred(1));
        shown.Owner.Destroy();
    }

    [Fact]
    public void TakesTagsOfAnyLengthAndAnyNumbers()
    {
        Assert.Equal(10, NewText(LongLink + "a</url>").Preferred(0));
        // A tag that doesn't parse stays as plain letters: the first has 28 characters and is 280
        // wide. The width of 1000 keeps it in one line.
        foreach (var wrong in new[] { "<sprite=a w=5% h=1 frame=1/>", "<sprite=../a w=5 h=1 frame=1/>" })
            Assert.Equal(10 * wrong.Length, NewText(wrong, width: 1000).Preferred(0));

        var tags = new List<InlineTag>();
        Assert.Equal("<color=#11223344>a</color>\n", InlineTextUtil.Parse("<color=#11223344>a</color>", tags, true));
        Assert.Equal([(0, 17, 20000), (18, 8, 20400)], tags.Select(tag => (tag.Index, tag.Length, tag.Code)));
        // The list still holds the two tags from before, so Single also proves that Parse empties
        // it first.
        InlineTextUtil.Parse("<sprite=abc w=30 h=20 frame=2/>", tags, true);
        Assert.Equal(new InlineSprite("abc", 30, 20, 2), Assert.Single(tags).Sprite);
    }

    /// <summary>
    /// Strokes are written as start-end, measured from the left of their line. A new colour or a
    /// new line starts a new stroke, one that isn't closed runs to the end of the text, and an
    /// empty pair leaves one of no width.
    /// </summary>
    [Theory]
    [InlineData("<u>ab<color=#ff0000ff>cd</color>e</u>f", "0-20 20-40 40-50")]
    [InlineData("<u>abcdefghijk</u>", "0-90 0-20")]
    [InlineData("<u>beats the foam</u>", "0-90 0-40")]
    [InlineData("beats the <color=#ff0000ff><u>fo<color=#00ff00ff>am</u>", "0-20 20-40")]      // each is drawn once, where its word ends up
    [InlineData("<d>ab</d>c<d>d", "0-20 30-40")]
    [InlineData("<u></u>a", "0-0")]
    public void StrokesFollowColoursAndLines(string text, string strokes)
    {
        var wires = NewText(text).Lines.SelectMany(line => line.CharDatas).Where(letter => letter.Type != CharType.Normal);
        Assert.Equal(strokes, string.Join(' ', wires.Select(wire => $"{wire.Pen}-{wire.Pen + wire.Area.Width}")));
    }

    [Fact]
    public void DropsLinesWithoutRoomAndTakesOnlySoManyLetters()
    {
        var text = NewText("a\nb\nc");
        text.Owner.Rect!.Height = 50;
        text.verticalOverflow = 0;
        Assert.Equal(2, text.Lines.Count);
        text.horizontalOverflow = 1;
        (text.text, text.maxChars) = ("<b>word</b>", 5);
        // Tags use up maxChars too: "<b>" takes three of the five, which leaves "wo", 20 wide.
        Assert.Equal(20, text.Preferred(0));
        (text.maxChars, text.fontSize) = (-1, 0);
        // Values that are too small are raised, maxChars to 0 and fontSize to 1, and with no
        // letters allowed the width is 0.
        Assert.Equal((0, 1, 0), (text.maxChars, text.fontSize, text.Preferred(0)));
    }

    [Fact]
    public void AnyTextIsSafe()
    {
        // "😀"[..1] is half of a surrogate pair, a char that is no valid letter by itself.
        string[] pieces = ["<u>", "</u>", "<d>", "</d>", "<b>", "<url=", "<url=a>", "</url>", ">", "<", "<r>", "\n", "a", "茶", "😀"[..1], "😀", "\0", "<size=0>",
            "<size=300>", "<color=#12345678>", "<color=#1234567812345678>", "</color>", "<sprite=a ", " w=9e9", " w=1", " h=.5", " frame=1/>", LongLink, Sprite, "<res=", ".png>"];
        var random = new Rng(7);
        var text = NewText("");
        for (var i = 0; i < 2000; i++)
        {
            text.text = string.Concat(Enumerable.Range(0, 30).Select(_ => pieces[random.Int(0, pieces.Length)]));
            text.isNeedOutLine = i % 2 == 0;
            // The sum is enough: if either size is infinite or not a number, so is the sum.
            Assert.True(float.IsFinite(text.Preferred(0) + text.Preferred(1)));
        }

        game.Step();
    }
}
