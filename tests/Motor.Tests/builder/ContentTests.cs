/*
 * Tests what the builder makes of a content folder and what it says of slips in it. A test writes
 * a small content through output, runs a step such as Bundles, Atlas, Check, TemplateCheck or
 * Sounds on it, and reads the files made or the texts gathered in problems. Folder, problems and
 * output come from BuilderTest and are new for each case, since xUnit makes an object of the class
 * per case. Some slips end a step with a FormatException; others are in problems.Lines or
 * problems.Remarks.
 */
using System.Text.Json;
using Builder;

namespace Motor.Tests;

using Atlas = Builder.Atlas;
using Picture = Builder.Picture;

public sealed class ContentTests : BuilderTest
{
    /// <summary>
    /// Shows the rule by examples: scripts and configuration share one bundle, names are in small
    /// letters, and sound 612 goes into the bundle of its hundred, 600, while 50 keeps its own
    /// number. A null means that the file goes into no bundle.
    /// </summary>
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

    /// <summary>
    /// The three lists written here are there, but another one that InterfacePictures needs is not.
    /// That ends the step with an exception, so the message is read from there and not from
    /// problems.
    /// </summary>
    [Fact]
    public void AnAtlasWithoutItsListIsTold()
    {
        output.Write("Art/ui/pieces.json", "{}");
        output.Write("atlases.json", """{ "views": { "title": null }, "copies": {}, "secondNames": {} }""");
        Assert.Equal("atlases.json: one of its lists is missing", Assert.Throws<FormatException>(() => InterfacePictures.Make(folder, output)).Message);
    }

    [Fact]
    public void BundlesThatComeLaterAreListedAndPutAside()
    {
        foreach (var file in (string[])["UI/Main/a.tmpl", "UI/Far/a.tmpl"])
            output.Write(file, "{}");
        output.Write("Server/later.txt", "ui/far.motor3d\n");
        Bundles.Make(folder, output);
        Assert.Equal("ui/far.motor3d", File.ReadAllText(Path.Combine(folder, "deleteTxt/deleteGenPath.txt")));
        Assert.Equal("OSX.motor3d,Windows.motor3d,ui/main.motor3d", File.ReadAllText(Path.Combine(folder, "deleteTxt/hasGenPath.txt")));
        Assert.True(File.Exists(Path.Combine(folder, "Later/ui/far.motor3d")));
        Assert.False(File.Exists(Path.Combine(folder, "StreamingAssets/Compress/ui/far.motor3d")));
        Assert.Empty(problems.Lines);

        // Two letters have changed places, so the name fits no bundle. That is only a remark. The
        // second run writes to a folder of its own, but tells the same problems.
        output.Write("Server/later.txt", "ui/fra.motor3d");
        Bundles.Make(folder, new Output(folder + "/again", problems));
        Assert.Equal(["Server/later.txt: ui/fra.motor3d: there is no such bundle"], problems.Remarks);
    }

    [Fact]
    public void SpritesLieWhereTheMaterialSays()
    {
        // Piece n is filled with the red value n, from 1 on, so one pixel of the sheet tells whose
        // it is. Wide, tall and square pieces are mixed, so swapped widths and heights would show.
        var pieces = new[] { (16, 8), (40, 30), (8, 50), (21, 21) }.Select((size, i) =>
        {
            var picture = new Picture(size.Item1, size.Item2);
            Array.Fill(picture.Pixels, new Color32((byte)(i + 1), 0, 0, 255));
            return new Piece([$"piece{i + 1}"], picture);
        });
        new Atlas("test").Make(output, pieces, 200, ("test", "UI/Default"));

        var sheet = Picture.Load(Path.Combine(folder, "atlas/test.png"));
        using var material = JsonDocument.Parse(File.ReadAllText(Path.Combine(folder, "atlas/testMat.mat")));
        for (var i = 1; i <= 4; i++)
        {
            var place = material.RootElement.GetProperty("sprites").GetProperty($"piece{i}").GetProperty("pixels").EnumerateArray().Select(n => n.GetInt32()).ToArray();
            // The material counts from the bottom, Picture from the top. In a sheet 64 high, a
            // sprite at y 4 and 8 high begins at row 64 - 4 - 8 = 52. The points tried next are 4
            // pixels outside the upper left corner, the corner itself, and 4 pixels beyond the
            // last one at the lower right, which is at left + width - 1.
            var (left, top) = (place[0], sheet.Height - place[1] - place[3]);

            // The edge is repeated outside, so half-size copies stay clean.
            foreach (var (x, y) in new[] { (left - 4, top - 4), (left, top), (left + place[2] + 3, top + place[3] + 3) })
                Assert.Equal(i, sheet[x, y].R);
        }

        // No graphics chip would show it.
        Assert.Throws<FormatException>(() => new Atlas("wide").Make(output, [new Piece(["wide"], new Picture(5000, 8))], 200));
    }

    /// <summary>
    /// One content with slips of many kinds among things that are right, and Check.All over it. The
    /// list at the end is compared as a whole, so it also proves something by what is not in it: a
    /// right reference that is told fails the test just as a slip that is not. Its lines stand in
    /// ordinal order, and a check that is added or reworded may need its line there at the right
    /// place.
    /// </summary>
    [Fact]
    public void NamesEveryBrokenReference()
    {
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
        output.Write("Lua/Lua/Module/Main/MainMediator.lua", "Module('Mian', 'UI/Main.tmpl', {})\nBind(view, 'btn_close Main')\nBind(view, 'btn_' .. 1)\n-- Bind(view, 'btn_old')");
        // The text "tea, 1:2" looks like the start of a row and must not be taken for one. A
        // castAudio of 0 asks for no sound, and 7e0 is told for its form although it equals 7. A
        // count of 999 is too much for type 2 in row 10014, but passes for type 1012 in row 10013.
        output.Write("Config/Json/Gen/CfgSkill.txt", """
            {10011:{"name":"tea, 1:2","buttleId":7,"buffArr":[300],"castAudio":0,"atackRange":7,"target":"me"},
            10012:{"type":99,"attackRange":7e0,"probability":400,"castVoice":9},
            10013:{"type":1012,"count":999},10014:{"type":2,"count":999}}
            """);
        output.Write("Config/Json/Gen/CfgSkils.txt", "{}");
        output.Write("Config/Json/Gen/CfgSummon.txt", """{1:{"monster":2009},2:{"monster":"grub"}}""");
        // Lists are looked up item by item: 300 is in CfgBuff, so only 302 is told.
        output.Write("Config/Json/Gen/CfgTriggerEffect.txt", """{1:{"buffIDList":[300,302]}}""");
        // No Art/audio/audio.json is written here, so the sounds asked for are missing: 6 here, 9
        // in CfgSkill, 1402 in the guest.
        output.Write("Config/Json/ButtonAudio.txt", """{"seal":6}""");
        output.Write("Config/Json/Gen/CfgGeneralShaderParams.txt", """{1:{"floatList":{"_Gloss":0.5}}}""");
        output.Write("Config/Json/Gen/CfgBuff.txt", """{300:{"name":"slow","Icon":"seal"},301:{"name":"fog","Icon":"fogg"}}""");
        output.Write("Config/Json/Gen/CfgBuffRule.txt", """{0:{"type":3}}""");
        output.Write("Config/Json/Atlas.txt", """{"seal":["ui",0,0,1,1,0,0,0,0]}""");
        // Gives the needed keys without the first, which is the PVP_MAP_MAX_X that the list below
        // misses.
        output.Write("Config/ConfigOther.txt", $"{{{string.Join(',', Brenk.ConfigOther.Needed.Skip(1).Select(key => $"\"{key}\":1"))}}}");
        output.Write("Lua/Lua/Game/Battle.lua", "Battle = {}\nfunction Battle.Lives( return 1 end");
        output.Write("Numbers/towers.json", "[]");
        output.Write("Numbers/enemies.json", NumberTests.Guest(2001, "\"speed\":2.6,\"answers\":[1002]"));
        output.Write("Numbers/maps.json", NumberTests.Map("[1,2]"));
        // 10011 stands last among the skills, where a trick belongs, and also counts as the
        // attack, as it has no skillTriggerType. Its misspelt atackRange above leaves it without
        // an attackRange, so one slip there brings another line here.
        output.Write("Numbers/spirits.json", """[{"id":3007,"name":"mist","camp":1,"hp":9,"attack":1,"damageType":1,"phyDef":0,"magDef":0,"range":6,"skills":[30071,10011]}]""");
        // The 0 is an empty place and is not looked up; 3008 is. Row 1 would be the rival's tray.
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
            "Config/Json/Gen/CfgSkill.txt: 10012: type: there is no kind of skill 99, see eSkill",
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
            "Numbers/enemies.json: 2001: answers: there is no tower 1002",
            "Numbers/enemies.json: 2001: deadSound: there is no sound 1402 in Art/audio/audio.json",
            "Numbers/enemies.json: 2001: there is no Art/ui/head_2001.png",
            "Numbers/enemies.json: 2001: there is no Battle/Role/2001.tmpl: a recipe \"2001\" in Art/models.json makes it",
            "Numbers/maps.json: 1: first: there is no tower 1001",
            "Numbers/maps.json: 1: there is no Art/ui/map_1.png",
            "Numbers/maps.json: 1: towers: there is no tower 1001",
            "Numbers/spirits.json: 3007: camp: there is no row 1 in CfgRestraint",
            "Numbers/spirits.json: 3007: skills: its attack, 10011, does nothing: its attackRange in CfgSkill is not above 0",
            "Numbers/spirits.json: 3007: skills: the last one, 10011, is no trick: its skillTriggerType in CfgSkill is not 7",
            "Numbers/spirits.json: 3007: there is no Art/ui/head_3007.png",
            "Numbers/spirits.json: 3007: there is no Battle/Role/3007.tmpl: a recipe \"3007\" in Art/models.json makes it",
            "Numbers/spirits.json: 3007: there is no row 30071 in CfgSkill",
            "Numbers/trays.json: 0: there is no spirit 3008",
            "Numbers/trays.json: 1: there is no such row, and so no rival",
            "UI/Cell.tmpl: it takes itself, by way of UI/Row.tmpl",
            "UI/Cut.tmpl, line 2: Expected depth to be zero at the end of the JSON payload. There is an open JSON object or array that should be closed.",
        ], problems.Lines);
    }

    [Fact]
    public void TellsOfMisspeltTemplates()
    {
        // The text has a slash and a dot like a path, but it is what a Label shows, and so it is
        // not looked up as an asset.
        output.Write("UI/Main.tmpl", """{ "name": "Main", "components": [ { "type": "Label", "sise": 18, "text": "1/2 cup. Then rest" }, { "type": "Image", "sprite": "atlas/uiMat.mat#sael" } ] }""");
        output.Write("UI/Maps.tmpl", """{ "name": "Maps", "components": [ { "type": "ScrolRectEx" } ] }""");
        output.Write("UI/Tag.tmpl", """{ "name": "Tag", "components": [ { "type": "TweenAnimation", "kind": "Mvoe" }, { "type": "Animator", "states": "UI/sway.controller" } ], "children": [ { "name": "cord" } ] }""");
        output.Write("UI/Seal.tmpl", """{ "name": "Seal", "components": [ { "type": "Animator", "states": "UI/sway.controller" } ], "children": [ { "name": "seal" } ] }""");
        output.Write("UI/sway.controller", """{ "states": { "sway": { "clip": "UI/sway.anim" } } }""");
        // Tag and Seal both play this clip, by way of the controller. Tag has the cord and Seal
        // has the seal, and it is enough that one of them has an object; crod is told because
        // neither does.
        output.Write("UI/sway.anim", """{ "length": 1, "tracks": { "cord": { "at.x": [[0, 1]] }, "seal": { "at.x": [[0, 1]] }, "crod": { "at.x": [[0, 1]] } }, "events": [ { "at": 0, "call": "Ring" } ] }""");
        TemplateCheck.All(folder, output);
        Assert.Equal(
        [
            "UI/Main.tmpl: components[0].sise: Label has no such field",
            "UI/Main.tmpl: components[1].sprite: there is no asset \"atlas/uiMat.mat#sael\"",
            "UI/Maps.tmpl: components[0]: there is no component \"ScrolRectEx\"",
            "UI/Tag.tmpl: 'Tag' can't play a tween of the kind \"Mvoe\".",
            "UI/sway.anim: nobody who plays it has a method \"Ring\"",
            "UI/sway.anim: nobody who plays it has an object \"crod\"",
        ], problems.Lines);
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
        // The row is put between { and }, so the case with "601 }, { "number": 601" makes two rows
        // of it. A row without a number can only be called by its place, counted from 1.
        output.Write("Art/audio/audio.json", $"[{{{row}}}]");
        // Just enough of an Ogg file: a page header of 28 bytes, then the byte 1 and "vorbis",
        // with which the first Vorbis packet begins.
        output.Write("Art/audio/601.ogg", "OggS".PadRight(28) + "\u0001vorbis");
        output.Write("Art/audio/602.ogg", "ID3, which is an MP3 that somebody has called .ogg");
        Sounds.Make(folder, output);
        Assert.Equal([$"Art/audio/audio.json: {slip}"], problems.Lines.Concat(problems.Remarks));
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
}
