/*
 * Checks the look tables ConfigSkillRender and ConfigSkillBulletCurve: the trip through JSON,
 * refused input, duplicate ids and copied curves. Init and InitPVP install tables in static
 * places, which the tests fill and Dispose replaces with empty ones. Problems that don't throw are
 * read from mLog.
 */
namespace Brenk.Tests;

public sealed class LookTests : IDisposable
{
    readonly LogLines mLog = new();

    public void Dispose()
    {
        ConfigSkillRender.Init(new());
        ConfigSkillRender.InitPVP(new());
        mLog.Dispose();
    }

    [Fact]
    public void GoThroughJsonWithTheMembersItHas()
    {
        var look = new ConfigSkillRenderItem { Id = 40, Action = "skill_01", AttackTime = 0.9f, FxList = { new() { Res = 3 } }, Points = { new(1, 2.5f, -3) } };
        look.MainBullet = new() { Res = 0, MoveSpeed = 12.5f };
        look.LaterAttackConfigs.Add(new() { delayTime = 0.25f, Bullet = { Res = 7 } });
        look.ListCamConfig.Add(new() { Type = 2, FOV = 30, ListCurve = { new() { time = 1, value = 2 } } });
        var looks = new ConfigSkillRender { list = { look } };
        looks.InitDict();

        // Renames the key but not the Id inside the row, so the lookup of 12 returns a row whose
        // Id is still 40.
        ConfigSkillRender.LoadPVPByJson(looks.Serialize().Replace("40: {", "12: {"));

        Assert.True(ConfigSkillRender.IsInPVPConfig(12));
        var read = ConfigSkillRender.ConfigPVP!.GetItem(12)!;
        Assert.Equivalent(look.Serialize(), read.Serialize());
        // Action and FxList stay behind: look had "skill_01" and one entry, read has the default
        // and an empty list.
        Assert.Equal((40, "attack_01", 0, 0), (read.Id, read.Action, read.FxList.Count, read.MainBullet.Res));
        Assert.Equal((0.25f, 7, 2f), (read.LaterAttackConfigs[0].delayTime, read.LaterAttackConfigs[0].Bullet.Res, read.ListCamConfig[0].ListCurve[0].value));
    }

    [Theory]
    [InlineData("")]
    [InlineData("""{"12":{}}""")]
    [InlineData("""{12:{"Id":12}}""")]
    [InlineData("""{12:5}""")]
    public void RefuseJsonWithGaps(string json) => Assert.ThrowsAny<Exception>(() => ConfigSkillRender.LoadPVPByJson(json));

    [Fact]
    public void HaveIdsOfTheirOwn()
    {
        // The second 5 is reported and dropped, so two ids stay and GetItem(5) has the default
        // action rather than "second".
        ConfigSkillRender.Init(new() { list = { new() { Id = 5 }, new() { Id = 7 }, new() { Id = 5, Action = "second" } } });
        var contest = new ConfigSkillRender();
        ConfigSkillRender.InitPVP(contest);
        // 5 is refused because the installed Config has it, the second 6 because contest has it,
        // which leaves one item.
        contest.AddItem(new() { Id = 5 });
        contest.AddItem(new() { Id = 6 });
        contest.AddItem(new() { Id = 6 });
        new ConfigSkillRender().ClearData();

        Assert.Equal("attack_01", ConfigSkillRender.Config!.GetItem(5)!.Action);
        Assert.Equal((2, 1), (ConfigSkillRender.Config.Dict.Count, contest.list.Count));
        Assert.Null(contest.GetItem(5));
        Assert.Equal(
            ["重复ID5", "不能添加PVE已有的 重复id5", "不能添加PVP已有的 重复id6", "这个配置Config / ConfigSkillRender.asset的id:5出现了问题，麻烦相关人员跟进。"],
            mLog.Lines.Select(line => line["error: ".Length..]));
    }

    [Fact]
    public void CurvesAreCopiedNotShared()
    {
        var curves = new ConfigSkillBulletCurve { list = { new() { Id = 1, Curve = Curve.Straight() } } };
        curves.InitDict();

        curves.CopyCurve(1, 2);
        curves.GetItem(1)!.Clear();
        Assert.Equal(2, curves.GetItem(2)!.Count);

        // There is no curve 3, so the copy takes away the curve at 2 instead of leaving the old
        // one, and logs nothing.
        curves.CopyCurve(3, 2);
        Assert.Null(curves.GetItem(2));
        Assert.Empty(mLog.Lines);
    }
}
