using System.Text;
using System.Text.RegularExpressions;
using Motor.Lua;

namespace Builder;

/// <summary>Reads all scripts with the game's own Lua.</summary>
sealed partial class Scripts : IDisposable
{
    const string Folder = "Lua/Lua/", Starter = "Game/StarterLoad";

    // The scripts of texts need nothing of the game, so they can run here. What is no text at all has no languages.
    const string Script = """
        Brenk = { UtilLua = {} }
        function Problem(text, name) return (select(2, loadstring(text, '@' .. name))) end
        function List()
          local parts = {}
          for key, text in pairs(Texts or {}) do
            parts[#parts + 1] = '\1' .. tostring(key)
            for language, words in pairs(type(text) == 'table' and text or {}) do
              if type(words) == 'string' then parts[#parts + 1] = '\2' .. tostring(language) .. '\3' .. words end
            end
          end
          return table.concat(parts)
        end
        """;

    readonly string mOutput;
    readonly Output mInto;
    readonly LuaState mLua;

    public Scripts(string output, Output into)
    {
        (mOutput, mInto) = (output, into);
        mLua = new LuaState(name => name == nameof(Scripts) ? Encoding.UTF8.GetBytes(Script) : Read(name)) { Print = _ => { } };
        mLua.Require(nameof(Scripts));
    }

    /// <summary>The keys of all texts; null when the scripts cannot be read.</summary>
    public HashSet<string>? Check()
    {
        var sources = TextFile.Below(mOutput, Folder, ".lua");
        if (!CanCompile(sources) || !RunTexts(sources))
            return null;

        var texts = Texts();
        sources = sources.ConvertAll(source => (source.File, WithoutRemarks(source.Text)));
        new NameCheck(mOutput, mInto).All(sources);
        new TextCheck(texts, [.. sources, .. TextFile.Below(mOutput, "Battle/CutScene", ".tmpl")], mInto).All();
        return [.. texts.Keys];
    }

    public void Dispose() => mLua.Dispose();

    bool CanCompile(IEnumerable<(string File, string Text)> sources)
    {
        var compile = mLua.Function("Problem")!;
        var areFine = true;
        foreach (var (file, text) in sources)
        {
            // "Lua/Lua/Game/Battle.lua:12: '=' expected near 'x'"
            if (compile.Call<string>(text, file) is not { } problem)
                continue;

            areFine = false;
            mInto.Unreadable(PlaceIn(problem));
        }

        return areFine;
    }

    static string PlaceIn(string problem)
    {
        var parts = problem.Split(':', 3);
        return Problems.At(parts[0], parts.Length == 3 ? $"line {parts[1]}" : "", parts[^1].Trim());
    }

    /// <summary>Runs all scripts of texts in the game's order. Those that the game would not run are told, and run last.</summary>
    bool RunTexts(IReadOnlyList<(string File, string Text)> sources)
    {
        const string Data = Folder + "Data/";

        var starter = sources.FirstOrDefault(source => source.File == $"{Folder}{Starter}.lua").Text ?? "";
        var named = new List<string>();
        foreach (Match name in Required().Matches(starter))
        {
            var file = $"{Folder}{name.Groups[1].Value}.lua";
            if (File.Exists(Path.Combine(mOutput, file)))
                named.Add(file);
            else
                mInto.Problem($"{Folder}{Starter}.lua", $"line {TextFile.LineOf(name, starter)}", $"there is no {file}");
        }

        var texts = sources.Select(source => source.File).Where(file => file.StartsWith(Data)).ToList();
        foreach (var file in texts.Except(named))
            mInto.Problem(file, "", $"the game never reads it: {Folder}{Starter}.lua needs the line U.AddRequire('{NameOf(file)}')");
        return named.Intersect(texts).Union(texts).ToList().TrueForAll(CanRun);
    }

    /// <summary>What somebody has put aside names nothing any more. Lines keep their numbers.</summary>
    public static string WithoutRemarks(string script) =>
        TextOrRemark().Replace(script, found => found.ValueSpan[0] == '-' ? new string('\n', found.ValueSpan.Count('\n')) : found.Value);

    static string NameOf(string file) => file[Folder.Length..^".lua".Length];

    bool CanRun(string file)
    {
        try
        {
            mLua.Require(NameOf(file));
            return true;
        }
        catch (LuaException e)
        {
            mInto.Problem(PlaceIn(Folder + e.Message.Split('\n')[0]));
            return false;
        }
    }

    /// <summary>By their keys, in each of their languages.</summary>
    Dictionary<string, Dictionary<string, string>> Texts() =>
        mLua.Function("List")!.Call<string>()!.Split('\u0001', StringSplitOptions.RemoveEmptyEntries).Select(text => text.Split('\u0002'))
            .ToDictionary(text => text[0], text => text.Skip(1).Select(words => words.Split('\u0003')).ToDictionary(words => words[0], words => words[1]));

    byte[]? Read(string name)
    {
        var file = Path.Combine(mOutput, Folder, name + ".lua");
        return File.Exists(file) ? File.ReadAllBytes(file) : null;
    }

    [GeneratedRegex(@"'(?:[^'\\\n]|\\.)*'|""(?:[^""\\\n]|\\.)*""|(?:--)?\[(=*)\[[\s\S]*?\]\1\]|--.*")]
    private static partial Regex TextOrRemark();

    [GeneratedRegex(@"^\s*(?:\w+\.)*AddRequire\('([^']+)'\)", RegexOptions.Multiline)]
    private static partial Regex Required();
}
