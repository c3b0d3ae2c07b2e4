using System.Collections.Concurrent;

namespace Builder;

/// <summary>Everything that is wrong with the content, gathered so that a designer sees it all at once.</summary>
public sealed class Problems
{
    readonly ConcurrentDictionary<string, byte> mLines = new();

    public bool Any => !mLines.IsEmpty;
    public IEnumerable<string> Lines => mLines.Keys.Order(StringComparer.Ordinal);

    /// <param name="file">The file as its writer knows it, from the content folder.</param>
    /// <param name="entry">The row, picture or place in it; may be empty.</param>
    public void Add(string file, string entry, string what) =>
        mLines[entry.Length > 0 ? $"{file}: {entry}: {what}" : $"{file}: {what}"] = 0;
}
