namespace Motor;

internal static class Listeners
{
    /// <summary>A copy without the last entry of a call; the same array when it isn't there.</summary>
    public static T[] Without<T>(T[] calls, T call) where T : Delegate
    {
        var at = Array.LastIndexOf(calls, call);
        return at < 0 ? calls : [.. calls[..at], .. calls[(at + 1)..]];
    }
}
