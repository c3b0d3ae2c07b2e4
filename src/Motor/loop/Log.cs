namespace Motor;

/// <summary>What the engine has to tell, from any thread.</summary>
public static class Log
{
    public static event Action<LogEntry>? Written;

    public static void Info(string text) => Write(LogLevel.Info, text, null);
    public static void Warn(string text, Exception? cause = null) => Write(LogLevel.Warn, text, cause);
    public static void Error(string text, Exception? cause = null) => Write(LogLevel.Error, text, cause);

    // Without a listener nothing may get lost unseen.
    static void Write(LogLevel level, string text, Exception? cause)
    {
        if (Written is { } listeners)
            listeners(new LogEntry(level, text, cause));
        else
            Console.Error.WriteLine(cause == null ? $"{level}: {text}" : $"{level}: {text}\n{cause}");
    }
}
