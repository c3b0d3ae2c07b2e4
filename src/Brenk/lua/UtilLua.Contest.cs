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

    /// <summary>Lets an object of a screen show the health and the buffs of a general.</summary>
    public static PVPHPBarComBase AddPVPHPBarCom(SceneObject go) => go.Add<PVPHPBarComBase>();
    public static void SetPVPHPBarComData(PVPHPBarComBase com, int id) => com.SetData(new PVPHPBarData(id, BuffCount: 4, IsUI: true));

    // The player aims a skill of his elf.
    public static void OnPVPSkillRangeStart(int skillID, Vector3 posBegin, Vector3 posEnd, float aoeRange) =>
        RefreshPVPSkillRange(skillID, posBegin, posEnd, aoeRange);

    public static void RefreshPVPSkillRange(int skillID, Vector3 posBegin, Vector3 posEnd, float aoeRange) =>
        PVPSkillRangeMgr.Instance.Refresh(new PVPSkillRangeData(skillID, posBegin, posEnd, aoeRange));

    public static void OnPVPSkillRangeEnd(int skillID, Vector3 posBegin, Vector3 posEnd, float aoeRange)
    {
        PVPSkillRangeMgr.CheckCastSkill(skillID, posEnd);
        PVPSkillRangeMgr.Instance.Hide();
    }

    public static void OnPVPSkillRangeCancel() => PVPSkillRangeMgr.Instance.Hide();
}
