/*
 * Builds a whole contest out of one number: the rows of the configuration tables, the generals of
 * both sides with their skills, and the casters beside the field. The number seeds one dice
 * object, and Begin, the row makers and Cast draw from it in turn, so the same number with the
 * same calls rolls the same contest. A roll that is added, removed or moved changes what is rolled
 * after it. Begin comes first and hands back the contest, on which Cast can then be called. Rows
 * name one another by id, so the bounds of the rolls must agree with the row counts given to the
 * tables.
 */
using System.Text.Json;

namespace Brenk.Tests;

/// <summary>Anybody with anything against anybody: skills and buffs of all kinds with any numbers, all of it from one number.</summary>
sealed class AnyContest(int number)
{
    const int Skills = 80;
    const int Buffs = 60;
    const int Rows = 6;
    const int Stations = 6;

    /// <summary>
    /// Reads the constants by reflection. IsLiteral leaves out fields that are not constants, and
    /// the cast unboxes, so a constant of another type than int would throw here.
    /// </summary>
    static readonly int[] Attributes = [.. typeof(eAttribute).GetFields().Where(field => field.IsLiteral).Select(field => (int)field.GetRawConstantValue()!)];
    static readonly int[] Counts = [.. Enum.GetValues<eAttackCountTrigger>().Select(kind => (int)kind)];
    /// <summary>
    /// Repeated entries are weights: 0, 1, 7 and 8 stand here twice among fourteen and so come up
    /// in one skill of seven, the others in one of fourteen.
    /// </summary>
    static readonly int[] Moments = [0, 0, 1, 1, 2, 3, 4, 7, 7, 8, 8, 9, 10, 1003];

    readonly Random mDice = new(number);

    /// <summary>
    /// Both ends are included; Random.Next leaves out its upper end, hence the 1.
    /// </summary>
    int Roll(int from, int to) => mDice.Next(from, to + 1);
    /// <summary>
    /// Goes in steps of a tenth: Part(0, 1) has eleven outcomes, from 0 to 1.0.
    /// </summary>
    float Part(int from, int to) => Roll(from * 10, to * 10) / 10f;
    /// <summary>
    /// The array must not be empty, or the index 0 is already out of range.
    /// </summary>
    T Any<T>(T[] all) => all[mDice.Next(all.Length)];
    int[] Some(int most, int from, int to) => [.. Enumerable.Range(0, Roll(0, most)).Select(_ => Roll(from, to))];
    /// <summary>
    /// Empty more often than the one in three suggests, because Some may also draw a length of 0:
    /// Sometimes(1, 1, 2) holds a number in one case of six.
    /// </summary>
    int[] Sometimes(int most, int from, int to) => Roll(1, 3) == 1 ? Some(most, from, to) : [];

    public SmallContest Begin(List<(int Frame, int Type, string Argument)>? record = null)
    {
        // The numbers 12, 10, 11, 3 and 2 given here as row counts return as upper bounds in the
        // row makers (bullets, targets, conditions, effects, knocks). Change them together, or
        // rows will name ids that do not exist. The last roll is drawn after those of the tables.
        var contest = new SmallContest(Settings(), string.Join('\n',
            Table("CfgSkill", Skills, Skill), Table("CfgBuff", Buffs, Buff), Table("CfgBullet", 12, Bullet), Table("CfgTarget", 10, Target),
            Table("CfgTriggerEffect", Rows, TriggerEffect), Table("CfgBuffAction", Rows, BuffAction), Table("CfgPVPCondition", 11, Condition),
            Table("CfgKnock", 2, _ => new { weight = 1, distance = Part(0, 5), totalTime = Part(0, 1) }),
            Table("CfgBuffRule", 10, id => new { type = id - 1 }), Table("CfgEffect", 3, id => new { res = id, type = Roll(0, 12) })), Roll(0, 9999));
        foreach (var side in (int[])[0, 1])
        {
            // Stations are rolled for each general by itself, so two of one side can get the same
            // one.
            for (var count = Roll(1, 6); count > 0; count--)
                Equip(contest, contest.Battle.AddGenerals(Roll(1, Stations), side, Roll(1, 500), 0, 0, 160, 300, 0, 5000, 5000, Roll(0, 30), Roll(1, 3), Roll(0, 1), Roll(1, 4), 1));
            if (Roll(0, 1) == 1)
                Equip(contest, contest.Battle.AddReserveRole(Roll(1, Stations), side, 300, 0, 0, 0, 0, 0, 4000, 4000, 0, 1, 3, 1, 1, 1, 1));
            if (Roll(0, 1) == 1)
                contest.Battle.AddArtifactSkill(Roll(1, Skills), side, 300);
            if (Roll(0, 1) == 1)
                contest.Battle.AddElfSkill(side, Roll(1, Skills));
        }

        if (Roll(0, 1) == 1)
            contest.Battle.AddGodSkill(Roll(1, Skills));
        foreach (var (frame, type, argument) in record ?? [])
            contest.Battle.AddBattleEvent(frame, type, argument);
        // An empty record still counts as watching; only null means that somebody plays. Recorded
        // events are added before this call.
        contest.Begin(frames: 1800, isWatch: record != null);
        // A watched contest fights by itself whatever its number; a played one does so for even
        // numbers.
        contest.Battle.SetAutoFight(record != null || number % 2 == 0);
        return contest;
    }

    void Equip(SmallContest contest, int id)
    {
        for (var count = Roll(1, 6); count > 0; count--)
            contest.Battle.AddSkill(id, Roll(1, Skills));
    }

    /// <summary>What a restless player does.</summary>
    public void Cast(SmallContest contest)
    {
        // Goes on in one call of 21. A quiet call draws one number and the others draw five, so
        // replaying a contest needs the same calls in the same places.
        if (Roll(0, 20) > 0)
            return;

        contest.Battle.CastHeroActiveSkill(Roll(1, 12));
        contest.Battle.CastArtifactSkill();
        contest.Battle.CastElfSkill(0, Roll(1, Skills), new Vector3(Roll(-20, 20), 0, Roll(-20, 20)));
    }

    static string Settings()
    {
        // Three places to a row and two rows to a side, the sides mirrored in x. Integer division
        // finds the row: place 4 gives 4 / 3 * 8 = 8 and 4 % 3 * 8 - 8 = 0, so [-22, 0, 0] for the
        // attackers and [22, 0, 0] for the defenders.
        var places = Enumerable.Range(0, Stations).SelectMany(place => (KeyValuePair<string, int[]>[])
            [new($"pos_{place}_atk", [-14 - place / 3 * 8, 0, place % 3 * 8 - 8]), new($"pos_{place}_def", [14 + place / 3 * 8, 0, place % 3 * 8 - 8])]);
        return $$"""Other {"PVP_MAP_MAX_X":25,"PVP_MAP_MAX_Y":25,"ENERGY_RECOVER_FRAMES":3,"NoTargetEndHalfPauseDelay":0.2,"MOVE_FORWARD_TIME":0.5,"CLONE_MOVE_FORWARD_TIME":0.5,"PVPEntranceMoveSpeedRateInit":1,"PVPEntranceMoveSpeedRateAdd":0,"PVP_BULLET_MOVE_SEED_FACTOR":1,"PVPEndFrame":3,"PVPDelayCaptureStartSkillEffect":0,"PVPStartSkillEffect":[1],"PVP_IS_HIT_EFFECT":1,"BuffIconDelay":0,"PVP_ATK_SPEED_MIN":0.2,"PVP_ATK_SPEED_MAX":3,"PVP_MOVE_SPEED":[6,6,6,6,6,6],"PVPPosData_SearchRange":[40,40,40,40,40,40],"PVP_POS_DATA":{{JsonSerializer.Serialize(places.ToDictionary())}}}""";
    }

    /// <summary>
    /// Ids run from 1 without a gap, and makeRow is called in their order, which fixes the order of
    /// the rolls. Table("CfgBuffRule", 10, ...) starts with CfgBuffRule {1:{"type":0},2:{"type":1}.
    /// </summary>
    static string Table(string name, int count, Func<int, object> makeRow) =>
        $"{name} {{{string.Join(',', Enumerable.Range(1, count).Select(id => $"{id}:{JsonSerializer.Serialize(makeRow(id))}"))}}}";

    object Skill(int id)
    {
        // Drawn before the row because the type depends on it: passive moments take types from
        // 1000 to 1012, the others from 101 to 118.
        var moment = Any(Moments);
        return new
        {
            type = moment == (int)eSkillTriggerType.Passive ? Roll(1000, 1012) : Roll(101, 118), skillType = Roll(1, 8), skillTriggerType = moment,
            probability = Roll(0, 100), attackRange = Part(5, 40), implementTime = Part(0, 1), waitTime = Part(0, 4), skillstartTime = Part(0, 3),
            buttleId = Roll(1, 12), target = Roll(1, 10), damageType = Roll(1, 3), skillDamage = new[] { Part(0, 3) }, splitDamage = Roll(0, 3),
            crit_rate = 1.5f, pvpNeedEnergy = Roll(1, 5), count = Roll(0, 3), attackInterval = Part(0, 1), consumehp = Part(0, 50), deducthp = Roll(0, 50),
            atkCountType = Any(Counts), atkCountTrigger = Roll(0, 4), atkCountSkill = Roll(1, Skills), probabilitySubSkill = Roll(0, 100),
            cdPoint = Some(9, 1, 12), buffArr = Some(2, 1, Buffs), buffBefore = Sometimes(2, 1, Buffs), killbuffArr = Sometimes(2, 1, Buffs),
            rndBuff = Sometimes(2, 1, Buffs), allyBuff = Sometimes(2, 1, Buffs), allyRadius = 9, bulletList = Some(3, 1, 12), effect = Sometimes(2, 1, 3),
            hitEffect = Sometimes(2, 1, 3), bomb = Sometimes(1, 1, 2) is [var bullet] ? new[] { bullet, Roll(0, 1), Roll(1, 3), 2 } : [],
            formulatype = Any([0, 100, 101]), triggetEffectIDList = Sometimes(2, 1, Rows), passiveSkillGroup = Sometimes(1, 1, Skills), RepeatChance = Roll(0, 50),
            CheckAddBullet = Roll(0, 1), limitOfReleaseTimes = Roll(0, 3), ElfSkillTargetSide = Roll(0, 1),
        };
    }

    /// <summary>
    /// Lists may name the row itself or lead back to it. Numbers in listInt go up to 60 and are
    /// therefore ids of skills as well as of buffs.
    /// </summary>
    object Buff(int id) => new
    {
        type = Any(Attributes), value = Any([-1f, 0.1f, 0.5f, 1, 30, 3000]), mathType = Roll(0, 5), buffType = Roll(0, 4), duration = Part(0, 6), interval = Part(0, 1),
        delay = Part(0, 1), probability = Any([0, 0, 0.5f]), targetSelect = Roll(0, 1), targetType = -1, debuff = Roll(0, 1), debuffHP = Roll(0, 1), overlayType = Roll(1, 10),
        priority = Roll(0, 3), limit = Roll(0, 2), effect = Roll(0, 3), IsFxTakeTurn = Roll(0, 1), listInt = Some(4, 1, Buffs), listFloat = Some(4, 0, 2),
        listActionID = Sometimes(2, 1, Rows), listActionIDExit = Sometimes(2, 1, Rows), listCondID = Sometimes(1, 1, 11), ListTriggerEffect = Sometimes(1, 1, Rows),
    };

    /// <summary>
    /// A bomb names bullet 1 or 2, and these two get none themselves, so bombs cannot leave bombs
    /// without end. For them the roll is skipped too. Both rolls inside spList are drawn whichever
    /// of the three lists is taken.
    /// </summary>
    object Bullet(int id) => new
    {
        moveSpeed = Part(0, 60), bulletType = Any([0, 1, 2, 3, 4, 6, 7]), isAOE = Roll(0, 1), aoeRangeType = Roll(1, 6), aoeRangeWidth = Roll(1, 12), aoeRangeHeight = Roll(0, 12),
        explodeTarget = Roll(1, 10), ejectionTarget = Roll(0, 3), firstHurtRate = Part(0, 2), yOffSet = Roll(0, 6), delayTime = Part(0, 1), knock = Roll(0, 2),
        knockProbability = 50, spreadBuff = new[] { 10, 4, Roll(1, Buffs) }, effect = Sometimes(2, 1, 3), bomb = id > 2 && Roll(0, 3) == 0 ? new[] { Roll(1, 2), Roll(0, 1), Roll(1, 4), 2 } : [],
        spList = Any<float[]>([[], [0, 50, Roll(1, Buffs)], [1, Roll(1, 2), 0.2f, 30, 1, 20, 3]]),
    };

    /// <summary>
    /// The first condition is drawn apart from the rest, so no target is without one; 100 comes up
    /// in three cases of eight.
    /// </summary>
    object Target(int id) => new { num = Roll(0, 3), conTypes = (int[])[Any([100, 100, 100, 101, 130, 129, 109, 110]), .. Some(3, 102, 131)], targetNeedData = new[] { Roll(1, 4) } };

    object TriggerEffect(int id) => new
    {
        triggetEffectType = Roll(3, 15), triggetTimeType = Roll(1, 6), targetID = Roll(1, 10), buffIDList = Some(2, 1, Buffs), increaseDamageRate = Part(0, 1), rebornHPPercent = Part(0, 1),
        FrameDelay = Roll(0, 30), healHPPercent = Part(0, 1), decreaseActiveSkillSeconds = Part(0, 3), listCond = Sometimes(1, 1, 11), attrType = Roll(1, 9), value = Part(0, 1),
        CountLimit = Roll(0, 3), buffDotAttrType = Any(Attributes), buffDotTransferTargetID = Roll(1, 10), buffTransferTargetID = Roll(1, 10), singleUnitTransferBuffCount = Roll(0, 3),
        totalTransferBuffCount = Roll(0, 5), isDeleteBuff = Roll(0, 1), pushDuration = Part(0, 1), pushSpeed = Part(0, 9),
    };

    object BuffAction(int id) => new { actionType = Roll(0, 4), data = Part(0, 5), listRemove = Some(2, 1, Buffs) };
    /// <summary>
    /// With eleven rows, the types 1 to 11 occur once each.
    /// </summary>
    object Condition(int id) => new { type = id, opType = Roll(0, 5), valueList = new[] { Part(0, 3), Part(0, 9) } };
}
