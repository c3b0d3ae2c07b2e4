using System.Text.RegularExpressions;

namespace Builder;

/// <summary>Writes names and texts as scripts need them.</summary>
static partial class LuaText
{
    static readonly HashSet<string> Words =
    [
        "and", "break", "do", "else", "elseif", "end", "false", "for", "function", "goto", "if", "in", "local", "nil", "not", "or", "repeat",
        "return", "then", "true", "until", "while",
    ];

    /// <summary>Whether a table or a field can be called so.</summary>
    public static bool IsName(string text) => Name().IsMatch(text);

    /// <summary>A field in a table, whatever it is called.</summary>
    public static string Key(string name) => IsName(name) && !Words.Contains(name) ? name : $"[{Quoted(name)}]";

    public static string Quoted(string text) => $"\"{Special().Replace(text, found => $"\\{(int)found.ValueSpan[0]:000}")}\"";

    [GeneratedRegex(@"^[A-Za-z_][A-Za-z0-9_]*\z")]
    private static partial Regex Name();

    [GeneratedRegex(@"[""\\\x00-\x1f]")]
    private static partial Regex Special();
}
