namespace Motor;

/// <summary>What the engine has to tell, from any thread.</summary>
public static class Log
{
    /// <summary>Takes the log over; without anybody it is printed.</summary>
    public static event Action<LogEntry>? Written;

    /// <summary>Hears it as well.</summary>
    public static event Action<LogEntry>? Overheard;

    public static void Info(string text) => Write(LogLevel.Info, text, null);
    public static void Warn(string text, Exception? cause = null) => Write(LogLevel.Warn, text, cause);
    public static void Error(string text, Exception? cause = null) => Write(LogLevel.Error, text, cause);

    // Nothing may get lost unseen, and nobody is stopped because a line could not be kept.
    static void Write(LogLevel level, string text, Exception? cause)
    {
        var entry = new LogEntry(level, text, cause);
        try
        {
            if (Written is { } listeners)
                listeners(entry);
            else
                Print(entry);
            Overheard?.Invoke(entry);
        }
        catch (Exception e)
        {
            Print(entry);
            Print(new LogEntry(LogLevel.Error, "A listener of the log failed", e));
        }
    }

    // A full disk takes no lines, and a terminal may have closed. That comes as all kinds of exceptions.
    static void Print(LogEntry entry)
    {
        try
        {
            Console.Error.WriteLine(entry);
        }
        catch (Exception) { }
    }
}
