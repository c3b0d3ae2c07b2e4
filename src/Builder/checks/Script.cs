using System.Text.RegularExpressions;

namespace Builder;

/// <summary>A script cut into its words. So no check is misled by a remark, by the kind of quotes, or by a method that is called as one of the game's.</summary>
sealed partial class Script
{
    /// <summary>A name, a sign or a number; or a text without its quotes.</summary>
    readonly record struct Word(string Said, bool IsText, int Line);

    /// <param name="Texts">What it is given, null for what is no plain text.</param>
    public sealed record Call(int Line, IReadOnlyList<string?> Texts)
    {
        /// <summary>What it is given first, unless the script puts that together.</summary>
        public string? Text => Texts.Count > 0 ? Texts[0] : null;
    }

    static readonly Word End = new("", false, 0);

    readonly List<Word> mWords = [];
    readonly HashSet<string> mOwn = [];     // functions and values that only this script knows

    public Script(string file, string text)
    {
        File = file;
        var (line, from) = (1, 0);
        foreach (Match word in Words().Matches(text))
        {
            line += text.AsSpan(from, word.Index - from).Count('\n');
            from = word.Index;
            if (word.Groups["text"] is { Success: true } said)
                mWords.Add(new(Escaped().Replace(said.Value, "$1"), true, line));
            else if (word.Groups["long"] is { Success: true } whole)
                mWords.Add(new(whole.Value, true, line));
            else if (!word.ValueSpan.StartsWith("--"))
                mWords.Add(new(word.Value, false, line));
        }

        for (var i = 0; i < mWords.Count; i++)
        {
            if (Is(i, "function") && Is(i + 2, "("))
                mOwn.Add(At(i + 1).Said);
            if (Is(i, "local"))
                TakeNames(i + 1);
        }
    }

    // "local Say, Go = Say, Go" gives the game's own a shorter way.
    void TakeNames(int first)
    {
        var last = first;
        while (Is(last + 1, ","))
            last += 2;
        for (var name = first; name <= last; name += 2)
        {
            if (!Is(last + 1, "=") || !Is(name + last + 2 - first, At(name).Said))
                mOwn.Add(At(name).Said);
        }
    }

    /// <summary>All scripts below a folder of the output.</summary>
    public static List<Script> Below(string output, string folder) =>
        TextFile.Below(output, folder, ".lua").ConvertAll(script => new Script(script.File, script.Text));

    public string File { get; }

    /// <summary>All texts in it, whatever they are for.</summary>
    public IEnumerable<string> Texts => mWords.Where(word => word.IsText).Select(word => word.Said);

    /// <summary>Where it calls a function of the game, "Say('pot')" or "U.OpenFacade('Maps', false)".</summary>
    public IEnumerable<Call> Calls(string function)
    {
        for (var i = 0; i < mWords.Count; i++)
        {
            if (Is(i, function) && IsOfGame(i) && Given(i + 1) is { } texts)
                yield return new(At(i).Line, texts);
        }
    }

    /// <summary>What its tables have in a field, if that is a number or a plain text.</summary>
    public IEnumerable<(string Value, bool IsText, int Line)> Fields(string name)
    {
        for (var i = 0; i < mWords.Count; i++)
        {
            if (FieldAt(i) is var (field, value) && field == name && At(value + 1) is { IsText: false, Said: "," or ";" or "}" })
                yield return (At(value).Said, At(value).IsText, At(value).Line);
        }
    }

    /// <summary>Texts that stand twice in one language, so that the first is lost: "pot = { en = 'Pot' }".</summary>
    public IEnumerable<(string Text, string Language, int First, int Line)> Twins()
    {
        // All that is in "Texts = {" or "add {" goes to one place, but "prices = {" keeps its own.
        var known = new Dictionary<(string Text, string Language), int>();
        var open = new Stack<Dictionary<(string Text, string Language), int>>();
        for (var i = 0; i < mWords.Count; i++)
        {
            if (Is(i, "{"))
                open.Push(Is(i - 1, "=") && !Is(i - 2, "Texts") ? [] : known);
            else if (Is(i, "}"))
                open.TryPop(out _);
            else if (open.TryPeek(out var lines) && At(i - 1) is { IsText: false, Said: "{" or "," or ";" } && FieldAt(i) is var (text, value) && Is(value, "{"))
            {
                foreach (var language in FieldsIn(value).Where(language => !lines.TryAdd((text, language), At(i).Line)))
                    yield return (text, language, lines[(text, language)], At(i).Line);
            }
        }
    }

    IEnumerable<string> FieldsIn(int table)
    {
        for (var i = table + 1; i < mWords.Count && !Is(i, "}"); i++)
        {
            if (FieldAt(i) is var (name, _))
                yield return name;
        }
    }

    /// <summary>Where it says what a field is.</summary>
    public int? LineOf(string field)
    {
        var place = Enumerable.Range(0, mWords.Count).FirstOrDefault(i => FieldAt(i)?.Name == field, -1);
        return place < 0 ? null : At(place).Line;
    }

    Word At(int place) => place >= 0 && place < mWords.Count ? mWords[place] : End;

    bool Is(int place, string word) => At(place) is { IsText: false } there && there.Said == word;

    // "pot = …" or "['say it'] = …", and where that begins.
    (string Name, int Value)? FieldAt(int at) =>
        Is(at + 1, "=") && !At(at).IsText ? (At(at).Said, at + 2) :
        Is(at, "[") && At(at + 1).IsText && Is(at + 2, "]") && Is(at + 3, "=") ? (At(at + 1).Said, at + 4) : null;

    bool IsOfGame(int at) =>
        Is(at - 1, ".") ? At(at - 2).Said is "U" or "UtilLua" :
        !Is(at - 1, ":") && !Is(at - 1, "function") && !mOwn.Contains(At(at).Said);

    /// <summary>Null when nothing is called here.</summary>
    List<string?>? Given(int at)
    {
        if (At(at).IsText)
            return [At(at).Said];
        if (!Is(at, "("))
            return null;

        var texts = new List<string?>();
        for (int i = at + 1, depth = 0, start = i; i < mWords.Count; i++)
        {
            if (depth == 0 && (Is(i, ",") || Is(i, ")")))
            {
                texts.Add(i == start + 1 && At(start).IsText ? At(start).Said : null);
                start = i + 1;
                if (Is(i, ")"))
                    break;
            }

            if (At(i) is { IsText: false, Said: "(" or "{" or "[" })
                depth++;
            else if (At(i) is { IsText: false, Said: ")" or "}" or "]" })
                depth--;
        }

        return texts;
    }

    [GeneratedRegex(@"--\[(=*)\[[\s\S]*?\]\1\]|--.*|\[(=*)\[(?:\r?\n)?(?<long>[\s\S]*?)\]\2\]|'(?<text>(?:[^'\\\n]|\\(?>z\s*|\r\n|[\s\S]))*)'|""(?<text>(?:[^""\\\n]|\\(?>z\s*|\r\n|[\s\S]))*)""|\w+|[=~<>]=|\.{2,3}|\S")]
    private static partial Regex Words();

    [GeneratedRegex(@"\\(?:z\s*|([\s\S]))")]
    private static partial Regex Escaped();
}
