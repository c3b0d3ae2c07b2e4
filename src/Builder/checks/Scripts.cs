using System.Text;
using System.Text.RegularExpressions;
using Motor.Lua;

namespace Builder;

/// <summary>Reads all scripts with the game's own Lua and looks for texts that a language lacks.</summary>
sealed partial class Scripts : IDisposable
{
    const string Folder = "Lua/Lua/";
    const int MostNamed = 8;

    // The scripts of texts need nothing of the game, so they can run here.
    const string Script = """
        Brenk = { UtilLua = { FinishRequire = function() end } }
        function Brenk.UtilLua.AddRequire(name) if name:find('^Data/') then require(name) end end
        function Problem(text, name) return (select(2, loadstring(text, '@' .. name))) end
        function List()
          local lines = {}
          for key, text in pairs(Texts or {}) do
            local languages = {}
            for language in pairs(text) do languages[#languages + 1] = language end
            lines[#lines + 1] = key .. '\t' .. table.concat(languages, '\t')
          end
          return table.concat(lines, '\n')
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
        var compile = mLua.Function("Problem")!;
        var areFine = true;
        foreach (var file in Files.Below(new DirectoryInfo(Path.Combine(mOutput, Folder))).Where(file => file.Extension == ".lua"))
        {
            // "Lua/Lua/Game/Battle.lua:12: '=' expected near 'x'"
            if (compile.Call<string>(File.ReadAllText(file.FullName), Files.NameIn(mOutput, file.FullName)) is not { } problem)
                continue;

            areFine = false;
            var parts = problem.Split(':', 3);
            mInto.Problem(parts[0], parts.Length == 3 ? $"line {parts[1]}" : "", parts[^1].Trim());
        }

        return areFine ? Texts() : null;
    }

    public void Dispose() => mLua.Dispose();

    HashSet<string>? Texts()
    {
        try
        {
            mLua.Require("Game/StarterLoad");
        }
        catch (LuaException e)
        {
            mInto.Problem(Folder + "Data", "", e.Message);
            return null;
        }

        LookForTwins();
        var texts = mLua.Function("List")!.Call<string>()!.Split('\n', StringSplitOptions.RemoveEmptyEntries)
            .Select(line => line.Split('\t')).ToDictionary(words => words[0], words => words[1..]);
        foreach (var language in texts.Values.SelectMany(languages => languages).Distinct())
        {
            var lacking = texts.Where(text => !text.Value.Contains(language)).Select(text => text.Key).Order(StringComparer.Ordinal).ToList();
            if (lacking.Count > 0)
                mInto.Remark($"{Folder}Data: {lacking.Count} texts have no \"{language}\" yet: {string.Join(", ", lacking.Take(MostNamed))}{(lacking.Count > MostNamed ? ", …" : "")}");
        }

        return [.. texts.Keys];
    }

    // Of two texts with the same key one would win, and nobody would know.
    void LookForTwins()
    {
        var homes = new Dictionary<string, string>();
        foreach (var file in Files.Below(new DirectoryInfo(Path.Combine(mOutput, Folder, "Data"))))
        {
            var (name, text) = (Files.NameIn(mOutput, file.FullName), File.ReadAllText(file.FullName));
            foreach (Match row in TextRow().Matches(text))
            {
                var (key, line) = (row.Groups[1].Value, text.AsSpan(0, row.Groups[1].Index).Count('\n') + 1);
                if (!homes.TryAdd(key, $"{name}, line {line}"))
                    mInto.Problem(name, $"line {line}", $"the text \"{key}\" stands in {homes[key]}, too");
            }
        }
    }

    // "  pot = { zh = '…", also over several lines.
    [GeneratedRegex(@"^\s*(?:\[')?([^\s=\[\]']+)(?:'\])?\s*=\s*\{\s*\w+\s*=\s*['""]", RegexOptions.Multiline)]
    private static partial Regex TextRow();

    byte[]? Read(string name)
    {
        var file = Path.Combine(mOutput, Folder, name + ".lua");
        return File.Exists(file) ? File.ReadAllBytes(file) : null;
    }
}
