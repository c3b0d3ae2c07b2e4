using System.Text.Json;
using Builder;

namespace Motor.Tests;

using Atlas = Builder.Atlas;
using Picture = Builder.Picture;

public sealed class ContentTests : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory("content").FullName;
    readonly Problems problems = new();

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Theory]
    [InlineData("Config/Json/Gen/CfgSkill.txt", "lua.motor3d")]
    [InlineData("Config/ConfigSkillRender.asset", "lua.motor3d")]
    [InlineData("Lua/Lua/Game/Starter.lua", "lua.motor3d")]
    [InlineData("UI/BattlePVE/ring.tmpl", "ui/battlepve.motor3d")]
    [InlineData("Audio/612.ogg", "audio/600.motor3d")]
    [InlineData("Audio/50.ogg", "audio/50.motor3d")]
    [InlineData("Battle/Role/2001.tmpl", "battle/role/2001.motor3d")]
    [InlineData("Font/default.ttc", null)]
    public void EachFileHasItsBundle(string file, string? bundle) => Assert.Equal(bundle, BundleNames.Of(file));

    [Fact]
    public void BundlesThatComeLaterAreListedAndPutAside()
    {
        var output = new Output(folder, problems);
        foreach (var file in (string[])["UI/Main/a.tmpl", "UI/Far/a.tmpl"])
            output.Write(file, "{}");
        output.Write("Server/later.txt", "ui/far.motor3d\n");
        Bundles.Make(folder, output);
        Assert.Equal("ui/far.motor3d", File.ReadAllText(Path.Combine(folder, "deleteTxt/deleteGenPath.txt")));
        Assert.Equal("OSX.motor3d,Windows.motor3d,ui/main.motor3d", File.ReadAllText(Path.Combine(folder, "deleteTxt/hasGenPath.txt")));
        Assert.True(File.Exists(Path.Combine(folder, "Later/ui/far.motor3d")));
        Assert.False(File.Exists(Path.Combine(folder, "StreamingAssets/Compress/ui/far.motor3d")));
        Assert.Empty(problems.Lines);

        output.Write("Server/later.txt", "ui/fra.motor3d");
        Bundles.Make(folder, new Output(folder + "/again", problems));
        Assert.Equal(["Server/later.txt: ui/fra.motor3d: there is no such bundle"], problems.Lines);
    }

    [Fact]
    public void SpritesLieWhereTheMaterialSays()
    {
        var pieces = new[] { (16, 8), (40, 30), (8, 50), (21, 21) }.Select((size, i) =>
        {
            var picture = new Picture(size.Item1, size.Item2);
            Array.Fill(picture.Pixels, new Color32((byte)(i + 1), 0, 0, 255));
            return new Piece([$"piece{i + 1}"], picture);
        });
        new Atlas("test").Make(new Output(folder, problems), pieces, 200, ("test", "UI/Default"));

        var sheet = Picture.Load(Path.Combine(folder, "atlas/test.png"));
        using var material = JsonDocument.Parse(File.ReadAllText(Path.Combine(folder, "atlas/testMat.mat")));
        for (var i = 1; i <= 4; i++)
        {
            var place = material.RootElement.GetProperty("sprites").GetProperty($"piece{i}").GetProperty("pixels").EnumerateArray().Select(n => n.GetInt32()).ToArray();
            var (left, top) = (place[0], sheet.Height - place[1] - place[3]);

            // The edge is repeated outside, so half-size copies stay clean.
            foreach (var (x, y) in new[] { (left - 4, top - 4), (left, top), (left + place[2] + 3, top + place[3] + 3) })
                Assert.Equal(i, sheet[x, y].R);
        }

        // No graphics chip would show it.
        Assert.Throws<FormatException>(() => new Atlas("wide").Make(new Output(folder, problems), [new Piece(["wide"], new Picture(5000, 8))], 200));
    }

    [Fact]
    public void NamesEveryBrokenReference()
    {
        var output = new Output(folder, problems);
        output.Write("atlas/uiMat.mat", """{ "shader": "UI/Default", "_MainTex": "atlas/ui.png", "sprites": { "seal": { "pixels": [0, 0, 1, 1] } } }""");
        output.Write("UI/Main.tmpl", """
            { "name": "Main", "from": "UI/Common/Button.tmpl", "components": [
              { "type": "Image", "sprite": "atlas/uiMat.mat#seal", "color": "#ffffff" },
              { "type": "Image", "sprite": "atlas/uiMat.mat#sael", "target": "@a/b.c" } ] }
            """);
        output.Write("UI/Cut.tmpl", "{ \"name\": \"Cut\",\n\"children\": [");      // hides nothing of the others
        output.Write("UI/Row.tmpl", """{ "name": "Row", "children": [ { "name": "cell", "from": "UI/Cell.tmpl" } ] }""");
        output.Write("UI/Cell.tmpl", """{ "name": "Cell", "from": "UI/Row.tmpl" }""");
        output.Write("Model/own.glb", "not what it says");
        output.Write("Config/Json/ModuleConfig.txt", """{ "Main": { "dependRes": ["UI/Mian.tmpl"], "hierarhcy": 0, "isRelease": 1 }, "Maps": { "hierarchy": 4, "folder": null }, "Bag": 5 }""");
        output.Write("Lua/Lua/Module/Main/MainMediator.lua", "Module('Mian', 'UI/Main.tmpl', {})\nBind(view, 'btn_close Main')\nBind(view, 'btn_' .. 1)");
        output.Write("Config/Json/Gen/CfgSkill.txt", """
            {10011:{"name":"tea, 1:2","buttleId":7,"buffArr":[300],"castAudio":0,"atackRange":7,"target":"me"},
            10012:{"type":39,"attackRange":7e0,"probability":400,"castVoice":9},
            10013:{"type":1012,"count":999},10014:{"type":2,"count":999}}
            """);
        output.Write("Config/Json/Gen/CfgSkils.txt", "{}");
        output.Write("Config/Json/Gen/CfgSummon.txt", """{1:{"monster":2009},2:{"monster":"grub"}}""");
        output.Write("Config/Json/Gen/CfgTriggerEffect.txt", """{1:{"buffIDList":[300,302]}}""");
        output.Write("Config/Json/ButtonAudio.txt", """{"seal":6}""");
        output.Write("Config/Json/Gen/CfgGeneralShaderParams.txt", """{1:{"floatList":{"_Gloss":0.5}}}""");
        output.Write("Config/Json/Gen/CfgBuff.txt", """{300:{"name":"slow","Icon":"seal"},301:{"name":"fog","Icon":"fogg"}}""");
        output.Write("Config/Json/Atlas.txt", """{"seal":["ui",0,0,1,1,0,0,0,0]}""");
        output.Write("Config/ConfigOther.txt", $"{{{string.Join(',', Brenk.ConfigOther.Needed.Skip(1).Select(key => $"\"{key}\":1"))}}}");
        output.Write("Lua/Lua/Game/Battle.lua", "Battle = {}\nfunction Battle.Lives( return 1 end");
        output.Write("Numbers/towers.json", "[]");
        output.Write("Numbers/enemies.json", Guest(2001, "\"speed\":2.6"));
        output.Write("Numbers/maps.json", Map("[1,2]"));
        output.Write("Numbers/spirits.json", """[{"id":3007,"name":"mist","camp":1,"hp":9,"attack":1,"damageType":1,"phyDef":0,"magDef":0,"range":6,"skills":[30071,10011]}]""");
        output.Write("Numbers/trays.json", """[{"id":0,"name":"own","factor":1,"spirits":[3007,3008,0]}]""");

        Check.All(folder, folder, output);

        Assert.Equal(
        [
            "Config/ConfigOther.txt: PVP_MAP_MAX_X: it is missing",
            "Config/Json/ButtonAudio.txt: seal 6: there is no sound 6 in Art/audio/audio.json",
            "Config/Json/Gen/CfgBuff.txt: 301: Icon fogg: there is no Art/ui/fogg.png",
            "Config/Json/Gen/CfgSkill.txt: 10011: buttleId 7: there is no row 7 in CfgBullet",
            "Config/Json/Gen/CfgSkill.txt: 10011: target: its value is of another kind than in other rows",
            "Config/Json/Gen/CfgSkill.txt: 10011: there is no field \"atackRange\"",
            "Config/Json/Gen/CfgSkill.txt: 10012: attackRange: its value is of another kind than in other rows",
            "Config/Json/Gen/CfgSkill.txt: 10012: castVoice 9: there is no sound 9 in Art/audio/audio.json",
            "Config/Json/Gen/CfgSkill.txt: 10012: probability: 400 of a hundred is more than always",
            "Config/Json/Gen/CfgSkill.txt: 10012: type: there is no kind of skill 39, see eSkill",
            "Config/Json/Gen/CfgSkill.txt: 10014: count: nobody shoots 999 times, 100 is the most",
            "Config/Json/Gen/CfgSkils.txt: the game knows no table of this name",
            "Config/Json/Gen/CfgSummon.txt: 1: monster: there is no guest 2009",
            "Config/Json/Gen/CfgSummon.txt: 2: monster: its value is of another kind than in other rows",
            "Config/Json/Gen/CfgTriggerEffect.txt: 1: buffIDList 302: there is no row 302 in CfgBuff",
            "Config/Json/ModuleConfig.txt: Bag: the fields of a row stand between { and }",
            "Config/Json/ModuleConfig.txt: Bag: there is no Lua/Lua/Module/Bag/BagMediator.lua",
            "Config/Json/ModuleConfig.txt: Main: isRelease: 1 is neither true nor false",
            "Config/Json/ModuleConfig.txt: Main: there is no field \"hierarhcy\", only ReleaseTime, dependRes, folder, hierarchy, isAnimation, isCloseOnLoad, isOpenAudio, isRelease, isWindow",
            "Config/Json/ModuleConfig.txt: Maps: folder: its value is of the wrong kind",
            "Config/Json/ModuleConfig.txt: Maps: there is no Lua/Lua/Module/Maps/MapsMediator.lua",
            "Config/Json/ModuleConfig.txt: Maps: there is no layer 4, only 0, 1, 3, 5, 6, 7, 8, 9",
            "Config/Json/ModuleConfig.txt: UI/Mian.tmpl: there is no such file",
            "Lua/Lua/Game/Battle.lua: line 2: <name> or '...' expected near 'return'",
            "Lua/Lua/Module/Main/MainMediator.lua: it has to make its screen: Module('Main', 'UI/Main/MainPanel.tmpl', screen)",
            "Lua/Lua/Module/Main/MainMediator.lua: line 2: no template of this screen has a widget \"btn_close\"",
            "Model/own.glb: it is no binary glTF model (.glb)",
            "Numbers/enemies.json: 2001: deadSound: there is no sound 1402 in Art/audio/audio.json",
            "Numbers/enemies.json: 2001: there is no Art/ui/head_2001.png",
            "Numbers/enemies.json: 2001: there is no Battle/Role/2001.tmpl: a recipe \"2001\" in Art/models.json makes it",
            "Numbers/maps.json: 1: there is no Art/ui/map_1.png",
            "Numbers/maps.json: 1: there is no tower 1001",
            "Numbers/spirits.json: 3007: camp: there is no row 1 in CfgRestraint",
            "Numbers/spirits.json: 3007: skills: the last one, 10011, is no trick: its skillTriggerType in CfgSkill is not 7",
            "Numbers/spirits.json: 3007: there is no Art/ui/head_3007.png",
            "Numbers/spirits.json: 3007: there is no Battle/Role/3007.tmpl: a recipe \"3007\" in Art/models.json makes it",
            "Numbers/spirits.json: 3007: there is no row 30071 in CfgSkill",
            "Numbers/trays.json: 0: there is no spirit 3008",
            "Numbers/trays.json: 1: there is no such row, and so no rival",
            "UI/Cell.tmpl: it takes itself, by way of UI/Row.tmpl",
            "UI/Cut.tmpl, line 2: Expected depth to be zero at the end of the JSON payload. There is an open JSON object or array that should be closed.",
            "UI/Main.tmpl: UI/Common/Button.tmpl: there is no such file",
            "UI/Main.tmpl: atlas/uiMat.mat#sael: the file has no such part",
            "atlas/uiMat.mat: atlas/ui.png: there is no such file",
        ], problems.Lines);
    }

    [Fact]
    public void TellsOfMisspeltTemplates()
    {
        var output = new Output(folder, problems);
        output.Write("UI/Main.tmpl", """{ "name": "Main", "components": [ { "type": "Label", "sise": 18 } ] }""");
        output.Write("UI/Maps.tmpl", """{ "name": "Maps", "components": [ { "type": "ScrolRectEx" } ] }""");
        output.Write("UI/Tag.tmpl", """{ "name": "Tag", "components": [ { "type": "TweenAnimation", "kind": "Mvoe" }, { "type": "Animator", "states": "UI/sway.controller" } ], "children": [ { "name": "cord" } ] }""");
        output.Write("UI/Seal.tmpl", """{ "name": "Seal", "components": [ { "type": "Animator", "states": "UI/sway.controller" } ], "children": [ { "name": "seal" } ] }""");
        output.Write("UI/sway.controller", """{ "states": { "sway": { "clip": "UI/sway.anim" } } }""");
        output.Write("UI/sway.anim", """{ "length": 1, "tracks": { "cord": { "at.x": [[0, 1]] }, "seal": { "at.x": [[0, 1]] }, "crod": { "at.x": [[0, 1]] } }, "events": [ { "at": 0, "call": "Ring" } ] }""");
        TemplateCheck.All(folder, output);
        Assert.Equal(
        [
            "UI/Main.tmpl: components[0].sise: Label has no such field",
            "UI/Maps.tmpl: components[0]: there is no component \"ScrolRectEx\"",
            "UI/Tag.tmpl: 'Tag' can't play a tween of the kind \"Mvoe\".",
            "UI/sway.anim: nobody who plays it has a method \"Ring\"",
            "UI/sway.anim: nobody who plays it has an object \"crod\"",
        ], problems.Lines);
    }

    [Fact]
    public void EachTextHasOneHome()
    {
        var output = new Output(folder, problems);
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
        output.Write("Lua/Lua/Data/NightText.lua", "Texts.hint = { en = 'Now' }\nlocal more = {\n  lamp = { en = 'Light' } }");

        using var scripts = new Builder.Scripts(folder, output);
        Assert.Equal(["hint", "lamp", "lid", "pot", "say it"], scripts.Check()!.Order());
        Assert.Equal(
        [
            "Lua/Lua/Data/Text.lua: line 4: the text \"lamp\" stands in Lua/Lua/Data/NightText.lua, line 3, too",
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
    [InlineData("pot = { zh = '%d 杯，100%%', en = '%02d cups, 100%%' }", null)]
    [InlineData("pot = { en = 'Pot' } }\nMore = {", "Data/NewText.lua: the game never reads it: Lua/Lua/Game/StarterLoad.lua needs the line U.AddRequire('Data/NewText')", "Data/NewText")]
    [InlineData("pot = { en = 'Pot' } }\nMore = {", "Game/StarterLoad.lua: line 2: there is no Lua/Lua/Data/Txet.lua", null, "Data/Txet")]
    public void ATextThatCannotBeSaidIsTold(string text, string? slip, string? further = null, string? named = null)
    {
        var output = new Output(folder, problems);
        output.Write("Lua/Lua/Game/StarterLoad.lua", $"U.AddRequire('Data/Text')\nU.AddRequire('{named ?? "Data/Text"}')");
        output.Write("Lua/Lua/Data/Text.lua", $"Texts = {{\n{text} }}");
        if (further != null)
            output.Write($"Lua/Lua/{further}.lua", "Texts.cup = { en = 'Cup' }");

        using var scripts = new Builder.Scripts(folder, output);
        scripts.Check();
        Assert.Equal(slip == null ? [] : [$"Lua/Lua/{slip}"], problems.Lines);
    }

    [Theory]
    [InlineData(""" "number": 601, "gap": 0.1 """, "601: what has a gap needs its group, and voices: how many of it may ring at once")]
    [InlineData(""" "number": 601, "gap": 0.1, "group": "hit", "voices": 2, "variants": [6011] """, "601: variants: 6011 has no row of its own")]
    [InlineData(""" "number": 601, "gapp": 0.1 """, "601: gapp: there is no such field")]
    [InlineData(""" "number": 602 """, "602: Art/audio/602.ogg is no sound in Ogg Vorbis")]
    [InlineData(""" "number": 603 """, "603: there is no Art/audio/603.ogg")]
    [InlineData(""" "number": 601 }, { "number": 601 """, "601: is there twice")]
    [InlineData(""" "use": "nothing" """, "row 1: lacks 'number'")]
    public void ASoundThatCannotBeHeardIsTold(string row, string slip)
    {
        var output = new Output(folder, problems);
        output.Write("Art/audio/audio.json", $"[{{{row}}}]");
        output.Write("Art/audio/601.ogg", "OggS".PadRight(28) + "\u0001vorbis");
        output.Write("Art/audio/602.ogg", "ID3, which is an MP3 that somebody has called .ogg");
        Sounds.Make(folder, output);
        Assert.Equal([$"Art/audio/audio.json: {slip}"], problems.Lines);
    }

    /// <summary>What is put aside behind "--" asks for nothing.</summary>
    [Fact]
    public void AScriptOrScreenThatIsMissingIsTold()
    {
        var output = new Output(folder, problems);
        output.Write("Config/Json/ModuleConfig.txt", """{ "Maps": {} }""");
        output.Write("Lua/Lua/Game/StarterLoad.lua", """
            Go('Maps') -- Go('Bag')
            U.OpenFacade('Mpas', false)
            require 'Game/StarterLoad'
            require('Game/Hints')
            --[[ Say('cup')
            ]] require('Game/' .. name) Say('pot')
            """);
        using var scripts = new Builder.Scripts(folder, output);
        scripts.Check();
        Assert.Equal(
        [
            "Lua/Lua/Game/StarterLoad.lua: line 2: the screen \"Mpas\" has no row in Config/Json/ModuleConfig.txt",
            "Lua/Lua/Game/StarterLoad.lua: line 4: there is no Lua/Lua/Game/Hints.lua",
            "Lua/Lua/Game/StarterLoad.lua: line 6: there is no text \"pot\" in Lua/Lua/Data",
        ], problems.Lines);
    }

    [Theory]
    [InlineData("{\n1:{\"type\":2},\n1:{\"type\":2},\n2:{}}", "line 3: \"1\" is there twice")]
    [InlineData("{\n1:{\"type\":2，\"target\":1}}", "line 2: there is a sign that only texts may have; between them stand \" , : as on an English keyboard")]
    [InlineData("{\n1:{\"name\":\"tea}\n}", "line 2: a text has no \" at its end, or a tab in it")]
    public void ASlipInATableIsToldWithItsLine(string table, string slip)
    {
        new Output(folder, problems).Write("Config/Json/Gen/CfgSkill.txt", table);
        Assert.Equal($"Config/Json/Gen/CfgSkill.txt, {slip}", Assert.Throws<FormatException>(() => GameTable.Rows(folder, "CfgSkill")).Message);
    }

    [Theory]
    [InlineData("utf-16", 1)]
    [InlineData("iso-8859-1", 2)]
    [InlineData("utf-8", 0)]
    public void EveryTextIsInTheEncodingOfTheGame(string encoding, int line)
    {
        var file = Path.Combine(folder, "Text.lua");
        File.WriteAllText(file, "Texts = {\ncafe = 'Café' }", System.Text.Encoding.GetEncoding(encoding));      // UTF-8 with a mark before it
        new Output(folder + "/out", problems).Copy(file, "Text.lua");
        Assert.Equal(line == 0 ? [] : [$"{file}: it is not UTF-8, see line {line}: save it in that encoding"], problems.Lines);
    }

    /// <summary>All these would be played, and then nothing would happen or nothing would end.</summary>
    [Theory]
    [InlineData("maps", "\"lives\":10", "\"lives\":0", "1: lives and hpFactor are above 0, coins no smaller than 0")]
    [InlineData("maps", "\"count\":6", "\"count\":100000", "1: waves: 1000 guests in a night are the most")]
    [InlineData("maps", "\"id\":1,", "\"id\":2,", "1: there is no such row; ids go from 1 on without a gap")]
    [InlineData("enemies", "\"coins\":7", "\"coins\":-7", "2001: lives, coins and energy are no smaller than 0")]
    [InlineData("enemies", "\"coins\":7", "\"coins\":99999999999", "2001: coins: its number is too large")]
    [InlineData("enemies", "\"bar\":1", "\"bar\":12", "2001: bar: there is no 12, see eHpType")]
    [InlineData("towers", "\"attack\":[34]", "\"attack\":[-34]", "1001: speed, price and attack are no smaller than 0")]
    [InlineData("towers", "\"damageType\":1", "\"damageType\":9", "1001: damageType: there is no 9, see eAttackDamageType")]
    [InlineData("trays", "[3001,0,0,0,0,0]", "[3001,0,0,0,0,0,0]", "0: spirits: a tray has 6 places, 0 for an empty one, and somebody on it")]
    [InlineData("trays", "\"factor\":1", "\"factor\":0", "0: factor is above 0, and 20 is the most")]
    [InlineData("trays", "[3001,0,0,0,0,0]", "[3001,0,0,0,3001,0]", "0: spirits: on the player's tray there are 5 at most, each once")]
    [InlineData("trays", "\"id\":1,", "\"id\":2,", "1: there is no such row; ids go from 0 on without a gap")]
    [InlineData("towers", "\"name\"", "\"Name\"", "1001: Name: there is no such field")]
    public void ANumberThatDoesNothingIsTold(string file, string right, string wrong, string slip)
    {
        var output = new Output(folder, problems);
        output.Write("Numbers/maps.json", Map("[1,2]"));
        output.Write("Numbers/enemies.json", Guest(2001, "\"speed\":1"));
        output.Write("Numbers/towers.json", """[{"id":1001,"name":"pot","price":[120],"attack":[34],"speed":1,"damageType":1,"attackType":3,"normal":[10011],"trick":10019}]""");
        output.Write("Numbers/trays.json", """[{"id":0,"name":"own","factor":1,"spirits":[3001,0,0,0,0,0]},{"id":1,"name":"king","factor":2,"spirits":[0,0,0,0,0,3001]}]""");
        var path = $"Numbers/{file}.json";
        var text = File.ReadAllText(Path.Combine(folder, path));
        Assert.Contains(right, text);
        output.Write(path, text.Replace(right, wrong));

        NumberTables.Make(folder, output);
        Assert.Equal([$"{path}: {slip}"], problems.Lines);
    }

    [Fact]
    public void TellsWhichRowOfTheNumbersIsWrong()
    {
        var output = new Output(folder, problems);
        output.Write("Numbers/towers.json", "[]");
        output.Write("Numbers/towers - Copy.json", "[]");
        output.Write("Numbers/enemies.json", Guest(2001, "\"sped\":2.6")[..^1] + "," + Guest(2002, "\"speed\":1")[1..^1] + "," + Guest(2002, "\"speed\":\"fast\"")[1..]);
        output.Write("Numbers/maps.json", Map("[1]"));
        output.Write("Numbers/spirits.json", """[{"id":3007,"name":"mist","camp":1,"hpp":9,"attack":1,"damageType":1,"phyDef":0,"magDef":0,"range":6,"skills":[]}]""");

        NumberTables.Make(folder, output);

        Assert.Equal(
        [
            "Numbers/enemies.json: 2001: sped: there is no such field",
            "Numbers/enemies.json: 2002: is there twice",
            "Numbers/enemies.json: 2002: speed: its value is of another kind than in other rows",
            "Numbers/maps.json: 1: a point of its lines, stands or scenery has not two numbers, [x, z]",
            "Numbers/spirits.json: 3007: hpp: there is no such field",
            "Numbers/towers - Copy.json: scripts know a file by its name, so that may only have letters",
        ], problems.Lines);
    }

    /// <summary>Kept contests can be watched as long as nothing has changed that decides them.</summary>
    [Theory]
    [InlineData(""" "PauseTime":1.2, "ListCamConfig":[{"Type":2,"FOV":30}] """, true)]
    [InlineData(""" "PauseTime":1.3, "ListCamConfig":[{"Type":2,"FOV":36}] """, false)]
    public void OnlyRulesChangeTheSignOfContests(string look, bool isSame)
    {
        var output = new Output(folder, problems);
        output.Write("Config/PVPSkillRenderConfig.asset", Looks(""" "PauseTime":1.2, "ListCamConfig":[{"Type":2,"FOV":36}] """));
        var sign = ContestSign.Of(folder);
        output.Write("Config/PVPSkillRenderConfig.asset", Looks(look));
        Assert.Equal(isSame, sign == ContestSign.Of(folder));

        static string Looks(string row) => $$"""{ "type":"ConfigSkillRender", "list":[{ "Id":30019, {{row}} }] }""";
    }

    static string Guest(int id, string speed) => $$"""
        [{"id":{{id}},"name":"grub","hp":100,{{speed}},"phyDef":0,"magDef":0,"defenseType":1,"lives":1,"coins":7,"energy":1,"bar":1,"deadSound":1402}]
        """;

    static string Map(string stand) => $$"""
        [{"id":1,"name":"yard","cameraZ":-14,"coins":200,"lives":10,"hpFactor":1,"towers":[1001],"first":{"tower":1001,"stand":1},
          "lines":[[[0,0],[9,0]]],"stands":[{{stand}}],"waves":[{"at":8,"groups":[{"line":1,"enemy":2001,"count":6,"gap":1.2}]}]}]
        """;
}
