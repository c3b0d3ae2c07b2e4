using System.Collections.Frozen;

namespace Brenk;

/// <summary>The kinds of skills in the battle against guests, by the type in their rows.</summary>
public static class SkillKinds
{
    // Those without a range meet whom they meet, however far away.
    static readonly FrozenDictionary<int, Kind> Kinds = new Dictionary<int, Kind>
    {
        { 2, new(true, id => new SkillRangedAttack(id)) },
        { 4, new(true, id => new SkillBuff(id)) },
        { 5, new(false, id => new SkillSummon(id)) },
        { 6, new(true, id => new SkillInfectAttack(id)) },
        { 7, new(true, id => new SkillSummonObstacle(id)) },
        { 8, new(true, id => new SkillRepeat(id)) },
        { 9, new(true, id => new SkillDevour(id)) },
        { 10, new(false, id => new SkillSummonGate(id)) },
        { 11, new(true, id => new SkillSummonAlly(id)) },
        { 12, new(true, id => new SkillManyBullet(id)) },
        { 13, new(true, id => new SkillSpawn(id)) },
        { 14, new(true, id => new SkillSacrifice(id)) },
        { 15, new(false, id => new SkillFlyAndSummon(id)) },
        { 16, new(false, id => new SkillSelfDestroy(id)) },
        { 17, new(false, id => new SkillSpawnAffectOnGrid(id)) },
        { 18, new(true, id => new SkillLaser(id)) },
        { 19, new(false, id => new SkillSummonAffect(id)) },
        { 20, new(false, id => new SkillTriggerSummonMonster(id)) },
        { 21, new(true, id => new SkillMultipleBullet(id)) },
        { 22, new(true, id => new SkillScrapeByDirection(id)) },
        { 23, new(true, id => new SkillScrapeHorizontal(id)) },
        { 24, new(true, id => new SkillScrapeByTargetDirection(id)) },
        { 25, new(true, id => new SkillIncludeSkill(id)) },
        { 26, new(true, id => new SkillMultipleAOE(id)) },
        { 27, new(true, id => new SkillScrapeEightDir(id)) },
        { 28, new(false, id => new SkillLifeLink(id)) },
        { 29, new(true, id => new SkillFanSplit(id)) },
        { 30, new(false, id => new SkillCreateAffectAtBirthPoint(id)) },
        { 31, new(true, id => new SkillSpawnAtPos(id)) },
        { 32, new(true, id => new SkillFanScrapeByTargetDirection(id)) },
        { 33, new(true, id => new SkillResurrection(id)) },
        { 34, new(true, id => new SkillMonsterBreathing(id)) },
        { 35, new(true, id => new SkillScrapeByTarget(id)) },
        { 36, new(true, id => new SkillBoomerangScrape(id)) },
        { 37, new(true, id => new SkillSpinningBall(id)) },
        { 38, new(true, id => new SkillScrapeByFaceToDirection(id)) },
    }.ToFrozenDictionary();

    /// <summary>None when there is no such kind.</summary>
    public static PVESkill? Create(int type, int id, float attackRange)
    {
        if (!Kinds.TryGetValue(type, out var kind))
        {
            Logger.LogError($"CfgSkill {id}: there is no kind of skill {type}.");
            return null;
        }

        var skill = kind.Make(id);
        if (kind.HasRange)
            skill.AttackRange = attackRange;
        return skill;
    }

    sealed record Kind(bool HasRange, Func<int, PVESkill> Make);
}
