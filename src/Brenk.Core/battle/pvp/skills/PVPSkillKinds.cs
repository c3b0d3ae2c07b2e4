using System.Collections.Frozen;

namespace Brenk;

/// <summary>The kinds of skills in the contest, by the type in their rows. Passive ones have a table of their own.</summary>
public static class PVPSkillKinds
{
    // Up to here, types are those of guests and towers; in the contest, all of them attack in the usual way.
    const int Usual = 101;

    static readonly FrozenDictionary<int, Func<int, PVPSkillBase>> Kinds = new Dictionary<int, Func<int, PVPSkillBase>>
    {
        { 102, id => new PVPSkillHeal(id) },
        { 103, id => new PVPSkillSelfmutilation(id) },
        { 104, id => new PVPDieSkillSelfExplode(id) },
        { 105, id => new PVPSkillSetHp(id) },
        { 106, id => new PVPSkillMissileAttack(id) },
        { 107, id => new PVPSkillMultipleAttack(id) },
        { 108, id => new PVPDieSkillReborn(id) },
        { 109, id => new PVPSkillMissileAttackFixBulletCount(id) },
        { 110, id => new PVPSkillAngel(id) },
        { 111, id => new PVPSkillSpecialAttack(id) },
        { 112, id => new PVPSkillSetHpTriggers(id) },
        { 113, id => new PVPSkillAttackFixBulletCount(id) },
        { 114, id => new PVPSkillScrapeBullet(id) },
        { 115, id => new PVPSkillCloneSelf(id) },
        { 116, id => new PVPSkillCreateOrThrowBullet(id) },
        { 117, id => new PVPSkillAOEBulletByBulletCollection(id) },
        { 118, id => new PVPDieSkillRebornWithClear(id) },
    }.ToFrozenDictionary();

    /// <summary>One of no known kind attacks, too.</summary>
    public static PVPSkillBase Create(int id)
    {
        var type = ConfigMgr.GetSkillConfig().GetItem(id)?.type ?? 0;
        if (Kinds.TryGetValue(type, out var make))
            return make(id);

        if (PassiveKinds.Create(type, id) is { } passive)
            return passive;

        if (type > Usual)
            Logger.LogError($"CfgSkill {id}: there is no kind of skill {type} in the contest.");
        return new PVPSkillAttack(id);
    }
}
