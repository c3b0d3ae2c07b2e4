/*
 * Checks the casting of skills: what kinds of skill do, in which order and how fast they follow
 * each other, and how passive skills, buffs, images and deaths step in. Tests write their tables
 * as text, put generals with skill ids into a SmallContest and begin it. Some then let the
 * generals fight by themselves and step until something happens; others force a single cast
 * through PVPSkillMgr.CastSkill and step a fixed number of frames. Thirty frames are a second, and
 * a general has 100 health and an attack of 10 unless told otherwise, so a plain hit costs 10.
 */
namespace Brenk.Tests;

/// <summary>What generals cast, and when.</summary>
public sealed class ContestSkillTests
{
    // Targets: 1 is the nearest enemy, 2 all enemies, 3 all friends, 4 enemies in range.
    const string Tables = """
        CfgTarget {1:{"num":1,"conTypes":[NotSide,Nearest,Number]},2:{"num":0,"conTypes":[NotSide]},3:{"num":0,"conTypes":[AllSameSide]},4:{"num":0,"conTypes":[NotSide,InRange]}}
        CfgBullet {
            1:{"moveSpeed":90.0,"res":1,"firstHurtRate":1.0},
            2:{"moveSpeed":90.0,"res":1,"firstHurtRate":1.0,"bulletType":Heal},
            3:{"moveSpeed":30.0,"res":1,"firstHurtRate":1.0,"isAOE":1,"aoeRangeType":Circle,"aoeRangeWidth":3.0,"explodeTarget":4}}
        """;

    /// <summary>
    /// The inside of a row without its braces, so that tests can wrap it and add fields. From one
    /// blow to the next it takes 0.5 + 0.5 seconds, 30 frames.
    /// </summary>
    const string Blow = """ "type":101,"attackRange":6.0,"implementTime":0.5,"waitTime":0.5,"buttleId":1,"target":1,"skillDamage":[1.0],"splitDamage":1""";

    /// <summary>
    /// Takes the inside of the CfgSkill table. Tests that need buffs or trigger effects build their
    /// SmallContest themselves.
    /// </summary>
    static SmallContest Contest(string skills) => new(Tables + "\nCfgSkill {" + skills + "}");

    /// <summary>
    /// Ten blows finish the defender, at 30 frames each some 300 frames and the way to him. The
    /// attacker has twice the health and outlasts him.
    /// </summary>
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
    [InlineData("\"type\":PVPSkillHeal,\"target\":3,\"buttleId\":2", 510, 510, 500)]
    [InlineData("\"type\":PVPSkillSelfmutilation,\"target\":2,\"consumehp\":10.0,\"deducthp\":50", 450, 500, 475)]
    [InlineData("\"type\":PVPDieSkillSelfExplode,\"target\":2,\"consumehp\":20.0,\"buttleId\":1", 500, 500, 300)]
    [InlineData("\"type\":PVPSkillSetHp,\"target\":3,\"consumehp\":30.0", 530, 530, 500)]
    [InlineData("\"type\":PVPSkillMissileAttack,\"target\":2,\"attackInterval\":0.1,\"buttleId\":1", 500, 500, 490)]
    [InlineData("\"type\":PVPSkillMultipleAttack,\"target\":2,\"attackInterval\":0.1,\"count\":3,\"buttleId\":1", 500, 500, 470)]
    [InlineData("\"type\":PVPSkillMultipleAttack,\"target\":2,\"bulletList\":[1,1],\"bulletInterval\":[0.0,0.3]", 500, 500, 480)]
    [InlineData("\"type\":PVPDieSkillReborn", 300, 500, 500)]
    [InlineData("\"type\":PVPSkillMissileAttackFixBulletCount,\"target\":2,\"attackInterval\":0.1,\"count\":4,\"buttleId\":1", 500, 500, 460)]
    [InlineData("\"type\":PVPSkillSetHpTriggers,\"target\":2,\"buttleId\":1", 500, 500, 500)]
    [InlineData("\"type\":PVPSkillAttackFixBulletCount,\"target\":2,\"attackInterval\":0.1,\"count\":5,\"buttleId\":1", 500, 500, 450)]
    [InlineData("\"type\":PVPSkillScrapeBullet,\"target\":2,\"buttleId\":3", 500, 500, 480)]
    [InlineData("\"type\":PVPDieSkillRebornWithClear,\"cdPoint\":[40],\"probability\":101", 900, 500, 500)]
    public void EachKindDoesWhatItIsFor(string row, long caster, long friend, long enemy)
    {
        // A start time of 999 seconds keeps the general from casting skill 9 himself, so the
        // numbers come from the one cast below. Health taken for an attack is a share of what the
        // caster has: 10 percent of 500 is 50, and deducthp passes half of it, 25, to the enemy.
        // The exploding skill counts from full health, 20 percent of 1000, and so does rising
        // again, with 300 or 40 percent on top of 500.
        using var contest = Contest($"9:{{{row},\"skillDamage\":[1.0],\"attackRange\":99.0,\"skillTriggerType\":CDSkills,\"skillstartTime\":999.0}}");
        PVPEntityRole[] all = [contest.General(eBattleSide.Attack, hp: 1000, skills: 9), contest.General(eBattleSide.Attack, 2, 1000), contest.General(eBattleSide.Defense, hp: 1000)];
        contest.Begin().Step(45);
        // Half health leaves room both ways: a heal shows as well as a loss. The most they can
        // have stays at 1000.
        foreach (var general in all)
            general.SetHp(500);

        PVPSkillMgr.CastSkill(all[0], all[0].SkillData!.GetSkillById(9), contest.Datas, true);
        contest.Step(90);
        Assert.Equal((caster, friend, enemy), (all[0].Hp, all[1].Hp, all[2].Hp));
    }

    /// <summary>The second skill does five times as much: in every second cast, or after the first one of whoever is weaker.</summary>
    [Theory]
    [InlineData(eAttackCountTrigger.CastAnotherSkill, 2, 100, 990, 940)]
    [InlineData(eAttackCountTrigger.CastAnotherSkillByDefHP, 1, 100, 940, 880)]
    [InlineData(eAttackCountTrigger.CastAnotherSkillByDefHP, 1, 5000, 990, 980)]
    public void ASecondSkillTakesPart(eAttackCountTrigger kind, int each, int health, long afterOne, long afterTwo)
    {
        // Skill 9 does 10 and its second skill 50. Where every second cast brings it, the enemy
        // goes from 1000 to 990 and then to 940. Where health decides, a caster with 100 adds it
        // to each cast, 940 and 880, while one with 5000 has more than the enemy and gets 990 and
        // 980.
        const string All = "\"type\":101,\"damageType\":PhysicalAttack,\"attackRange\":99.0,\"target\":2,\"buttleId\":1,\"implementTime\":0.5";
        using var contest = Contest($"9:{{{All},\"skillDamage\":[1.0],\"skillTriggerType\":CDSkills,\"skillstartTime\":999.0,\"atkCountType\":{kind},\"atkCountTrigger\":{each},\"atkCountSkill\":8}},8:{{{All},\"skillDamage\":[5.0]}}");
        var general = contest.General(eBattleSide.Attack, hp: health, skills: 9);
        var enemy = contest.General(eBattleSide.Defense, hp: 1000);
        contest.Begin().Step(45);

        // Each round first ends what is still being cast, so that the forced cast starts from
        // rest. The count of casts must survive this, or the second skill would not come in the
        // second round.
        foreach (var expected in (long[])[afterOne, afterTwo])
        {
            // Somebody has knocked him back before.
            general.SkillData!.SetAllSkillEnd(contest.Datas);
            contest.Step();
            PVPSkillMgr.CastSkill(general, general.SkillData!.GetSkillById(9), contest.Datas, true);
            contest.Step(40);
            Assert.Equal(expected, enemy.Hp);
        }
    }

    /// <summary>In a round of three: a skill of the round, whatever comes, and the other skill of the round.</summary>
    [Fact]
    public void RoundsGoOnInTheirOrder()
    {
        using var contest = Contest($"1:{{{Blow}}},2:{{{Blow}}},3:{{{Blow}}}");
        var general = contest.General(eBattleSide.Attack, skills: 1);
        contest.General(eBattleSide.Defense, hp: 100_000);
        var skills = general.SkillData!;
        // The second argument is the place in the round: 2 stands at place 0 and 3 at place 2.
        // Place 1 is free and goes to the normal skill 1, and after three casts the round starts
        // again.
        skills.AddRoundSkill(2, 0, general);
        skills.AddRoundSkill(3, 2, general);
        skills.RoundCount = 3;

        // The record names heroes by ConfigId. Skills 1 and 2 have both been cast twice by the
        // end, and 2, which was cast first, stands first.
        general.ConfigId = 3001;
        contest.Begin();
        Assert.Equal([2, 1, 3, 2, 1], ListCasts(contest, skills, 5));

        var record = BattleProxy.Instance.DamageRecord;
        record.InitHeroSkillRecord();
        Assert.Equal((3001, 2, 2), (record.GetHeroSkillRecordId(0), record.GetHeroSkillRecordId(0, 0), record.GetHeroSkillRecordCastNum(0, 0)));
    }

    /// <summary>What it casts, in its order.</summary>
    static List<int> ListCasts(SmallContest contest, ComPVPSkills skills, int count)
    {
        // Notices a cast by the growing sum of the counts of all skills. It keeps one id for each
        // growth, so it relies on no two casts falling into one step, and it must start before the
        // first cast, since it counts from 0.
        var (casts, before) = (new List<int>(), 0);
        while (casts.Count < count)
        {
            contest.StepUntil(() => skills.AllSkills.Values.Sum(list => list.Sum(skill => skill.CastCount)) > before);
            casts.Add(skills.LastSkillId);
            before++;
        }

        return casts;
    }

    /// <summary>Somebody strikes and heals himself, is struck, and sees an enemy fall. Who has the buff in the end?</summary>
    [Theory]
    [InlineData("\"type\":PassiveSkillTriggerAddBuffToOtherSideTarget,\"cdPoint\":[7],\"buffArr\":[1]", false, true)]
    [InlineData("\"type\":PassiveSkillTriggerAddBuffToOtherSideTarget,\"cdPoint\":[6],\"buffArr\":[1]", false, false)]
    [InlineData("\"type\":PassiveAddHpTriggerBuffTarget,\"target\":2,\"buffArr\":[1]", false, true)]
    [InlineData("\"type\":PassiveEnemyDeadAddBuff,\"target\":3,\"buffArr\":[1]", true, false)]
    [InlineData("\"type\":PassiveCastProbabilitySkillAddBuff,\"cdPoint\":[1]", true, false)]
    [InlineData("\"type\":PassiveHurtAddBuff,\"probability\":101,\"buffArr\":[1]", true, false)]
    [InlineData("\"type\":PassiveHurtAddBuff,\"buffArr\":[1]", false, false)]
    [InlineData("\"type\":PassiveHurtCriticallyAddBuff,\"buffArr\":[1]", true, false)]
    [InlineData("\"type\":PassiveGetAttackAddBuff,\"probability\":101,\"buffArr\":[1]", true, false)]
    [InlineData("\"type\":PassiveGetAttack,\"triggetEffectIDList\":[1],\"count\":1", true, false)]
    [InlineData("\"type\":PassiveGetAttack,\"triggetEffectIDList\":[1]", false, false)]
    public void PassiveSkillsAnswerTheFight(string row, bool hasOwner, bool hasEnemy)
    {
        // In a raw string with three dollar signs, four opening braces are one literal brace and
        // the three that begin an insertion. The buff lasts 99 seconds, so once given it is still
        // there after the 600 steps. Rows in pairs show what a passive skill hangs on: without its
        // probability, its count or the fitting number in cdPoint, nothing is given.
        using var contest = new SmallContest(Tables + "\n" + $$$"""
            CfgBuffRule {0:{"type":Value}}
            CfgBuff {1:{"type":CastProbability,"duration":99.0,"targetSelect":1,"targetType":-1}}
            CfgTriggerEffect {1:{"triggetTimeType":SkillCast,"triggetEffectType":AddBuffWithSelectTarget,"targetID":3,"buffIDList":[1]}}
            CfgSkill {
                1:{{{{Blow}}},"skillType":PVPNormalSkill},
                2:{"type":PVPSkillHeal,"skillTriggerType":ProbabilitySkill,"probability":50,"buttleId":2,"target":3,"skillDamage":[1.0]},
                9:{{{{row}}},"skillTriggerType":Passive}}
            """);
        var owner = contest.General(eBattleSide.Attack, hp: 10_000, skills: [1, 2, 9]);
        var enemy = contest.General(eBattleSide.Defense, 2, hp: 10_000, skills: 1);
        // With 20 health he falls after two blows, which gives the owner a death to answer. The
        // enemy with 10,000 is there to the end to be asked for the buff.
        contest.General(eBattleSide.Defense, hp: 20, skills: 1);
        // Makes his hits critical, which the passive skill for critical hurts waits for.
        enemy.ForceCritCount = 99;
        contest.Begin(3000).Step(600);
        Assert.Equal((hasOwner, hasEnemy), (owner.GetBuff()!.HasBuffByConfigID(1), enemy.GetBuff()!.HasBuffByConfigID(1)));
    }

    [Fact]
    public void ACastCanFollowACourseFromJson()
    {
        // The entry with an unknown class key must be reported in the log and skipped, without
        // spoiling the others.
        const string Course = """
            [{"__classKey":"PVPEventMultipleBulletCfgItem","idBullet":1,"bulletType":Attack,"hangingPoint":1},
             {"__classKey":"PVPEventCreateAttackEffectCfgItem","startFrame":20,"idEffect":1},
             {"__classKey":"PVPEventCreateMissileBulletCfgItem","idBullet":1,"bulletType":MissileAttack,"hangingPoint":1,"bulletInterval":0.1},
             {"__classKey":"Another"}]
            """;

        using var contest = Contest("""9:{"type":PVPSkillMissileAttack,"target":2,"count":2,"skillDamage":[1.0],"attackRange":99.0,"skillTriggerType":CDSkills,"skillstartTime":999.0}""");
        var general = contest.General(eBattleSide.Attack, skills: 9);
        var enemy = contest.General(eBattleSide.Defense);
        contest.Begin().Step(45);

        var skill = general.SkillData!.GetSkillById(9)!;
        // The events are exchanged while the skill is at rest, and InitOwner comes after the list
        // is filled, so that the new events get their skill too.
        skill.Process.ListEvent.Clear();
        skill.Process.ListEvent.AddRange(BattleEventUtil.CreateList((List<object?>)Json.Deserialize(Course)!));
        skill.Process.InitOwner(skill);
        PVPSkillMgr.CastSkill(general, skill, contest.Datas, true);
        // The latest startFrame is 20, so after 19 steps the cast must still run. Later it is
        // ready again, and three bullets of 10 have brought the enemy from 100 to 70.
        contest.Step(19);
        Assert.Equal(PVPSkillBase.SkillState.Runing, skill.mState);
        contest.Step(60);
        Assert.Equal((PVPSkillBase.SkillState.Enter, 70), (skill.mState, enemy.Hp));
        Assert.Contains(contest.Log.Lines, line => line.Contains("Another"));
    }

    /// <summary>A skill that has been ready for long, and then one just cast.</summary>
    [Fact]
    public void CoolDownsCanBecomeShorterAndLonger()
    {
        using var contest = Contest("""1:{"type":101,"implementTime":1.0,"waitTime":2.0},2:{"type":101,"skillTriggerType":Active,"skillstartTime":5.0}""");
        var general = contest.General(eBattleSide.Attack, skills: [1, 2]);
        var (blow, active) = (general.SkillData!.NormalSkill!, general.SkillData.ActiveSkill!);
        // The blow was never cast and is ready. The active skill starts after 5 seconds, 150
        // frames, of which 500 - 400 = 100 are over, so 50 remain.
        general.Now = 500;
        general.InitFrame = 400;
        Assert.Equal((0, 50), (blow.CDFrame(general), active.CDFrame(general)));

        // A negative decrease makes it longer: one second puts 30 frames on a skill that was
        // ready. ReduceCDFrames tells the change once: the first reading gives -30 and empties it,
        // the second gives 0.
        blow.DecreaseCD(-1, general);
        Assert.Equal((30, -30, 0), (blow.CDFrame(general), active.ReduceCDFrames, active.ReduceCDFrames));

        // Now it counts from a fresh cast: 90 frames for 1.0 + 2.0 seconds, less the 10 that pass
        // and the 30 taken off, leaves 50. The second added before is forgotten.
        blow.SetNow(general);
        general.Now += 10;
        blow.DecreaseCD(1, general);
        Assert.Equal(50, blow.CDFrame(general));
    }

    /// <summary>
    /// Cooldown and cast are separate. The cooldown of 15 + 90 frames grows by 150 for five
    /// seconds, and 20 steps have passed, but the caster is free again as soon as his 15 frames of
    /// casting are over.
    /// </summary>
    [Fact]
    public void ALongerCoolDownKeepsNobodyStanding()
    {
        using var contest = Contest("""9:{"type":PVPSkillSetHpTriggers,"skillTriggerType":Active,"implementTime":0.5,"waitTime":3.0}""");
        var general = contest.General(eBattleSide.Attack, skills: 9);
        contest.General(eBattleSide.Defense);
        contest.Begin().Step(120);
        var trick = general.SkillData!.ActiveSkill!;
        PVPSkillMgr.CastSkill(general, trick, contest.Datas, true);
        contest.Step(5);
        trick.DecreaseCD(-5, general);
        contest.Step(15);
        Assert.Equal((false, 105 + 150 - 20), (general.SkillData.IsCasting(general), trick.CDFrame(general)));
    }

    /// <summary>
    /// Skills 1 and 2 name each other as second skill, so the chain is cut after the first link.
    /// The passive groups of 3 and 4 lead back as well, and each of them is still added once.
    /// Without such a stop, building the skills would not come to an end.
    /// </summary>
    [Fact]
    public void ChainsOfSkillsThatLeadBackEnd()
    {
        using var contest = Contest("""
            1:{"type":101,"atkCountType":CastAnotherSkill,"atkCountTrigger":1,"atkCountSkill":2,"passiveSkillGroup":[3]},2:{"type":101,"atkCountType":CastAnotherSkill,"atkCountTrigger":1,"atkCountSkill":1},
            3:{"type":PassiveHurtAddBuff,"skillTriggerType":Passive,"passiveSkillGroup":[1,4]},4:{"type":PassiveHurtAddBuff,"skillTriggerType":Passive,"passiveSkillGroup":[3]}
            """.Replace("\n", ""));
        var skills = contest.General(eBattleSide.Attack, skills: 1).SkillData!;
        Assert.Null(skills.NormalSkill!.SubSkill!.SubSkill);
        Assert.Equal([3, 4], skills.GetSkills(eSkillTriggerType.Passive)!.Select(skill => skill.SkillConfigId));
    }

    /// <summary>Below half his health he casts one that he does not have, with what its hits set off; below a fifth he gets a buff.</summary>
    [Fact]
    public void SomeThingsHappenAtALowHealth()
    {
        // The first number of cdPoint is the limit in percent, the second the skill to cast or the
        // buff to give. Skill 4 is not among the general's own skills and does 50 times 10, which
        // is the 500 that the enemy loses.
        using var contest = new SmallContest(Tables + "\n" + $$$"""
            CfgBuffRule {0:{"type":Value}}
            CfgBuff {1:{"type":CastProbability,"duration":99.0,"targetType":-1}}
            CfgTriggerEffect {1:{"triggetTimeType":Damage,"triggetEffectType":AddBuffWithSelectTarget,"targetID":3,"buffIDList":[1]}}
            CfgSkill {
                1:{{{{Blow}}}},
                2:{"type":PVPSkillSetHpTriggers,"skillTriggerType":CastTrigger,"cdPoint":[50,4]},
                3:{"type":PVPSkillSetHpTriggers,"skillTriggerType":BuffHpTrigger,"cdPoint":[20,1]},
                4:{"type":101,"damageType":PhysicalAttack,"target":2,"attackRange":99.0,"buttleId":1,"skillDamage":[50.0],"triggetEffectIDList":[1]}}
            """);
        var general = contest.General(eBattleSide.Attack, skills: [2, 3]);
        var enemy = contest.General(eBattleSide.Defense, hp: 10_000, skills: 1);
        contest.Begin(3000);
        contest.StepUntil(() => general.Hp <= 50);
        Assert.Equal(10_000, enemy.Hp);
        // Blows are 30 frames apart, so he does not sink below 50 in these 25 steps: reaching the
        // limit is enough. The buff on the enemy shows that the trigger effects of the borrowed
        // skill work too.
        contest.Step(25);
        Assert.Equal((9_500, true, false), (enemy.Hp, enemy.GetBuff()!.HasBuffByConfigID(1), general.GetBuff()!.HasBuffByConfigID(1)));

        contest.StepUntil(() => general.Hp <= 20);
        contest.Step();
        // Still 9,500: the skill for half health has been cast once and does not come again while
        // his health sinks further.
        Assert.Equal((9_500, true), (enemy.Hp, general.GetBuff()!.HasBuffByConfigID(1)));
    }

    /// <summary>
    /// Taking the buff away gives him back skill 1 while he is casting the borrowed skill 2. If the
    /// broken cast kept him busy, the enemy would not be hurt within 100 steps.
    /// </summary>
    [Fact]
    public void WhoGetsHisSkillsBackInTheMiddleOfACastFightsOn()
    {
        using var contest = new SmallContest(Tables + "\n" + $$$"""
            CfgBuffRule {0:{"type":Value}}
            CfgBuff {1:{"type":ChangeSkillList,"duration":99.0,"targetType":-1,"listInt":[2]}}
            CfgSkill {1:{{{{Blow}}}},2:{{{{Blow}}}}}
            """);
        var general = contest.General(eBattleSide.Attack, skills: 1);
        var enemy = contest.General(eBattleSide.Defense, hp: 10_000);
        contest.Begin(3000);
        BuffMgr.AddBuff(1, general, general, null, contest.Datas);
        contest.StepUntil(() => general.SkillData!.IsCasting(general));
        general.GetBuff()!.ClearBuffByConfigID(general, 1, contest.Datas);
        contest.StepUntil(() => enemy.Hp < 10_000, 100);
        Assert.Equal(1, general.SkillData!.LastSkillId);
    }

    /// <summary>He was fast when they were put away, and is no longer.</summary>
    [Fact]
    public void ABlowThatComesBackIsAsFastAsItsOwner()
    {
        using var contest = new SmallContest($$$"""
            CfgBuffRule {0:{"type":Value}}
            CfgBuff {1:{"type":PVPAttackSpeed,"mathType":IntType,"value":0.5,"duration":1.0,"targetType":-1},2:{"type":ChangeSkillList,"duration":1.0,"targetType":-1,"listInt":[2]}}
            CfgSkill {1:{{{{Blow}}}},2:{{{{Blow}}}}}
            """);
        var general = contest.General(eBattleSide.Attack, skills: 1);
        contest.General(eBattleSide.Defense);
        contest.Begin(3000).Step(45);
        var (blow, before) = (general.SkillData!.NormalSkill!, general.SkillData.NormalSkill!.ExecuteFrame);
        // The order matters: the faster speed reaches the blow while he still has it, and only
        // then is the list exchanged. A step lies between the two, so the speed ends first, at a
        // time when the blow is put away and does not hear of it.
        foreach (var buff in new[] { 1, 2 })
        {
            BuffMgr.AddBuff(buff, general, general, null, contest.Datas);
            contest.Step();
        }

        Assert.NotEqual(before, blow.ExecuteFrame);
        // Twice the length of either buff. The blow that comes back must be the same object, and
        // its timing must fit the owner's speed of now, not that of the moment it was put away.
        contest.Step(60);
        Assert.Equal((blow, before), (general.SkillData.NormalSkill, blow.ExecuteFrame));
    }

    /// <summary>Whichever of two changes ends first.</summary>
    [Theory]
    [InlineData(1, 3)]
    [InlineData(2, 2)]
    public void OthersSkillsCanBeLentTwice(int first, int between)
    {
        using var contest = new SmallContest("""
            CfgBuffRule {0:{"type":Value}}
            CfgBuff {1:{"type":ChangeSkillList,"duration":99.0,"targetType":-1,"listInt":[2]},2:{"type":ChangeSkillList,"duration":99.0,"targetType":-1,"listInt":[3]}}
            CfgSkill {1:{"type":101},2:{"type":101},3:{"type":101}}
            """);
        var general = contest.General(eBattleSide.Attack, skills: 1);
        BuffMgr.AddBuff(1, general, general, null, contest.Datas);
        BuffMgr.AddBuff(2, general, general, null, contest.Datas);
        // The change made last wins. If the first one ends, skill 3 stays; if the second ends,
        // skill 2 of the first shows again; when both are over, his own skill 1 is back.
        Assert.Equal(3, Blow());
        general.GetBuff()!.ClearBuffByConfigID(general, first, contest.Datas);
        Assert.Equal(between, Blow());
        // The ids are 1 and 2, so 3 - first is the other one.
        general.GetBuff()!.ClearBuffByConfigID(general, 3 - first, contest.Datas);
        Assert.Equal(1, Blow());

        // Within this method the name stands for this function and hides the row text. It also
        // fails if a lent skill and his own are there side by side.
        int Blow() => Assert.Single(general.SkillData!.GetSkills(eSkillTriggerType.NormalSkill)!).SkillConfigId;
    }

    [Fact]
    public void ImagesFightForAWhileAndMakeNoneThemselves()
    {
        // In cdPoint, 50 and 30 are shares of attack and health and 5 is the life in seconds. The
        // wait of 999 seconds keeps him from making further images during the test.
        using var contest = Contest($$"""
            1:{{{Blow}}},9:{"type":PVPSkillCloneSelf,"skillTriggerType":ProbabilitySkill,"probability":100,"implementTime":0.5,"waitTime":999.0,"skillstartTime":0.1,"count":2,"cdPoint":[50,30,5,1,0]}
            """);
        var general = contest.General(eBattleSide.Attack, hp: 1000, skills: [1, 9]);
        var enemy = contest.General(eBattleSide.Defense, hp: 100_000, skills: 1);
        general.ConfigId = 3001;
        contest.Begin(3000);
        contest.StepUntil(() => contest.Datas.AttackGenerals.Count == 3);
        // Put in place once the images are there, so it hears of nothing that happened before.
        var sums = new Sums();
        PVPRenderCtrl.Instance = sums;

        var clone = contest.Datas.AttackGenerals.GetIndex(1)!;
        // Half of the attack of 10, and 30 percent of 1000 health, while the most they can have
        // stays at 1000.
        Assert.Equal((5, 300, 1000, 2), (clone.PhysicalAttack, clone.Hp, clone.MaxHp, clone.SkillData!.AllSkills.Count));
        var start = contest.Now;
        contest.Step(100);
        // Still three after 100 steps: the images have made no images. Their five seconds are 150
        // frames, which the range below allows for.
        Assert.Equal(3, contest.Datas.AttackGenerals.Count);
        contest.StepUntil(() => contest.Datas.AttackGenerals.Count == 1);
        Assert.InRange(contest.Now - start, 145, 160);
        Assert.Equal(0, contest.Datas.CountCloneEntity);

        // What they did counts as his, and the enemy's blows as the enemy's.
        Assert.Equal([general.ID, enemy.ID], sums.By.Keys.Order());
        // Unlike the sums, this total covers the whole fight, so it must match what the enemy has
        // lost since the beginning, with the images' part in it.
        Assert.Equal(100_000 - enemy.Hp, PVPDamageUtil.Instance.GetAttackerTotalDamage());
    }

    [Fact]
    public void BulletsAreGatheredAndThrownInTurn()
    {
        using var contest = Contest("""
            8:{"type":PVPSkillAOEBulletByBulletCollection,"buttleId":3,"cdPoint":[3,9,2,4,1,1],"skillDamage":[1.0],"attackRange":99.0,"skillTriggerType":CDSkills,"skillstartTime":999.0},
            9:{"type":PVPSkillCreateOrThrowBullet,"action":"gather","target":2,"buttleId":1,"cdPoint":[0,1,900,0,1,900],"attackRange":99.0,"skillDamage":[1.0],"skillTriggerType":CDSkills,"skillstartTime":999.0}
            """.Replace("\n", ""));
        var general = contest.General(eBattleSide.Attack, skills: [8, 9]);
        var enemy = contest.General(eBattleSide.Defense);
        contest.Begin().Step(45);

        // What skill 9 does depends on what he holds. With empty hands it gathers two bullets and
        // hurts nobody. Skill 8 then takes 40 and leaves the two where they are. Cast again, 9
        // throws them, 10 each, and his hands are empty.
        Cast(9, 2, 100);
        Cast(8, 2, 60);
        Cast(9, 0, 40);

        void Cast(int skill, int held, int hp)
        {
            PVPSkillMgr.CastSkill(general, general.SkillData!.GetSkillById(skill), contest.Datas, true);
            contest.Step(60);
            Assert.Equal((held, hp), (general.GetComp<PVPComBulletCollection>()!.GetBulletCount(), enemy.Hp));
        }
    }

    /// <summary>They are lent as long as he holds them.</summary>
    [Fact]
    public void WhatGatheredBulletsGiveHisFriendsGoesWithHim()
    {
        using var contest = new SmallContest("""
            CfgBuffRule {0:{"type":Value}}
            CfgBuff {1:{"type":PhysicalAttack,"mathType":IntType,"value":5.0,"duration":1.0,"targetType":-1}}
            CfgBullet {1:{"spreadBuff":[99,4,1]}}
            CfgSkill {9:{"type":PVPSkillCreateOrThrowBullet,"cdPoint":[0,1,900,0,1,900],"skillTriggerType":CDSkills,"skillstartTime":999.0}}
            """);
        var (general, friend) = (contest.General(eBattleSide.Attack, skills: 9), contest.General(eBattleSide.Attack, 2));
        contest.General(eBattleSide.Defense);
        contest.Begin(3000).Step(45);
        // Set before the cast, so that the gathered bullets carry their buff.
        general.SkillData!.IsAddBulletWithBuff = true;
        PVPSkillMgr.CastSkill(general, general.SkillData.GetSkillById(9), contest.Datas, true);
        contest.Step(60);
        // Two bullets lend 5 each on top of 10. The buff lasts one second and two have passed, so
        // it is renewed as long as the bullets are held.
        Assert.Equal(20, friend.PhysicalAttack);
        // When he has fallen and left, nothing renews it, and his friend is back at 10 two steps
        // later.
        general.AddHp(-general.Hp, null, false);
        contest.StepUntil(() => contest.Datas.AttackGenerals.Count == 1, 200);
        contest.Step(2);
        Assert.Equal(10, friend.PhysicalAttack);
    }

    /// <summary>The heal, 2, has its turn now and then. What follows it at once, before the next turn?</summary>
    [Theory]
    [InlineData("\"type\":PassiveSkillTriggerRepeatCurSkill,\"cdPoint\":[8,101]", 2)]
    [InlineData("\"type\":PassiveSkillTriggerForceNextCast,\"cdPoint\":[8,100,9]", 3)]
    [InlineData("\"type\":PassiveSkillTriggerForceNextCast,\"cdPoint\":[7,100,9]", 0)]
    public void PassiveSkillsLetOthersFollow(string row, int next)
    {
        const string Heal = "\"type\":PVPSkillHeal,\"skillTriggerType\":ProbabilitySkill,\"implementTime\":0.3,\"waitTime\":3.0,\"buttleId\":2,\"target\":3";
        // Skill 3 has no probability and so waits for the passive skill to call it. Skill 2 gets
        // its turn by luck and then has to wait more than three seconds.
        using var contest = Contest($"1:{{{Blow}}},2:{{{Heal},\"probability\":20,\"skillType\":PVPTalent}},3:{{{Heal},\"skillType\":ActiveSkill1}},9:{{{row},\"skillTriggerType\":Passive}}");
        var general = contest.General(eBattleSide.Attack, hp: 10_000, skills: [1, 2, 3, 9]);
        contest.General(eBattleSide.Defense, hp: 10_000);
        contest.Begin(3000);

        var (heal, other) = (general.SkillData!.GetSkillById(2)!, general.SkillData.GetSkillById(3)!);
        contest.StepUntil(() => heal.CastCount == 1);
        // Shorter than the wait of the heal, so a second heal or the other one within these 15
        // steps can come only from the passive skill. In the last case its first number does not
        // fit the heal, and nothing follows.
        contest.Step(15);
        Assert.Equal((next == 2 ? 2 : 1, next == 3 ? 1 : 0), (heal.CastCount, other.CastCount));
    }

    [Fact]
    public void APassiveSkillLeavesTheLooksOfTheCastThatItAnswers()
    {
        using var contest = Contest($"1:{{{Blow}}},2:{{{Blow},\"skillTriggerType\":ProbabilitySkill,\"probability\":20}},9:{{\"type\":PassiveCastProbabilitySkillAddBuff,\"action\":\"nod\",\"skillTriggerType\":Passive}}");
        var looks = new ConfigSkillRender();
        looks.AddItem(new ConfigSkillRenderItem { Id = 2, Action = "dance", AttackTime = 2, EventList = { new() { EventType = 1, Duration = 1 } } });
        // The looks are handed over before the generals get their skills.
        ConfigSkillRender.InitPVP(looks);
        var general = contest.General(eBattleSide.Attack, skills: [1, 2, 9]);
        contest.General(eBattleSide.Defense, hp: 10_000);
        contest.Begin(3000);

        var skills = general.SkillData!;
        // The passive skill has an action of its own, "nod". It answers in the middle of the cast
        // and must not put its name, its time or its hidden weapon in place of those of skill 2.
        contest.StepUntil(() => skills.GetSkillById(9)!.CastCount == 1);
        Assert.Equal(("dance", 2, true), (skills.SkillName, skills.SkillAnimTime, skills.IsShouldHideWeapon(general.Now)));
    }

    [Fact]
    public void NothingFollowsWhenTheCasterHasFallen()
    {
        using var contest = Contest("""8:{"type":PVPSkillSetHpTriggers,"skillTriggerType":ProbabilitySkill},9:{"type":PVPSkillSetHpTriggers,"skillTriggerType":CDSkills,"implementTime":0.5,"skillstartTime":999.0}""");
        var general = contest.General(eBattleSide.Attack, skills: [8, 9]);
        contest.General(eBattleSide.Defense);
        contest.Begin().Step(45);
        var (next, skill) = (general.SkillData!.GetSkillById(8)!, general.SkillData.GetSkillById(9)!);
        // A repeat and a next skill are both set up after the cast has begun, and he falls at
        // once, before the 15 frames of casting are over. Neither may follow: the count stays at
        // 1, and the other skill at 0.
        PVPSkillMgr.CastSkill(general, skill, contest.Datas, true);
        (skill.RepeatChance, skill.NextSkill) = (101, next);
        general.AddHp(-100, null, false);
        contest.Step(30);
        Assert.Equal((1, 0), (skill.CastCount, next.CastCount));
    }

    [Fact]
    public void WhoHasAnAngelStandsUpAgainOnce()
    {
        using var contest = Contest($"1:{{{Blow}}},9:{{\"type\":PVPSkillAngel,\"target\":3,\"attackRange\":99.0,\"probability\":100,\"consumehp\":50.0,\"skillTriggerType\":BattleStart}}");
        var general = contest.General(eBattleSide.Attack, skills: 9);
        contest.General(eBattleSide.Defense, hp: 10_000, skills: 1);
        contest.Begin(3000);
        // At 10 health the next blow would kill him. Instead his health jumps to 50, the consumehp
        // percent of his 100. He then fights no second return, and the contest is lost.
        contest.StepUntil(() => general.Hp == 10);
        contest.StepUntil(() => general.Hp != 10);
        Assert.Equal((50, false), (general.Hp, general.IsDead));
        Assert.Equal(eBattleResult.Fail, contest.End());
    }

    [Fact]
    public void SomeFallOnlyTheSecondTime()
    {
        using var contest = Contest($"1:{{{Blow}}},9:{{\"type\":PVPDieSkillReborn,\"skillTriggerType\":DieSkill}}");
        var general = contest.General(eBattleSide.Attack, skills: 9);
        contest.General(eBattleSide.Defense, hp: 10_000, skills: 1);
        contest.Begin(3000);
        // As with the angel, the blow that should bring 10 to 0 brings him back, here with 30
        // percent of his health.
        contest.StepUntil(() => general.Hp == 10);
        contest.StepUntil(() => general.Hp != 10);
        Assert.Equal((30, false), (general.Hp, general.IsDead));
        Assert.Equal(eBattleResult.Fail, contest.End());
        // Some thirteen blows at 30 frames are far below the limit of 3000, so it is his second
        // fall that ends the contest and not the clock.
        Assert.InRange(BattleModel.Instance.LastEndTime, 0, 1000);
    }

    /// <summary>Two of them, half a second apart; he falls before the second one, which comes only if it belongs to his fall.</summary>
    [Theory]
    [InlineData(eSkillTriggerType.NormalSkill, 90)]
    [InlineData(eSkillTriggerType.DieSkill, 80)]
    public void MissilesFromBesideHimHitOneTargetForEachPoint(eSkillTriggerType moment, long left)
    {
        using var contest = Contest($$"""
            9:{"type":PVPSkillSpecialAttack,"target":2,"attackRange":99.0,"count":2,"attackInterval":0.5,"buttleId":1,"skillDamage":[1.0],"skillTriggerType":{{moment}},"skillstartTime":999.0}
            """);
        var looks = new ConfigSkillRender();
        // One point means one target, however many enemies the skill finds: the other one keeps
        // his 100.
        looks.AddItem(new ConfigSkillRenderItem { Id = 9, Points = [new(1, 2, 0)], MainBullet = { MoveSpeed = 90 } });
        ConfigSkillRender.InitPVP(looks);
        var general = contest.General(eBattleSide.Attack, skills: 9);
        // A friend who stays alive, so that the contest goes on when the caster has fallen.
        contest.General(eBattleSide.Attack, 2);
        PVPEntityRole[] enemies = [contest.General(eBattleSide.Defense), contest.General(eBattleSide.Defense, 2)];
        contest.Begin().Step(45);
        // The skill for his fall is set off by the fall itself and needs no cast here.
        if (moment != eSkillTriggerType.DieSkill)
            PVPSkillMgr.CastSkill(general, general.SkillData!.GetSkillById(9), contest.Datas, true);
        // He falls long before the second missile, due after 15 frames. A normal skill loses it
        // and leaves 90; the one that belongs to his fall sends both and leaves 80.
        contest.Step(2);
        general.AddHp(-100, null, false);
        contest.Step(90);

        // The one further back.
        Assert.Equal((100, left), (enemies[0].Hp, enemies[1].Hp));
    }

    /// <summary>One after the other, he gives his friends three buffs. Two of them are worth showing.</summary>
    [Fact]
    public void WhatGeneralsBeginWithIsCounted()
    {
        const string Gift = "\"type\":PVPSkillSetHpTriggers,\"skillTriggerType\":BattleStart,\"allyRadius\":99.0";
        // Skill 3 gives buff 1 again but lacks IsStartSkillWithEffect, so it adds nothing to the
        // count of 2.
        using var contest = new SmallContest($$$"""
            CfgBuffRule {0:{"type":Value}}
            CfgBuff {1:{"type":CastProbability,"duration":99.0,"targetSelect":1,"targetType":-1},2:{"type":AddCritFactor,"duration":99.0,"targetSelect":1,"targetType":-1}}
            CfgSkill {1:{{{{Gift}}},"allyBuff":[1],"IsStartSkillWithEffect":1},2:{{{{Gift}}},"allyBuff":[2],"IsStartSkillWithEffect":1},3:{{{{Gift}}},"allyBuff":[1]}}
            """);
        var giver = contest.General(eBattleSide.Attack, skills: [1, 2, 3]);
        var friend = contest.General(eBattleSide.Attack, 2);
        var enemy = contest.General(eBattleSide.Defense);
        contest.Begin().Step(61);
        Assert.Equal((2, 2, 0), (Count(giver), Count(friend), Count(enemy)));

        int Count(PVPEntityRole general) => contest.Battle.GetStartSkillEffectCount(general.ID);
    }

    /// <summary>Whoever slows down all that is seen may fall, or the scripts may end the battle: it goes on at its usual speed.</summary>
    [Fact]
    public void SlowMotionAlwaysEnds()
    {
        using var contest = Contest("""9:{"type":PVPSkillSetHpTriggers,"skillTriggerType":CDSkills,"timeChangeFactor":0.3,"timeChangeFactorTimes":0.5}""");
        var view = new SpeedView();
        // The view must be in place before the cast, since it learns of the speed by being told.
        PVPRenderCtrl.Instance = view;
        var general = contest.General(eBattleSide.Attack, skills: 9);
        contest.General(eBattleSide.Attack, 2);
        contest.General(eBattleSide.Defense);
        contest.Begin().Step(45);

        var skill = general.SkillData!.GetSkillById(9)!;
        PVPSkillMgr.CastSkill(general, skill, contest.Datas, true);
        general.AddHp(-100, null, false);
        // 0.5 seconds are 15 frames. The slow motion lasts through them though the caster is
        // already dead, and ends with the next step.
        contest.Step(15);
        Assert.Equal(0.3f, view.Speed);
        contest.Step();
        Assert.Equal(1, view.Speed);

        PVPSkillMgr.CastSkill(general, skill, contest.Datas, true);
        Assert.Equal(0.3f, view.Speed);
        // Ended in the middle of the slow motion, with no further step to come that could bring
        // the speed back, so clearing has to do it.
        contest.Battle.Clear();
        Assert.Equal(1, view.Speed);
    }

    /// <summary>
    /// Adds up damage under the id of whoever is named as its source. An id that is not there yet
    /// starts from 0.
    /// </summary>
    sealed class Sums : PVPNoBridging
    {
        public Dictionary<int, int> By { get; } = [];
        public override void AddHalfPauseDamage(PVPEntity en, int damage) => By[en.ID] = By.GetValueOrDefault(en.ID) + damage;
    }

    /// <summary>
    /// Keeps the last scale it was told. It starts at 0, so a 1 proves that the usual speed was
    /// really set again.
    /// </summary>
    sealed class SpeedView : PVPNoBridging
    {
        public float Speed { get; private set; }
        public override void SetTimeScale(float scale) => Speed = scale;
    }
}
