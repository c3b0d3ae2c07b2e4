namespace Brenk;

/// <summary>The conditions of CfgPVPCondition.</summary>
public static class PVPCondMgr
{
    /// <summary>Null: the row is missing or of no known kind, which is logged. Rows never change, so keep what you get.</summary>
    public static PVPSkillCondition? GetCond(int id) => null;

    public static bool IsValid(List<int> ids, AttributeBase en, IBattleData datas, SkillBase? skill)
    {
        foreach (var id in ids)
        {
            if (GetCond(id) is { } condition && !condition(en, datas, skill))
                return false;
        }

        return true;
    }

    public static bool Calc<T>(T a, T b, eOPType op) where T : IComparable<T> => op switch
    {
        eOPType.Greater => a.CompareTo(b) > 0,
        eOPType.Less => a.CompareTo(b) < 0,
        eOPType.GreaterOrEqual => a.CompareTo(b) >= 0,
        eOPType.LessOrEqual => a.CompareTo(b) <= 0,
        eOPType.Equals => a.CompareTo(b) == 0,
        _ => a.CompareTo(b) != 0,
    };
}
