namespace Motor;

public static class Log
{
    public static void Info(string text) => throw new NotImplementedException();
    public static void Warn(string text, Exception? cause = null) => throw new NotImplementedException();
    public static void Error(string text, Exception? cause = null) => throw new NotImplementedException();
    public static event Action<LogEntry>? Written;
}
