/*
 * Runs the config tables against texts held in memory. Host.ReadText is pointed at mFiles, where a
 * missing entry gives null like a missing file, and mRead notes the paths asked for. ConfigMgr is
 * static and keeps its tables, so the constructor and Dispose both put in fresh ones. The tests go
 * from the fields of a row over broken rows and useless files to loading on a worker thread, with
 * mLog showing what was reported.
 */
using System.Collections;

namespace Brenk.Tests;

public sealed class TableTests : IDisposable
{
    const string Skills = "Config/Json/Gen/CfgSkill.txt";

    readonly Dictionary<string, string> mFiles = [];
    readonly List<string> mRead = [];
    readonly LogLines mLog = new();

    public TableTests()
    {
        Host.ReadText = file =>
        {
            mRead.Add(file);
            return mFiles.GetValueOrDefault(file);
        };
        ForgetTables();
    }

    /// <summary>
    /// Add puts an unread instance in the place of the one held so far, so the next GetSkillConfig
    /// reads its file anew.
    /// </summary>
    static void ForgetTables()
    {
        ConfigMgr.Add(new ConfigCfgSkill());
        ConfigMgr.Add(new ConfigOther());
    }

    public void Dispose()
    {
        Host.ReadText = _ => null;
        ForgetTables();
        Gamer.Scene.RemoveComponent<CompThreadQueue>();
        Gamer.Scene.RemoveComponent<CompThread>();
        mLog.Dispose();
    }

    /// <summary>
    /// Found by reflection, so a new table whose class name starts with ConfigCfg is tested without
    /// being listed here. The one left out has rows of named values and a test of its own.
    /// </summary>
    public static TheoryData<Type> Families =>
        [.. typeof(IGameConfig).Assembly.GetTypes().Where(type => type.Name.StartsWith("ConfigCfg") && type != typeof(ConfigCfgGeneralShaderParams))];

    [Theory]
    [MemberData(nameof(Families))]
    public void EveryFieldIsRead(Type family)
    {
        var fields = family.BaseType!.GetGenericArguments()[1].GetProperties();
        // Keys for the filled and the empty row: texts for the one table with text keys, numbers
        // for the others. -7 shows that ids may be negative.
        var (full, empty) = family == typeof(ConfigCfgSpriteAudio) ? ("\"a\"", "\"b\"") : ("-7", "8");
        var table = (IGameConfig)Activator.CreateInstance(family)!;

        table.LoadObjectByText($"{{{full}:{{{string.Join(",", fields.Select(field => $"\"{field.Name}\":{Sample(field.PropertyType)}"))},\"other\":1}},{empty}:{{}}}}");

        Assert.Empty(mLog.Lines);
        var rows = ((IDictionary)family.GetProperty("m_mapDic")!.GetValue(table)!).Values.Cast<object>().ToArray();
        Assert.All(fields, field => Assert.Equal(Sample(field.PropertyType), Json.Serialize(field.GetValue(rows[0])).Replace("\n", "").Replace(" ", "")));
        // The row {} leaves texts and lists null and numbers 0.
        Assert.All(fields, field => Assert.True(field.GetValue(rows[1]) is null or 0 or 0f));
    }

    static string Sample(Type type) =>
        type == typeof(int) ? "12" :
        type == typeof(float) ? "1.5" :
        type == typeof(string) ? "\"x\"" :
        type == typeof(List<int>) ? "[1,2]" :
        type == typeof(List<float>) ? "[0.5,2]" :
        type == typeof(List<string>) ? "[\"x\",\"3\"]" :
        "[[0,0.5],\"x\"]";

    [Fact]
    public void ShadersTakeNumbersAndColoursByName()
    {
        var table = new ConfigCfgGeneralShaderParams();
        table.LoadObjectByText("""{"Default_1":{"type":1,"shaderName":"Toon","intList":{"a":3,"b":"4"},"floatList":{"c":1},"ColorList":{"d":[0,0.5,2,1]}}}""");

        var row = table.GetItem("Default_1")!;
        Assert.Equal((3, 4, 1f, new Color(0, 0.5f, 2, 1)), (row.intList["a"], row.intList["b"], row.floatList["c"], row.ColorList["d"]));
        Assert.Null(table.GetItem("2001_1"));
        Assert.Empty(mLog.Lines);
    }

    [Fact]
    public void ABrokenRowIsNamedOnceAndTheOthersWork()
    {
        // Rows 1, 6 and 10 are good: the text "12" becomes 12 and 2.5 becomes 2. The others fail
        // by a wrong type (2, 3, 4), a missing colon (5), a value that is no object (7), mixed
        // keys (8), an id too large for int, or the text ending inside the row (11).
        mFiles[Skills] = """
            {1:{"name":"tea","count":"12","attackRange":3},
             2:{"name":5},
             3:{"bulletList":7},
             4:{"effect":[1,"x"]},
             5:{"name" "tea"},
             6:{"name":"leaf","count":2.5},
             7:oops,
             8:{"name":"pot",9:{}},
             99999999999:{"name":"far"},
             10:{"name":"last"},
             11:{"name":"cut
            """;

        var table = ConfigMgr.GetSkillConfig();

        Assert.Equal([1, 6, 10], table.m_mapDic.Keys);
        Assert.Equal((12, 3f, 2), (table.GetItem(1)!.count, table.GetItem(1)!.attackRange, table.GetItem(6)!.count));
        Assert.All(new[] { "2", "3", "4", "5", "7", "8", "99999999999", "11" }, row => Assert.Single(mLog.Lines, line => line.StartsWith($"error: {Skills}: row {row}: ")));
        Assert.Contains($"error: {Skills}: nothing can be read after row 11", mLog.Lines);
        Assert.Equal(9, mLog.Lines.Length);
    }

    /// <summary>
    /// Two rows with quoted ids still make one line, about row 1.
    /// </summary>
    [Theory]
    [InlineData(null, "can't find file Config/Json/Gen/CfgSkill.txt, ")]
    [InlineData("", "there are no rows")]
    [InlineData("""{"1":{"count":3},"2":{"count":3}}""", "row 1: ")]
    [InlineData("<html>404</html>", "there are no rows")]
    public void AUselessFileIsReadOnceAndLeavesTheTableEmpty(string? text, string problem)
    {
        if (text != null)
            mFiles[Skills] = text;

        // The file is not read until GetSkillConfig is first called. IsExist and GetItemNoCheck
        // then say no without a log line, so the single line is the one about the file.
        Assert.False(ConfigMgr.IsLoad<ConfigCfgSkill>());
        Assert.False(ConfigMgr.GetSkillConfig().IsExist(1));
        Assert.Null(ConfigMgr.GetSkillConfig().GetItemNoCheck(1));
        Assert.Contains(problem, Assert.Single(mLog.Lines));

        // A missing id is logged at its first GetItem; asking for 1 again adds nothing, nor does
        // 0.
        foreach (var id in (int[])[1, 0, 1])        // the second says that there is none
            Assert.Null(ConfigMgr.GetSkillConfig().GetItem(id));
        Assert.Equal("error: 这个配置Json/Gen/CfgSkill的没有id:1，谁配谁背锅 (CfgSkill has no row 1)", Assert.Single(mLog.Lines.Skip(1)));
        Assert.Equal([Skills], mRead);
        Assert.True(ConfigMgr.IsLoad<ConfigCfgSkill>());
    }

    [Fact]
    public void NobodySeesATableHalfRead()
    {
        const int Rows = 5000;
        mFiles[Skills] = $"{{{string.Join(",", Enumerable.Range(1, Rows).Select(id => $"{id}:{{\"name\":\"tea\",\"bulletList\":[1,2,3]}}"))}}}";
        mFiles["Config/Json/Gen/CfgBuff.txt"] = """{1:{"name":"slow"}}""";
        Gamer.Scene.AddComponent<CompThread>();
        var queue = Gamer.Scene.AddComponent<CompThreadQueue>();
        queue.Start();

        // Asked for after each number of frames: before the worker has the text, while it reads, afterwards.
        for (var frames = 0; frames < 40; frames++)
        {
            var before = ConfigMgr.GetSkillConfig();
            ConfigMgr.LoadByThread();
            // Round 22, for example, runs 5 updates and then waits 2 ms; the 40 rounds cover 0 to
            // 9 updates with waits of 0 to 3 ms.
            for (var i = 0; i < frames / 4; i++)
                queue.OnUpdate(0);
            Thread.Sleep(frames % 4);

            // Wherever the load stands, a caller gets a table with the full 5000 rows, and the one
            // fetched before keeps its own.
            Assert.Equal((Rows, Rows), (before.m_mapDic.Count, ConfigMgr.GetSkillConfig().m_mapDic.Count));
            Assert.NotSame(before, ConfigMgr.GetSkillConfig());
            // The next round may start only when this load is done; the queue is updated by hand,
            // as no frames run here.
            Soon.Is(() => { queue.OnUpdate(0); return ConfigMgr.IsLoadFinish(); });
        }

        Assert.Equal("slow", ConfigMgr.GetBuffConfig().GetItem(1)!.name);
        Assert.DoesNotContain(mLog.Lines, line => line.Contains("CfgSkill") || line.Contains("CfgBuff"));
    }

    [Fact]
    public void TablesByNameHaveTheirOwnShapes()
    {
        mFiles["Config/Json/ModuleConfig.txt"] = """
            {"Main":{"folder":"Module","hierarchy":0,"isRelease":false,"dependRes":["a","b","a"],"ReleaseTime":5},
             "Plain":{"other":1}, "Bare":{}, "Wrong":{"isRelease":1}, "Last":{"isWindow":true}}
            """;
        mFiles["Config/Json/Atlas.txt"] = """{"coin":["ui",1,2,3,4,5,6,7,8.5],"short":["ui",1]}""";
        mFiles["Config/Json/ButtonAudio.txt"] = """{"btn_close":"7"}""";

        var modules = new ConfigModule();
        modules.Load();
        // Wrong is dropped for giving a number where true or false is due, and Last after it is
        // still read.
        Assert.Equal(["Main", "Plain", "Bare", "Last"], modules.GetCfgItems().Keys);
        Assert.Equal(["a", "b"], modules.GetConfig("Main")!.dependRes);
        // The written 0 and false must win over the defaults 2 and true, which Plain shows in the
        // next line.
        Assert.Equivalent(new { hierarchy = 0, IsRelease = false, CloseOnLoad = true, ReleaseTime = 5 }, modules.GetConfig("Main"));
        Assert.Equivalent(new { hierarchy = 2, Layer = CANVAS_TAG.ROOT_POPUP, IsRelease = true, CloseOnLoad = true, Folder = "Module", IsWindow = false, ReleaseTime = 0 }, modules.GetConfig("Plain"));

        var atlas = new ConfigAtlas();
        atlas.Load();
        Assert.Equal(new ConfitAtlasItem("ui", 1, 2, 3, 4, 5, 6, 7, 8.5f), atlas.GetConfigAtlasItem("coin"));
        Assert.Equal(("ui", ""), (atlas.GetAtlasName("coin"), atlas.GetAtlasName("short")));

        var sounds = new ConfigButtonAudio();
        sounds.Load();
        Assert.Equal((7, -1), (sounds.GetAudio("btn_close"), sounds.GetAudio("btn_open")));
        Assert.Equal(2, mLog.Lines.Length);
    }

    [Fact]
    public void SettingsComeWithTheirDefaults()
    {
        mFiles["Config/ConfigOther.txt"] = """{"DownloadTime":"250","IsFinalizeToDestoryMono":1,"PVP_MOVE_SPEED":[1.5],"QualityShader":[],"PVP_POS_DATA":{"pos_0_atk":[1,2,3]}}""";

        // Answers false without loading the settings; after GetOtherConfig has read them, the 1
        // counts as true.
        Assert.False(ConfigMgr.IsFinalizeToDestoryMono());
        Assert.Empty(mRead);

        var other = ConfigMgr.GetOtherConfig();
        Assert.True(ConfigMgr.IsFinalizeToDestoryMono());
        Assert.Equal((250, 250f, 60), (other.GetInt("DownloadTime"), other.GetFloat("DownloadTime"), other.GetInt("none", 60)));
        Assert.Equal([1.5], other.GetArray("PVP_MOVE_SPEED")!);
        Assert.Equal([1L, 2L, 3L], (List<object?>)other.GetDict("PVP_POS_DATA")!["pos_0_atk"]!);
        Assert.Null(other.GetArray("QualityShader"));
        Assert.Throws<KeyNotFoundException>(() => other.GetInt("none"));
    }
}
