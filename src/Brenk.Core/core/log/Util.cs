namespace Brenk;

public static class Util
{
    public static string GetPid() => Host.PlayerId();

    /// <summary>Reports an error on the main thread, also to the scripts.</summary>
    public static void ReportError(Exception ex)
    {
        Scripts.Call("Starter.CSToLua", 0, "");
        Logger.LogError("error pid " + GetPid());
        UtilReport.ReportError(ex);
    }
}
