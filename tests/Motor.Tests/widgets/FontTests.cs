/*
 * Checks the measures of letters, their drawing into a font's texture, and what happens when a
 * font file is missing or damaged or the texture is full. Tests that need real letters read the
 * Noto file and are skipped where it is not installed. Fonts are state shared by the whole
 * process, so tests that read one or do without end with Font.Reset. Box and Ink reduce a glyph to
 * numbers that can be compared.
 */
namespace Motor.Tests;

public class FontTests
{
    const int SimplifiedChinese = Builder.SystemFont.SimplifiedChinese;
    static readonly string Noto = Builder.SystemFont.Regular;

    /// <summary>In texts, they would be boxes. What joins or varies others is never seen.</summary>
    [Fact]
    public void SignsWithoutALetterAreKnown() =>
        Assert.Equal("🍵☕", string.Concat(Font.LackingIn(Noto, "茶é\n🍵☕\uFE0F".EnumerateRunes())));

    /// <summary>
    /// The game is never used by name but has to exist while measuring. Half the size for a Latin
    /// letter and the full size for a Chinese one hold for bold as well.
    /// </summary>
    [Fact]
    public void AllFontsMeasureAlikeInTests()
    {
        using var game = new Headless();

        Assert.Equal((11, 0, -4, 11, 17), Box(Font.Default.Get('a', 22, FontStyle.Normal)));
        Assert.Equal((22, 0, -4, 22, 17), Box(Font.Default.Get('茶', 22, FontStyle.Bold)));
        Assert.Equal(26, Font.Default.LineHeight(22));
    }

    /// <summary>
    /// Two different letters are asked for, but the missing file is reported once.
    /// </summary>
    [Fact]
    public void WithoutItsFileEveryLetterIsABox()
    {
        var warnings = 0;
        void Count(LogEntry entry) => warnings += entry.Level == LogLevel.Warn ? 1 : 0;
        Log.Written += Count;
        try
        {
            Assert.Equal((20, 0, -4, 20, 16), Box(Font.Default.Get('茶', 20, FontStyle.Normal)));
            Font.Default.Get('壶', 20, FontStyle.Normal);
            Assert.Equal(1, warnings);
        }
        finally
        {
            // Log.Written is static: a handler left on it would go on counting for later tests.
            Log.Written -= Count;
            Font.Reset();
        }
    }

    [Fact]
    public void LettersAreDrawnOnce()
    {
        Assert.SkipUnless(File.Exists(Noto), "needs the package fonts-noto-cjk");
        var font = Font.Read("noto", File.ReadAllBytes(Noto), SimplifiedChinese);

        var normal = font.Get('茶', 28, FontStyle.Normal);
        Assert.Equal(28, normal.Advance);
        Assert.InRange(normal.MaxX - normal.MinX, 25, 28);
        Assert.InRange(Ink(font, normal), 100, 250);
        Assert.True(Ink(font, font.Get('茶', 28, FontStyle.Bold)) > Ink(font, normal) * 1.2);

        // Version tells whether the texture was written to. The second request must return the
        // same glyph and leave it as it is.
        var version = font.Texture.Version;
        Assert.Equal(normal, font.Get('茶', 28, FontStyle.Normal));
        Assert.Equal(version, font.Texture.Version);

        // Both are missing, so both are the sign for that.
        Assert.Equal(Ink(font, font.Get('\uFFFD', 28, FontStyle.Normal)), Ink(font, font.Get('\uE123', 28, FontStyle.Normal)));
        Font.Reset();
    }

    /// <summary>
    /// Tries a file cut in the middle, one cut after 20 bytes, and one of full length with a single
    /// bit flipped.
    /// </summary>
    [Fact]
    public void OneThatIsDamagedIsRefusedAndNotFollowed()
    {
        Assert.SkipUnless(File.Exists(Noto), "needs the package fonts-noto-cjk");
        var bytes = File.ReadAllBytes(Noto);
        Assert.Throws<InvalidDataException>(() => Font.Read("cut", bytes[..2_000_000], SimplifiedChinese));
        Assert.Throws<InvalidDataException>(() => Font.Read("cut", bytes[..20], SimplifiedChinese));

        // This changes the array itself, so it comes last; the slices above were copies.
        bytes[3_000_000] ^= 8;
        Assert.Throws<InvalidDataException>(() => Font.Read("altered", bytes, SimplifiedChinese));
        Font.Reset();
    }

    /// <summary>
    /// 500 letters of 150 by 150 would need about 11 million pixels, and a texture 2048 wide and
    /// high has 4.2 million.
    /// </summary>
    [Fact]
    public void AFullTextureIsEmptiedAndEverybodyTold()
    {
        Assert.SkipUnless(File.Exists(Noto), "needs the package fonts-noto-cjk");
        var font = Font.Read("noto", File.ReadAllBytes(Noto), SimplifiedChinese);
        var told = 0;
        font.Rebuilt += _ => told++;

        for (var c = '一'; c < '一' + 500; c++)
            font.Get(c, 150, FontStyle.Normal);
        // Running full tells nobody yet. The first MakeRoomInAll empties the texture at its old
        // size, and the second finds nothing to do, hence one report.
        Assert.Equal(0, told);
        Font.MakeRoomInAll();
        Font.MakeRoomInAll();
        Assert.Equal((1, 2048), (told, font.Texture.Width));

        // Full again at once: it is too small.
        for (var c = '一'; c < '一' + 500; c++)
            font.Get(c, 150, FontStyle.Normal);
        Font.MakeRoomInAll();
        Assert.Equal((2, 4096), (told, font.Texture.Width));
        Font.Reset();
    }

    static (int, int, int, int, int) Box(Glyph glyph) => (glyph.Advance, glyph.MinX, glyph.MinY, glyph.MaxX, glyph.MaxY);

    // How many pixels it covers.
    static double Ink(Font font, Glyph glyph)
    {
        // LowerLeft and UpperRight are shares of the texture's side, so the glyph must come from
        // the texture as it is now, not from before a rebuild.
        var side = font.Texture.Width;
        var (min, max) = (glyph.LowerLeft * side, glyph.UpperRight * side);
        var sum = 0;
        for (var y = (int)min.Y; y < max.Y; y++)
            foreach (var pixel in font.Texture.Pixels[(y * side + (int)min.X)..(y * side + (int)max.X)])
                sum += pixel;
        // A pixel counts by its strength: 255, 255 and 51 make 2.2.
        return sum / 255.0;
    }
}
