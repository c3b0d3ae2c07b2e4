/*
 * Tests what the builder says of numbers and game tables, and what it makes of them for scripts.
 * Many tests write files with a slip in them, run a check such as NumberCheck, FormCheck or Check,
 * and compare the texts in problems. Guest and Map give rows that fit together by their ids, and
 * ContentTests uses them too. Other tests turn numbers into Lua and run it, hold the names in the
 * game's scripts against those that NumberTables keeps, and compare the sign of contests before
 * and after a change.
 */
using System.Text.RegularExpressions;
using Builder;

namespace Motor.Tests;

/// <summary>What the builder says of numbers and tables.</summary>
public sealed class NumberTests : BuilderTest
{
    [Theory]
    [InlineData("{\n1:{\"type\":2},\n1:{\"type\":2},\n2:{}}", "line 3: \"1\" is there twice")]
    [InlineData("{\n1:{\"type\":2，\"target\":1}}", "line 2: there is a sign that only texts may have; between them stand \" , : as on an English keyboard")]
    [InlineData("{\n1:{\"name\":\"tea}\n}", "line 2: a text has no \" at its end, or a tab in it")]
    public void ASlipInATableIsToldWithItsLine(string table, string slip)
    {
        output.Write("Config/Json/Gen/CfgSkill.txt", table);
        Assert.Equal($"Config/Json/Gen/CfgSkill.txt, {slip}", Assert.Throws<FormatException>(() => GameTable.Rows(folder, "CfgSkill")).Message);
    }

    /// <summary>Any other program would read these tables.</summary>
    [Theory]
    [InlineData("ModuleConfig", "{\n\"Main\":{},\n// my own\n\"Bag\":{},\"Maps\":{} }", "line 3: the game loses rows by this comment: its tables cannot have any")]
    [InlineData("ModuleConfig", "{\"Main\":{},\n\"Bag\":{\"hierarchy\":3 /* above */}}", "line 2: the game loses rows by this comment: its tables cannot have any")]
    [InlineData("Gen/CfgSkill", "{\n\"7\":{},\"8\":{}}", "line 2: the game finds no row \"7\": ids stand without quotes")]
    [InlineData("Gen/CfgSkill", "{7:{},\n\"8\":{}}", "line 2: the game finds no row \"8\": ids stand without quotes")]
    [InlineData("Gen/CfgSpriteAudio", "{\"30019\":{\"name\":\"http://\"}} // the last")]
    [InlineData("Gen/CfgSkill", "{7:{}\n// \"8\":{},\n/* 9:{} */}")]
    public void ARowThatTheGameCannotReadIsTold(string table, string rows, string? slip = null)
    {
        output.Write($"Config/Json/{table}.txt", rows);
        FormCheck.All(folder, output);
        Assert.Equal(slip == null ? [] : [$"Config/Json/{table}.txt: {slip}"], problems.Lines);
    }

    /// <summary>All these would be played, and then nothing would happen or nothing would end.</summary>
    [Theory]
    [InlineData("maps", "\"lives\":10", "\"lives\":0", "1: lives and hpFactor are above 0, coins no smaller than 0")]
    [InlineData("maps", "\"count\":6", "\"count\":6,\"delay\":-9", "1: waves: a group has no count or gap below 0, and comes no earlier than the night begins")]
    [InlineData("maps", "\"count\":6", "\"count\":100000", "1: waves: 1000 guests in a night are the most")]
    [InlineData("maps", "[[[0,0],[9,0]]],\"stands\":[[1,2]],\"waves\":[{\"at\":8,\"groups\":[{\"line\":1", "[[[0,0],[9,0]],[[0,0],[0,5]],[[0,0],[9,9]]],\"stands\":[[1,2]],\"waves\":[{\"at\":8,\"groups\":[{\"line\":2",
        "1: lines: line 2 ends at [0, 5], away from the jar, which stands where line 1 ends")]
    [InlineData("maps", "\"waves\":[", "\"waves\":[null,", "1: one of its lists has null in it")]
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
        // The four files fit each other, so the change made below is the only thing to tell.
        // NumberCheck does not ask for the sound or the pictures of a guest, so none are written.
        output.Write("Numbers/maps.json", Map("[1,2]"));
        output.Write("Numbers/enemies.json", Guest(2001, "\"speed\":1"));
        output.Write("Numbers/towers.json", """[{"id":1001,"name":"pot","price":[120],"attack":[34],"speed":1,"damageType":1,"attackType":3,"normal":[10011],"trick":10019}]""");
        output.Write("Numbers/trays.json", """[{"id":0,"name":"own","factor":1,"spirits":[3001,0,0,0,0,0]},{"id":1,"name":"king","factor":2,"spirits":[0,0,0,0,0,3001]}]""");
        var path = $"Numbers/{file}.json";
        var text = File.ReadAllText(Path.Combine(folder, path));
        // Replace does nothing when it does not find the text, so this makes sure that the slip
        // gets in. It goes by the letter: the spacing in Guest, Map and the texts above is part of
        // what the cases look for.
        Assert.Contains(right, text);
        // Some slips come from two numbers together: a delay of -9 in the wave at 8 would send its
        // guests at 8 - 9 = -1, before the night begins.
        output.Write(path, text.Replace(right, wrong));

        NumberCheck.All(folder, output);
        Assert.Equal([$"{path}: {slip}"], problems.Lines.Concat(problems.Remarks));
    }

    [Fact]
    public void TellsWhichRowOfTheNumbersIsWrong()
    {
        output.Write("Numbers/towers.json", "[]");
        output.Write("Numbers/towers - Copy.json", "[]");
        // Makes one list of three rows out of three lists: the first loses its last bracket, the
        // middle one both, and the last its first. 2002 is there twice, and the second of them has
        // a text for its speed.
        output.Write("Numbers/enemies.json", Guest(2001, "\"sped\":2.6")[..^1] + "," + Guest(2002, "\"speed\":1")[1..^1] + "," + Guest(2002, "\"speed\":\"fast\"")[1..]);
        output.Write("Numbers/maps.json", Map("[1]"));
        output.Write("Numbers/spirits.json", """[{"id":3007,"name":"mist","camp":1,"hpp":9,"attack":1,"damageType":1,"phyDef":0,"magDef":0,"range":6,"skills":[]}]""");

        output.Write("Art/models.json", """{ "palette": {}, "units": {}, "effects": {} }""");
        NumberTables.Make(folder, output);
        NumberCheck.All(folder, output);
        Ground.MakeAll(folder, output);

        Assert.Equal(
        [
            "Numbers/enemies.json: 2001: sped: there is no such field",
            "Numbers/enemies.json: 2002: is there twice",
            "Numbers/enemies.json: 2002: speed: its value is of another kind than in other rows",
            "Numbers/maps.json: 1: a point of its lines, stands or scenery has not two numbers, [x, z]",
            "Numbers/spirits.json: 3007: hpp: there is no such field",
            "Numbers/towers - Copy.json: it is left out: scripts know a file by its name, so that may only have letters and digits",
        ], problems.Lines.Concat(problems.Remarks).Order(StringComparer.Ordinal));
    }

    /// <summary>What a skill needs goes by its kind. 10011 is a tower's, 30071 a spirit's.</summary>
    [Theory]
    [InlineData("10011", """ "type":2,"target":1 """, "Numbers/towers.json: 1001: normal, 10011, does nothing: its attackRange in CfgSkill is not above 0")]
    [InlineData("10011", """ "type":19 """)]                                                     // lays its places wherever guests are
    [InlineData("10011", """ "type":2,"attackRange":5,"target":1,"buttleId":1 """, "Config/Json/Gen/CfgBullet.txt: 1: moveSpeed: without one, this bullet never arrives")]
    [InlineData("10011", """ "type":4,"attackRange":5,"target":1,"buttleId":1 """)]              // throws nothing
    [InlineData("10011", """ "type":2,"attackRange":5,"target":1,"action":"" """)]
    [InlineData("10011", """ "type":2,"attackRange":5,"target":1,"atkCountType":120,"atkCountSkill":300 """)]
    [InlineData("10011", """ "type":2,"attackRange":5,"target":1,"atkCountType":7,"atkCountSkill":300 """, "Config/Json/Gen/CfgSkill.txt: 10011: atkCountSkill 300: there is no row 300 in CfgSkill")]
    [InlineData("30071", """ "attackRange":5,"buttleId":1 """)]                                  // strikes at whom it walks to
    [InlineData("30071", """ "attackRange":5,"type":111 """, "Numbers/spirits.json: 3007: skills: its attack, 30071, does nothing: its target in CfgSkill is not above 0")]
    [InlineData("30071", """ "skillTriggerType":8 """, "Numbers/spirits.json: 3007: skills: none is its attack: that has the skillTriggerType 0 in CfgSkill")]
    public void ASkillIsAskedForWhatItsKindNeeds(string skill, string fields, string? slip = null)
    {
        // The rows to start from: tower 1001 has 10011 as its normal skill and 10019 as its trick;
        // spirit 3007 has 30071 as its attack and 30079 as its trick, which comes last. A case
        // replaces the fields of one skill as a whole, not only those it names.
        var rows = new Dictionary<string, string>
        {
            ["10011"] = """ "type":2,"attackRange":5,"target":1 """, ["10019"] = """ "skillTriggerType":7 """,
            ["30070"] = """ "skillTriggerType":8 """, ["30071"] = """ "attackRange":5,"target":1 """, ["30079"] = """ "skillTriggerType":7 """,
        };
        output.Write("Config/Json/Gen/CfgTarget.txt", "{1:{}}");
        output.Write("Config/Json/Gen/CfgBullet.txt", "{1:{}}");
        // 300 is a buff and no skill. So atkCountSkill 300 passes with atkCountType 120, but is
        // told with 7, which has it looked up in CfgSkill.
        output.Write("Config/Json/Gen/CfgBuff.txt", "{300:{}}");
        output.Write("Numbers/maps.json", Map("[1,2]"));
        output.Write("Numbers/enemies.json", Guest(2001, "\"speed\":1"));
        output.Write("Numbers/towers.json", """[{"id":1001,"name":"pot","price":[120],"attack":[34],"speed":1,"damageType":1,"attackType":3,"normal":[10011],"trick":10019}]""");
        output.Write("Numbers/spirits.json", """[{"id":3007,"name":"mist","camp":1,"hp":9,"attack":1,"damageType":1,"phyDef":0,"magDef":0,"range":6,"skills":[30070,30071,30079]}]""");
        output.Write("Numbers/trays.json", "[]");

        // This content lacks pictures and models, so it has remarks even before the change. Taking
        // those away leaves what the changed skill has brought; a remark that has gone would not
        // show.
        var before = Said();
        rows[skill] = fields;
        Assert.Equal(slip == null ? [] : [slip], Said().Except(before));

        string[] Said()
        {
            output.Write("Config/Json/Gen/CfgSkill.txt", $"{{{string.Join(",\n", rows.Select(row => $"{row.Key}:{{{row.Value}}}"))}}}");
            // Each run needs new problems, or the second would repeat the first. With isCheck the
            // findings are read from Remarks, not from Lines as in ContentTests.
            var said = new Problems();
            Check.All(folder, folder, new Output(folder, said, isCheck: true));
            return [.. said.Remarks];
        }
    }

    /// <summary>Authors may have numbers of their own, called as they like.</summary>
    [Fact]
    public void ScriptsReadWhatNumbersSay()
    {
        output.Write("Numbers/skills.json", """[{ "id": 7 }]""");
        NumberTables.Make(folder, output);
        Assert.Equal(["Numbers/skills.json: it is left out: the game has its own Skills"], problems.Remarks);
        Assert.Empty(problems.Lines);

        File.Delete(Path.Combine(folder, "Numbers/skills.json"));
        // Holds what plain Lua would trip over: repeat and end are words of the language, "tea
        // time" has a space, and the text has quotes, a line break and a backslash. The id becomes
        // the key of the row, 7 as a number and "own" as a text.
        output.Write("Numbers/week2.json", """[{ "id": 7, "repeat": [1.5, true], "tea time": "Caf\u00e9 \"5\"\n\\" }, { "id": "own", "end": {} }]""");
        NumberTables.Make(folder, output);
        Assert.Single(problems.Lines.Concat(problems.Remarks));

        var read = File.ReadAllText(Path.Combine(folder, "Lua/Lua/Data/Numbers.lua")) + """
            print(Week2[7]['repeat'][1], Week2[7]['tea time'] == 'Café "5"\n\\', type(Week2.own['end']))
            """;
        using var scripts = new Scripts();
        Assert.Equal("1.5\ttrue\ttable", scripts.Run(read));
    }

    /// <summary>Numbers of the same name would take its place.</summary>
    [Fact]
    public void WhatScriptsShareIsNoNameForNumbers()
    {
        // Finds names with a capital letter that a script sets at the very start of a line, by
        // "function Name(" or "Name = ". What is indented or belongs to a table, as Battle.Lives
        // would, is passed over. A new name of this kind in content/Lua has to go into
        // NumberTables.Taken as well, or this test fails.
        var shared = TextFile.Below(Repository.Folder, "content/Lua", ".lua").SelectMany(script => Regex.Matches(script.Text, @"^(?:function )?([A-Z]\w*)(?:\(| = )", RegexOptions.Multiline));
        Assert.Equal([], shared.Select(name => name.Groups[1].Value).Except(NumberTables.Taken));
    }

    /// <summary>Kept contests can be watched as long as nothing has changed that decides them.</summary>
    [Theory]
    [InlineData(""" "PauseTime":1.2, "ListCamConfig":[{"Type":2,"FOV":30}] """, true)]
    [InlineData(""" "PauseTime":1.3, "ListCamConfig":[{"Type":2,"FOV":36}] """, false)]
    public void OnlyRulesChangeTheSignOfContests(string look, bool isSame)
    {
        // The first case differs from this only in FOV, 30 for 36, and keeps the sign; the second
        // only in PauseTime, 1.3 for 1.2, and changes it.
        output.Write("Config/PVPSkillRenderConfig.asset", Looks(""" "PauseTime":1.2, "ListCamConfig":[{"Type":2,"FOV":36}] """));
        var sign = ContestSign.Of(folder);
        output.Write("Config/PVPSkillRenderConfig.asset", Looks(look));
        Assert.Equal(isSame, sign == ContestSign.Of(folder));

        static string Looks(string row) => $$"""{ "type":"ConfigSkillRender", "list":[{ "Id":30019, {{row}} }] }""";
    }

    /// <summary>
    /// Gives a whole list with one guest, brackets included; a caller that wants more rows cuts
    /// them off. The speed is put in as it stands, so it has to be one or more fields with their
    /// quotes, as "speed":2.6,"answers":[1002], and may be misspelt on purpose.
    /// </summary>
    public static string Guest(int id, string speed) => $$"""
        [{"id":{{id}},"name":"grub","hp":100,{{speed}},"phyDef":0,"magDef":0,"defenseType":1,"lives":1,"coins":7,"energy":1,"bar":1,"deadSound":1402}]
        """;

    /// <summary>
    /// Gives a list with one map, which asks for tower 1001 and guest 2001. The stand is a single
    /// point that lands in the list of stands: [1,2] gives [[1,2]], and [1] is a point with a
    /// number too few.
    /// </summary>
    public static string Map(string stand) => $$"""
        [{"id":1,"name":"yard","cameraZ":-14,"coins":200,"lives":10,"hpFactor":1,"towers":[1001],"first":{"tower":1001,"stand":1},
          "lines":[[[0,0],[9,0]]],"stands":[{{stand}}],"waves":[{"at":8,"groups":[{"line":1,"enemy":2001,"count":6,"gap":1.2}]}]}]
        """;
}
