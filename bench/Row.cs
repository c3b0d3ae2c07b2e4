using System.Diagnostics;

namespace Bench;

/// <summary>Measures one path and prints it as a row.</summary>
static class Row
{
    const int Passes = 5, WarmUp = 100;

    public static void Title(string text) => Console.WriteLine($"\n{text}");

    public static void Print(string what, string measured, string wanted = "") => Console.WriteLine($"  {what,-60}{measured,12}  {wanted}");

    /// <summary>Prints what one call takes; gives its seconds.</summary>
    public static double Run(string what, Action call, int times = 500, string wanted = "", Action? after = null)
    {
        var (seconds, bytes) = Best(call, times, after);
        Print(what, Time(seconds), $"{bytes,6} B  {wanted}");
        return seconds;
    }

    /// <summary>The best of five passes once everything is warm. What comes after a pass is not counted.</summary>
    public static (double Seconds, long Bytes) Best(Action call, int times, Action? after = null)
    {
        var (seconds, bytes) = (double.MaxValue, long.MaxValue);
        for (var pass = -1; pass < Passes; pass++)
        {
            var count = pass < 0 ? Math.Min(times, WarmUp) : times;
            var memory = GC.GetAllocatedBytesForCurrentThread();
            var clock = Stopwatch.StartNew();
            for (var i = 0; i < count; i++)
                call();
            if (pass >= 0)
            {
                seconds = Math.Min(seconds, clock.Elapsed.TotalSeconds / count);
                bytes = Math.Min(bytes, (GC.GetAllocatedBytesForCurrentThread() - memory) / count);
            }

            after?.Invoke();
            Thread.Sleep(50);        // the compiler improves hot code in the background
        }

        return (seconds, bytes);
    }

    /// <summary>The seconds that a player waits until something is true: each frame takes its time, or longer when it is late.</summary>
    public static double Wait(Headless game, Func<bool> condition)
    {
        var waited = 0.0;
        while (!condition())
        {
            var clock = Stopwatch.StartNew();
            game.Step();
            waited += Math.Max(Clock.RealDelta, clock.Elapsed.TotalSeconds);
            if (waited > 60)
                throw new TimeoutException("A minute has passed.");
        }

        return waited;
    }

    public static string Time(double seconds) => seconds switch
    {
        >= 0.1 => $"{seconds:0.00} s",
        >= 1e-3 => $"{seconds * 1e3:0.00} ms",
        >= 1e-6 => $"{seconds * 1e6:0.00} µs",
        _ => $"{seconds * 1e9:0} ns",
    };
}
