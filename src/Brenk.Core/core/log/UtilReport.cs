namespace Brenk;

/// <summary>Reports errors that somebody caught, so that the game could go on.</summary>
public static class UtilReport
{
    /// <summary>Gets every report as well: the error and its text.</summary>
    public static GameVoidAction<Exception, string>? Action { get; set; }

    /// <summary>On any thread. The scripts hear nothing of it; <see cref="Util.ReportError"/> tells them, too.</summary>
    public static void ReportError(Exception ex)
    {
        var text = ex.ToString();
        Logger.LogError("error " + text);
        Action?.Invoke(ex, text);
    }
}
