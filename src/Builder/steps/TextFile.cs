using System.Text;
using System.Text.RegularExpressions;
using System.Text.Unicode;

namespace Builder;

/// <summary>What people have written, as text. Saved in any encoding but UTF-8 it would show boxes, or no rows at all.</summary>
static class TextFile
{
    static readonly HashSet<string> Kinds = [".lua", ".txt", ".json", ".tmpl", ".motor", ".anim", ".controller", ".mat", ".shader", ".asset"];

    public static bool IsOne(string file) => Kinds.Contains(Path.GetExtension(file));

    /// <summary>All texts of a kind below a folder, with their names from the output on; none when there is no such folder.</summary>
    public static List<(string File, string Text)> Below(string output, string folder, string kind)
    {
        var place = new DirectoryInfo(Path.Combine(output, folder));
        return place.Exists
            ? [.. Files.Below(place).Where(file => file.Extension == kind).Select(file => (Files.NameIn(output, file.FullName), File.ReadAllText(file.FullName)))]
            : [];
    }

    /// <summary>The line in which the first group of a match begins.</summary>
    public static int LineOf(Match match, string text) => text.AsSpan(0, match.Groups[1].Index).Count('\n') + 1;

    /// <exception cref="FormatException">It is saved in another encoding.</exception>
    public static string Read(string file)
    {
        var bytes = File.ReadAllBytes(file);
        return Fault(bytes) is { } fault ? throw new FormatException($"{file}: {fault}") : Encoding.UTF8.GetString(WithoutMark(bytes));
    }

    /// <summary>What is wrong with the bytes of a text.</summary>
    public static string? Fault(ReadOnlySpan<byte> bytes)
    {
        // With a zero behind each letter, UTF-16 would pass.
        if (Utf8.IsValid(bytes) && !bytes.Contains((byte)0))
            return null;

        var line = 1;
        while (bytes.IndexOf((byte)'\n') is >= 0 and var end && Utf8.IsValid(bytes[..end]) && !bytes[..end].Contains((byte)0))
        {
            bytes = bytes[(end + 1)..];
            line++;
        }

        return $"it is not UTF-8, see line {line}: save it in that encoding";
    }

    /// <summary>Some editors begin a text with three bytes that do not belong to it.</summary>
    public static ReadOnlySpan<byte> WithoutMark(ReadOnlySpan<byte> bytes) => bytes.StartsWith(Encoding.UTF8.Preamble) ? bytes[3..] : bytes;
}
