using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Motor;

/// <summary>
/// Makes the smaller versions of pictures. OpenGL can do that too, but where there is no graphics chip its way takes longer
/// than all the rest of the first frame.
/// </summary>
internal static class Mipmaps
{
    const ulong EveryOtherByte = 0x00FF00FF00FF00FF;

    /// <summary>
    /// Writes a picture of half the width and height and gives it back, with its size. Four bytes a pixel; it may take the
    /// place of the one it is made of.
    /// </summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public static ReadOnlySpan<byte> Halve(ReadOnlySpan<byte> picture, Span<byte> into, scoped ref int width, scoped ref int height)
    {
        var from = MemoryMarshal.Cast<byte, uint>(picture);
        var small = MemoryMarshal.Cast<byte, uint>(into);
        var (columns, rows) = (Math.Max(1, width / 2), Math.Max(1, height / 2));
        for (var y = 0; y < rows; y++)
        {
            var low = from.Slice(y * 2 * width, width);
            var high = from.Slice(Math.Min(y * 2 + 1, height - 1) * width, width);
            var row = small.Slice(y * columns, columns);
            if (width == 1)
                row[0] = Mean(low[0], low[0], high[0], high[0]);
            else
                for (var x = 0; x < row.Length; x++)
                    row[x] = Mean(low[x * 2], low[x * 2 + 1], high[x * 2], high[x * 2 + 1]);
        }

        (width, height) = (columns, rows);
        return into[..(columns * rows * 4)];
    }

    // All four channels at once, each with room for its sum.
    static uint Mean(uint a, uint b, uint c, uint d)
    {
        var sum = Spread(a) + Spread(b) + Spread(c) + Spread(d) + 0x0002_0002_0002_0002;
        sum = sum >> 2 & EveryOtherByte;
        return (uint)(sum | sum >> 24);
    }

    static ulong Spread(uint pixel) => (pixel | (ulong)pixel << 24) & EveryOtherByte;
}
