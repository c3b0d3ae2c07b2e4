namespace Motor;

/// <summary>A line of the log. Its text may have colours, as labels show them.</summary>
public readonly record struct LogEntry(LogLevel Level, string Text, Exception? Cause)
{
    /// <summary>For a terminal, which shows no colours.</summary>
    public override string ToString() => $"{Level}: {Color.WithoutMarks(Text)}{(Cause == null ? "" : $"\n{Cause}")}";
}
