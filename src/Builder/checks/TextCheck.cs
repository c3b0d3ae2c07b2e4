using System.Text.RegularExpressions;

namespace Builder;

/// <summary>Looks whether each text is there once and in each language, and whether scripts say only those.</summary>
/// <param name="texts">The languages of each text, by its key.</param>
/// <param name="sources">All scripts.</param>
sealed partial class TextCheck(Dictionary<string, string[]> texts, IEnumerable<(string File, string Text)> sources, Output into)
{
    const string Home = "Lua/Lua/Data";
    const int MostNamed = 8;

    public void All()
    {
        LookForTwins();
        LookForMissing();
        foreach (var language in texts.Values.SelectMany(languages => languages).Distinct())
            LookForLacking(language);
    }

    // Of two texts with one key the later would win, and nobody would know.
    void LookForTwins()
    {
        var homes = new Dictionary<string, string>();
        foreach (var (file, text) in sources.Where(source => source.File.StartsWith(Home)))
        {
            foreach (Match row in Row().Matches(text))
            {
                var (key, line) = (row.Groups[1].Value, LineOf(row, text));
                if (!homes.TryAdd(key, $"{file}, line {line}"))
                    into.Problem(file, $"line {line}", $"the text \"{key}\" stands in {homes[key]}, too");
            }
        }
    }

    // The game would only stumble over it when it comes to say it.
    void LookForMissing()
    {
        foreach (var (file, text) in sources)
        {
            var named = Said().Matches(text).Concat(file.EndsWith("Scenes.lua") || file.EndsWith(".tmpl") ? SaidInScene().Matches(text) : []);
            foreach (var said in named.Where(said => !texts.ContainsKey(said.Groups[1].Value)))
                into.Problem(file, $"line {LineOf(said, text)}", $"there is no text \"{said.Groups[1].Value}\" in {Home}");
        }
    }

    void LookForLacking(string language)
    {
        var lacking = texts.Where(text => !text.Value.Contains(language)).Select(text => text.Key).Order(StringComparer.Ordinal).ToList();
        if (lacking.Count > 0)
            into.Remark($"{Home}: {lacking.Count} texts have no \"{language}\" yet: {string.Join(", ", lacking.Take(MostNamed))}{(lacking.Count > MostNamed ? ", …" : "")}");
    }

    static int LineOf(Match match, string text) => text.AsSpan(0, match.Groups[1].Index).Count('\n') + 1;

    // "  pot = { zh = '…", also over several lines.
    [GeneratedRegex(@"^\s*(?:\[')?([^\s=\[\]']+)(?:'\])?\s*=\s*\{\s*\w+\s*=\s*['""]", RegexOptions.Multiline)]
    private static partial Regex Row();

    // "{ speaker = 2006, key = 'kingClaims' }" in a script of scenes, and in their templates "tip": "won".
    [GeneratedRegex(@"\bkey\s*=\s*'([^']+)'|""CutSceneLineTip"",\s*""tip"":\s*""(?<1>[^""]+)""")]
    private static partial Regex SaidInScene();

    // "Say('pot')", but no method of that name.
    [GeneratedRegex(@"(?<![:.\w])Say\('([^']+)'\s*[,)]")]
    private static partial Regex Said();
}
