using System.IO.MemoryMappedFiles;
using static StbTrueTypeSharp.StbTrueType;

namespace Motor;

/// <summary>The shapes of letters in a font file, of which only what is asked for is read.</summary>
internal sealed unsafe class FontFile : IDisposable
{
    const char Unknown = '\uFFFD';

    readonly stbtt_fontinfo info = new();
    readonly float[]?[] advances = new float[]?[256];
    readonly IDisposable keeper;
    readonly float emsPerUnit;

    FontFile(byte* data, int face, string name, IDisposable keeper)
    {
        this.keeper = keeper;
        var start = stbtt_GetFontOffsetForIndex(data, face);
        if (start < 0 || stbtt_InitFont(info, data, start) == 0)
        {
            keeper.Dispose();
            throw new InvalidDataException($"{name} has no font {face}");
        }

        emsPerUnit = stbtt_ScaleForMappingEmToPixels(info, 1);
        int ascent, descent, gap;
        stbtt_GetFontVMetrics(info, &ascent, &descent, &gap);
        LineHeight = (ascent - descent + gap) * emsPerUnit;
    }

    /// <summary>From one line to the next; like all measures here a share of the letters' size.</summary>
    public float LineHeight { get; }

    /// <summary>Opens a file without reading it as a whole: the system fetches the pages that are looked at.</summary>
    public static FontFile Open(string path, int face)
    {
        using var file = MemoryMappedFile.CreateFromFile(path, FileMode.Open, null, 0, MemoryMappedFileAccess.Read);
        var view = file.CreateViewAccessor(0, 0, MemoryMappedFileAccess.Read);
        byte* data = null;
        view.SafeMemoryMappedViewHandle.AcquirePointer(ref data);
        return new FontFile(data + view.PointerOffset, face, path, new View(view));
    }

    public static FontFile Of(byte[] bytes, int face, string name)
    {
        var pin = bytes.AsMemory().Pin();
        return new FontFile((byte*)pin.Pointer, face, name, pin);
    }

    public void Dispose() => keeper.Dispose();

    public float Advance(char c)
    {
        var page = advances[c >> 8] ??= ReadAdvances(c & 0xFF00);
        return page[c & 0xFF];
    }

    /// <summary>The outline of a letter, to be drawn and disposed of.</summary>
    public FontShape Shape(char c, float slant)
    {
        stbtt_vertex* points;
        var count = stbtt_GetGlyphShape(info, Find(c), &points);
        return new FontShape(info, points, count, emsPerUnit, slant);
    }

    float[] ReadAdvances(int first)
    {
        var page = new float[256];
        for (var i = 0; i < page.Length; i++)
        {
            int advance, bearing;
            stbtt_GetGlyphHMetrics(info, Find((char)(first + i)), &advance, &bearing);
            page[i] = advance * emsPerUnit;
        }

        return page;
    }

    int Find(char c)
    {
        var glyph = stbtt_FindGlyphIndex(info, c);
        return glyph != 0 ? glyph : stbtt_FindGlyphIndex(info, Unknown);
    }

    sealed class View(MemoryMappedViewAccessor view) : IDisposable
    {
        public void Dispose()
        {
            view.SafeMemoryMappedViewHandle.ReleasePointer();
            view.Dispose();
        }
    }
}
