using System.Diagnostics;

/// <summary>Measures one thing and prints it as a row.</summary>
static class Row
{
    const int Passes = 5;

    /// <summary>Seconds of one call, the best of five passes.</summary>
    public static double Best(int calls, Action call)
    {
        var best = double.MaxValue;
        for (var pass = 0; pass < Passes; pass++)
        {
            var watch = Stopwatch.StartNew();
            for (var i = 0; i < calls; i++)
                call();
            best = Math.Min(best, watch.Elapsed.TotalSeconds / calls);
        }

        return best;
    }

    /// <summary>Bytes that one call allocates once everything is warm.</summary>
    public static long Bytes(int calls, Action call)
    {
        var before = GC.GetAllocatedBytesForCurrentThread();
        for (var i = 0; i < calls; i++)
            call();
        return (GC.GetAllocatedBytesForCurrentThread() - before) / calls;
    }

    public static void Title(string text) => Console.WriteLine($"\n{text}");

    public static void Print(string what, string measured, string wanted = "") => Console.WriteLine($"  {what,-58}{measured,16}   {wanted}");

    public static string Time(double seconds) => seconds switch
    {
        >= 0.1 => $"{seconds:0.00} s",
        >= 1e-4 => $"{seconds * 1e3:0.00} ms",
        >= 1e-7 => $"{seconds * 1e6:0.00} µs",
        _ => $"{seconds * 1e9:0} ns",
    };
}
