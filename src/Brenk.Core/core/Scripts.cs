namespace Brenk;

/// <summary>Calls from the rules into the scripts. A script's mistake is reported here, so that it cannot cut a battle's frame in half.</summary>
static class Scripts
{
    /// <summary>Calls a global function, "Notify.CtrlCsToLua"; nothing happens when there is none.</summary>
    public static void Call(string name, params ReadOnlySpan<object?> values)
    {
        try
        {
            Host.Scripts?.Call(name, values);
        }
        catch (Exception e)
        {
            UtilReport.ReportError(e);
        }
    }

    public static void Call(LuaFunction function, params ReadOnlySpan<object?> values)
    {
        try
        {
            function.Call(values);
        }
        catch (Exception e)
        {
            UtilReport.ReportError(e);
        }
    }
}
