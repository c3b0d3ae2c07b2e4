using System.Buffers.Binary;
using System.IO.Compression;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using System.Runtime.Intrinsics;

namespace Motor;

/// <summary>
/// Reads the usual kind of PNG, four channels of a byte each, several times faster than a general decoder:
/// the big pictures of the interface are most of what the game's start has to wait for.
/// </summary>
internal static class Png
{
    const int HeaderEnd = 8 + 8 + 13 + 4;
    const int Portion = 64 * 1024;      // so much is unpacked at once: single rows take a third longer

    static ReadOnlySpan<byte> Signature => [0x89, (byte)'P', (byte)'N', (byte)'G', 13, 10, 26, 10];

    /// <summary>Throws where a PNG has a part of less than no length: the general decoder would walk in circles there.</summary>
    public static void CheckParts(byte[] file)
    {
        if (!file.AsSpan().StartsWith(Signature))
            return;

        for (var at = Signature.Length; at + 8 <= file.Length;)
            at = Next(file, at);
    }

    /// <summary>The pixels with rows from below; null for other kinds.</summary>
    public static byte[]? Read(byte[] file)
    {
        ReadOnlySpan<byte> kind = [8, 6, 0, 0, 0];      // bits, colours with opacity, and nothing unusual
        if (file.Length < HeaderEnd || !file.AsSpan(24, 5).SequenceEqual(kind))
            return null;

        var stride = 4 * BinaryPrimitives.ReadInt32BigEndian(file.AsSpan(16));
        var height = BinaryPrimitives.ReadInt32BigEndian(file.AsSpan(20));
        var pixels = GC.AllocateUninitializedArray<byte>(stride * height);
        ReadOnlySpan<byte> above = new byte[stride];
        using var rows = new BufferedStream(new ZLibStream(Data(file), CompressionMode.Decompress), Portion);
        for (var y = height - 1; y >= 0; y--)
        {
            var filter = rows.ReadByte();
            var row = pixels.AsSpan(y * stride, stride);
            rows.ReadExactly(row);
            Restore(filter, row, above);
            above = row;
        }

        // At its end the stream compares what came out with the sum that stands there.
        if (rows.ReadByte() >= 0)
            throw new InvalidDataException("the picture has more rows than it says");
        return pixels;
    }

    // Mostly it is one piece, which can be read where it stands.
    static MemoryStream Data(byte[] file)
    {
        MemoryStream? all = null;
        for (var at = HeaderEnd; at + 8 <= file.Length;)
        {
            var length = BinaryPrimitives.ReadInt32BigEndian(file.AsSpan(at));
            var next = Next(file, at);
            if (file.AsSpan(at + 4, 4).SequenceEqual("IDAT"u8))
            {
                if (all == null && next + 8 <= file.Length && !file.AsSpan(next + 4, 4).SequenceEqual("IDAT"u8))
                    return new MemoryStream(file, at + 8, length);

                all ??= new MemoryStream(file.Length);
                all.Write(file, at + 8, length);
            }

            at = next;
        }

        all ??= new MemoryStream();
        all.Position = 0;
        return all;
    }

    // Each part has its length before it, and twelve bytes more than that.
    static int Next(byte[] file, int at)
    {
        var length = BinaryPrimitives.ReadInt32BigEndian(file.AsSpan(at));
        if (length < 0)
            throw new InvalidDataException("a part of the picture is damaged");
        return (int)Math.Min(at + 12L + length, int.MaxValue - 8);
    }

    // A row is stored as differences to what stands left of and above each byte.
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    static void Restore(int filter, Span<byte> row, ReadOnlySpan<byte> above)
    {
        switch (filter)
        {
            case 0:
                break;
            case 1:
                for (var i = 4; i < row.Length; i++)
                    row[i] += row[i - 4];
                break;
            case 2:
                Add(row, above);
                break;
            case 3:
                for (var i = 0; i < row.Length; i++)
                    row[i] += (byte)(((i < 4 ? 0 : row[i - 4]) + above[i]) / 2);
                break;
            case 4:
                RestoreNearest(MemoryMarshal.Cast<byte, uint>(row), MemoryMarshal.Cast<byte, uint>(above));
                break;
            default:
                throw new InvalidDataException("a row of the picture is damaged");
        }
    }

    static void Add(Span<byte> row, ReadOnlySpan<byte> above)
    {
        var wide = MemoryMarshal.Cast<byte, Vector<byte>>(row);
        var wideAbove = MemoryMarshal.Cast<byte, Vector<byte>>(above);
        for (var i = 0; i < wide.Length; i++)
            wide[i] += wideAbove[i];
        for (var i = wide.Length * Vector<byte>.Count; i < row.Length; i++)
            row[i] += above[i];
    }

    // Adds whichever of the three neighbours is nearest to left + above - diagonal, for the four channels at once.
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    static void RestoreNearest(Span<uint> row, ReadOnlySpan<uint> above)
    {
        var left = Vector128<short>.Zero;
        var diagonal = Vector128<short>.Zero;
        for (var x = 0; x < row.Length; x++)
        {
            var up = Widen(above[x]);
            var toLeft = up - diagonal;
            var toUp = left - diagonal;
            var toDiagonal = Vector128.Abs(toLeft + toUp);
            toLeft = Vector128.Abs(toLeft);
            toUp = Vector128.Abs(toUp);
            var least = Vector128.Min(toDiagonal, Vector128.Min(toLeft, toUp));
            var nearest = Vector128.ConditionalSelect(Vector128.Equals(least, toLeft), left,
                Vector128.ConditionalSelect(Vector128.Equals(least, toUp), up, diagonal));

            left = (Widen(row[x]) + nearest) & Vector128.Create((short)255);
            diagonal = up;
            row[x] = Vector128.Narrow(left.AsUInt16(), left.AsUInt16()).AsUInt32().ToScalar();
        }
    }

    static Vector128<short> Widen(uint pixel) => Vector128.WidenLower(Vector128.CreateScalar(pixel).AsByte()).AsInt16();
}
