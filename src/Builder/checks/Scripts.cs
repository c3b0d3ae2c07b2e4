using System.Text;
using Motor.Lua;

namespace Builder;

/// <summary>Reads all scripts with the game's own Lua and looks for texts that a language lacks.</summary>
sealed class Scripts : IDisposable
{
    const string Folder = "Lua/Lua/";
    const int MostNamed = 8;

    // The scripts of texts need nothing of the game, so they can run here.
    const string Script = """
        Brenk = { UtilLua = { FinishRequire = function() end } }
        local homes, twice = {}, {}
        function Brenk.UtilLua.AddRequire(name)
          if not name:find('^Data/') then return end
          local known = Texts or {}
          Texts = setmetatable({}, { __index = known })
          require(name)
          for key, text in pairs(Texts) do
            if homes[key] then twice[#twice + 1] = ('Lua/Lua/%s.lua: %s: is also in %s.lua'):format(name, key, homes[key]) end
            homes[key], known[key] = name, text
          end
          Texts = known
        end
        function ListTwice() return table.concat(twice, '\n') end
        function Problem(text, name) return (select(2, loadstring(text, '@' .. name))) end
        function List()
          local lines = {}
          for key, text in pairs(Texts or {}) do
            local languages = {}
            for language in pairs(text) do languages[#languages + 1] = language end
            lines[#lines + 1] = key .. ' ' .. table.concat(languages, ' ')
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

        // One of them would win, and nobody would know.
        foreach (var line in Lines("ListTwice"))
            mInto.Problem(line);

        var texts = Lines("List").Select(line => line.Split(' ')).ToDictionary(words => words[0], words => words[1..]);
        foreach (var language in texts.Values.SelectMany(languages => languages).Distinct())
        {
            var lacking = texts.Where(text => !text.Value.Contains(language)).Select(text => text.Key).Order(StringComparer.Ordinal).ToList();
            if (lacking.Count > 0)
                mInto.Remark($"{Folder}Data: {lacking.Count} texts have no \"{language}\" yet: {string.Join(", ", lacking.Take(MostNamed))}{(lacking.Count > MostNamed ? ", …" : "")}");
        }

        return [.. texts.Keys];
    }

    string[] Lines(string function) => mLua.Function(function)!.Call<string>()!.Split('\n', StringSplitOptions.RemoveEmptyEntries);

    byte[]? Read(string name)
    {
        var file = Path.Combine(mOutput, Folder, name + ".lua");
        return File.Exists(file) ? File.ReadAllBytes(file) : null;
    }
}
