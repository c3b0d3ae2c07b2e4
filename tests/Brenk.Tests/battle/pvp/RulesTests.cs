using System.Runtime.CompilerServices;
using System.Text.RegularExpressions;

namespace Brenk.Tests;

/// <summary>Players keep records of their contests, which end as they did only while the rules are the same.</summary>
public sealed partial class RulesTests
{
    // Nothing here is the game's own, so that it may change its numbers. Most that contests know is cast once at least.
    const string Tables = """
        CfgTarget {
            1:{"num":1,"conTypes":[NotSide,Nearest,Number]},2:{"num":0,"conTypes":[NotSide,InRange]},3:{"num":1,"conTypes":[AllSameSide,RemoveDead,NotFullHp,LowestHp,Number]},
            4:{"num":0,"conTypes":[AllSameSide,RemoveDead]},5:{"num":0,"conTypes":[NotSide]},6:{"num":1,"conTypes":[SelfOnly]}}
        CfgKnock {1:{"type":Back,"distance":3.0,"totalTime":0.4,"knockCount":1,"weight":1,"motionCurve":[[0.0,0.0,0.0,4.0],[0.5,1.0,0.0,0.0],[1.0,0.0,-4.0,0.0]]}}
        CfgRestraint {1:{"damageRate":[1.0,1.3,0.8]},2:{"damageRate":[0.7,1.1,1.2]},3:{"damageRate":[1.4,0.9,1.0]}}
        CfgBuffRule {0:{"type":Value}}
        CfgBuff {
            1:{"type":DamageShieldByMaxHp,"value":-6.0,"interval":0.5,"buffType":ContinuedExecute,"duration":3.0,"targetSelect":1,"targetType":-1,"debuff":1},
            2:{"type":FearTime,"mathType":IntType,"value":6.0,"duration":1.0,"targetSelect":1,"targetType":-1,"debuff":1,"controllBuff":1},
            3:{"type":DamageShieldByAtkValue,"value":80.0,"duration":4.0,"targetSelect":1,"targetType":-1},
            4:{"type":PhysicalAttack,"mathType":PerType,"value":10.0,"duration":5.0,"targetSelect":1,"targetType":-1}}
        CfgBullet {
            1:{"moveSpeed":90.0,"point":1,"res":1,"firstHurtRate":1.0,"knock":1},
            2:{"moveSpeed":45.0,"point":1,"res":1,"firstHurtRate":1.0},
            3:{"moveSpeed":45.0,"point":1,"res":1,"isAOE":1,"aoeRangeType":Circle,"aoeRangeWidth":6,"aoeRangeHeight":6,"explodeTarget":2,"firstHurtRate":1.0},
            4:{"bulletType":Heal,"moveSpeed":45.0,"point":1,"res":1,"firstHurtRate":1.0},
            5:{"bulletType":Scrape,"moveSpeed":30.0,"point":2,"res":1,"aoeRangeType":Circle,"aoeRangeWidth":2,"aoeRangeHeight":2,"explodeTarget":2,"firstHurtRate":1.0}}
        CfgSkill {
            1:{"type":101,"skillType":PVPNormalSkill,"probability":100,"attackRange":6.5,"implementTime":0.5,"waitTime":0.6,"buttleId":2,"target":1,"damageType":PhysicalAttack,"skillDamage":[1.0],"splitDamage":1,"crit_rate":1.5},
            2:{"type":101,"skillType":PVPNormalSkill,"probability":100,"attackRange":18.0,"implementTime":0.4,"waitTime":0.8,"buttleId":2,"target":1,"damageType":MagicAttack,"skillDamage":[1.0],"splitDamage":1,"crit_rate":1.5},
            3:{"type":101,"skillType":PVPTalent,"skillTriggerType":ProbabilitySkill,"probability":30,"attackRange":18.0,"implementTime":0.5,"waitTime":1.0,"buttleId":1,
                "atkCountType":SecondAttack,"atkCountTrigger":2,"cdPoint":[1,2],"target":1,"damageType":PhysicalAttack,"skillDamage":[1.2],"splitDamage":1,"crit_rate":1.5,"buffArr":[1,2]},
            4:{"type":PVPSkillHeal,"effect":[1],"skillType":PVPTalent,"skillTriggerType":ProbabilitySkill,"probability":40,"attackRange":40.0,"implementTime":0.5,
                "waitTime":1.0,"buttleId":4,"target":3,"damageType":MagicAttack,"skillDamage":[1.2],"buffArr":[3]},
            5:{"type":PVPSkillCloneSelf,"skillType":PVPTalent,"skillTriggerType":CDSkills,"skillstartTime":4.0,"probability":100,"attackRange":40.0,
                "implementTime":0.5,"waitTime":18.0,"count":2,"cdPoint":[60,30,4,0,4,4],"target":6,"damageType":PhysicalAttack},
            6:{"type":PVPSkillSetHpTriggers,"skillTriggerType":BattleStart,"target":4,"allyRadius":99.0,"allyBuff":[4]},
            7:{"type":PVPSkillSpecialAttack,"skillType":PVPTalent,"skillTriggerType":CDSkills,"skillstartTime":3.0,"probability":100,"attackRange":40.0,"implementTime":0.5,
                "waitTime":3.0,"count":3,"attackInterval":0.1,"buttleId":2,"target":5,"damageType":MagicAttack,"skillDamage":[0.8],"splitDamage":1,"crit_rate":1.5,"buffArr":[2]},
            11:{"type":PVPSkillMultipleAttack,"skillType":PVPActiveSkill,"skillTriggerType":Active,"pvpNeedEnergy":1,"skillstartTime":2.0,"probability":100,"attackRange":18.0,"implementTime":1.0,
                "waitTime":9.0,"count":2,"attackInterval":0.2,"buttleId":3,"target":1,"damageType":MagicAttack,"skillDamage":[2.2],"splitDamage":1,"crit_rate":1.5,"buffArr":[2]},
            12:{"type":PVPSkillAttackFixBulletCount,"skillType":PVPActiveSkill,"skillTriggerType":Active,"pvpNeedEnergy":1,"skillstartTime":1.0,"probability":100,"attackRange":40.0,"implementTime":1.0,"waitTime":12.0,
                "count":6,"attackInterval":0.1,"buttleId":1,"atkCountType":Knock,"atkCountTrigger":1,"target":5,"damageType":PhysicalAttack,"skillDamage":[0.8],"splitDamage":1,"crit_rate":1.5},
            13:{"type":PVPSkillScrapeBullet,"skillType":PVPActiveSkill,"skillTriggerType":Active,"pvpNeedEnergy":1,"skillstartTime":2.0,"probability":100,"attackRange":8.0,"implementTime":1.0,
                "waitTime":9.0,"buttleId":5,"target":1,"damageType":PhysicalAttack,"skillDamage":[1.0],"splitDamage":1,"crit_rate":1.5},
            14:{"type":101,"skillTriggerType":ArtifactSkill,"attackRange":40.0,"implementTime":1.0,"waitTime":9.0,"buttleId":3,"target":1,"damageType":MagicAttack,"skillDamage":[1.0],"splitDamage":1,"crit_rate":1.5}}
        """;

    // What looks decide: when something leaves and how fast, how long its caster is busy, and how long all others stand still.
    // Skill 4 has none, so the effect in its row keeps him busy.
    static readonly ConfigSkillRender Looks = new()
    {
        list =
        {
            new() { Id = 2, ExeTime = 0.6f, MainBullet = { DelayTime = 0.2f } },
            new() { Id = 3, LaterAttackConfigs = { new() { delayTime = 0.6f, Bullet = { DelayTime = 0.4f, MoveSpeed = 20 } } } },
            new() { Id = 7, Points = { new(-9, 9, 9), new() }, MainBullet = { DelayTime = 0.4f, MoveSpeed = 20 } },
            new() { Id = 11, PauseTime = 1.2f, ExeTime = 1.4f, MainBullet = { DelayTime = 0.8f, MoveSpeed = 20 } },
            new() { Id = 14, PauseTime = 1.2f },
        },
    };

    static readonly int[][] Skills = [[1, 3, 5, 13], [2, 4, 11], [2, 3, 6, 7, 12]];
    static readonly eAttackDamageType[] DamageTypes = [eAttackDamageType.PhysicalAttack, eAttackDamageType.MagicAttack, eAttackDamageType.PhyCombineMag];

    // What decides about a hit. Without it nobody would ever strike hard, or get out of the way.
    static readonly (int Attribute, float Value)[] Strengths =
    [
        (eAttribute.Critic, 900), (eAttribute.AntiCritic, 100), (eAttribute.CritK1, 1700), (eAttribute.AddCritFactor, 0.2f),
        (eAttribute.Dodge, 400), (eAttribute.HitRate, 100), (eAttribute.DodgeK2, 1840),
        (eAttribute.PhysicalDefense, 300), (eAttribute.MagicDefense, 200), (eAttribute.Penetration, 500), (eAttribute.UnHurt, 300),
    ];

    [Fact]
    public void WhoeverChangesThemCountsThemUp()
    {
        var file = Path.GetFullPath("../../../../content/Lua/Lua/Game/Duel.lua", Path.GetDirectoryName(Here())!);
        var known = KnownHash().Match(File.ReadAllText(file)).Groups[1].Value;
        var found = $"{Play():x16}";
        Assert.True(known == found, $"""
            A small contest ends in another way than before, and so would those that players have kept.
            If that was not meant, mend it. If the rules are to be others, write in {file}:
              hash = '{found}', and a number for rules that is higher by one than that of the last release.
            """);
    }

    static long Play()
    {
        using var contest = new SmallContest(Tables, seed: 11);
        ConfigSkillRender.InitPVP(Looks);
        foreach (var side in (ReadOnlySpan<eBattleSide>)[eBattleSide.Attack, eBattleSide.Defense])
        {
            for (var i = 0; i < Skills.Length; i++)
            {
                // Small blows would be rounded, and a small change of a factor with them.
                var general = contest.General(side, i % 2 + 1, hp: 200_000 - 20_000 * i, attack: 7000 + 1000 * i, Skills[i]);
                contest.Battle.SetDataByID(general.ID, eAttribute.Camp, i + 1);
                contest.Battle.SetRoleDamageType(general.ID, (int)DamageTypes[i]);
                general.AttackSpeed = 1.2f;
                foreach (var (attribute, value) in Strengths)
                    contest.Battle.SetDataByID(general.ID, attribute, value);
            }

            contest.Battle.AddArtifactSkill(14, (int)side, 7000);
        }

        contest.Begin(1800);
        contest.Battle.SetAutoFight(true);

        // Of every frame: in the last one, much of what has happened leaves no trace.
        var hash = new StateHash();
        contest.StepUntil(() =>
        {
            hash.Add(contest.Datas.GetStateHash());
            return contest.Datas.Status != BattleStatus.BattleRunning;
        }, 40_000);
        return hash.Value;
    }

    static string Here([CallerFilePath] string path = "") => path;

    [GeneratedRegex(@"^  hash = '(\w+)',", RegexOptions.Multiline)]
    private static partial Regex KnownHash();
}
