using System.Text.RegularExpressions;

namespace Motor;

/// <summary>A line of the log. Its text may have colours, as a label shows them.</summary>
public readonly partial record struct LogEntry(LogLevel Level, string Text, Exception? Cause)
{
    /// <summary>For a terminal or a file, which would show the marks of the colours as they are written.</summary>
    public override string ToString() => $"{Level}: {Colour().Replace(Text, "")}{(Cause == null ? "" : $"\n{Cause}")}";

    [GeneratedRegex("</?color(=[^<>]*)?>")]
    private static partial Regex Colour();
}
