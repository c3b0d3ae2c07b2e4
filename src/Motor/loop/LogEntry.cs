namespace Motor;

public readonly record struct LogEntry(LogLevel Level, string Text, Exception? Cause);
