namespace Brenk;

// The tea contest. Each damage query fills tables that the scripts give: id of the spirit, amount.
public static partial class UtilLua
{
    public static PVPController GetPVP() => PVPController.Instance;

    public static void GetPVPDamage(LuaTable table) => PVPDamageUtil.Instance.GetDamageList(table);

    public static void GetPVPDamageByCamp(LuaTable att, LuaTable def, LuaTable attHeal, LuaTable defHeal, LuaTable attGotDam, LuaTable defGotDam)
    {
        var record = PVPDamageUtil.Instance;
        record.GetAttackDamageList(att);
        record.GetDefendDamageList(def);
        record.GetAttackHealList(attHeal);
        record.GetDefendHealList(defHeal);
        record.GetAttacksSumGotDamageList(attGotDam);
        record.GetDefendSumGotDamageList(defGotDam);
    }

    public static int GetAttackerTotalDamage() => PVPDamageUtil.Instance.GetAttackerTotalDamage();
}
