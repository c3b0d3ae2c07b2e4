/*
 * Turns bytes into a zlib stream and back, refusing on the way back what unpacks too large or does
 * not match the Adler-32 sum in its last four bytes.
 */
using System.Buffers.Binary;
using System.IO.Compression;

namespace Brenk;

/// <summary>Packs bytes as zlib streams.</summary>
public static class UtilZip
{
    /// <summary>
    /// 1 &lt;&lt; 28 is 268,435,456 bytes: exactly that many still pass, one more throws.
    /// </summary>
    const int MostBytes = 1 << 28, BlockSize = 1 << 16;

    public static byte[] compressBytes(byte[] bytes)
    {
        var packed = new MemoryStream();
        using (var zlib = new ZLibStream(packed, CompressionLevel.Optimal))
            zlib.Write(bytes);
        // Only after the using block has closed the stream are its last bytes and the sum in
        // place.
        return packed.ToArray();
    }

    public static byte[] deCompressBytes(byte[] bytes)
    {
        using var zlib = new ZLibStream(new MemoryStream(bytes), CompressionMode.Decompress);
        var unpacked = new MemoryStream();
        var block = new byte[BlockSize];
        for (int count; (count = zlib.Read(block)) > 0;)
        {
            unpacked.Write(block, 0, count);
            if (unpacked.Length > MostBytes)
                throw new InvalidDataException("The packed bytes have no end.");
        }

        // The reader takes a stream that breaks off for a shorter one; the sum at its end tells.
        var whole = unpacked.ToArray();
        // The length is tested first, as the slice would throw on fewer than four bytes.
        if (bytes.Length < sizeof(uint) || BinaryPrimitives.ReadUInt32BigEndian(bytes.AsSpan(^sizeof(uint)..)) != Adler32(whole))
            throw new InvalidDataException("The packed bytes are damaged.");
        return whole;
    }

    /// <summary>
    /// Both sums stay below 65521, so each fits 16 bits. No bytes give 1; the single byte 97 gives
    /// 98 and 98, hence 0x00620062.
    /// </summary>
    static uint Adler32(byte[] bytes)
    {
        const uint Prime = 65521;
        var (sum, sums) = (1u, 0u);
        foreach (var value in bytes)
        {
            sum = (sum + value) % Prime;
            sums = (sums + sum) % Prime;
        }

        return sums << 16 | sum;
    }
}
