/*
 * Feeds the state of an entity into a StateHash: first what each has, then data, buffs, lane and
 * skills as far as they exist.
 */
namespace Brenk;

public abstract partial class AttributeEntity
{
    /// <summary>All about it that decides how the battle goes on.</summary>
    public void AddTo(ref StateHash hash)
    {
        hash.Add(ID, (int)Category);
        // Both flags share one number: dead gives 1, deleted 2, both 3.
        hash.Add((IsDead ? 1 : 0) | (IsDelete ? 2 : 0), (int)Side);
        hash.Add(PosCurrent);
        hash.Add(PosDst);
        GetBasicData()?.AddTo(ref hash);
        GetBuff()?.AddTo(ref hash);
        GetComp<ComDigitData<int>>()?.AddTo(ref hash);
        GetComp<ComDigitData<bool>>()?.AddTo(ref hash);

        // The lane counts only for those that have a line to walk.
        if (GetComp<ComForward>() is { HasLine: true } way)
            hash.Add(way.AttackPaths.Id, way.NextAttackPathIndex);
        if (Skills == null)
            return;

        foreach (var skills in Skills.AllSkills.Values)
            AddTo(ref hash, skills);
    }

    static void AddTo(ref StateHash hash, List<PVESkill> skills)
    {
        foreach (var skill in skills)
        {
            hash.Add(skill.SkillConfigId, (int)skill.SkillState);
            hash.Add(skill.CurrentWaitFrame, skill.CastCount);
        }
    }
}
