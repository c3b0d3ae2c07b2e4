/*
 * Holds keys that are computed from the fields' own names: NotifyKey.Of gets the name through
 * CallerMemberName and returns its TextHash. Renaming a field therefore changes its number, while
 * reordering fields changes nothing. Code or scripts that keep a number instead of reading the
 * field would miss the notification after a rename.
 */
namespace Brenk;

/// <summary>The keys of what views listen to, made like those of <see cref="ConstCtrl"/>.</summary>
public static class ConstView
{
    /// <summary>
    /// The compiler passes "ShowTowerRange" here, so the value is TextHash.Of("ShowTowerRange"). It
    /// is computed at run time, so these keys cannot serve as case labels or attribute arguments.
    /// </summary>
    public static readonly int ShowTowerRange = NotifyKey.Of();
    public static readonly int RefreshTowerRange = NotifyKey.Of();
    public static readonly int UpdateEffectSpeed = NotifyKey.Of();
    public static readonly int PLAY_TOUCH_EFFECT = NotifyKey.Of();
    public static readonly int SECOND_FINGER_UP = NotifyKey.Of();
    public static readonly int BattleClearSetFire = NotifyKey.Of();
    public static readonly int BattleSetFire = NotifyKey.Of();
    public static readonly int RecoverTowerMenu = NotifyKey.Of();
    public static readonly int BattleSkillTouchEnd = NotifyKey.Of();
    public static readonly int PVPTouchStartEvent = NotifyKey.Of();
    public static readonly int PVPEditDragEvent = NotifyKey.Of();
    public static readonly int PVPEditDragEnd = NotifyKey.Of();
    public static readonly int BattleRefreshLadySkill = NotifyKey.Of();
    public static readonly int OnBuildTowerSelect = NotifyKey.Of();
    public static readonly int OnPVPRealStart = NotifyKey.Of();
    public static readonly int OnEnergyChange = NotifyKey.Of();
    public static readonly int HideTopRightUI = NotifyKey.Of();
    public static readonly int OnPVPCastActiveSkill = NotifyKey.Of();
    public static readonly int FinishCutScene = NotifyKey.Of();
    public static readonly int MediaPlayFinsh = NotifyKey.Of();
    public static readonly int RefreshPVPHP = NotifyKey.Of();
    public static readonly int OnPVPRoleGetDamage = NotifyKey.Of();
    public static readonly int OnCaptureStartSkillEffect = NotifyKey.Of();
    public static readonly int OnPVPCastArtifactSkill = NotifyKey.Of();
    public static readonly int OnPVPCastElfSkill = NotifyKey.Of();
}
