namespace Brenk;

/// <summary>While a general casts his active skill, only he and what is his go on.</summary>
public static class PVPHalfPauseMgr
{
    public static int HalfPauseCount { get; private set; }

    public static bool IsAnyHalfPausingNow() => HalfPauseCount > 0 || FocusMgr.IsFocusing;
    public static bool IsEntityHalfPausing(PVPEntity? entity) => entity != null && entity.ID == FocusMgr.CurrentID;
    public static bool IsSkillHalfPausing(PVPSkillBase? skill) => false;
    public static bool IsMasked(int id) => false;
    public static bool IsTargetHalfPausing(int id) => HalfPauseCount == 0 || IsMasked(id);
    public static bool IsCurrent(int id) => id == FocusMgr.CurrentID;
    public static bool IsCanDisplayHPBar(int id) => IsTargetHalfPausing(id) && !IsCurrent(id);

    public static void CastSkillWithHalfPauseCheck(PVPEntity en, PVPSkillBase? skill, PVPDatas datas) { }
    public static void AddHalfPause(PVPEntity entity, PVPSkillBase? skill) { }
    public static void FinishHalfPause(PVPEntity entity, PVPSkillBase skill, PVPDatas datas) { }
    public static void ClearPause() => PVPRenderCtrl.Instance.ClearPause();
    public static void ClearActiveSkillTarget(PVPEntity? en, PVPDatas datas) { }
    public static void AddMask(int targetID) { }
    public static void Clear() => HalfPauseCount = 0;
}
