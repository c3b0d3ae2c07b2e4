/*
 * Turns VP8 or VP9 packets into colour pixels through native calls to libvpx. The constructor sets
 * up a decoder, Decode then takes one packet at a time, and Dispose tears the decoder down. The
 * decoder keeps state between calls, so packets must come in the order of the film. Decode hands
 * the picture it gets to Color, which walks the rows and leaves the arithmetic to ColorRow and
 * Byte. A picture of another size or format ends in an exception.
 */
using System.Runtime.InteropServices;

namespace Motor;

/// <summary>Unpacks pictures with the system's libvpx. Belongs to one thread.</summary>
internal sealed unsafe partial class Vpx : IDisposable
{
    const int ContextSize = 256;        // larger than any version's
    const int InterfaceVersion = 12;
    const int I420 = 0x102;

    /// <summary>
    /// The decoder's state lives here between calls; native memory keeps its address, which the
    /// garbage collector would not promise for an array.
    /// </summary>
    readonly void* context = NativeMemory.AllocZeroed(ContextSize);
    readonly nint codec;
    readonly int width, height;

    public Vpx(bool isVp9, int width, int height)
    {
        (this.width, this.height) = (width, height);
        try
        {
            codec = isVp9 ? vpx_codec_vp9_dx() : vpx_codec_vp8_dx();
            var settings = new Settings { Threads = 2 };
            if (vpx_codec_dec_init_ver(context, codec, &settings, 0, InterfaceVersion) != 0)
                throw new NotSupportedException("this version of libvpx is not understood");
        }
        catch
        {
            // When the constructor throws, nobody gets an object to dispose, so the memory has to
            // go back here.
            NativeMemory.Free(context);
            GC.SuppressFinalize(this);
            throw;
        }
    }

    /// <summary>Unpacks a picture into colours, four bytes a pixel and rows from below. False: this part shows nothing by itself.</summary>
    public bool Decode(ReadOnlySpan<byte> packed, Span<byte> pixels)
    {
        fixed (byte* data = packed)
        {
            // Asked before memory is taken for another size than the film's.
            var info = new StreamInfo { Size = (uint)sizeof(StreamInfo) };
            // A packet that tells no size passes this check; its picture is compared after
            // unpacking instead.
            if (vpx_codec_peek_stream_info(codec, data, (uint)packed.Length, &info) == 0 && info.Width > 0 && (info.Width != width || info.Height != height))
                throw new InvalidDataException($"a picture has {info.Width} x {info.Height} pixels");
            if (vpx_codec_decode(context, data, (uint)packed.Length, null, 0) != 0)
                throw new InvalidDataException("a picture is damaged");
        }

        // Zero asks libvpx for the first picture of this packet.
        nint place = 0;
        var image = vpx_codec_get_frame(context, &place);
        if (image == null)
            return false;
        if (image->Format != I420 || image->Width != width || image->Height != height)
            throw new InvalidDataException("a picture is not like the others");

        Color(image, pixels);
        return true;
    }

    void Color(Image* image, Span<byte> pixels)
    {
        fixed (byte* start = pixels)
        {
            for (var y = 0; y < height; y++)
            {
                var light = image->Y + y * image->StrideY;
                // The colour planes have half the height: rows 0 and 1 of the picture both read
                // colour row 0.
                var blue = image->U + y / 2 * image->StrideU;
                var red = image->V + y / 2 * image->StrideV;
                // The top row goes last: with a height of 4, y = 0 is written to row 3. The pixels
                // must have room for width * height * 4 bytes, as a bare pointer writes them.
                ColorRow(light, blue, red, (uint*)start + (height - 1 - y) * width, width);
            }
        }
    }

    // Two neighbours share their colour and differ only in light. The factors are those of television, times 256.
    static void ColorRow(byte* light, byte* blue, byte* red, uint* row, int width)
    {
        for (var x = 0; x < width; x++)
        {
            var (u, v) = (blue[x / 2] - 128, red[x / 2] - 128);
            // Light runs from 16, black, to 235, white, and 128 rounds to the nearest. Without
            // colour, 235 gives 298 * 219 + 128 = 65390, which Byte shifts down to 255.
            var l = 298 * (light[x] - 16) + 128;
            // Red lies in the lowest byte, then green, blue and full opacity.
            row[x] = Byte(l + 409 * v) | Byte(l - 100 * u - 208 * v) << 8 | Byte(l + 516 * u) << 16 | 0xFF000000;
        }
    }

    /// <summary>
    /// Strong colours overshoot at both ends; unclamped they would spill into the neighbouring
    /// bytes.
    /// </summary>
    static uint Byte(int value) => (uint)Math.Clamp(value >> 8, 0, 255);

    public void Dispose()
    {
        // The decoder must go before the memory that holds its state.
        vpx_codec_destroy(context);
        NativeMemory.Free(context);
    }

    [StructLayout(LayoutKind.Sequential)]
    struct Settings
    {
        public uint Threads, Width, Height;
    }

    [StructLayout(LayoutKind.Sequential)]
    struct StreamInfo
    {
        public uint Size, Width, Height, IsKey;
    }

    // What is of interest here; more follows.
    [StructLayout(LayoutKind.Explicit)]
    struct Image
    {
        [FieldOffset(0)] public int Format;
        [FieldOffset(24)] public int Width;
        [FieldOffset(28)] public int Height;
        /// <summary>
        /// These pointers lie eight bytes apart, so the layout is that of a 64-bit process.
        /// </summary>
        [FieldOffset(48)] public byte* Y;
        [FieldOffset(56)] public byte* U;
        [FieldOffset(64)] public byte* V;
        [FieldOffset(80)] public int StrideY;
        [FieldOffset(84)] public int StrideU;
        [FieldOffset(88)] public int StrideV;
    }

    [LibraryImport(SystemLibraries.Vpx)] private static partial nint vpx_codec_vp8_dx();
    [LibraryImport(SystemLibraries.Vpx)] private static partial nint vpx_codec_vp9_dx();
    [LibraryImport(SystemLibraries.Vpx)] private static partial int vpx_codec_dec_init_ver(void* context, nint codec, Settings* settings, nint flags, int version);
    [LibraryImport(SystemLibraries.Vpx)] private static partial int vpx_codec_peek_stream_info(nint codec, byte* data, uint size, StreamInfo* info);
    [LibraryImport(SystemLibraries.Vpx)] private static partial int vpx_codec_decode(void* context, byte* data, uint size, void* user, nint deadline);
    [LibraryImport(SystemLibraries.Vpx)] private static partial Image* vpx_codec_get_frame(void* context, nint* place);
    [LibraryImport(SystemLibraries.Vpx)] private static partial int vpx_codec_destroy(void* context);
}
