/*
 * Turns a skill id into a new skill object and tells what a type of skill needs. Create reads the
 * type from the row of the id and asks its own table first, then PassiveKinds, and falls back to
 * PVPSkillAttack. Needs reads the same table, so a kind's maker and its needs stand in one entry.
 * PVPSkillMgr calls Create and then Init, so a skill from here is not yet ready to cast.
 */
using System.Collections.Frozen;
using static Brenk.SkillNeeds;

namespace Brenk;

/// <summary>The kinds of skills in the contest, by the type in their rows. Passive ones have a table of their own.</summary>
public static class PVPSkillKinds
{
    /// <summary>Up to here, types are those of guests and towers; in the contest, all of them attack in the usual way.</summary>
    public const int Usual = 101;

    /// <summary>
    /// An entry without needs gets None, from the default in Kind. Each call of a maker gives a new
    /// object, so no two owners share the state of a skill.
    /// </summary>
    static readonly FrozenDictionary<eSkill, Kind> Kinds = new Dictionary<eSkill, Kind>
    {
        { eSkill.PVPSkillHeal, new(id => new PVPSkillHeal(id), Target | Bullet) },
        { eSkill.PVPSkillSelfmutilation, new(id => new PVPSkillSelfmutilation(id)) },
        { eSkill.PVPDieSkillSelfExplode, new(id => new PVPDieSkillSelfExplode(id)) },
        { eSkill.PVPSkillSetHp, new(id => new PVPSkillSetHp(id), Target) },
        { eSkill.PVPSkillMissileAttack, new(id => new PVPSkillMissileAttack(id), Target | Bullet) },
        { eSkill.PVPSkillMultipleAttack, new(id => new PVPSkillMultipleAttack(id), Target | Bullets) },
        { eSkill.PVPDieSkillReborn, new(id => new PVPDieSkillReborn(id)) },
        { eSkill.PVPSkillMissileAttackFixBulletCount, new(id => new PVPSkillMissileAttackFixBulletCount(id), Target | Bullet) },
        { eSkill.PVPSkillAngel, new(id => new PVPSkillAngel(id), Target) },
        { eSkill.PVPSkillSpecialAttack, new(id => new PVPSkillSpecialAttack(id), Target | Bullet) },
        { eSkill.PVPSkillSetHpTriggers, new(id => new PVPSkillSetHpTriggers(id)) },
        { eSkill.PVPSkillAttackFixBulletCount, new(id => new PVPSkillAttackFixBulletCount(id), Target | Bullet) },
        { eSkill.PVPSkillScrapeBullet, new(id => new PVPSkillScrapeBullet(id), Target | Bullet) },
        { eSkill.PVPSkillCloneSelf, new(id => new PVPSkillCloneSelf(id)) },
        { eSkill.PVPSkillCreateOrThrowBullet, new(id => new PVPSkillCreateOrThrowBullet(id)) },
        { eSkill.PVPSkillAOEBulletByBulletCollection, new(id => new PVPSkillAOEBulletByBulletCollection(id)) },
        { eSkill.PVPDieSkillRebornWithClear, new(id => new PVPDieSkillRebornWithClear(id)) },
    }.ToFrozenDictionary();

    /// <summary>
    /// The table wins over the limit. Outside it, type 101 gives Target | Bullet and type 102 gives
    /// None. PassiveKinds is not asked here.
    /// </summary>
    public static SkillNeeds Needs(int type) => Kinds.TryGetValue((eSkill)type, out var kind) ? kind.Needs : type <= Usual ? Target | Bullet : None;

    /// <summary>One of no known kind attacks, too.</summary>
    public static PVPSkillBase Create(int id)
    {
        // An id without a row counts as type 0. That is not above Usual, so such an id is not
        // logged below.
        var type = ConfigMgr.GetSkillConfig().GetItem(id)?.type ?? 0;
        if (Kinds.TryGetValue((eSkill)type, out var kind))
            return kind.Make(id);

        if (PassiveKinds.Create(type, id) is { } passive)
            return passive;

        // Types up to 101 attack in the usual way by design, so only a higher one is worth an
        // error.
        if (type > Usual)
            Logger.LogErrorOnce($"CfgSkill {id}: there is no kind of skill {type} in the contest.");
        return new PVPSkillAttack(id);
    }

    sealed record Kind(Func<int, PVPSkillBase> Make, SkillNeeds Needs = None);
}
