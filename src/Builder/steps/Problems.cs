using System.Collections.Concurrent;

namespace Builder;

/// <summary>Everything that is wrong with the content, gathered so that a designer sees it all at once.</summary>
public sealed class Problems
{
    readonly ConcurrentDictionary<string, byte> mLines = new(), mRemarks = new();

    public bool Any => !mLines.IsEmpty;
    public IEnumerable<string> Lines => mLines.Keys.Order(StringComparer.Ordinal);

    /// <summary>What is unfinished or looks wrong, but can be played.</summary>
    public IEnumerable<string> Remarks => mRemarks.Keys.Order(StringComparer.Ordinal);

    public static string At(string file, string entry, string what) => entry.Length > 0 ? $"{file}: {entry}: {what}" : $"{file}: {what}";

    public void Add(string line) => mLines[line] = 0;

    public void Remark(string line) => mRemarks[line] = 0;
}
