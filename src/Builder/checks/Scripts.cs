using System.Text;
using Motor.Lua;

namespace Builder;

/// <summary>Reads all scripts with the game's own Lua.</summary>
sealed class Scripts : IDisposable
{
    const string Folder = "Lua/Lua/", Data = $"{Folder}Data/", Starter = $"{Folder}Game/StarterLoad.lua";

    // The scripts of texts can run here. Should one ask the game for something, it gets an answer that takes part in everything.
    // What is no text at all has no languages.
    const string Reader = """
        local asked, answer = false, {}
        local function give() asked = true return answer end
        local ways = {}
        for way in ('index call concat add sub mul div mod pow unm'):gmatch('%a+') do ways['__' .. way] = give end
        setmetatable(answer, ways)
        Brenk = { UtilLua = answer }

        function HasAsked() return asked end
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

        -- Texts that have taken the place of others since this was asked last.
        local known = {}
        function Replaced()
          local keys = {}
          asked = false
          for key, text in pairs(Texts or {}) do
            if known[key] ~= nil and known[key] ~= text then keys[#keys + 1] = tostring(key) end
            known[key] = text
          end
          return table.concat(keys, '\1')
        end
        """;

    readonly string mOutput;
    readonly Output mInto;
    readonly LuaState mLua;
    readonly List<string> mUnread;      // files of texts that the game doesn't know of, such as a copy that somebody has kept

    public Scripts(string output, Output into)
    {
        (mOutput, mInto) = (output, into);
        mLua = new LuaState(name => name == nameof(Scripts) ? Encoding.UTF8.GetBytes(Reader) : Read(name)) { Print = _ => { } };
        mLua.Require(nameof(Scripts));
        var all = Script.Below(output, Folder);
        var named = all.SelectMany(script => script.Texts).ToHashSet();
        mUnread = [.. all.Select(script => script.File).Where(file => file.StartsWith(Data) && !named.Contains(NameOf(file)))];
        All = [.. all.OrderBy(script => mUnread.Contains(script.File))];
    }

    /// <summary>Those that the game reads come first, so a text is found there and not in a copy.</summary>
    public List<Script> All { get; }

    /// <summary>The keys of all texts; null when the scripts cannot be read.</summary>
    public HashSet<string>? Check()
    {
        if (!CanCompile())
            return null;

        NameCheck.All(mOutput, All, mInto);
        if (!RunTexts())
            return null;

        var texts = Texts();

        // What the game doesn't read yet counts as written, but takes no other text's place.
        mUnread.ForEach(file => Run(file, isListed: false));
        foreach (var (key, text) in Texts())
            texts.TryAdd(key, text);

        new TextCheck(texts, All, TextFile.Below(mOutput, "Battle/CutScene", ".tmpl"), Path.Combine(mOutput, "Font/default.ttc"), mInto).All();
        return [.. texts.Keys];
    }

    public void Dispose() => mLua.Dispose();

    bool CanCompile()
    {
        var compile = mLua.Function("Problem")!;
        var areFine = true;
        foreach (var (file, text) in TextFile.Below(mOutput, Folder, ".lua"))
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

    /// <summary>Runs the scripts of texts in the game's order, then those that other scripts may ask for.</summary>
    bool RunTexts()
    {
        var listed = new List<string>();
        foreach (var call in All.Find(script => script.File == Starter)?.Calls("AddRequire").Where(call => call.Text != null) ?? [])
        {
            var file = $"{Folder}{call.Text}.lua";
            if (File.Exists(Path.Combine(mOutput, file)))
                listed.Add(file);
            else
                mInto.Problem(Starter, $"line {call.Line}", $"there is no {file}");
        }

        var texts = All.Select(script => script.File).Where(file => file.StartsWith(Data)).Except(mUnread).ToList();
        foreach (var file in mUnread)
            mInto.Problem(file, "", $"the game never reads it: {Starter} needs the line U.AddRequire('{NameOf(file)}')");

        var areFine = listed.Intersect(texts).ToList().TrueForAll(file => Run(file, isListed: true));
        texts.Except(listed).ToList().ForEach(file => Run(file, isListed: false));
        return areFine;
    }

    static string NameOf(string file) => file[Folder.Length..^".lua".Length];

    /// <summary>False when it stops half way, and nobody knows which texts it has.</summary>
    bool Run(string file, bool isListed)
    {
        try
        {
            mLua.Require(NameOf(file));
        }
        catch (LuaException e)
        {
            // Others run when the game does; so may what has asked it for something.
            if (isListed && !mLua.Function("HasAsked")!.Call<bool>())
                mInto.Problem(PlaceIn(Folder + e.Message.Split('\n')[0]));
            return false;
        }

        foreach (var key in mLua.Function("Replaced")!.Call<string>()!.Split('\u0001', StringSplitOptions.RemoveEmptyEntries))
            TellOfTwin(key, file);
        return true;
    }

    void TellOfTwin(string key, string file)
    {
        if (mUnread.Contains(file))
            return;

        var homes = All.Where(script => script.File.StartsWith(Data) && script.LineOf(key) != null).ToList();
        var (here, other) = (homes.Find(script => script.File == file), homes.Find(script => script.File != file));
        mInto.Problem(file, here == null ? "" : $"line {here.LineOf(key)}", $"the text \"{key}\" stands in {(other == null ? "another script" : $"{other.File}, line {other.LineOf(key)}")}, too");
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
}
