using System.IO.MemoryMappedFiles;
using System.Runtime.CompilerServices;
using static StbTrueTypeSharp.StbTrueType;

namespace Motor;

/// <summary>The shapes of letters in a font file, of which only what is asked for is read.</summary>
internal sealed unsafe class FontFile
{
    const char Unknown = '\uFFFD';

    readonly stbtt_fontinfo info = new();
    readonly float[]?[] advances = new float[]?[256];
    readonly object memory;     // stays in place as long as this knows it
    readonly float emsPerUnit;

    FontFile(byte* data, int length, int face, string name, object memory)
    {
        this.memory = memory;
        var start = FontTables.Find(new ReadOnlySpan<byte>(data, length), face);
        if (stbtt_InitFont(info, data, start) == 0)
            throw new InvalidDataException($"{name} has no font {face}");

        emsPerUnit = stbtt_ScaleForMappingEmToPixels(info, 1);
        int ascent, descent, gap;
        stbtt_GetFontVMetrics(info, &ascent, &descent, &gap);
        LineHeight = (ascent - descent + gap) * emsPerUnit;
    }

    /// <summary>From one line to the next; like all measures here a share of the letters' size.</summary>
    public float LineHeight { get; }

    /// <summary>Opens a large file where the system keeps it anyway.</summary>
    public static FontFile Open(string path, int face)
    {
        using var stream = File.OpenRead(path);
        if (stream.Length == 0)
            throw new InvalidDataException("it is empty");

        using var file = MemoryMappedFile.CreateFromFile(stream, null, 0, MemoryMappedFileAccess.Read, HandleInheritability.None, leaveOpen: true);
        var view = file.CreateViewAccessor(0, 0, MemoryMappedFileAccess.Read);
        return new FontFile((byte*)view.SafeMemoryMappedViewHandle.DangerousGetHandle(), (int)stream.Length, face, path, view);
    }

    public static FontFile Of(byte[] bytes, int face, string name)
    {
        var pinned = GC.AllocateUninitializedArray<byte>(bytes.Length, pinned: true);
        bytes.CopyTo(pinned, 0);
        return new FontFile((byte*)Unsafe.AsPointer(ref pinned[0]), pinned.Length, face, name, pinned);
    }

    public float Advance(char c)
    {
        var page = advances[c >> 8] ??= ReadAdvances(c & 0xFF00);
        return page[c & 0xFF];
    }

    /// <summary>The outline of a letter, to be drawn and disposed of.</summary>
    public FontShape Shape(char c, FontStyle style) => new(info, Find(c), style, emsPerUnit);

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

    public bool Has(char c) => stbtt_FindGlyphIndex(info, c) != 0;

    int Find(char c)
    {
        var glyph = stbtt_FindGlyphIndex(info, c);
        return glyph != 0 ? glyph : stbtt_FindGlyphIndex(info, Unknown);
    }
}
