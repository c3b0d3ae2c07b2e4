namespace Brenk;

/// <summary>What everybody logs with.</summary>
public static class Logger
{
    /// <summary>Takes all lines; the program puts the engine's log here.</summary>
    public static ILog Sink { get; set; } = new ConsoleLog();

    public static void Log(string data) => Sink.Normal(data);
    public static void LogNormal(string data) => Sink.Normal(data);
    public static void LogInfo(string data) => Sink.Info(data);
    public static void LogWarning(string data) => Sink.Warning(data);
    public static void LogError(string data) => Sink.Error(data);
    public static void LogError(Exception ex) => Sink.Error(ex.ToString());
    public static void LogError(object obj) => Sink.Error(obj.ToString() ?? "");
    public static void LogException(Exception ex) => Sink.LogException(ex);
}
