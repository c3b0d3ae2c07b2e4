using System.Diagnostics;

namespace Brenk;

/// <summary>
/// Starts the program anew when the game has asked for it. Scripts that ask at each start would keep the machine busy for
/// ever, so each start tells the next one when the last few were.
/// </summary>
static class Restart
{
    const string Starts = "BRENK_STARTS";
    const int MostStarts = 5;

    static readonly TimeSpan Period = TimeSpan.FromMinutes(1);

    /// <summary>False: there were too many already.</summary>
    public static bool Begin(string[] args, int pause)
    {
        var now = DateTime.UtcNow.Ticks;
        var recent = (Environment.GetEnvironmentVariable(Starts) ?? "").Split(' ')
            .Where(text => long.TryParse(text, out var ticks) && now - ticks < Period.Ticks).ToList();
        if (recent.Count >= MostStarts)
        {
            Console.Error.WriteLine($"The game has asked {MostStarts + 1} times within a minute to start again. It ends here.");
            return false;
        }

        Thread.Sleep(pause);
        var next = new ProcessStartInfo(Environment.ProcessPath!, args);
        next.Environment[Starts] = string.Join(' ', [.. recent, $"{now}"]);
        Process.Start(next);
        return true;
    }
}
