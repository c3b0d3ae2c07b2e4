using System.Text.RegularExpressions;

namespace Builder;

/// <summary>Looks for comments and for ids in quotes in the tables. Editors of JSON are content with both, but the game loses rows.</summary>
static partial class FormCheck
{
    public static void All(string content, Output into)
    {
        foreach (var (file, text) in TextFile.Below(content, "Config", ".txt"))
        {
            var comment = TextOrComment().Matches(text).Select(found => found.Groups[1]).FirstOrDefault(found => found.Success);
            var end = comment?.Index ?? text.Length;
            if (Comment().Replace(text[end..], "").Trim() is not ("" or "}"))       // behind the last row it does no harm
                into.Problem(file, $"line {LineAt(end, text)}", "the game loses rows by this comment: its tables cannot have any");
            if (GoesByNumbers(file) && QuotedId().Match(text, 0, end) is { Success: true } id)
                into.Problem(file, $"line {LineAt(id.Index, text)}", $"the game finds no row {id.Groups[1]}: ids stand without quotes");
        }
    }

    static int LineAt(int place, string text) => text.AsSpan(0, place).Count('\n') + 1;

    // Most tables do. Screens, settings and some others go by names, which stand in quotes.
    static bool GoesByNumbers(string file) =>
        typeof(Brenk.IGameConfig).Assembly.GetType($"Brenk.Config{Path.GetFileNameWithoutExtension(file)}")?.BaseType?.GenericTypeArguments is [var id, _] && id == typeof(int);

    [GeneratedRegex(@"""(?:[^""\\]|\\.)*""|(//|/\*)")]
    private static partial Regex TextOrComment();

    [GeneratedRegex(@"//.*|/\*[\s\S]*?(?:\*/|$)")]
    private static partial Regex Comment();

    [GeneratedRegex(@"(""\d+"")\s*:\s*\{")]
    private static partial Regex QuotedId();
}
