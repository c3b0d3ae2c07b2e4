/*
 * Checks the casters that have no place among the generals: the god, the artifact and the elf.
 * Each test puts generals on a SmallContest, adds the caster's skill through the battle, fetches
 * the caster from the contest's data and gives it an attack where the damage is to come from that.
 * Then it steps the contest and reads the health of the foe. The skills share one bullet and one
 * target row, and differ in range and in the fixed damage of the second.
 */
namespace Brenk.Tests;

/// <summary>Those who cast without standing on the field.</summary>
public sealed class CasterTests
{
    // Target 1: all enemies around.
    const string Tables = """
        CfgTarget {1:{"num":0,"conTypes":[NotSide,InRange]}}
        CfgBullet {1:{"moveSpeed":900.0,"res":1,"firstHurtRate":1.0}}
        CfgSkill {
            1:{"type":101,"skillTriggerType":CDSkills,"damageType":PhysicalAttack,"attackRange":6.0,"implementTime":0.5,"waitTime":1.0,"buttleId":1,"target":1,"skillDamage":[1.0],"ElfSkillTargetSide":1,"skillstartTime":0.1},
            2:{"type":101,"skillTriggerType":CDSkills,"damageType":PhysicalAttack,"attackRange":99.0,"realDamage":300,"implementTime":0.5,"waitTime":1.0,"buttleId":1,"target":1,"skillDamage":[1.0],"skillstartTime":0.1}}
        """;

    /// <summary>
    /// StepUntil stops at the first loss of health. That 200 are gone by then shows that both
    /// copies of the skill struck in the same step, with 100 of the god's attack each.
    /// </summary>
    [Fact]
    public void AGodCastsAllThatIsReady()
    {
        using var contest = new SmallContest(Tables);
        contest.General(eBattleSide.Attack);
        var foe = contest.General(eBattleSide.Defense, hp: 1000);
        contest.Battle.AddGodSkill(2);
        contest.Battle.AddGodSkill(2);
        var god = contest.Datas.PVPGod!;
        god.SetBaseData(100, eAttribute.PhysicalAttack);
        contest.Begin().StepUntil(() => foe.Hp < 1000);
        Assert.Equal(800, foe.Hp);
    }

    /// <summary>
    /// A cast that comes too early leaves no event behind, and neither does one after the skill is
    /// spent, so the record ends with a single entry. The 300 lost are the realDamage of row 2.
    /// </summary>
    [Fact]
    public void TheGreatSkillComesOnce()
    {
        using var contest = new SmallContest(Tables);
        contest.General(eBattleSide.Attack);
        var foe = contest.General(eBattleSide.Defense, hp: 1000);
        contest.Battle.AddArtifactSkill(2, 0, 10);
        var artifact = contest.Datas.GetArtifactSkill(eBattleSide.Attack)!;
        contest.Begin().Step(29);
        Assert.False(artifact.IsCanCast(contest.Datas));
        contest.Battle.CastArtifactSkill();
        Assert.Empty(contest.Datas.Record.DictEvent);       // too early

        // The player's side leaves it to him.
        contest.Step(30);
        contest.Battle.CastArtifactSkill();
        contest.Step(10);
        Assert.Equal((true, true), (artifact.IsCasted(), PVPHalfPauseMgr.IsAnyHalfPausingNow()));
        contest.Step(200);
        Assert.Equal((700, false, false), (foe.Hp, artifact.IsCanCast(contest.Datas), PVPHalfPauseMgr.IsAnyHalfPausingNow()));
        contest.Battle.CastArtifactSkill();
        Assert.Single(contest.Datas.Record.DictEvent);
    }

    /// <summary>
    /// Looking for targets and casting by itself must leave the state hash as it was: the cast is
    /// only written down as an event for the next frame and takes effect when that frame is played.
    /// With an attackRange of 6, a point 5 away from the foe finds him and one 7 away does not.
    /// </summary>
    [Fact]
    public void AnElfLooksWithoutATrace()
    {
        using var contest = new SmallContest(Tables);
        contest.General(eBattleSide.Attack);
        contest.Battle.AddElfSkill(0, 1);
        var elf = contest.Datas.GetElf(eBattleSide.Attack)!;
        var foe = contest.Add(ePVPEntityType.Role, eBattleSide.Defense, delay: 90);
        contest.Begin().Step(60);

        // Nobody is there yet to aim at.
        Assert.False(elf.CastSkillAuto(contest.Datas));

        contest.Step(90);
        var (hash, place) = (contest.Battle.GetStateHash(), foe.BaseData.Position);
        Assert.True(elf.HasTargetAtPos(1, place + new Vector3(5, 0, 0), contest.Datas));
        Assert.False(elf.HasTargetAtPos(1, place + new Vector3(7, 0, 0), contest.Datas));
        Assert.True(elf.CastSkillAuto(contest.Datas));
        Assert.Equal(hash, contest.Battle.GetStateHash());
        var cast = Assert.Single(contest.Datas.Record.DictEvent[contest.Now + 1]);
        // The argument holds the side, the skill and the place in ten-thousandths, rounded down.
        Assert.Equal($"0_1_{MathF.Floor(place.X * 10_000)}_0_0", cast.Argument);
        elf.SetBaseData(30, eAttribute.PhysicalAttack);
        contest.Step(60);
        Assert.Equal(70, foe.Hp);
    }

    /// <summary>Whoever is struck strikes back at him, and it is he who strikes the last blow.</summary>
    [Fact]
    public void WhoStandsBesideTheFieldCannotFall()
    {
        using var contest = new SmallContest(Tables);
        contest.General(eBattleSide.Attack);
        var foe = contest.General(eBattleSide.Defense);
        foe.SetBaseData(1, eAttribute.Rebound);
        contest.Battle.AddGodSkill(2);
        var god = contest.Datas.PVPGod!;
        // At 60 a blow, a foe with 100 health needs two of them, so he has struck back before the
        // last one.
        god.SetBaseData(60, eAttribute.PhysicalAttack);
        contest.Begin().StepUntil(() => foe.Hp == 0);
        Assert.Equal((false, god), (god.IsDead, contest.Datas.FinalAttackAtkEntity));
    }
}
