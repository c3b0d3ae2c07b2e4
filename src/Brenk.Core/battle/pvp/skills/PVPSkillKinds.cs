using System.Collections.Frozen;

namespace Brenk;

/// <summary>The kinds of skills in the contest, by the type in their rows.</summary>
public static class PVPSkillKinds
{
    // Up to here, types are those of guests and towers; in the contest, all of them attack in the usual way.
    const int Usual = 101;

    static readonly FrozenDictionary<int, Func<int, PVPSkillBase>> Kinds = new Dictionary<int, Func<int, PVPSkillBase>>
    {
        { 102, id => new PVPSkillHeal(id) },
        { 104, id => new PVPDieSkillSelfExplode(id) },
        { 106, id => new PVPSkillMissileAttack(id) },
        { 107, id => new PVPSkillMultipleAttack(id) },
        { 109, id => new PVPSkillMissileAttackFixBulletCount(id) },
    }.ToFrozenDictionary();

    /// <summary>One of no known kind attacks, too.</summary>
    public static PVPSkillBase Create(int id)
    {
        var type = ConfigMgr.GetSkillConfig().GetItem(id)?.type ?? 0;
        if (Kinds.TryGetValue(type, out var make))
            return make(id);

        if (type > Usual)
            Logger.LogError($"CfgSkill {id}: there is no kind of skill {type} in the contest.");
        return new PVPSkillAttack(id);
    }
}
