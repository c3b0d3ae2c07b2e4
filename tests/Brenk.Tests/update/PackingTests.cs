/*
 * Checks that unpacking refuses damaged input and that an LZMA stream unpacks to the expected
 * text.
 */
namespace Brenk.Tests;

public class PackingTests
{
    const string Text = "一壶守山 一壶守山 一壶守山";

    [Fact]
    public void ADamagedOrShortenedPackageIsRefused()
    {
        var packed = UtilZip.compressBytes(UtilFile.StringToByte(string.Concat(Enumerable.Range(0, 1000))));
        // The numbers 0 to 999 have 10 + 180 + 2700 = 2890 digits.
        Assert.Equal(2890, UtilZip.deCompressBytes(packed).Length);
        foreach (var wrong in new[] { packed[..^1], packed[..^100], [.. packed[..50], .. packed[51..]], "<html>"u8.ToArray(), [] })
            Assert.Throws<InvalidDataException>(() => UtilZip.deCompressBytes(wrong));
    }

    [Fact]
    public void LzmaStreamsSayThemselvesWhereTheyEnd() =>
        Assert.Equal(Text, UtilFile.ByteToString(Util7zip.LzmaDecompress(Convert.FromBase64String("XQAAgAAAci4MDlUsfTFG4yHd+QCXcwMr0///9SLAAA=="))));
}
