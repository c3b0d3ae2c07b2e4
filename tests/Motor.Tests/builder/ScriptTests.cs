/*
 * Writes small Lua scripts, texts and configuration into a folder and compares what the builder's
 * checks say of them, word for word. Most tests go through Scripts.Check, which follows the
 * scripts from StarterLoad.lua; two call TextCheck or ScreenCheck directly. What is found arrives
 * in problems, as Lines or as Remarks. The line numbers expected there depend on the line breaks
 * in the scripts written here, so a change to a script moves them.
 */
using Builder;

namespace Motor.Tests;

/// <summary>What the builder says of scripts and their texts.</summary>
public sealed class ScriptTests : BuilderTest
{
    [Fact]
    public void EachTextHasOneHome()
    {
        output.Write("Lua/Lua/Game/StarterLoad.lua", "Brenk.UtilLua.AddRequire('Data/Text')\nBrenk.UtilLua.AddRequire('Data/NightText')\nfunction Greet() return Say('pot') .. Say('cup', 2) end");
        output.Write("Lua/Lua/Data/Text.lua", """
            Texts = {
              pot = { en = 'Pot' }, lid = { en = 'Lid' },
              ['say it'] = { en = 'Yes' },
              lamp = {
                en = 'Lamp' },
              pot = { en = 'Kettle' },
            }
            """);
        var night = "Texts.hint = { en = 'Now' }\nlocal prices = { pot = { low = 'a' }, wok = { low = 'b' } }\nfor key, text in pairs {\n  lamp = { en = 'Light' } } do Texts[key] = text end";
        output.Write("Lua/Lua/Data/NightText.lua", night + "\nlocal function add(texts) for key, text in pairs(texts) do Texts[key] = text end end\nadd { wok = { en = 'Wok' } }\nadd { wok = { en = 'Pan' } }");
        // No script requires this copy, so it is told once as unread. Its "hint" and "lamp" are
        // not told as doubles as well.
        output.Write("Lua/Lua/Data/NightText copy.lua", night);

        using var scripts = new Builder.Scripts(folder, output);
        Assert.Equal(["hint", "lamp", "lid", "pot", "say it", "wok"], scripts.Check()!.Order());
        Assert.Equal(
        [
            "Lua/Lua/Data/NightText copy.lua: the game never reads it: Lua/Lua/Game/StarterLoad.lua needs the line U.AddRequire('Data/NightText copy')",
            "Lua/Lua/Data/NightText.lua: line 4: the text \"lamp\" stands in Lua/Lua/Data/Text.lua, line 4, too",
            "Lua/Lua/Data/NightText.lua: line 7: the text \"wok\" stands in Lua/Lua/Data/NightText.lua, line 6, too",
            "Lua/Lua/Data/Text.lua: line 6: the text \"pot\" stands in Lua/Lua/Data/Text.lua, line 2, too",
            "Lua/Lua/Game/StarterLoad.lua: line 3: there is no text \"cup\" in Lua/Lua/Data",
        ], problems.Lines);
        Assert.Empty(problems.Remarks);
    }

    /// <summary>The game would show an empty screen, or stop in the middle of one.</summary>
    [Theory]
    [InlineData("pot = 'Pot'", "Data/Text.lua: line 2: the text \"pot\" has no language: write it as { zh = '…', en = '…' }")]
    [InlineData("pot = { en = 3 }", "Data/Text.lua: line 2: the text \"pot\" has no language: write it as { zh = '…', en = '…' }")]
    [InlineData("pot = { zh = '满了', en = '100% full' }", "Data/Text.lua: line 2: the text \"pot\" has a bare % in \"en\": \"100% full\". Write %% for the sign, %d for a number, %s for a text")]
    [InlineData("pot = { zh = '%d 杯', en = '%d of %s' }", "Data/Text.lua: line 2: the text \"pot\" has %d in \"zh\", but %d %s in \"en\"")]
    [InlineData("pot = { zh = '%s：%d', en = '%d %s' }", "Data/Text.lua: line 2: the text \"pot\" has %s %d in \"zh\", but %d %s in \"en\"")]
    [InlineData("pot = { zh = '%d 杯，100%%', en = '%02d cups, 100%%' }", null)]
    [InlineData("pot = { zh = '%s/%s', en = '%d of %d' } }\nOpened = {\n since = Brenk.UtilLua.GetCurTime() + 1", null)]
    [InlineData("pot = { en = 'Pot' } }\nfor key, text in pairs { pot = { zh = '壶' } } do Texts[key].zh = text.zh end\nMore = { pot = { en = 'P.' }", null)]
    [InlineData("pot = { en = 'Pot' } }\nrequire \"Data/NewText\"\nMore = {", null, "Data/NewText")]
    [InlineData("pot = { en = 'Pot' } }\nMore = {", "Data/NewText.lua: the game never reads it: Lua/Lua/Game/StarterLoad.lua needs the line U.AddRequire('Data/NewText')", "Data/NewText")]
    [InlineData("pot = { en = 'Pot' } }\nMore = {", "Game/StarterLoad.lua: line 2: there is no Lua/Lua/Data/Txet.lua", null, "Data/Txet")]
    public void ATextThatCannotBeSaidIsTold(string text, string? slip, string? further = null, string? named = null)
    {
        output.Write("Lua/Lua/Game/StarterLoad.lua", $"U.AddRequire('Data/Text')\nU.AddRequire('{named ?? "Data/Text"}')");
        output.Write("Lua/Lua/Data/Text.lua", $"Texts = {{\n{text} }}");
        if (further != null)
            output.Write($"Lua/Lua/{further}.lua", "Texts.cup = { en = 'Cup' }");

        using var scripts = new Builder.Scripts(folder, output);
        scripts.Check();
        Assert.Equal(slip == null ? [] : [$"Lua/Lua/{slip}"], problems.Lines);
    }

    [Fact]
    public void SignsThatTheFontLacksAreToldOnceForEachLanguage()
    {
        var texts = new Dictionary<string, Dictionary<string, string>> { ["cup"] = new() { ["zh"] = "茶🍵", ["en"] = "Tea" }, ["pot"] = new() { ["zh"] = "🍵☕", ["en"] = "Pot" } };
        new TextCheck(texts, [], [], SystemFont.Regular, output).All();
        // 🍵 is in both texts but counts once, with "cup", where it comes first; together with ☕
        // that makes 2 signs. The two lists are joined, so the test leaves open in which of them
        // the message arrives.
        Assert.Equal(["Lua/Lua/Data: \"zh\" has boxes for 2 signs that the font lacks: 🍵 in \"cup\", ☕ in \"pot\""], problems.Remarks.Concat(problems.Lines));
    }

    /// <summary>What is put aside behind "--" asks for nothing.</summary>
    [Fact]
    public void AScriptOrScreenThatIsMissingIsTold()
    {
        output.Write("Config/Json/ModuleConfig.txt", """{ "Maps": {} }""");
        output.Write("Lua/Lua/Game/StarterLoad.lua", """
            Go('Maps') -- Go('Bag')
            U.OpenFacade('Mpas', false)
            require 'Game/StarterLoad'
            require('Game/Hints')
            --[[ Say('cup')
            ]] require('Game/' .. name) Say('pot')
            --[==[ Go(names[list[1]]) Go('Bag')
            ]==] print([[it's]]) -- Go('Bag')
            """);
        // A Say of the script's own is not the one that looks up texts, and walk:Go is a method of
        // something else, so neither "nobody" nor "left" is told.
        output.Write("Lua/Lua/Module/Maps/Walk.lua", "local function Say(who) walk:Go('left') end\nSay('nobody') U.OpenFacade(\"Bag\", false)");
        output.Write("Lua/Lua/Module/Maps/Cards.lua", "local Say, Go = Say, Go\nprint('one \\z\n  two \\\r\n three')\nSay('cup') Go [[\r\nBag]]");
        using var scripts = new Builder.Scripts(folder, output);
        scripts.Check();
        Assert.Equal(
        [
            "Lua/Lua/Game/StarterLoad.lua: line 2: the screen \"Mpas\" has no row in Config/Json/ModuleConfig.txt",
            "Lua/Lua/Game/StarterLoad.lua: line 4: there is no Lua/Lua/Game/Hints.lua",
            "Lua/Lua/Game/StarterLoad.lua: line 6: there is no text \"pot\" in Lua/Lua/Data",
            "Lua/Lua/Module/Maps/Cards.lua: line 5: the screen \"Bag\" has no row in Config/Json/ModuleConfig.txt",
            "Lua/Lua/Module/Maps/Cards.lua: line 5: there is no text \"cup\" in Lua/Lua/Data",
            "Lua/Lua/Module/Maps/Walk.lua: line 2: the screen \"Bag\" has no row in Config/Json/ModuleConfig.txt",
        ], problems.Lines);
    }
    /// <summary>A screen is made of what was loaded for it.</summary>
    [Theory]
    [InlineData("{}", "", "Config/Json/ModuleConfig.txt: Maps: dependRes lacks UI/Maps.tmpl, without which the screen does not open")]
    [InlineData("""{ "dependRes": ["UI/Maps.tmpl"] }""", "")]
    [InlineData("{}", "Brenk.UtilLua.AddDependPath('Maps', 'UI/Maps.tmpl')")]
    public void AScreenNeedsItsTemplate(string row, string starter, string? slip = null)
    {
        output.Write("Config/Json/ModuleConfig.txt", $$"""{ "Maps": {{row}} }""");
        // The template itself is there, so what can be missing is its loading: by dependRes in the
        // row or by AddDependPath in a script.
        output.Write("UI/Maps.tmpl", "{}");
        output.Write("Lua/Lua/Module/Maps/MapsMediator.lua", "Module(\"Maps\", \"UI/Maps.tmpl\", {})");
        output.Write("Lua/Lua/Game/Starter.lua", starter);
        ScreenCheck.All(folder, Script.Below(folder, "Lua/Lua/"), output);
        Assert.Equal(slip == null ? [] : [slip], problems.Lines);
    }
}
