using System.Collections.Frozen;

namespace Brenk;

/// <summary>The kinds of skills in the battle against guests, by the type in their rows.</summary>
public static class SkillKinds
{
    // Those without a range meet whom they meet, however far away.
    static readonly FrozenDictionary<int, Kind> Kinds = new Dictionary<int, Kind>
    {
        { 4, new(true, id => new SkillBuff(id)) },
        { 9, new(true, id => new SkillDevour(id)) },
        { 14, new(true, id => new SkillSacrifice(id)) },
        { 16, new(false, id => new SkillSelfDestroy(id)) },
        { 17, new(false, id => new SkillSpawnAffectOnGrid(id)) },
        { 28, new(false, id => new SkillLifeLink(id)) },
        { 30, new(false, id => new SkillCreateAffectAtBirthPoint(id)) },
        { 33, new(true, id => new SkillResurrection(id)) },
        { 34, new(true, id => new SkillMonsterBreathing(id)) },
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
