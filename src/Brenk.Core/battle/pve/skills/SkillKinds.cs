/*
 * Ties the type number in a skill's row to what has to be known about that kind: how to make one,
 * what its row needs, whether distance counts, whether it looks for nobody and which table it
 * calls from. It all stands in one frozen table that is built once, and every method here answers
 * by looking into it. A number without an entry never throws: the questions answer false, None or
 * null. SkillMgr.GetSkill comes through Create and calls Init on the result afterwards, so what
 * Create returns has not yet been given the times of its row.
 */
using System.Collections.Frozen;
using static Brenk.SkillNeeds;

namespace Brenk;

/// <summary>The kinds of skills in the battle against guests, by the type in their rows.</summary>
public static class SkillKinds
{
    // Those without a range meet whom they meet, however far away.
    static readonly FrozenDictionary<eSkill, Kind> Kinds = new Dictionary<eSkill, Kind>
    {
        { eSkill.SkillRangedAttack, new(true, id => new SkillRangedAttack(id), TargetUnlessAimed | Bullet | Area) },
        { eSkill.SkillBuff, new(true, id => new SkillBuff(id), TargetUnlessAimed) },
        { eSkill.SkillSummon, new(false, id => new SkillSummon(id), Summon, Calls: "CfgSummon") },
        { eSkill.SkillInfectAttack, new(true, id => new SkillInfectAttack(id), TargetUnlessAimed | Bullet | Area) },
        { eSkill.SkillSummonObstacle, new(true, id => new SkillSummonObstacle(id), Speed, LooksForNobody: true) },
        { eSkill.SkillRepeat, new(true, id => new SkillRepeat(id), TargetUnlessAimed | Bullet | Area) },
        { eSkill.SkillDevour, new(true, id => new SkillDevour(id), Target) },
        { eSkill.SkillSummonGate, new(false, id => new SkillSummonGate(id)) },
        { eSkill.SkillSummonAlly, new(true, id => new SkillSummonAlly(id), Speed, Calls: "CfgSummonAlly") },
        { eSkill.SkillManyBullet, new(true, id => new SkillManyBullet(id), Target | Bullet | Area) },
        { eSkill.SkillSpawn, new(true, id => new SkillSpawn(id), Bullet, LooksForNobody: true) },
        { eSkill.SkillSacrifice, new(true, id => new SkillSacrifice(id), Target) },
        { eSkill.SkillFlyAndSummon, new(false, id => new SkillFlyAndSummon(id), Calls: "CfgSummon") },
        { eSkill.SkillSelfDestroy, new(false, id => new SkillSelfDestroy(id), Calls: "CfgSummon") },
        { eSkill.SkillSpawnAffectOnGrid, new(false, id => new SkillSpawnAffectOnGrid(id)) },
        { eSkill.SkillLaser, new(true, id => new SkillLaser(id), TargetUnlessAimed) },
        { eSkill.SkillSummonAffect, new(false, id => new SkillSummonAffect(id), Calls: "CfgSummonAffect") },
        { eSkill.SkillTriggerSummonMonster, new(false, id => new SkillTriggerSummonMonster(id), Summon, Calls: "CfgBossSummonMonster") },
        { eSkill.SkillMultipleBullet, new(true, id => new SkillMultipleBullet(id), TargetUnlessAimed | Bullet | Area) },
        { eSkill.SkillScrapeByDirection, new(true, id => new SkillScrapeByDirection(id), Bullet, LooksForNobody: true) },
        { eSkill.SkillScrapeHorizontal, new(true, id => new SkillScrapeHorizontal(id), Bullet, LooksForNobody: true) },
        { eSkill.SkillScrapeByTargetDirection, new(true, id => new SkillScrapeByTargetDirection(id), Target | Bullet) },
        { eSkill.SkillIncludeSkill, new(true, id => new SkillIncludeSkill(id), TargetUnlessAimed | Bullet | Area) },
        { eSkill.SkillMultipleAOE, new(true, id => new SkillMultipleAOE(id), Bullet | Area, LooksForNobody: true) },
        { eSkill.SkillScrapeEightDir, new(true, id => new SkillScrapeEightDir(id), Bullet, LooksForNobody: true) },
        { eSkill.SkillLifeLink, new(false, id => new SkillLifeLink(id)) },
        { eSkill.SkillFanSplit, new(true, id => new SkillFanSplit(id), Bullet, LooksForNobody: true) },
        { eSkill.SkillCreateAffectAtBirthPoint, new(false, id => new SkillCreateAffectAtBirthPoint(id)) },
        { eSkill.SkillSpawnAtPos, new(true, id => new SkillSpawnAtPos(id), Bullet, LooksForNobody: true) },
        { eSkill.SkillFanScrapeByTargetDirection, new(true, id => new SkillFanScrapeByTargetDirection(id), Target | Bullet) },
        { eSkill.SkillResurrection, new(true, id => new SkillResurrection(id), TargetUnlessAimed) },
        { eSkill.SkillMonsterBreathing, new(true, id => new SkillMonsterBreathing(id), TargetUnlessAimed) },
        { eSkill.SkillScrapeByTarget, new(true, id => new SkillScrapeByTarget(id), Target | Bullet) },
        { eSkill.SkillBoomerangScrape, new(true, id => new SkillBoomerangScrape(id), TargetUnlessAimed | Bullet) },
        { eSkill.SkillSpinningBall, new(true, id => new SkillSpinningBall(id), Bullet, LooksForNobody: true) },
        { eSkill.SkillScrapeByFaceToDirection, new(true, id => new SkillScrapeByFaceToDirection(id), Bullet, LooksForNobody: true) },
    }.ToFrozenDictionary();

    /// <summary>
    /// Any number may be asked about, since casting an int to an enum does not check that the enum
    /// has such a value; an unknown one is simply not found.
    /// </summary>
    public static bool IsKind(int type) => Kinds.ContainsKey((eSkill)type);

    /// <summary>Towers and ends wait for somebody to turn to before they attack. Such a skill would be silent there for good.</summary>
    public static bool LooksForNobody(int type) => Kinds.TryGetValue((eSkill)type, out var kind) && kind.LooksForNobody;

    /// <summary>Whether it matters for this kind how far away somebody is.</summary>
    public static bool HasRange(int type) => Kinds.TryGetValue((eSkill)type, out var kind) && kind.HasRange;

    /// <summary>
    /// None has two meanings here: a kind without needs, such as SkillSummonGate, or no such kind
    /// at all. Ask IsKind where the difference matters.
    /// </summary>
    public static SkillNeeds Needs(int type) => Kinds.TryGetValue((eSkill)type, out var kind) ? kind.Needs : None;

    /// <summary>The table that its summonId names a row of: whom or what it calls. Null for those that call nobody.</summary>
    public static string? Calls(int type) => Kinds.TryGetValue((eSkill)type, out var kind) ? kind.Calls : null;

    /// <summary>Null when there is no such kind.</summary>
    public static PVESkill? Create(int type, int id, float attackRange)
    {
        // The type comes from a row, so it may name no kind. Then there is nothing to make, and
        // GetSkill passes the null on to its caller.
        if (!Kinds.TryGetValue((eSkill)type, out var kind))
        {
            // The message names both the row and its type, because the null that follows tells the
            // caller neither.
            Logger.LogErrorOnce($"CfgSkill {id}: there is no kind of skill {type}.");
            return null;
        }

        // Make is a factory and not a finished skill, so each call gives a new object with
        // targets, bullets and times of its own.
        var skill = kind.Make(id);
        if (kind.HasRange)
            skill.AttackRange = attackRange;
        // For a kind without a range the attackRange argument is dropped here without a message.
        // For the others it is the row's range already multiplied by GetSkill's rangeRate: a row
        // with 4 and a rate of 1.5 arrives as 6.
        return skill;
    }

    /// <summary>
    /// Only reports and changes nothing: the skill can still be made and handed out. It needs the
    /// trigger from outside because the same kind may be fine under another one, where nobody has
    /// to be found first.
    /// </summary>
    public static void CheckAim(int id, eSkillTriggerType trigger)
    {
        // All three conditions must hold: one of these triggers, an existing row, and a kind that
        // looks for nobody. A SkillSpawn row as NormalSkill is reported, the same row as DieSkill
        // is not. A missing row or an unknown type passes silently here; Create logs the unknown
        // type.
        if (trigger is eSkillTriggerType.NormalSkill or eSkillTriggerType.ProbabilitySkill or eSkillTriggerType.EndPointSingleUse &&
            ConfigMgr.GetSkillConfig().GetItem(id) is { } row && LooksForNobody(row.type))
            Logger.LogError($"CfgSkill {id} is never cast: type {row.type} looks for nobody, and towers and ends attack only whom they have found.");
    }

    /// <summary>
    /// One entry of the table. What an entry leaves out takes the default, so SkillSummonGate,
    /// which gives only the first two, needs nothing, is not reported by CheckAim and calls nobody.
    /// A new kind that never looks for a target has to set LooksForNobody itself, since nothing
    /// derives it from Needs.
    /// </summary>
    sealed record Kind(bool HasRange, Func<int, PVESkill> Make, SkillNeeds Needs = None, bool LooksForNobody = false, string? Calls = null);
}
