/*
 * Keeps a reusable set of conditions: each Init replaces the former ones, a null list leaves none,
 * and IsValid stops at the first that fails.
 */
namespace Brenk;

/// <summary>Conditions that all have to hold. Without any, they do.</summary>
public sealed class PVPConditionCom
{
    readonly List<PVPSkillCondition> mConditions = [];

    public void Init(List<int>? list)
    {
        mConditions.Clear();
        foreach (var id in list ?? [])
            mConditions.Add(PVPCondMgr.GetCond(id));
    }

    public bool IsValid(AttributeBase en, IBattleData battleDatas, SkillBase? sourceSkill)
    {
        foreach (var condition in mConditions)
        {
            if (!condition(en, battleDatas, sourceSkill))
                return false;
        }

        return true;
    }
}
