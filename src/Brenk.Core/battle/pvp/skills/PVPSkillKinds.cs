using System.Collections.Frozen;

namespace Brenk;

/// <summary>The kinds of skills in the contest, by the type in their rows. Passive ones have a table of their own.</summary>
public static class PVPSkillKinds
{
    /// <summary>Up to here, types are those of guests and towers; in the contest, all of them attack in the usual way.</summary>
    public const int Usual = 101;

    static readonly FrozenDictionary<eSkill, Func<int, PVPSkillBase>> Kinds = new Dictionary<eSkill, Func<int, PVPSkillBase>>
    {
        { eSkill.PVPSkillHeal, id => new PVPSkillHeal(id) },
        { eSkill.PVPSkillSelfmutilation, id => new PVPSkillSelfmutilation(id) },
        { eSkill.PVPDieSkillSelfExplode, id => new PVPDieSkillSelfExplode(id) },
        { eSkill.PVPSkillSetHp, id => new PVPSkillSetHp(id) },
        { eSkill.PVPSkillMissileAttack, id => new PVPSkillMissileAttack(id) },
        { eSkill.PVPSkillMultipleAttack, id => new PVPSkillMultipleAttack(id) },
        { eSkill.PVPDieSkillReborn, id => new PVPDieSkillReborn(id) },
        { eSkill.PVPSkillMissileAttackFixBulletCount, id => new PVPSkillMissileAttackFixBulletCount(id) },
        { eSkill.PVPSkillAngel, id => new PVPSkillAngel(id) },
        { eSkill.PVPSkillSpecialAttack, id => new PVPSkillSpecialAttack(id) },
        { eSkill.PVPSkillSetHpTriggers, id => new PVPSkillSetHpTriggers(id) },
        { eSkill.PVPSkillAttackFixBulletCount, id => new PVPSkillAttackFixBulletCount(id) },
        { eSkill.PVPSkillScrapeBullet, id => new PVPSkillScrapeBullet(id) },
        { eSkill.PVPSkillCloneSelf, id => new PVPSkillCloneSelf(id) },
        { eSkill.PVPSkillCreateOrThrowBullet, id => new PVPSkillCreateOrThrowBullet(id) },
        { eSkill.PVPSkillAOEBulletByBulletCollection, id => new PVPSkillAOEBulletByBulletCollection(id) },
        { eSkill.PVPDieSkillRebornWithClear, id => new PVPDieSkillRebornWithClear(id) },
    }.ToFrozenDictionary();

    /// <summary>One of no known kind attacks, too.</summary>
    public static PVPSkillBase Create(int id)
    {
        var type = ConfigMgr.GetSkillConfig().GetItem(id)?.type ?? 0;
        if (Kinds.TryGetValue((eSkill)type, out var make))
            return make(id);

        if (PassiveKinds.Create(type, id) is { } passive)
            return passive;

        if (type > Usual)
            Logger.LogErrorOnce($"CfgSkill {id}: there is no kind of skill {type} in the contest.");
        return new PVPSkillAttack(id);
    }
}
