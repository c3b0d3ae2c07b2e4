namespace Brenk;

/// <summary>Lets a battle go on when something that only shows it fails.</summary>
static class Shown
{
    /// <summary>What fails once mostly fails in every frame. Each fault is told once in a battle.</summary>
    static readonly HashSet<string> Faults = [];

    /// <returns>Whether it worked.</returns>
    public static bool Try<T>(T what, Action<T> show)
    {
        try
        {
            show(what);
            return true;
        }
        catch (Exception e)
        {
            if (Faults.Add(e.ToString()))
                UtilReport.ReportError(e);
            return false;
        }
    }

    /// <summary>For the next battle.</summary>
    public static void Forget() => Faults.Clear();
}
