using static StbTrueTypeSharp.StbTrueType;

namespace Builder;

/// <summary>The bold sister of the interface's font, for letters that are painted.</summary>
sealed unsafe class BoldFont : IDisposable
{
    readonly stbtt_fontinfo mInfo = new();
    readonly System.Buffers.MemoryHandle mData = File.ReadAllBytes(SystemFont.Bold).AsMemory().Pin();

    public BoldFont()
    {
        var data = (byte*)mData.Pointer;
        if (stbtt_InitFont(mInfo, data, stbtt_GetFontOffsetForIndex(data, SystemFont.SimplifiedChinese)) == 0)
            throw new FormatException($"{SystemFont.Bold} is no font");
    }

    /// <summary>Draws a letter in so many pixels for its type size. Left and top count from pen and baseline, downward.</summary>
    public (byte[] Ink, int Left, int Top, int Width, int Height, float Advance) Draw(char letter, float size)
    {
        var scale = stbtt_ScaleForMappingEmToPixels(mInfo, size);
        var glyph = stbtt_FindGlyphIndex(mInfo, letter);
        int left, top, right, bottom, advance, bearing;
        stbtt_GetGlyphBitmapBox(mInfo, glyph, scale, scale, &left, &top, &right, &bottom);
        stbtt_GetGlyphHMetrics(mInfo, glyph, &advance, &bearing);

        var ink = new byte[(right - left) * (bottom - top)];
        fixed (byte* pixels = ink)
            stbtt_MakeGlyphBitmap(mInfo, pixels, right - left, bottom - top, right - left, scale, scale, glyph);
        return (ink, left, top, right - left, bottom - top, advance * scale);
    }

    public void Dispose() => mData.Dispose();
}
