namespace Brenk;

/// <summary>Functions that a script hands over for one call only.</summary>
static class SingleCalls
{
    /// <summary>Calls the function and lets it go, also when it fails.</summary>
    public static void CallOnce(this LuaFunction function, params ReadOnlySpan<object?> values)
    {
        using (function)
            function.Call(values);
    }
}
