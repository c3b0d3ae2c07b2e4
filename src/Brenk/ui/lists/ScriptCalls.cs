namespace Brenk;

/// <summary>How lists call the functions of scripts.</summary>
internal static class ScriptCalls
{
    /// <summary>What the function does wrong is reported, and the list goes on with its next row.</summary>
    public static void Tell(this LuaFunction? function, params ReadOnlySpan<object?> values)
    {
        // A screen that closes lets its functions go a moment before its lists.
        if (function is not { IsDisposed: false })
            return;

        try
        {
            function.Call(values);
        }
        catch (Exception e)
        {
            Util.ReportError(e);
        }
    }
}
