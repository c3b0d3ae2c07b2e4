/*
 * Loads the real tables and assets of the game and fails on any complaint in the log. The
 * constructor points Host.ReadText at the content folder and Dispose takes it back, since that
 * hook is static and would otherwise serve later tests too. Tables yields one test case per text
 * file, so a new table is covered as soon as its file is there.
 */
namespace Brenk.Tests;

/// <summary>The tables that the game ships with.</summary>
public sealed class ContentTests : IDisposable
{
    static readonly string Content = Setup.Options().Content;

    readonly LogLines mLog = new();

    public ContentTests() => Host.ReadText = file => File.ReadAllText(Path.Combine(Content, file));

    public void Dispose()
    {
        Host.ReadText = _ => null;
        mLog.Dispose();
    }

    public static TheoryData<string> Tables =>
        [.. Directory.EnumerateFiles(Path.Combine(Content, "Config"), "*.txt", SearchOption.AllDirectories).Select(file => Path.GetFileNameWithoutExtension(file))];

    [Theory]
    [MemberData(nameof(Tables))]
    public void AreReadWithoutAComplaint(string name)
    {
        // A file finds its class by name, either the same or with Config in front: CfgTarget leads
        // to ConfigCfgTarget. Single throws when a file has no class or more than one.
        var type = typeof(IGameConfig).Assembly.GetTypes().Single(type => type.IsSubclassOf(typeof(IGameConfig)) && (type.Name == name || type.Name == $"Config{name.Replace("Config", "")}"));
        var table = (IGameConfig)Activator.CreateInstance(type)!;

        table.Load();

        Assert.Empty(mLog.Lines);
        // The second type argument of the base class is the row type. A field in the file without
        // a public property of the same name there fails the test.
        if (type.BaseType is { IsGenericType: true } && name.StartsWith("Cfg"))
            Assert.Empty(FieldsOf(table.ConfigName).Except(type.BaseType.GetGenericArguments()[1].GetProperties().Select(field => field.Name)));
    }

    /// <summary>Misspelt ones would be left out without a word.</summary>
    static HashSet<string> FieldsOf(string table)
    {
        // Rows may be keyed by number or by name. The fields of all rows are gathered, so one that
        // stands in a single row is found too.
        var rows = Json.Deserialize(Host.ReadText($"Config/{table}.txt")) switch
        {
            Dictionary<int, object?> byId => byId.Values,
            Dictionary<string, object?> byName => (IEnumerable<object?>)byName.Values,
            _ => [],
        };
        return [.. rows.SelectMany(row => ((Dictionary<string, object?>)row!).Keys)];
    }

    [Fact]
    public void LooksAndCurvesAreAssets()
    {
        using var game = new Headless(Setup.Options() with { FirstScene = "" });
        // The asset types are made known by name before Find has to build objects of them.
        Assets.Describe(nameof(ConfigSkillRender), typeof(ConfigSkillRender));
        Assets.Describe(nameof(ConfigSkillBulletCurve), typeof(ConfigSkillBulletCurve));

        Assert.IsType<ConfigSkillRender>(Assets.Find(ConfigSkillRender.PVEConfigName));
        Assert.IsType<ConfigSkillBulletCurve>(Assets.Find("Config/ConfigSkillBulletCurve.asset"));
        var looks = (ConfigSkillRender)Assets.Find(ConfigSkillRender.PVPConfigName)!;
        looks.InitDict();

        var trick = looks.GetItem(30019)!;
        Assert.Equal((1.3f, 12, 577), (trick.ScaleFactor, trick.MainBullet.Res, trick.MainBullet.ExplodeFxList[0].Res));
        Assert.Empty(game.Log);
    }
}
