/*
 * Casts one skill by hand and checks how much health two enemies lose when its attack count grants
 * a further hit. The test builds a contest from the shared tables and the case's own skill row,
 * lets 45 frames pass, casts, and compares both losses and the effects left on the field 60 frames
 * later. The tables and the render config have to be in place before the cast.
 */
namespace Brenk.Tests;

/// <summary>Skills whose every cast, or every so-manieth one, hits once more.</summary>
public sealed class SecondHitTests
{
    const string Tables = """
        CfgTarget {1:{"num":1,"conTypes":[NotSide,Nearest,Number]},2:{"conTypes":[NotSide]}}
        CfgBullet {1:{"moveSpeed":90.0,"firstHurtRate":1.0},2:{"bulletType":Bounce,"ejectionTarget":1,"moveSpeed":90.0,"firstHurtRate":1.0}}
        CfgEffectTime {7:{"time":9.0}}
        """;

    const string Blow = "\"type\":101,\"target\":1,\"skillDamage\":[1.0],\"attackRange\":99.0,\"skillTriggerType\":CDSkills,\"skillstartTime\":999.0";

    [Theory]
    [InlineData("\"buttleId\":2,\"atkCountType\":Bounce,\"atkCountTrigger\":1", 10, 10)]                       // the bullet jumps on
    [InlineData("\"buttleId\":2,\"atkCountType\":Bounce,\"atkCountTrigger\":2", 10, 0)]
    [InlineData("\"buttleId\":1,\"atkCountType\":SecondAttack,\"atkCountTrigger\":1,\"cdPoint\":[2,1]", 20, 10, 2)]  // others fly after it, and burst in their own way
    public void OthersAreHitToo(string skill, int near, int far, int bursts = 0)
    {
        // Doubled braces come out single, so the row reads CfgSkill {9:{...}} with the blow and
        // the case's own fields inside.
        using var contest = new SmallContest($"{Tables}\nCfgSkill {{9:{{{Blow},{skill}}}}}");
        // Effect 7 has a time of 9.0, which outlasts the 60 frames after the cast, so the bursts
        // are still there to be counted.
        ConfigSkillRender.ConfigPVP!.AddItem(new ConfigSkillRenderItem { Id = 9, LaterAttackConfigs = { new() { delayTime = 0.5f, Bullet = { ExplodeFxList = { new() { Res = 7 } } } } } });
        var striker = contest.General(eBattleSide.Attack, hp: 1000, skills: 9);
        PVPEntityRole[] enemies = [contest.General(eBattleSide.Defense, hp: 1000), contest.General(eBattleSide.Defense, 2, 1000)];
        contest.Begin().Step(45);

        PVPSkillMgr.CastSkill(striker, striker.SkillData!.GetSkillById(9), contest.Datas, true);
        contest.Step(60);
        Assert.Equal((1000 - near, 1000 - far, bursts), (enemies[0].Hp, enemies[1].Hp, contest.Datas.Others.Count));
    }
}
