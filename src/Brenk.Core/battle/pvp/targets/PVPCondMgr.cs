/*
 * Decides whether a skill, buff or trigger may work, from rows that name a kind, an operator and
 * some values. IsValid goes through the ids and stops at the first that fails; each id leads to
 * its row, and the row's type to a function in Kinds. Those functions read the entity, the battle
 * or the skill, and most leave the comparison to Compare and Calc. The kinds that count the fallen
 * or the partners cast to the PVP classes, so they work only in that battle.
 */
using System.Collections.Frozen;

namespace Brenk;

/// <summary>The conditions of CfgPVPCondition.</summary>
public static class PVPCondMgr
{
    delegate bool Kind(ConfigItemCfgPVPCondition row, AttributeBase en, IBattleData datas, SkillBase? skill);

    /// <summary>
    /// Kind 1 compares a share: 300 health of 1000 is 0.3, so its row has to hold 0.3 and not 30.
    /// Kind 6 takes the attribute from the first value and the limit from the second.
    /// </summary>
    static readonly FrozenDictionary<int, Kind> Kinds = new Dictionary<int, Kind>
    {
        // The health is a part of one.
        { 1, static (row, en, _, _) => Compare(row, (float)en.Hp / en.MaxHp, Value(row)) },
        { 2, static (_, _, _, skill) => IsLucky(skill) },
        { 3, static (_, en, _, _) => en.GetBuff()?.HasControllBuff() == true },
        { 4, static (_, en, _, _) => en.GetBuff()?.HasDebuff() == true },
        { 5, static (_, en, _, _) => en.GetBuff()?.HasDebuffHP() == true },
        { 6, static (row, en, _, _) => Compare(row, en.GetBasicAddBuffData((int)Value(row)), Value(row, 1)) },

        // Here the number of the row stands on the left.
        { 7, static (row, en, datas, _) => Compare(row, (int)Value(row), CountDead((PVPDatas)datas, en)) },
        { 8, static (row, en, _, _) => en.GetBuff()?.HasBuffByConfigID((int)Value(row)) == true },
        { 9, static (row, en, _, _) => en.GetBuff()?.HasBuffByType((int)Value(row)) == true },
        { 10, static (row, en, _, _) => Compare(row, CountPartners(en, false), MathF.Round(Value(row))) },
        { 11, static (row, en, _, _) => Compare(row, CountPartners(en, true), MathF.Round(Value(row))) },
    }.ToFrozenDictionary();

    public static bool IsKind(int type) => Kinds.ContainsKey(type);

    /// <summary>All have to hold. What lacks its row, or is of no known kind, never does; that is logged.</summary>
    public static bool IsValid(List<int> ids, AttributeBase en, IBattleData datas, SkillBase? skill)
    {
        foreach (var id in ids)
        {
            if (!IsValid(id, en, datas, skill))
                return false;
        }

        // An empty list ends up here, so no conditions means allowed.
        return true;
    }

    static bool IsValid(int id, AttributeBase en, IBattleData datas, SkillBase? skill)
    {
        if (ConfigMgr.GetConfig<ConfigCfgPVPCondition>().GetItem(id) is not { } row)
            return false;
        if (Kinds.TryGetValue(row.type, out var isValid))
            return isValid(row, en, datas, skill);

        Logger.LogErrorOnce($"CfgPVPCondition {id} has no known kind: {row.type}.");
        return false;
    }

    /// <summary>By the chance in its row.</summary>
    internal static bool IsLucky(SkillBase? skill)
    {
        UtilBattle.Debug($"[DoDamage] PVPSkillConditionCheckProbability ");
        // Without a skill or its config the chance is 0. The comparison is strict, so a draw equal
        // to the chance fails.
        return PVPRndUtil.GetNumber() < (skill?.Config?.probability ?? 0);
    }

    /// <summary>
    /// An operator outside these six gives false. Equality is exact for floats too, with no
    /// tolerance.
    /// </summary>
    public static bool Calc<T>(T a, T b, eOPType op) where T : IComparable<T> => op switch
    {
        eOPType.Greater => a.CompareTo(b) > 0,
        eOPType.Less => a.CompareTo(b) < 0,
        eOPType.GreaterOrEqual => a.CompareTo(b) >= 0,
        eOPType.LessOrEqual => a.CompareTo(b) <= 0,
        eOPType.Equals => a.CompareTo(b) == 0,
        eOPType.NotEqual => a.CompareTo(b) != 0,
        _ => false,
    };

    static bool Compare<T>(ConfigItemCfgPVPCondition row, T a, T b) where T : IComparable<T> => Calc(a, b, (eOPType)row.opType);
    /// <summary>
    /// A missing list or a missing place in it reads as 0, so a short row still compares, against
    /// 0.
    /// </summary>
    static float Value(ConfigItemCfgPVPCondition row, int index = 0) => row.valueList?.ElementAtOrDefault(index) ?? 0;

    /// <summary>
    /// Counts the fallen whom this entity has as friends, not all the fallen.
    /// </summary>
    static int CountDead(PVPDatas datas, AttributeBase en)
    {
        var count = 0;
        foreach (var dead in datas.DeadRoleList)
            count += dead.IsFriend(en) ? 1 : 0;
        return count;
    }

    static int CountPartners(AttributeBase en, bool isIncludeReserve) =>
        PVPController.Instance.DatasInstance.GetRealPartnerCount(((PVPEntity)en).Side, isIncludeReserve);
}
