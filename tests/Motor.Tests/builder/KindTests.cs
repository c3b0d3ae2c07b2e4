/*
 * Tests the checks that find rows which are well formed but would have no effect in the game.
 * Tables writes a small set to start from, a test replaces one or more of its files, and Said runs
 * TableCheck, KindCheck and SkillCheck over the folder and gives the lines they leave in problems.
 * So the files have to be written before Said is called. The last test needs no files: it asks
 * SkillCheck directly which fields a kind of skill must have.
 */
using System.Text.Json;
using Builder;

namespace Motor.Tests;

/// <summary>Rows that can be read, and with which nothing would happen.</summary>
public sealed class KindTests : BuilderTest
{
    /// <summary>
    /// The same field may point to different tables: summonId is looked up in CfgSummon for type 5
    /// and in CfgBossSummonMonster for type 20.
    /// </summary>
    [Theory]
    [InlineData("CfgSkill", """ "effect":[1,9],"skillType":77 """, "effect 9: there is no row 9 in CfgEffect")]
    [InlineData("CfgSkill", """ "atkCountType":103 """, "atkCountType: there is no 103, see eAttackCountTrigger")]
    [InlineData("CfgSkill", """ "triggerEffect":[1,3] """, "triggerEffect: each stands in a list of its own, [[1, 3]]")]
    [InlineData("CfgSkill", """ "triggerEffect":[[1,3]],"waitTime":-3.0 """, "waitTime: no time and no price is below 0")]
    [InlineData("CfgSkill", """ "type":5,"summonId":9 """, "summonId 9: there is no row 9 in CfgSummon")]
    [InlineData("CfgSkill", """ "type":20,"summonId":9 """, "summonId 9: there is no row 9 in CfgBossSummonMonster")]
    [InlineData("CfgSkill", """ "type":2,"buttleId":2 """)]                                      // all on the field are in its area
    [InlineData("CfgTarget", """ "conTypes":[3,0,103,55] """, "conTypes: there is no 55, see eTargetConType and, for the contest, ePVPTargetCondition")]
    [InlineData("CfgBuff", """ "type":4711 """, "type: there is no 4711, see eAttribute")]
    [InlineData("CfgBuff", """ "value":3.0 """, "type: without one, it does nothing")]
    [InlineData("CfgBuff", """ "value":-30.0,"overlayType":4,"debuff":1 """, "type: without one, its value changes nothing")]
    [InlineData("CfgBuff", """ "effect":1 """)]                                                 // it is there to be seen
    [InlineData("CfgBuff", """ "overlayType":31 """)]                                           // it takes others away
    [InlineData("CfgBuff", """ "overlayType":4 """)]                                            // so it does with those of its group
    [InlineData("CfgBuff", """ "debuff":1 """)]                                                 // a mark: conditions ask for it
    [InlineData("CfgBuff", """ "type":4,"overlayType":5 """, "overlayType: there is no row 5 in CfgBuffRule")]
    public void ARowThatDoesNothingIsTold(string table, string row, string? slip = null)
    {
        Tables();
        // Replaces the whole table, so 7 is then its only row. Other rows and tables may have
        // complaints of their own, so only lines about a row 7 count; a case without a slip has to
        // leave none.
        output.Write($"Config/Json/Gen/{table}.txt", $"{{7:{{{row}}}}}");
        Assert.Equal(slip == null ? [] : [$"Config/Json/Gen/{table}.txt: 7: {slip}"], Said().Where(line => line.Contains(": 7: ")));
    }

    [Fact]
    public void ABuffMayBeAMarkThatAConditionAsksFor()
    {
        Tables();
        output.Write("Config/Json/Gen/CfgBuff.txt", """{7:{"value":1.0},8:{}}""");
        // The condition names buff 7, written as 7.0, so that buff may have a value without a
        // type. Nobody asks for row 8, which is therefore told.
        output.Write("Config/Json/Gen/CfgPVPCondition.txt", """{1:{"type":8,"valueList":[7.0]}}""");
        Assert.Equal(["Config/Json/Gen/CfgBuff.txt: 8: type: without one, it does nothing"], Said());
    }

    [Fact]
    public void WhatOthersGoByIsMissed()
    {
        Tables();
        // The skill throws bullet 1, which has an area but no aoeRangeType.
        output.Write("Config/Json/Gen/CfgSkill.txt", """{7:{"type":2,"buttleId":1}}""");
        // Takes away row 0, which Tables has written. Buff 1 has no overlayType, so it goes by
        // that row.
        output.Write("Config/Json/Gen/CfgBuffRule.txt", "{1:{}}");
        Assert.Equal(
        [
            "Config/Json/Gen/CfgBuffRule.txt: 0: there is no such row, and all buffs without an overlayType go by it: they drive each other out",
            "Config/Json/Gen/CfgBullet.txt: 1: aoeRangeType: without one, its area reaches nobody, see eRangeType",
        ], Said());
    }

    void Tables()
    {
        output.Write("Config/Json/Gen/CfgEffect.txt", """{1:{"type":1}}""");
        output.Write("Config/Json/Gen/CfgTarget.txt", """{1:{"conTypes":[3,0]},2:{"conTypes":[3]}}""");
        output.Write("Config/Json/Gen/CfgBullet.txt", """{1:{"isAOE":1,"explodeTarget":1},2:{"isAOE":1,"explodeTarget":2}}""");
        output.Write("Config/Json/Gen/CfgBuffRule.txt", """{0:{"type":3},4:{"type":1}}""");
        output.Write("Config/Json/Gen/CfgBuff.txt", """{1:{"type":4}}""");
    }

    IEnumerable<string> Said()
    {
        // The three checks share this object and add to the same problems.
        var tables = new Tables(folder, output);
        new TableCheck(folder, tables, output).All();
        new KindCheck(tables, output).All();
        new SkillCheck(tables, output).All();
        return problems.Lines;
    }

    /// <summary>Tricks cost their tea all the same.</summary>
    [Theory]
    [InlineData(""" "type":2,"skillTriggerType":7 """, "buttleId target", "buttleId target")]
    [InlineData(""" "type":2,"skillTriggerType":7,"castType":2 """, "buttleId", "buttleId target")]     // the player chooses, but only by night
    [InlineData(""" "type":4 """, "target", "buttleId target")]
    [InlineData(""" "type":19 """, "", "buttleId target")]
    [InlineData(""" "type":5 """, "summonId", "buttleId target")]
    [InlineData(""" "type":15 """, "", "buttleId target")]                                        // flies on without calling anybody
    [InlineData(""" "type":2,"allyBuff":[1] """, "", "")]
    [InlineData(""" "type":107,"bulletList":[1,2] """, "", "target")]                             // a volley of different ones, and only in the contest
    public void ASkillCannotDoWithoutWhatItsKindWorksWith(string row, string byNight, string inContest)
    {
        // The names of the fields are joined in the order in which SkillCheck gives them, and an
        // empty text means that nothing is needed. So type 5 needs summonId by night, but buttleId
        // and target in the contest.
        var json = JsonElement.Parse($"{{{row}}}");
        Assert.Equal((byNight, inContest), (string.Join(' ', SkillCheck.NeedsByNight(json)), string.Join(' ', SkillCheck.NeedsInContest(json))));
    }
}
