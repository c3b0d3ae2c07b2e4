/*
 * Strips the debuffs from one ally chosen by chance: a first pass counts those who have any, a
 * second finds the chosen one.
 */
namespace Brenk;

public static class BuffUtil
{
    /// <summary>Frees one of those who have any from his debuffs.</summary>
    public static void RemoveRandomAllyDebuff(IReadOnlyList<AttributeBase> allies, IBattleData datas)
    {
        var count = 0;
        for (var i = 0; i < allies.Count; i++)
            count += HasDebuff(allies[i]) ? 1 : 0;
        // Nobody to free: no number is drawn, since the range would be 0 to -1.
        if (count == 0)
            return;

        var chosen = PVPRndUtil.RangeIncludeEnd(0, count - 1);
        for (var i = 0; i < allies.Count; i++)
        {
            // The && lowers chosen only at allies with a debuff: drawn 1, the first brings it to 0
            // and the second is freed.
            if (HasDebuff(allies[i]) && chosen-- == 0)
            {
                allies[i].GetBuff()!.ClearDeBuff(allies[i], datas);
                return;
            }
        }
    }

    /// <summary>Also one that is put aside.</summary>
    static bool HasDebuff(AttributeBase ally)
    {
        for (var i = 0; i < (ally.GetBuff()?.Buffs.Count ?? 0); i++)
        {
            if (ally.GetBuff()!.Buffs[i].IsDebuff)
                return true;
        }

        return false;
    }
}
