using StbImageSharp;

namespace Motor;

/// <summary>A decoded picture, four bytes a pixel and rows from below; without a window only its size.</summary>
internal sealed record Picture(int Width, int Height, byte[] Pixels)
{
    const int LargestSide = 16384, MostPixels = 8192 * 8192;

    /// <summary>Reads PNG and JPEG; throws when the bytes are neither.</summary>
    public static Picture Decode(byte[] bytes)
    {
        Png.CheckParts(bytes);
        var info = ImageInfo.FromStream(new Bytes(bytes)) ?? throw new InvalidDataException("it is no picture");
        if (info.Width > LargestSide || info.Height > LargestSide || (long)info.Width * info.Height > MostPixels)
            throw new InvalidDataException($"a picture of {info.Width} x {info.Height} pixels is too large");
        if (Loading.IsHeadless)
            return new Picture(info.Width, info.Height, []);

        try
        {
            return new Picture(info.Width, info.Height, Png.Read(bytes) ?? ReadAny(bytes));
        }
        catch (Exception e)     // both decoders fail in many ways and words
        {
            throw new InvalidDataException("not all of its pixels can be read", e);
        }
    }

    static byte[] ReadAny(byte[] bytes)
    {
        var image = ImageResult.FromStream(new Bytes(bytes), ColorComponents.RedGreenBlueAlpha);
        Flip(image.Data, image.Width * 4);
        return image.Data;
    }

    /// <summary>Turns the order of the rows round.</summary>
    public static void Flip(Span<byte> pixels, int stride)
    {
        var row = new byte[stride];
        for (int low = 0, high = pixels.Length - stride; low < high; low += stride, high -= stride)
        {
            pixels.Slice(low, stride).CopyTo(row);
            pixels.Slice(high, stride).CopyTo(pixels[low..]);
            row.CopyTo(pixels[high..]);
        }
    }

    /// <summary>The bytes of a picture, as a stream that lets nobody get behind its end: the decoder of photos would look there for ever.</summary>
    sealed class Bytes(byte[] bytes) : MemoryStream(bytes, writable: false)
    {
        public override long Position
        {
            get => base.Position;
            set => Seek(value, SeekOrigin.Begin);
        }

        public override long Seek(long offset, SeekOrigin from)
        {
            var start = from switch { SeekOrigin.Begin => 0, SeekOrigin.Current => base.Position, _ => Length };
            return start + offset <= Length ? base.Seek(offset, from) : throw new EndOfStreamException("the picture breaks off");
        }
    }
}
