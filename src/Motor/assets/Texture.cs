using System.Runtime.InteropServices;
using StbImageWriteSharp;

namespace Motor;

/// <summary>A picture that the graphics chip can show.</summary>
public class Texture : EngineObject
{
    byte[] pixels = [];
    int firstChanged, endOfChanged;

    public Texture(int width, int height) : this(width, height, channels: 4) { }

    /// <summary>With one channel it holds the shapes of letters.</summary>
    internal Texture(int width, int height, int channels)
    {
        (Width, Height, Channels) = (width, height, channels);
        AllBytes += Bytes;
    }

    internal Texture(string name, Picture picture) : this(picture.Width, picture.Height)
    {
        Name = name;
        pixels = picture.Pixels;
    }

    /// <summary>The size of all textures together.</summary>
    internal static long AllBytes { get; set; }

    public int Width { get; private set; }
    public int Height { get; private set; }

    /// <summary>Differs whenever the pixels do.</summary>
    public int Version { get; private set; }
    public long Bytes => (long)Width * Height * Channels;
    public bool Repeat { get; set; }
    public bool Smooth { get; set; } = true;

    /// <summary>Rows from below; empty as long as nothing was drawn into it, and always without a window.</summary>
    public ReadOnlySpan<byte> Pixels => pixels;
    public int Channels { get; }

    /// <summary>A picture of its own, which goes like an asset when nobody uses it; null when the bytes are none.</summary>
    public static Texture? From(ReadOnlySpan<byte> pngOrJpeg)
    {
        var texture = new Texture(1, 1);
        if (texture.Decode(pngOrJpeg))
        {
            Assets.BuiltIn.Own(texture);
            return texture;
        }

        texture.Destroy();
        return null;
    }

    /// <summary>Becomes the given picture and takes its size; false when the bytes are no picture, then nothing changes.</summary>
    public bool Decode(ReadOnlySpan<byte> pngOrJpeg)
    {
        Picture picture;
        try
        {
            picture = Picture.Decode(pngOrJpeg.ToArray());
        }
        catch (Exception)   // the decoder fails in many ways on damaged bytes
        {
            return false;
        }

        AllBytes -= Bytes;
        (Width, Height, pixels) = (picture.Width, picture.Height, picture.Pixels);
        AllBytes += Bytes;
        Version++;
        return true;
    }

    public byte[] ToPng()
    {
        var rows = pixels.Length > 0 ? pixels.ToArray() : new byte[Bytes];
        Picture.Flip(rows, Width * Channels);
        using var file = new MemoryStream();
        new ImageWriter().WritePng(rows, Width, Height, Channels == 1 ? ColorComponents.Grey : ColorComponents.RedGreenBlueAlpha, file);
        return file.ToArray();
    }

    /// <summary>Sets all pixels, rows from below.</summary>
    public void SetPixels(ReadOnlySpan<Color32> pixels)
    {
        if (pixels.Length != Width * Height)
            throw new ArgumentException($"{Name} has {Width} x {Height} pixels, not {pixels.Length}");

        var target = Edit();
        if (target.Length > 0)
            MemoryMarshal.AsBytes(pixels).CopyTo(target);
    }

    /// <summary>The pixels for writing, rows from below; empty without a window.</summary>
    internal Span<byte> Edit() => Edit(0, Height);

    /// <summary>The same when only some of the rows will differ.</summary>
    internal Span<byte> Edit(int firstRow, int rows)
    {
        Version++;
        (firstChanged, endOfChanged) = firstChanged < endOfChanged
            ? (Math.Min(firstChanged, firstRow), Math.Max(endOfChanged, firstRow + rows))
            : (firstRow, firstRow + rows);
        if (pixels.Length == 0 && !Loading.IsHeadless)
            pixels = new byte[Bytes];
        return pixels;
    }

    /// <summary>For the backend: the rows that were edited since it asked last.</summary>
    public (int First, int End) TakeChangedRows()
    {
        var changed = (firstChanged, endOfChanged);
        (firstChanged, endOfChanged) = (0, 0);
        return changed;
    }

    protected internal override void Removed()
    {
        AllBytes -= Bytes;
        Painter.Forget(Id);
    }
}
