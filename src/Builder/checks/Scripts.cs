using System.Text;
using Motor.Lua;

namespace Builder;

/// <summary>Reads all scripts with the game's own Lua.</summary>
sealed class Scripts : IDisposable
{
    const string Folder = "Lua/Lua/";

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
        var sources = Files.Below(new DirectoryInfo(Path.Combine(mOutput, Folder))).Where(file => file.Extension == ".lua")
            .Select(file => (Files.NameIn(mOutput, file.FullName), File.ReadAllText(file.FullName))).ToList();
        if (!CanCompile(sources) || Texts() is not { } texts)
            return null;

        var scenes = new DirectoryInfo(Path.Combine(mOutput, "Battle/CutScene"));
        if (scenes.Exists)
            sources.AddRange(Files.Below(scenes).Where(file => file.Extension == ".tmpl").Select(file => (Files.NameIn(mOutput, file.FullName), File.ReadAllText(file.FullName))));
        new TextCheck(texts, sources, mInto).All();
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
            var parts = problem.Split(':', 3);
            mInto.Problem(parts[0], parts.Length == 3 ? $"line {parts[1]}" : "", parts[^1].Trim());
        }

        return areFine;
    }

    /// <summary>By their keys, with the languages that each has.</summary>
    Dictionary<string, string[]>? Texts()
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

        return mLua.Function("List")!.Call<string>()!.Split('\n', StringSplitOptions.RemoveEmptyEntries)
            .Select(line => line.Split('\t')).ToDictionary(words => words[0], words => words[1..]);
    }

    byte[]? Read(string name)
    {
        var file = Path.Combine(mOutput, Folder, name + ".lua");
        return File.Exists(file) ? File.ReadAllBytes(file) : null;
    }
}
