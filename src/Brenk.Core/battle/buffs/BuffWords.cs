/*
 * Puts a buff's tip over its owner if its row has one, with a text that is built once for each
 * row.
 */
using System.Globalization;
using System.Runtime.CompilerServices;

namespace Brenk;

/// <summary>What is written over somebody who is given a buff, "攻击+20%".</summary>
public static class BuffWords
{
    /// <summary>
    /// Keyed by the row object and held weakly, so a text goes when its row does. A row changed
    /// after its first showing keeps the old text.
    /// </summary>
    static readonly ConditionalWeakTable<ConfigItemCfgBuff, string> Texts = [];

    public static void Show(int buffId, AttributeBase owner, IBattleData datas, ISkillAdpator? skill)
    {
        if (!datas.HasBuffTips || ConfigMgr.GetBuffConfig().GetItem(buffId) is not { tip: { Length: > 0 } tip } row)
            return;

        owner.AddBuffTip(new BuffTipData(buffId, Texts.GetValue(row, GetText), tip, row.value, row.debuff == 1, skill, owner), datas);
    }

    static string GetText(ConfigItemCfgBuff row)
    {
        if (row.tipNum == 0)
            return row.tip!;

        var amount = (eMathType)row.mathType switch
        {
            eMathType.PerType => row.value.ToString(CultureInfo.InvariantCulture) + "%",
            eMathType.IntType => row.value.ToString(CultureInfo.InvariantCulture),
            _ => "",
        };
        // A negative number brings its own minus sign: 20 per cent gives "+20%", -20 gives "-20%",
        // and 0 has no sign.
        return row.tip + (row.value > 0 ? "+" : "") + amount;
    }
}
