namespace Brenk;

/// <summary>How the interface calls the functions of scripts, and keeps those that it owns.</summary>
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

    public static void Own(this List<LuaFunction> owned, params ReadOnlySpan<LuaFunction?> functions)
    {
        foreach (var function in functions)
        {
            if (function != null)
                owned.Add(function);
        }
    }

    public static void Release(this List<LuaFunction> owned)
    {
        owned.ForEach(function => function.Dispose());
        owned.Clear();
    }
}
