namespace Brenk;

/// <summary>Conditions that all have to hold. Without any, they do.</summary>
public sealed class PVPConditionCom
{
    readonly List<PVPSkillCondition> mConditions = [];

    public void Init(List<int>? list)
    {
        mConditions.Clear();
        foreach (var id in list ?? [])
        {
            if (PVPCondMgr.GetCond(id) is { } condition)
                mConditions.Add(condition);
        }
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
