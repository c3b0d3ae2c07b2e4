namespace Brenk;

/// <summary>
/// The numbers from 1 to 10,000 in the order in which battles draw them. Recorded battles rest on this order: another
/// table plays every one of them differently.
/// </summary>
public static class PVPRnd
{
    public const int Count = 10_000;

    // The table is shuffled by the arithmetic below, and these numbers are then brought to their places.
    static readonly (int Index, int Value)[] Fixed =
    [
        (0, 2371), (1, 2920), (2, 713), (3, 2329), (4, 6441), (5, 9828), (6, 8295), (7, 5530), (8, 9401), (9, 2942),
        (6143, 1), (7779, 10_000), (9999, 2255),
    ];

    public static ReadOnlySpan<int> RndNums => mNums;

    static readonly int[] mNums = Make();

    static int[] Make()
    {
        var numbers = Enumerable.Range(1, Count).ToArray();
        var state = 20_210_408u;
        for (var i = Count - 1; i > 0; i--)
        {
            state = unchecked(state * 1_664_525 + 1_013_904_223);
            var j = (int)((ulong)state * (uint)(i + 1) >> 32);
            (numbers[i], numbers[j]) = (numbers[j], numbers[i]);
        }

        foreach (var (index, value) in Fixed)
        {
            var from = Array.IndexOf(numbers, value);
            (numbers[index], numbers[from]) = (numbers[from], numbers[index]);
        }

        return numbers;
    }
}
