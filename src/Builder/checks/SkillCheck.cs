using System.Text.Json;
using Brenk;

namespace Builder;

/// <summary>The rules of a row of CfgSkill: what holds for all of them, and what a cast cannot do without.</summary>
sealed class SkillCheck(Tables tables, Output into)
{
    const string Target = "target", Bullet = "buttleId";

    static readonly string File = GameTable.FileOf("CfgSkill");

    /// <summary>By night, the bullets of these hit all in their area.</summary>
    static readonly HashSet<eSkill> Exploding =
    [
        eSkill.SkillRangedAttack, eSkill.SkillInfectAttack, eSkill.SkillRepeat, eSkill.SkillManyBullet, eSkill.SkillMultipleBullet, eSkill.SkillIncludeSkill,
        eSkill.SkillMultipleAOE,
    ];

    /// <summary>What a cast may be for besides.</summary>
    static readonly string[] Others =
        ["allyBuff", "buffBefore", "bomb", "changeShape", "triggerEffect", "triggetEffectIDList", "atkCountType", "CheckAddBullet", "timeChangeFactor", "passiveSkillGroup"];

    static readonly HashSet<eSkill> Shooting =
    [
        eSkill.SkillRangedAttack, eSkill.SkillInfectAttack, eSkill.SkillRepeat, eSkill.SkillManyBullet, eSkill.SkillSpawn, eSkill.SkillMultipleBullet, eSkill.SkillScrapeByDirection,
        eSkill.SkillScrapeHorizontal, eSkill.SkillScrapeByTargetDirection, eSkill.SkillIncludeSkill, eSkill.SkillMultipleAOE, eSkill.SkillScrapeEightDir, eSkill.SkillFanSplit,
        eSkill.SkillSpawnAtPos, eSkill.SkillFanScrapeByTargetDirection, eSkill.SkillScrapeByTarget, eSkill.SkillBoomerangScrape, eSkill.SkillSpinningBall, eSkill.SkillScrapeByFaceToDirection,

        eSkill.PVPSkillHeal, eSkill.PVPSkillMissileAttack, eSkill.PVPSkillMultipleAttack, eSkill.PVPSkillMissileAttackFixBulletCount, eSkill.PVPSkillSpecialAttack,
        eSkill.PVPSkillAttackFixBulletCount, eSkill.PVPSkillScrapeBullet,
    ];

    static readonly HashSet<eSkill> Choosing =
    [
        eSkill.SkillDevour, eSkill.SkillSacrifice, eSkill.SkillManyBullet, eSkill.SkillScrapeByTargetDirection, eSkill.SkillFanScrapeByTargetDirection, eSkill.SkillScrapeByTarget,

        eSkill.PVPSkillHeal, eSkill.PVPSkillSetHp, eSkill.PVPSkillMissileAttack, eSkill.PVPSkillMultipleAttack, eSkill.PVPSkillMissileAttackFixBulletCount, eSkill.PVPSkillAngel,
        eSkill.PVPSkillSpecialAttack, eSkill.PVPSkillAttackFixBulletCount, eSkill.PVPSkillScrapeBullet,
    ];

    /// <summary>These choose only where the player does not.</summary>
    static readonly HashSet<eSkill> ChoosingUnaimed =
    [
        eSkill.SkillRangedAttack, eSkill.SkillBuff, eSkill.SkillInfectAttack, eSkill.SkillRepeat, eSkill.SkillLaser, eSkill.SkillMultipleBullet, eSkill.SkillIncludeSkill,
        eSkill.SkillResurrection, eSkill.SkillMonsterBreathing, eSkill.SkillBoomerangScrape,
    ];

    public void All()
    {
        foreach (var (id, row) in tables.Rows("CfgSkill"))
        {
            Row(id, row);
            foreach (var bullet in Exploding.Contains((eSkill)(int)Tables.Number(row, "type")) ? BulletsOf(row) : [])
                Area(bullet);
        }
    }

    void Row(string id, JsonElement row)
    {
        var (type, probability) = ((int)Tables.Number(row, "type"), Tables.Number(row, "probability"));
        if (type > 0 && type != PVPSkillKinds.Usual && !Enum.IsDefined((eSkill)type))
            into.Problem(File, id, $"type: there is no kind of skill {type}, see eSkill");
        if (!Enum.IsDefined((eCastType)(int)Tables.Number(row, "castType")))
            into.Problem(File, id, $"castType: there is no way of aiming {Tables.Number(row, "castType")}, see eCastType");
        if (probability > 100)
            into.Problem(File, id, $"probability: {probability} of a hundred is more than always");
        if (Tables.Number(row, "count") > SkillBase.MostAtOnce && type != (int)eSkill.PassiveGetAttack)      // there it says how often it works
            into.Problem(File, id, $"count: nobody shoots {Tables.Number(row, "count")} times, {SkillBase.MostAtOnce} is the most");
        if (Tables.Number(row, "skillTriggerType") == (int)eSkillTriggerType.ProbabilitySkill && probability is > 50 and < 100)
            into.Remark($"{File}: {id}: above 50, a higher probability makes the skill come less often: the usual attack takes its turns back");
        if (Tables.Number(row, "waitTime") < 0)
            into.Problem(File, id, "waitTime: no time and no price is below 0");
        if (row.TryGetProperty("triggerEffect", out var all) && all.ValueKind == JsonValueKind.Array && all.EnumerateArray().Any(one => one.ValueKind != JsonValueKind.Array))
            into.Problem(File, id, "triggerEffect: each stands in a list of its own, [[1, 3]]");
    }

    void Area(int id)
    {
        const int IsArea = 1;

        if (tables.Row("CfgBullet", id) is { ValueKind: JsonValueKind.Object } bullet && Tables.Number(bullet, "isAOE") == IsArea && Tables.Number(bullet, "aoeRangeType") == 0 &&
            tables.Row("CfgTarget", (int)Tables.Number(bullet, "explodeTarget")) is { ValueKind: JsonValueKind.Object } whom &&
            Tables.Listed(whom, "conTypes").Contains((int)eTargetConType.eConAttackRange))
            into.Problem(GameTable.FileOf("CfgBullet"), $"{id}", "aoeRangeType: without one, its area reaches nobody, see eRangeType");
    }

    public static IEnumerable<int> BulletsOf(JsonElement row) => Tables.Numbers(row, Bullet).Concat(Tables.Numbers(row, "bulletList"));

    public static bool IsTrick(JsonElement row) => Tables.Number(row, "skillTriggerType") == (int)eSkillTriggerType.Active;

    /// <summary>The fields without which it would do nothing on the night watch.</summary>
    public static string[] NeedsByNight(JsonElement row)
    {
        var kind = (eSkill)(int)Tables.Number(row, "type");
        var isAimed = IsTrick(row) && Tables.Number(row, "castType") != (int)eCastType.ReselectTarget;
        return Needs(row, Shooting.Contains(kind), Choosing.Contains(kind) || !isAimed && ChoosingUnaimed.Contains(kind));
    }

    /// <summary>The same for the contest, where all that is no kind of its own attacks in the usual way.</summary>
    public static string[] NeedsInContest(JsonElement row)
    {
        var type = (int)Tables.Number(row, "type");
        var hasBullets = type == (int)eSkill.PVPSkillMultipleAttack && Tables.Has(row, "bulletList");
        return Needs(row, type <= PVPSkillKinds.Usual || Shooting.Contains((eSkill)type) && !hasBullets, type <= PVPSkillKinds.Usual || Choosing.Contains((eSkill)type));
    }

    static string[] Needs(JsonElement row, bool isShooting, bool isChoosing) =>
        Others.Any(field => Tables.Has(row, field)) ? [] : [.. isShooting ? [Bullet] : Array.Empty<string>(), .. isChoosing ? [Target] : Array.Empty<string>()];
}
