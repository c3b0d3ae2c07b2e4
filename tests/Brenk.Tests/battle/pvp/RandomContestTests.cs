using System.Reflection;
using System.Text;
using System.Text.RegularExpressions;

namespace Brenk.Tests;

/// <summary>
/// Anybody against anybody: generals, clones, reserves, elves, gods and artifacts with every kind of skill and buff that there is,
/// by rows that nobody would write. Each battle ends, and comes the same again from its record.
/// </summary>
public sealed class RandomContestTests
{
    const int Buff = 1000, Target = 2000, Bullet = 3000, Skill = 4000, Effect = 5000;
    const int Bullets = 40, Skills = 400, Effects = 60;
    const int Seconds = 25;

    static readonly int[] Attributes = [.. typeof(eAttribute).GetFields(BindingFlags.Public | BindingFlags.Static).Where(field => field.IsLiteral).Select(field => (int)field.GetRawConstantValue()!).Where(id => id > 0)];
    static readonly int[] SkillTypes = [.. Enumerable.Range(101, 18), .. Enumerable.Range(1000, 13)];
    static readonly eTriggerType[] Triggers = Enum.GetValues<eTriggerType>();
    static readonly eSkillTriggerType[] Moments = Enum.GetValues<eSkillTriggerType>();
    static readonly string Tables = MakeTables(new Rng(7));

    /// <summary>What a battle was like at every hundredth frame, and what was cast in it.</summary>
    sealed record Course(List<long> Hashes, List<(int, int, string)> Casts, eBattleResult Result);

    [Fact]
    public void FiftyEndAndComeAgain() => PlayAll(1, 50);

    [Fact(Explicit = true)]
    public void AThousandEndAndComeAgain() => PlayAll(51, 1000);

    static void PlayAll(int first, int count)
    {
        var faults = new List<string>();
        for (var seed = first; seed < first + count; seed++)
        {
            try
            {
                var played = Play(seed, null);
                var again = Play(seed, played.Casts);
                var same = played.Hashes.Zip(again.Hashes).TakeWhile(pair => pair.First == pair.Second).Count();
                if (same < Math.Max(played.Hashes.Count, again.Hashes.Count) || played.Result != again.Result)
                    faults.Add($"Contest {seed} comes differently from its record, after frame {(same - 1) * 100}.");
            }
            catch (Exception e)
            {
                faults.Add($"Contest {seed}: {e.Message}");
            }
        }

        Assert.True(faults.Count == 0, string.Join('\n', faults));
    }

    static Course Play(int seed, List<(int Frame, int Type, string Argument)>? record)
    {
        var hashes = new List<long>();
        using var contest = new SmallContest(seed % 2 == 0 ? AddSlips(new Rng(seed)) : Tables, seed);
        LineUp(contest, new Rng(seed));
        foreach (var (frame, type, argument) in record ?? [])
            contest.Battle.AddBattleEvent(frame, type, argument);
        contest.Begin(Seconds * 30, isWatch: record != null);
        PVPController.HashNoted = (_, hash) => hashes.Add(hash);
        try
        {
            if (record != null)
                contest.Battle.Skip();
            else
                PlayAround(contest, new Rng(-seed));
            var result = contest.End();
            return new Course(hashes, [.. contest.Datas.Record.DictEvent.SelectMany(frame => frame.Value.Select(unit => (frame.Key, unit.Type, unit.Argument)))], result);
        }
        finally
        {
            PVPController.HashNoted = null;
        }
    }

    /// <summary>A player who presses whatever there is, and lets others play for him in between.</summary>
    static void PlayAround(SmallContest contest, Rng rng)
    {
        while (contest.Datas.Status == BattleStatus.BattleRunning)
        {
            contest.Step();
            if (rng.Int(0, 20) > 0)
                continue;

            contest.Battle.CastHeroActiveSkill(rng.Int(1, 12));
            contest.Battle.CastArtifactSkill();
            contest.Battle.CastElfSkill(0, Skill + rng.Int(0, Skills), new Vector3(rng.Int(-20, 20), 0, rng.Int(-10, 10)));
            contest.Battle.SetAutoFight(rng.Int(0, 2) == 0);
        }
    }

    static void LineUp(SmallContest contest, Rng rng)
    {
        var battle = contest.Battle;
        for (var side = 0; side < 2; side++)
        {
            for (var i = rng.Int(1, 7); i > 0; i--)
            {
                var kind = rng.Int(0, 8) == 0 ? ePVPEntityType.Clone : rng.Int(0, 8) == 0 ? ePVPEntityType.Boss : ePVPEntityType.Role;
                AddSkills(battle.AddGenerals(i, side, rng.Int(1, 500), 0, 0, 100, 100, 0, rng.Int(1, 9000), 9000, rng.Int(0, 60), rng.Int(1, 4), (int)kind, rng.Int(1, 5), 1));
            }

            for (var i = rng.Int(0, 3); i > 0; i--)
                AddSkills(battle.AddReserveRole(i, side, 300, 0, 0, 100, 100, 0, 5000, 5000, 0, 1, 0, 1, 1, 0, 0));
            if (rng.Int(0, 2) == 0)
                battle.AddArtifactSkill(Any(), side, 300);
            if (rng.Int(0, 2) == 0)
                battle.AddElfSkill(side, Any());
        }

        if (rng.Int(0, 2) == 0)
            battle.AddGodSkill(Any());

        int Any() => Skill + rng.Int(0, Skills);

        void AddSkills(int id)
        {
            battle.SetDataByID(id, eAttribute.CritK1, 1700);
            battle.SetDataByID(id, eAttribute.DodgeK2, 1840);
            battle.AddSkill(id, Skill);
            for (var i = rng.Int(1, 6); i > 0; i--)
                battle.AddSkill(id, Any());
        }
    }

    /// <summary>Here and there, a number of a skill, a bullet or a buff is one that nobody can have meant.</summary>
    static string AddSlips(Rng rng)
    {
        string[] slips = ["0", "-1", "100000", "2147483647", "-2147483648"];
        return Regex.Replace(Tables, "^Cfg(Skill|Bullet|Buff) .*$", table =>
            Regex.Replace(table.Value, @"(?<=[:\[,])-?[\d.]+(?=[,\]}])", number => rng.Int(0, 8) == 0 ? slips[rng.Int(0, slips.Length)] : number.Value), RegexOptions.Multiline);
    }

    static string MakeTables(Rng rng)
    {
        var text = new StringBuilder();
        Table("CfgBuff", Buff, Attributes.Length, i => $$"""
            "type":{{Attributes[i]}},"mathType":{{rng.Int(0, 5)}},"value":{{Any(1, 5, 20, -10, 0.5f)}},"duration":{{Any(0.5f, 2, 5)}},"interval":{{Any(0, 0.5f, 1)}},"buffType":{{rng.Int(0, 6)}},
            "targetSelect":{{rng.Int(0, 2)}},"targetType":-1,"probability":{{Any(0, 0, 0.5f)}},"limit":{{rng.Int(0, 3)}},"debuff":{{rng.Int(0, 2)}},
            "listInt":[{{Buff + rng.Int(0, Attributes.Length)}},{{rng.Int(0, 5)}},{{rng.Int(0, 5)}}],"listFloat":[0.5,0.2,1],"ListTriggerEffect":[{{Effect + rng.Int(0, Effects)}}],
            "effect":{{rng.Int(0, 14)}},"IsFxTakeTurn":{{rng.Int(0, 2)}},"listActionID":[{{rng.Int(0, 5)}}],"listActionIDExit":[{{rng.Int(0, 5)}}],"listCondID":[{{rng.Int(1, 12)}}]
            """);
        Table("CfgTarget", Target, 96, i => $"\"num\":{rng.Int(0, 4)},\"conTypes\":[{rng.Int(100, 102)},{100 + i % 32}]");
        Table("CfgBullet", Bullet, Bullets, i => $$"""
            "moveSpeed":{{rng.Int(5, 90)}},"point":1,"res":1,"bulletType":{{Any(1, 1, 2, 3, 4, 6, 7)}},"isAOE":{{rng.Int(0, 4)}},"aoeRangeType":{{rng.Int(0, 4)}},"aoeRangeWidth":{{rng.Int(1, 9)}},"aoeRangeHeight":{{rng.Int(1, 9)}},
            "explodeTarget":{{SomeTarget()}},"bounceTaget":{{SomeTarget()}},"ejectionTarget":{{rng.Int(0, 4)}},"spList":[{{rng.Int(0, 4)}},{{Buff + rng.Int(0, Attributes.Length)}},1,20,1,30,5],"bomb":[{{Bullet + rng.Int(0, Bullets)}},0,3,2],
            "firstHurtRate":{{Any(0.5f, 1, 2)}},"yOffSet":{{rng.Int(0, 7)}},"spreadBuff":[9,4,{{Buff + rng.Int(0, Attributes.Length)}}],"effect":[{{rng.Int(1, 14)}}]
            """);
        Table("CfgTriggerEffect", Effect, Effects, i => $$"""
            "triggetEffectType":{{(int)Triggers[i % Triggers.Length]}},"triggetTimeType":{{rng.Int(0, 12)}},"targetID":{{SomeTarget()}},"buffIDList":[{{Buff + rng.Int(0, Attributes.Length)}}],"rebornHPPercent":0.5,"healHPPercent":0.1,"FrameDelay":{{rng.Int(0, 9)}},
            "decreaseActiveSkillSeconds":1,"attrType":PhysicalAttack,"value":0.5,"CountLimit":{{rng.Int(0, 3)}},"singleUnitTransferBuffCount":1,"totalTransferBuffCount":2,"pushDuration":0.5,"pushSpeed":1
            """);
        Table("CfgBuffRule", 0, 1, i => "");
        Table("CfgBuffAction", 0, 5, i => $"\"actionType\":{i},\"data\":{rng.Int(0, 5)},\"listRemove\":[{Attributes[rng.Int(0, Attributes.Length)]}]");
        Table("CfgPVPCondition", 1, 11, i => $"\"type\":{i + 1},\"opType\":{rng.Int(0, 6)},\"valueList\":[{Any(0.5f, 1, 3)},{Any(1, 50)}]");
        Table("CfgEffect", 1, 13, i => $"\"res\":{i},\"type\":{i},\"point\":{rng.Int(0, 5)},\"dirSide\":{rng.Int(0, 5)}");
        Table("CfgKnock", 1, 3, i => "\"weight\":1,\"distance\":3,\"totalTime\":0.4");

        // The first one is a plain blow, so that every battle gets on.
        Table("CfgSkill", Skill, Skills, i => i == 0 ? $"\"type\":101,\"probability\":100,\"attackRange\":8,\"implementTime\":0.5,\"waitTime\":0.5,\"buttleId\":{Bullet},\"target\":{Target},\"damageType\":1,\"skillDamage\":[1]" : $$"""
            "type":{{SkillTypes[i % SkillTypes.Length]}},"skillType":{{rng.Int(0, 10)}},"skillTriggerType":{{(int)Moments[rng.Int(0, Moments.Length)]}},"probability":{{Any(20, 50, 100)}},"pvpNeedEnergy":{{rng.Int(1, 5)}},
            "attackRange":{{rng.Int(3, 40)}},"implementTime":{{Any(0.1f, 0.5f, 1)}},"waitTime":{{Any(2, 5, 9)}},"buttleId":{{Bullet + rng.Int(0, Bullets)}},"target":{{SomeTarget()}},"damageType":{{rng.Int(1, 4)}},
            "skillDamage":[{{Any(0.5f, 1, 2)}}],"splitDamage":{{rng.Int(1, 4)}},"count":{{rng.Int(0, 5)}},"attackInterval":0.1,"atkCountType":{{Any(0, rng.Int(1, 16), rng.Int(100, 140))}},"atkCountTrigger":{{rng.Int(1, 5)}},
            "atkCountSkill":{{Skill + rng.Int(0, Skills)}},"probabilitySubSkill":50,"formulatype":{{Any(0, 0, 100, 101)}},"cdPoint":[{{rng.Int(1, 90)}},{{Skill + rng.Int(0, Skills)}},5,0,0,0],"consumehp":{{rng.Int(0, 20)}},
            "buffArr":[{{Buff + i % Attributes.Length}}],"buffBefore":[{{Buff + rng.Int(0, Attributes.Length)}}],"triggetEffectIDList":[{{Effect + i % Effects}}],"knock":1,
            "effect":[{{rng.Int(1, 14)}}],"hitEffect":[{{rng.Int(1, 14)}}],"allyBuff":[{{Buff + rng.Int(0, Attributes.Length)}}],"allyRadius":{{rng.Int(0, 9)}},"rndBuff":[{{Buff + rng.Int(0, Attributes.Length)}}],"CheckAddBullet":{{rng.Int(0, 2)}}
            """);
        return text.ToString();

        int SomeTarget() => Target + rng.Int(0, 96);
        string Any(params ReadOnlySpan<float> values) => values[rng.Int(0, values.Length)].ToString(System.Globalization.CultureInfo.InvariantCulture);

        void Table(string name, int first, int count, Func<int, string> row)
        {
            text.Append(name).Append(" {");
            for (var i = 0; i < count; i++)
                text.Append(i == 0 ? "" : ",").Append(first + i).Append(":{").Append(row(i).ReplaceLineEndings("")).Append('}');
            text.Append("}\n");
        }
    }
}
