using SharpCompress.Compressors.LZMA;

namespace Brenk;

public static class Util7zip
{
    const int PropertiesSize = 5;

    /// <summary>Unpacks an LZMA stream that follows right behind its properties and says itself where it ends.</summary>
    public static byte[] LzmaDecompress(byte[] bytes)
    {
        using var packed = new MemoryStream(bytes, PropertiesSize, bytes.Length - PropertiesSize);
        using var lzma = LzmaStream.Create(bytes[..PropertiesSize], packed);
        var unpacked = new MemoryStream();
        lzma.CopyTo(unpacked);
        return unpacked.ToArray();
    }
}
