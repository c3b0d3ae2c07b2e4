namespace Brenk.Tests;

/// <summary>What generals cast, and when.</summary>
public sealed class ContestSkillTests
{
    // Targets: 1 is the nearest enemy, 2 all enemies, 3 all friends.
    const string Tables = """
        CfgTarget {1:{"num":1,"conTypes":[100,103,102]},2:{"num":0,"conTypes":[100]},3:{"num":0,"conTypes":[101]}}
        CfgBullet {1:{"moveSpeed":90.0,"res":1,"firstHurtRate":1.0},2:{"moveSpeed":90.0,"res":1,"firstHurtRate":1.0,"bulletType":2},3:{"moveSpeed":30.0,"res":1,"firstHurtRate":1.0,"aoeRangeType":1,"aoeRangeWidth":3.0}}
        """;

    const string Blow = """ "type":101,"attackRange":6.0,"implementTime":0.5,"waitTime":0.5,"buttleId":1,"target":1,"skillDamage":[1.0],"splitDamage":1""";

    static SmallContest Contest(string skills) => new(Tables + "\nCfgSkill {" + skills + "}");

    [Fact]
    public void TwoFightUntilOneWins()
    {
        using var contest = Contest($"1:{{{Blow}}}");
        contest.General(eBattleSide.Attack, hp: 200, skills: 1);
        contest.General(eBattleSide.Defense, skills: 1);
        Assert.Equal(eBattleResult.Win, contest.Begin(3000).End());
        Assert.InRange(BattleModel.Instance.LastEndTime, 300, 500);
    }

    /// <summary>One of each side, with half their health of 1000, and a friend of the caster.</summary>
    [Theory]
    [InlineData("\"type\":101,\"target\":2,\"buttleId\":1", 500, 500, 490)]
    [InlineData("\"type\":102,\"target\":3,\"buttleId\":2", 510, 510, 500)]
    [InlineData("\"type\":103,\"target\":2,\"consumehp\":10.0,\"deducthp\":50", 450, 500, 475)]
    [InlineData("\"type\":104,\"target\":2,\"consumehp\":20.0,\"buttleId\":1", 500, 500, 300)]
    [InlineData("\"type\":105,\"target\":3,\"consumehp\":30.0", 530, 530, 500)]
    [InlineData("\"type\":106,\"target\":2,\"attackInterval\":0.1,\"buttleId\":1", 500, 500, 490)]
    [InlineData("\"type\":107,\"target\":2,\"attackInterval\":0.1,\"count\":3,\"buttleId\":1", 500, 500, 470)]
    [InlineData("\"type\":107,\"target\":2,\"bulletList\":[1,1],\"bulletInterval\":[0.0,0.3]", 500, 500, 480)]
    [InlineData("\"type\":108", 300, 500, 500)]
    [InlineData("\"type\":109,\"target\":2,\"attackInterval\":0.1,\"count\":4,\"buttleId\":1", 500, 500, 460)]
    [InlineData("\"type\":112,\"target\":2,\"buttleId\":1", 500, 500, 500)]
    [InlineData("\"type\":113,\"target\":2,\"attackInterval\":0.1,\"count\":5,\"buttleId\":1", 500, 500, 450)]
    [InlineData("\"type\":114,\"target\":2,\"buttleId\":3", 500, 500, 480)]
    [InlineData("\"type\":118,\"cdPoint\":[40],\"probability\":101", 900, 500, 500)]
    public void EachKindDoesWhatItIsFor(string row, long caster, long friend, long enemy)
    {
        using var contest = Contest($"9:{{{row},\"skillDamage\":[1.0],\"attackRange\":99.0,\"skillTriggerType\":1003,\"skillstartTime\":999.0}}");
        PVPEntityRole[] all = [contest.General(eBattleSide.Attack, hp: 1000, skills: 9), contest.General(eBattleSide.Attack, 2, 1000), contest.General(eBattleSide.Defense, hp: 1000)];
        contest.Begin().Step(45);
        foreach (var general in all)
            general.SetHp(500);

        PVPSkillMgr.CastSkill(all[0], all[0].SkillData!.GetSkillById(9), contest.Datas, true);
        contest.Step(90);
        Assert.Equal((caster, friend, enemy), (all[0].Hp, all[1].Hp, all[2].Hp));
    }
}
