using System.Text.RegularExpressions;

namespace Builder;

/// <summary>Looks whether the game finds all rows of its tables. Its reader knows no comments, and it tells bare ids from names in quotes.</summary>
static partial class FormCheck
{
    public static void All(string content, Output into)
    {
        foreach (var file in Files.Below(new DirectoryInfo(Path.Combine(content, "Config"))).Where(file => file.Extension == ".txt"))
            LookAt(Files.NameIn(content, file.FullName), TextFile.Read(file.FullName), into);
    }

    static void LookAt(string file, string text, Output into)
    {
        var hasIds = HasIds(file);
        var (depth, isFirst) = (0, true);
        Match? comment = null;      // outside the rows
        foreach (Match word in Words().Matches(text))
        {
            if (word.ValueSpan[0] == '/' && depth > 1)
                Tell(word, "the game leaves out the row or list with this comment: its tables cannot have any");
            else if (word.ValueSpan[0] == '/')
                comment ??= word;
            else if (comment != null && word.Value != "}")       // behind the last row it does no harm
            {
                Tell(comment, "the game reads no row behind this comment: its tables cannot have any");
                return;
            }
            else if (depth == 1 && word.Groups["key"].Success)
            {
                var isName = word.ValueSpan[0] == '"';
                if (isName == hasIds)
                {
                    Tell(word, $"{word.Value} must stand {(isName ? "without" : "in")} quotes, or the game {(isFirst ? "reads no row of this table" : "leaves the row out")}");
                    if (isFirst)
                        return;
                }

                isFirst = false;
            }

            depth += word.ValueSpan[0] is '{' or '[' ? 1 : word.ValueSpan[0] is '}' or ']' ? -1 : 0;
        }

        void Tell(Match word, string what) => into.Problem(file, $"line {text.AsSpan(0, word.Index).Count('\n') + 1}", what);
    }

    /// <summary>Whether its rows have numbers for ids, as most tables in Gen; all others go by names. Null for a table that the game doesn't know.</summary>
    static bool? HasIds(string file) =>
        !file.StartsWith(GameTable.Folder) ? false :
        typeof(Brenk.IGameConfig).Assembly.GetType($"{nameof(Brenk)}.Config{Path.GetFileNameWithoutExtension(file)}")?.BaseType?.GenericTypeArguments is [var id, _] ? id == typeof(int) : null;

    [GeneratedRegex(@"//.*|/\*[\s\S]*?(?:\*/|$)|(?<key>""(?:[^""\\]|\\.)*""|[^\s,:{}\[\]""/]+)(?=\s*:)|""(?:[^""\\]|\\.)*""|[^\s,:{}\[\]""/]+|[{}\[\]/]")]
    private static partial Regex Words();
}
