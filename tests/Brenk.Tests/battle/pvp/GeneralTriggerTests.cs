namespace Brenk.Tests;

/// <summary>What a blow sets off besides its own work. Afterwards: attack and health of the striker, his friend and the enemy.</summary>
public sealed class GeneralTriggerTests
{
    // Targets: 1 are enemies, 2 friends, 3 the fallen. Buffs: 1 is a little attack, 2 costs 50 health in each of two seconds.
    const string Tables = """
        CfgTarget {1:{"conTypes":[NotSide]},2:{"conTypes":[AllSameSide]},3:{"conTypes":[AllDead]}}
        CfgBullet {1:{"moveSpeed":90.0,"firstHurtRate":1.0}}
        CfgBuffRule {0:{"type":Value}}
        CfgBuff {
            1:{"type":PhysicalAttack,"mathType":IntType,"value":7.0,"duration":99.0,"targetSelect":1,"targetType":-1},
            2:{"type":AddHpByMaxHp,"mathType":PerType,"value":-5.0,"buffType":ContinuedExecuteAndFirstExecute,"interval":1.0,"duration":2.0,"targetSelect":1,"targetType":-1},
            3:{"type":900,"duration":1.0,"targetSelect":1,"targetType":-1}}
        """;

    const string ByRow = "\"triggetEffectIDList\":[1]";

    [Theory]
    [InlineData("", "", "10 500, 10 500, 17 490")]

    // With this cast: buffs for the target, for friends who are near, and health for the weakest of them.
    [InlineData("\"atkCountType\":HitBuff,\"atkCountTrigger\":1,\"buffArr\":[1]", "", "10 500, 10 500, 24 490")]
    [InlineData("\"atkCountType\":HitBuff,\"atkCountTrigger\":2,\"buffArr\":[1]", "", "10 500, 10 500, 17 490")]
    [InlineData("\"allyBuff\":[1],\"allyRadius\":1.0", "", "17 500, 10 500, 17 483")]    // they help the blow already
    [InlineData("\"allyBuff\":[1],\"allyRadius\":1.0,\"atkCountType\":AddAllyBuffByHitTarget,\"atkCountTrigger\":1", "", "17 500, 10 500, 17 490")]
    [InlineData("\"allyBuff\":[1],\"allyRadius\":1.0,\"atkCountType\":AddAllyBuffByHitTarget,\"atkCountTrigger\":2", "", "10 500, 10 500, 17 490")]
    [InlineData("\"atkCountType\":AddHpToWeakestAllyByAtk,\"atkCountTrigger\":1,\"consumehp\":300.0", "", "10 500, 10 530, 17 490")]

    // For each friend of camp 1; and if general 7 is there, for those whom the skill chooses.
    [InlineData("\"buffArr\":[3],\"triggerEffect\":[[2,4,1,1]]", "", "10 500, 10 500, 31 490")]
    [InlineData("\"triggerEffect\":[[1,3,7,1]]", "", "10 500, 10 500, 24 490")]
    [InlineData("\"triggerEffect\":[[1,3,8,1]]", "", "10 500, 10 500, 17 490")]

    [InlineData(ByRow, "\"triggetEffectType\":AddBuffWithSelectTarget,\"triggetTimeType\":Damage,\"isWithAttacker\":1,\"targetID\":2,\"buffIDList\":[1]", "17 500, 17 500, 17 490")]
    [InlineData(ByRow, "\"triggetEffectType\":AddHPWithDamage,\"triggetTimeType\":Damage,\"isWithAttacker\":1,\"targetID\":2,\"healHPPercent\":2.0", "10 520, 10 520, 17 490")]
    [InlineData(ByRow, "\"triggetEffectType\":AddDamage,\"triggetTimeType\":Damage,\"attrType\":PhysicalAttack,\"value\":2.0", "10 500, 10 500, 17 470")]
    [InlineData(ByRow, "\"triggetEffectType\":AddBuffWithCondition,\"triggetTimeType\":Damage,\"buffIDList\":[1]", "10 500, 10 500, 24 490")]
    [InlineData("\"atkCountType\":CastAnotherSkill,\"atkCountTrigger\":1,\"atkCountSkill\":8", "\"triggetEffectType\":AddBuffWithCondition,\"triggetTimeType\":Damage,\"buffIDList\":[1]", "10 500, 10 500, 24 490")]
    [InlineData(ByRow, "\"triggetEffectType\":AddComAttackDamage,\"triggetTimeType\":DamageCalc,\"increaseDamageRate\":1.0", "10 500, 10 500, 17 480")]

    // A buff is stolen, and what would hurt the enemy yet hurts him at once, and then the others.
    [InlineData(ByRow, "\"triggetEffectType\":TriggerActionBuffCopy,\"triggetTimeType\":Damage,\"isWithAttacker\":1,\"targetID\":1,\"buffTransferTargetID\":2,\"isCheckBuffCanSteal\":1,\"isDeleteBuff\":1", "17 500, 17 500, 10 490")]
    [InlineData("\"buffArr\":[2]," + ByRow, "\"triggetEffectType\":TriggerActionBuffDotAndTransfer,\"triggetTimeType\":Damage,\"isWithAttacker\":1,\"targetID\":2,\"buffDotAttrType\":105,\"buffDotTransferTargetID\":2", "10 400, 10 400, 17 340")]
    public void ABlowSetsOffMore(string skill, string trigger, string after)
    {
        using var contest = Begin(skill, $"1:{{{trigger}}}", out var all);
        foreach (var general in all)
            general.SetHp(500);
        BuffMgr.AddBuff(1, all[2], all[2], null, contest.Datas);
        Strike(contest, all[0]);
        Assert.Equal(after, string.Join(", ", all.Select(one => $"{one.PhysicalAttack} {one.Hp}")));
    }

    [Fact]
    public void ACastCallsTheFallenBackAndBringsTheCasterToHisTarget()
    {
        using var contest = Begin("\"triggetEffectIDList\":[1,2]", """
            1:{"triggetEffectType":Reborn,"triggetTimeType":SkillCast,"targetID":3,"rebornHPPercent":0.4,"FrameDelay":10},2:{"triggetEffectType":TriggerActionFlash,"triggetTimeType":SkillCast,"targetID":1}
            """, out var all);
        all[1].AddHp(-1000, null, false);
        contest.Step(100);
        Assert.Equal([all[1]], contest.Datas.DeadRoleList);

        var place = contest.Battle.GetRolePos(all[0]);
        PVPSkillMgr.CastSkill(all[0], all[0].SkillData!.GetSkillById(9), contest.Datas, true);
        contest.StepUntil(() => contest.Datas.GetRole(all[1].ID) != null);
        Assert.Equal((400, place), (all[1].Hp, all[1].BaseData.Position));
        Assert.InRange(Vec.Distance(all[0].BaseData.Position, all[2].BaseData.Position), 1, 8);

        all[0].BaseData.ChangeCurPos(new Vector3(1e30f));
        Assert.Equal(default, contest.Battle.GetRolePos(all[0]));
    }

    [Theory]
    [InlineData(0, 1)]
    [InlineData(1, -1)]
    public void ACastPushesAwayOrPulls(int isReverse, int direction)
    {
        using var contest = Begin(ByRow, $"1:{{\"triggetEffectType\":TriggerActionPush,\"triggetTimeType\":SkillCast,\"targetID\":1,\"pushSpeed\":8.0,\"pushDuration\":0.5,\"isReverseDir\":{isReverse}}}", out var all);
        PVPSkillMgr.CastSkill(all[0], all[0].SkillData!.GetSkillById(9), contest.Datas, true);
        contest.Step(5);
        var knock = all[2].GetComp<PVPComKnock>()!;
        Assert.Equal(4 * direction, knock.KnockEndPos.X - knock.KnockStartPos.X, 0.01f);
        contest.Step(15);
        Assert.Equal(0, knock.KnockFrames);
    }

    static SmallContest Begin(string skill, string triggers, out PVPEntityRole[] all)
    {
        const string Blow = "\"type\":101,\"damageType\":PhysicalAttack,\"target\":1,\"buttleId\":1,\"skillDamage\":[1.0],\"attackRange\":99.0,\"skillTriggerType\":CDSkills,\"skillstartTime\":999.0";
        var contest = new SmallContest($"{Tables}\nCfgSkill {{8:{{{Blow},{ByRow}}},9:{{{Blow},{skill}}}}}\nCfgTriggerEffect {{{triggers.Trim()}}}");
        all = [contest.General(eBattleSide.Attack, hp: 1000, skills: 9), contest.General(eBattleSide.Attack, 2, 1000), contest.General(eBattleSide.Defense, hp: 1000)];
        all[1].ConfigId = 7;
        contest.Begin().Step(45);
        return contest;
    }

    static void Strike(SmallContest contest, PVPEntityRole striker)
    {
        PVPSkillMgr.CastSkill(striker, striker.SkillData!.GetSkillById(9), contest.Datas, true);
        contest.Step(90);
    }
}
