using System.Text.Json;
using Brenk;

namespace Builder;

/// <summary>What a cast cannot do without, by the kind of its skill: a row that chooses whom it meets, a bullet that gets there.</summary>
static class SkillNeeds
{
    const string Target = "target", Bullet = "buttleId";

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

    /// <summary>The fields without which it would do nothing on the night watch.</summary>
    public static string[] ByNight(JsonElement row)
    {
        var kind = (eSkill)(int)TableCheck.Number(row, "type");
        var isAimed = TableCheck.IsTrick(row) && TableCheck.Number(row, "castType") != (int)eCastType.ReselectTarget;
        return Of(row, Shooting.Contains(kind), Choosing.Contains(kind) || !isAimed && ChoosingUnaimed.Contains(kind));
    }

    /// <summary>The same for the contest, where all that is no kind of its own attacks in the usual way.</summary>
    public static string[] InContest(JsonElement row)
    {
        var type = (int)TableCheck.Number(row, "type");
        var hasBullets = type == (int)eSkill.PVPSkillMultipleAttack && TableCheck.Has(row, "bulletList");
        return Of(row, type <= PVPSkillKinds.Usual || Shooting.Contains((eSkill)type) && !hasBullets, type <= PVPSkillKinds.Usual || Choosing.Contains((eSkill)type));
    }

    static string[] Of(JsonElement row, bool isShooting, bool isChoosing) =>
        Others.Any(field => TableCheck.Has(row, field)) ? [] : [.. isShooting ? [Bullet] : Array.Empty<string>(), .. isChoosing ? [Target] : Array.Empty<string>()];
}
