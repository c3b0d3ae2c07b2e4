using System.Text.RegularExpressions;

namespace Builder;

/// <summary>Looks whether each text is there once and in each language, and whether scripts say only those.</summary>
/// <param name="texts">Each text in its languages, by its key.</param>
/// <param name="scenes">The templates of scenes, which say some, too.</param>
sealed partial class TextCheck(Dictionary<string, Dictionary<string, string>> texts, List<Script> scripts, List<(string File, string Text)> scenes, string font, Output into)
{
    const string Home = "Lua/Lua/Data", ScenesByNight = "Lua/Lua/Module/BattlePVE/Scenes.lua";

    IEnumerable<Script> Homes => scripts.Where(script => script.File.StartsWith(Home));

    public void All()
    {
        LookForTwins();
        LookForMissing();
        foreach (var (key, text) in texts)
            LookAtForm(key, text);
        foreach (var language in texts.Values.SelectMany(text => text.Keys).Distinct())
        {
            LookForLacking(language);
            if (File.Exists(font))
                LookForBoxes(language);
        }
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

        // Scripts fill them in one order for all languages. How something is written is a matter of the language.
        var usual = text.ContainsKey("en") ? "en" : text.Keys.First();
        foreach (var (language, words) in text.Where(words => !AreFilledAlike(Filled(words.Value), Filled(text[usual]))))
            Problem(key, $"has {Said(Filled(words))} in \"{language}\", but {Said(Filled(text[usual]))} in \"{usual}\"");
    }

    // In one line, because a font of the author's own may have none of its letters.
    void LookForBoxes(string language)
    {
        var signs = texts.OrderBy(text => text.Key, StringComparer.Ordinal)
            .SelectMany(text => text.Value.GetValueOrDefault(language, "").EnumerateRunes().Select(sign => (Sign: sign, text.Key))).DistinctBy(sign => sign.Sign).ToList();
        var lacking = Motor.Font.LackingIn(font, signs.Select(sign => sign.Sign));
        into.Remark($"{Home}: \"{language}\" has boxes for {lacking.Count} signs that the font lacks:",
            [.. signs.Where(sign => lacking.Contains(sign.Sign)).Select(sign => $"{sign.Sign} in \"{sign.Key}\"")]);
    }

    // "%s of %s" takes what "%d/%d" does, but "%s: %d" not what "%d %s" does.
    static bool AreFilledAlike(List<string> one, List<string> other) =>
        one.Count == other.Count && (one.SequenceEqual(other) || !one.Order().SequenceEqual(other.Order()));

    static List<string> Filled(string words) => [.. Placeholder().Matches(words).Where(found => found.Groups[1].Success).Select(found => $"%{found.Groups[1]}")];

    static string Said(List<string> filled) => filled.Count > 0 ? string.Join(" ", filled) : "nothing to fill in";

    void Problem(string key, string what)
    {
        var home = Homes.FirstOrDefault(script => script.LineOf(key) != null);
        into.Problem(home?.File ?? Home, home == null ? key : $"line {home.LineOf(key)}", $"the text \"{key}\" {what}");
    }

    // Texts that stand twice: the later one would win, and nobody would know.
    void LookForTwins()
    {
        foreach (var script in Homes)
        {
            foreach (var (key, _, first, line) in script.Twins().Where(twin => texts.GetValueOrDefault(twin.Text)?.ContainsKey(twin.Language) == true))
                into.Problem(script.File, $"line {line}", $"the text \"{key}\" stands in {script.File}, line {first}, too");
        }
    }

    // Texts that are said and that nobody has written. The game would stumble over them only when it comes to say them.
    void LookForMissing()
    {
        foreach (var script in scripts)
        {
            foreach (var call in script.Calls("Say").Where(call => call.Text != null))
                LookFor(call.Text!, script.File, call.Line);
        }

        // "{ speaker = 2006, key = 'kingClaims' }"
        foreach (var (key, _, line) in scripts.Find(script => script.File == ScenesByNight)?.Fields("key").Where(key => key.IsText) ?? [])
            LookFor(key, ScenesByNight, line);
        foreach (var (file, text) in scenes)
        {
            foreach (Match said in SaidInScene().Matches(text))
                LookFor(said.Groups[1].Value, file, TextFile.LineOf(said, text));
        }
    }

    void LookFor(string key, string file, int line)
    {
        if (!texts.ContainsKey(key))
            into.Problem(file, $"line {line}", $"there is no text \"{key}\" in {Home}");
    }

    void LookForLacking(string language)
    {
        var lacking = texts.Where(text => text.Value.Count > 0 && !text.Value.ContainsKey(language)).Select(text => text.Key).Order(StringComparer.Ordinal).ToList();
        into.Remark($"{Home}: {lacking.Count} texts have no \"{language}\" yet:", lacking);
    }

    // "%d", "%02d"; "%%" is none to fill in.
    [GeneratedRegex(@"%(?:%|[-+#0]*\d*(?:\.\d+)?([cdiouxXeEfgGqs]))")]
    private static partial Regex Placeholder();

    [GeneratedRegex(@"""CutSceneLineTip"",\s*""tip"":\s*""([^""]+)""")]
    private static partial Regex SaidInScene();
}
