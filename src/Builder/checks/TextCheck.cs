using System.Text.RegularExpressions;

namespace Builder;

/// <summary>Looks whether each text is there once and in each language, and whether scripts say only those.</summary>
/// <param name="texts">Each text in its languages, by its key.</param>
/// <param name="sources">All scripts.</param>
sealed partial class TextCheck(Dictionary<string, Dictionary<string, string>> texts, IEnumerable<(string File, string Text)> sources, Output into)
{
    const string Home = "Lua/Lua/Data";

    public void All()
    {
        LookForTwins();
        LookForMissing();
        foreach (var (key, text) in texts)
            LookAtForm(key, text);
        foreach (var language in texts.Values.SelectMany(text => text.Keys).Distinct())
            LookForLacking(language);
    }

    void LookAtForm(string key, Dictionary<string, string> text)
    {
        if (text.Count == 0)
        {
            Problem(key, "has no language: write it as { zh = '…', en = '…' }");
            return;
        }

        foreach (var (language, words) in text.Where(words => Placeholder().Replace(words.Value, "").Contains('%')))
            Problem(key, $"has a bare % in \"{language}\": \"{words}\". Write %% for the sign, %d for a number, %s for a text");

        // Scripts fill them in one order for all languages.
        var usual = text.ContainsKey("en") ? "en" : text.Keys.First();
        foreach (var (language, words) in text.Where(words => Filled(words.Value) != Filled(text[usual])))
            Problem(key, $"has {Filled(words)} in \"{language}\", but {Filled(text[usual])} in \"{usual}\"");
    }

    // How wide a number is written is a matter of the language.
    static string Filled(string words) =>
        Placeholder().Matches(words).Where(found => found.Groups[1].Success).Select(found => $"%{found.Groups[1]}").ToList() is { Count: > 0 } all
            ? string.Join(" ", all)
            : "nothing to fill in";

    void Problem(string key, string what)
    {
        foreach (var (file, text) in sources.Where(source => source.File.StartsWith(Home)))
        {
            var row = Regex.Match(text, $@"(?<!\w)(?:\[')?({Regex.Escape(key)})(?:'\])?\s*=");
            if (row.Success)
            {
                into.Problem(file, $"line {TextFile.LineOf(row, text)}", $"the text \"{key}\" {what}");
                return;
            }
        }

        into.Problem(Home, key, what);
    }

    // Of two texts with one key the later would win, and nobody would know.
    void LookForTwins()
    {
        var homes = new Dictionary<string, string>();
        foreach (var (file, text) in sources.Where(source => source.File.StartsWith(Home)))
        {
            foreach (Match row in Row().Matches(text))
            {
                var (key, line) = (row.Groups[1].Value, TextFile.LineOf(row, text));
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
                into.Problem(file, $"line {TextFile.LineOf(said, text)}", $"there is no text \"{said.Groups[1].Value}\" in {Home}");
        }
    }

    void LookForLacking(string language)
    {
        var lacking = texts.Where(text => text.Value.Count > 0 && !text.Value.ContainsKey(language)).Select(text => text.Key).Order(StringComparer.Ordinal).ToList();
        into.Remark($"{Home}: {lacking.Count} texts have no \"{language}\" yet:", lacking);
    }

    // "%d", "%02d"; "%%" is none to fill in.
    [GeneratedRegex(@"%(?:%|[-+#0]*\d*(?:\.\d+)?([cdiouxXeEfgGqs]))")]
    private static partial Regex Placeholder();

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
