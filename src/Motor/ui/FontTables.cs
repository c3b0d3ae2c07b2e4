using System.Buffers.Binary;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Motor;

/// <summary>
/// Compares the tables of a font with the sums that the file keeps of them. Whoever draws the letters follows every number in
/// there without looking, so one that is damaged would take the whole program with it.
/// </summary>
internal static class FontTables
{
    const int HeaderLength = 12, RowLength = 16;

    /// <summary>Where a face begins in its file, which may have several. Throws when something it needs is missing or altered.</summary>
    public static int Find(ReadOnlySpan<byte> file, int face)
    {
        try
        {
            var start = file.StartsWith("ttcf"u8) ? (int)Number(file[(HeaderLength + 4 * face)..]) : 0;
            Check(file, start);
            return start;
        }
        catch (ArgumentOutOfRangeException)
        {
            throw new InvalidDataException("it is cut short");
        }
    }

    static void Check(ReadOnlySpan<byte> file, int start)
    {
        var rows = file[(start + HeaderLength)..];
        var count = BinaryPrimitives.ReadUInt16BigEndian(file[(start + 4)..]);
        for (var i = 0; i < count; i++)
        {
            var row = rows.Slice(i * RowLength, RowLength);
            var table = file.Slice((int)Number(row[8..]), (int)Number(row[12..]));

            // This one holds a sum itself, which its own leaves out.
            if (!row.StartsWith("head"u8) && Sum(table) != Number(row[4..]))
                throw new InvalidDataException("a part of it is damaged");
        }
    }

    static uint Number(ReadOnlySpan<byte> bytes) => BinaryPrimitives.ReadUInt32BigEndian(bytes);

    // Outlines of all Chinese characters are 15 MB.
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    static uint Sum(ReadOnlySpan<byte> table)
    {
        var sum = 0u;
        foreach (var number in MemoryMarshal.Cast<byte, uint>(table))
            sum += BinaryPrimitives.ReverseEndianness(number);

        Span<byte> rest = stackalloc byte[4];
        table[(table.Length & ~3)..].CopyTo(rest);
        return sum + Number(rest);
    }
}
