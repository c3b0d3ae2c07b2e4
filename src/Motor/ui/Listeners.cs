namespace Motor;

internal static class Listeners
{
    /// <summary>A copy without the last entry of a call; the same array when it isn't there.</summary>
    public static T[] Without<T>(T[] calls, T call) where T : Delegate
    {
        var at = Array.LastIndexOf(calls, call);
        return at < 0 ? calls : [.. calls[..at], .. calls[(at + 1)..]];
    }

    /// <summary>Those that a template named.</summary>
    public static NamedCall[] Named(Delegate[] calls) => calls.Length == 0 ? [] : [.. calls.Select(call => call.Target).OfType<NamedCall>()];
}
