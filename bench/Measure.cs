using System.Diagnostics;

namespace Bench;

static class Measure
{
    const int Rounds = 100;

    /// <summary>Prints the time and memory that one run takes, in the best of many rounds. What comes after a round is not counted.</summary>
    public static void Run(string name, Action once, int times = 500, Action? after = null)
    {
        var best = double.MaxValue;
        var memory = 0L;
        for (var round = 0; round < Rounds; round++)
        {
            memory = GC.GetAllocatedBytesForCurrentThread();
            var clock = Stopwatch.StartNew();
            for (var i = 0; i < times; i++)
                once();
            best = Math.Min(best, clock.Elapsed.TotalMicroseconds / times);
            memory = GC.GetAllocatedBytesForCurrentThread() - memory;
            after?.Invoke();
            Thread.Sleep(5);        // the compiler improves hot code in the background
        }

        Console.WriteLine($"{name,-60}{best,10:0.00} µs{memory / times,10} bytes");
    }
}
