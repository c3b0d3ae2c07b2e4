using System.Globalization;
using System.Text;

namespace Motor;

/// <summary>Letters to write with. They are drawn into a texture when first asked for.</summary>
public sealed class Font : EngineObject
{
    const string DefaultFile = "Font/default.ttc";
    const int SimplifiedChinese = 2;    // the face of that file
    const int AtlasSize = 2048;
    const int ScaleSteps = 64;          // letters are drawn for the scale's nearest 64th
    const float MostPixels = 400;       // larger letters are enlarged: they would fill the texture

    // Where letters begin and end above the baseline. They stand in the middle of their line.
    const float Top = 0.88f, Bottom = -0.12f;

    static readonly List<Font> all = [];
    static Font? standard;

    readonly Lazy<FontFile?> file;
    readonly Dictionary<ulong, Glyph> glyphs = [];
    GlyphAtlas? atlas;
    Material? material;
    float emptiedAt = float.MinValue;
    bool isFull, isStale;

    Font(string name, Func<FontFile?> open)
    {
        Name = name;
        file = new Lazy<FontFile?>(() => HasFixedMeasures ? null : open());
        all.Add(this);
    }

    /// <summary>It is full: all texture corners given out so far are void, what was written must be laid out again.</summary>
    public event Action<Font>? Rebuilt;

    /// <summary>Latin and Chinese; there before any asset.</summary>
    public static Font Default => standard ??= OpenLater(Path.Combine(Engine.Options.Content, DefaultFile));

    public Material Material => material ??= new Material(Shader.Find("Text/Default")!) { MainTexture = Atlas.Texture };

    /// <summary>Pixels of the screen for a unit of the interface. With a new scale all letters are drawn anew.</summary>
    internal static float ScreenScale
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            foreach (var font in all)
                font.isStale = font.glyphs.Count > 0;
        }
    } = 1;

    /// <summary>Those of some signs that a font file has no letter for: texts show boxes in their place. None when it cannot be read.</summary>
    public static HashSet<Rune> LackingIn(string path, IEnumerable<Rune> signs) =>
        Open(path) is { } shapes ? [.. signs.Where(sign => !sign.IsBmp || !IsSilent((char)sign.Value) && !shapes.Has((char)sign.Value))] : [];

    internal Texture Texture => Atlas.Texture;

    static bool HasFixedMeasures => Engine.Options.FixedFonts || Loading.IsHeadless;

    GlyphAtlas Atlas => atlas ??= MakeAtlas(AtlasSize);

    public int LineHeight(int size) => file.Value is { } shapes ? Numbers.Round(shapes.LineHeight * size) : size * 6 / 5;

    /// <summary>From the top of a line down to its baseline.</summary>
    public int Ascent(int size) => file.Value == null ? size * 9 / 10 : Numbers.Round((LineHeight(size) + (Top + Bottom) * size) / 2);

    /// <summary>The letter's measures and its place in the texture, where it is drawn if need be.</summary>
    public Glyph Get(char c, int size, FontStyle style) => Get(c, size, style, ScreenScale);

    /// <summary>Makes a font of a .ttf, .otf or .ttc file; a collection has several faces.</summary>
    internal static Font Read(string name, byte[] bytes, int face = 0)
    {
        var font = new Font(name, () => FontFile.Of(bytes, face, name));
        _ = font.file.Value;    // a damaged one is noticed now
        return font;
    }

    /// <summary>Like the public one, drawn for a screen with so many pixels a unit.</summary>
    internal Glyph Get(char c, int size, FontStyle style, float scale)
    {
        if (IsSilent(c))
            return default;
        if (file.Value is not { } shapes)
            return Box(c, size);

        var steps = (uint)Math.Clamp(MathF.Round(Math.Min(scale, MostPixels / size) * ScaleSteps), 1, ushort.MaxValue);
        var key = (ulong)c << 48 | (ulong)(ushort)size << 32 | steps << 8 | (uint)style;
        if (glyphs.TryGetValue(key, out var glyph))
            return glyph;

        glyph = Draw(shapes, c, size, style, steps / (float)ScaleSteps);
        if (!isFull)
            glyphs.Add(key, glyph);
        return glyph;
    }

    /// <summary>How far the pen moves on, not rounded to whole units.</summary>
    internal float Advance(char c, int size) =>
        IsSilent(c) ? 0 : file.Value is { } shapes ? shapes.Advance(c) * size : FixedAdvance(c, size);

    /// <summary>Before a layout: textures that are full or no longer sharp are emptied, and everybody told.</summary>
    internal static bool MakeRoomInAll()
    {
        var isNew = false;
        for (var i = 0; i < all.Count; i++)
        {
            if (!all[i].isFull && !all[i].isStale)
                continue;
            all[i].MakeRoom();
            isNew = true;
        }

        return isNew;
    }

    /// <summary>At the engine's start: another thread opens the standard font, while this one loads the first scene.</summary>
    internal static void Prepare()
    {
        var file = Default.file;
        if (Engine.Options.Content != "" && !HasFixedMeasures)
            Task.Run(() => file.Value);
    }

    internal static void Reset()
    {
        standard = null;
        all.Clear();
        ScreenScale = 1;
    }

    protected internal override void Removed() => all.Remove(this);

    static Font OpenLater(string path) => new("default", () => Open(path));

    static FontFile? Open(string path)
    {
        try
        {
            return FontFile.Open(path, SimplifiedChinese);
        }
        catch (Exception e) when (e is IOException or InvalidDataException or UnauthorizedAccessException)
        {
            Log.Warn($"Every letter is a box, because the font {path} cannot be read.", e);
            return null;
        }
    }

    // It shows nothing itself: control characters, those that join or vary others, and the first half of one that has two.
    static bool IsSilent(char c) =>
        char.GetUnicodeCategory(c) is UnicodeCategory.Control or UnicodeCategory.Format || c is >= '\uFE00' and <= '\uFE0F' || char.IsHighSurrogate(c);

    static int FixedAdvance(char c, int size) => c >= '\u2E80' ? size : size / 2;

    // What all fonts measure alike where nobody looks, and what is shown of a font that is missing.
    static Glyph Box(char c, int size)
    {
        var advance = FixedAdvance(c, size);
        return char.IsWhiteSpace(c)
            ? new Glyph(advance, 0, 0, 0, 0, default, default, default, default)
            : new Glyph(advance, 0, -size / 5, advance, size * 4 / 5, new(0, 0), new(0, 1), new(1, 1), new(1, 0));
    }

    Glyph Draw(FontFile shapes, char c, int size, FontStyle style, float scale)
    {
        var advance = Numbers.Round(shapes.Advance(c) * size);
        using var shape = shapes.Shape(c, style);
        if (shape.IsEmpty || isFull)
            return new Glyph(advance, 0, 0, 0, 0, default, default, default, default);

        // The box has whole units, the picture whole pixels, so it may reach a little beyond the box.
        var (minX, minY) = ((int)MathF.Floor(shape.Min.X * size), (int)MathF.Floor(shape.Min.Y * size));
        var (maxX, maxY) = ((int)MathF.Ceiling(shape.Max.X * size), (int)MathF.Ceiling(shape.Max.Y * size));
        var (left, low) = ((int)MathF.Floor(minX * scale), (int)MathF.Floor(minY * scale));
        var (width, height) = ((int)MathF.Ceiling(maxX * scale) - left, (int)MathF.Ceiling(maxY * scale) - low);
        if (!Atlas.TryTake(width, height, out var x, out var y))
        {
            isFull = true;
            return new Glyph(advance, 0, 0, 0, 0, default, default, default, default);
        }

        var side = Texture.Width;
        var pixels = Texture.Edit(y - 1, height + 2)[(y * side + x)..];     // with the free pixels around it
        shape.Draw(pixels, width, height, side, size * scale, -left, -low);

        var (u0, v0) = ((x + minX * scale - left) / side, (y + minY * scale - low) / side);
        var (u1, v1) = ((x + maxX * scale - left) / side, (y + maxY * scale - low) / side);
        return new Glyph(advance, minX, minY, maxX, maxY, new(u0, v0), new(u0, v1), new(u1, v1), new(u1, v0));
    }

    GlyphAtlas MakeAtlas(int size)
    {
        var made = new GlyphAtlas(size);
        if (file.Value == null)
            made.DrawFrame();
        return made;
    }

    void MakeRoom()
    {
        // Twice within a second: what is shown at once finds no room in it.
        var isTooSmall = isFull && Clock.Real - emptiedAt < 1 && Texture.Width == AtlasSize;
        if (isFull)
            emptiedAt = Clock.Real;

        (isFull, isStale) = (false, false);
        glyphs.Clear();
        if (isTooSmall)
            Grow();
        else
            Atlas.Clear();

        try
        {
            Rebuilt?.Invoke(this);
        }
        catch (Exception e)
        {
            Log.Error($"Font {Name}: {nameof(Rebuilt)} failed: {e.Message}", e);
        }
    }

    void Grow()
    {
        Texture.Destroy();
        atlas = MakeAtlas(AtlasSize * 2);
        Material.MainTexture = Texture;
    }
}
