using Brenk.Guide;

namespace Brenk;

/// <summary>
/// Lets the player aim the trick of a tower: press the tower, drag, let go. Meanwhile the battle stands still in the dark,
/// and whoever would be met is lit.
/// </summary>
public sealed partial class CastRangeMgr : QSingleton<CastRangeMgr>
{
    const int TouchLayer = 9000;
    const int AimSound = 1215, CancelSound = 1216, RefuseSound = 616;

    /// <summary>The height of the screen, divided by this, is how far a finger has to move before it aims.</summary>
    const float HeightsOfTap = 32;

    /// <summary>The darkness lies below all that is lit.</summary>
    internal static readonly Vector3 BelowGround = new(0, -5, 0);

    readonly CastCancelUI mCancel;
    ActiveSkillRangeDisplayComp? mMarks;
    AttributeTower? mTower;
    int mPauseAge;      // of its own pause
    Vector2 mPress;

    public CastRangeMgr() => mCancel = new CastCancelUI(OnClickCancelRect);

    /// <summary>Whether a trick is being aimed.</summary>
    public bool IsCanDrag => mTower != null;
    internal bool IsAiming(AttributeTower tower) => mTower == tower;

    public void Init()
    {
        var layer = new LayerInfo(TouchLayer) { [TouchEventType.TouchStart] = OnTouchStart, [TouchEventType.TouchEnd] = OnTouchEnd };
        foreach (var code in TouchEventType.Moves)
            layer[code] = OnDrag;
        TouchMgr.Instance.RemoveLayer(TouchLayer);
        TouchMgr.Instance.AddLayer(layer);
        Facade.CtrlChannel.RemoveListener<bool>(ConstCtrl.OnApplicationPause, OnAppPause);
        Facade.CtrlChannel.AddListener<bool>(ConstCtrl.OnApplicationPause, OnAppPause);
        mCancel.Load();

        // Made now, so that they are there at the first press.
        mMarks ??= UIPoolableFactory.Get<ActiveSkillRangeDisplayComp, ActiveSkillRangeData>(new ActiveSkillRangeData(null, default, 0));
        mMarks.SetShowState(false);
    }

    public void Clear()
    {
        OnClickCancelRect();
        TouchMgr.Instance.RemoveLayer(TouchLayer);
        Facade.CtrlChannel.RemoveListener<bool>(ConstCtrl.OnApplicationPause, OnAppPause);
        mCancel.Clear();
        mMarks?.Dispose();
        mMarks = null;
    }

    bool OnTouchStart(Gesture gesture)
    {
        if (IsCanDrag)
            return true;
        if (BattleProxy.Instance.IsGuaji() || !AttackerTouchMgr.IsCanTouchTower() || !GuideMgr.Instance.IsBatttleCanTouch)
            return false;

        if (FindTower(gesture)?.Attr is not { CurActiveSkill: { } skill } tower || !tower.IsActiveSkillValidNow())
            return false;

        mPress = gesture.Position;
        Begin(tower, skill);
        Aim(tower, skill, gesture.Position);
        return true;
    }

    /// <summary>The tower under the finger, or the one whose trick is shown there.</summary>
    internal static EntityTower? FindTower(Gesture gesture)
    {
        if (AttackerTouchMgr.GetFirstHitTowerByScreenPos(gesture.Position) is { } hit)
            return hit;

        foreach (var view in PveStage.Views.GetAllRenderBattles.Values)
        {
            if (view is EntityTower tower && tower.IsOnTrick(gesture.Position))
                return tower;
        }

        return gesture.Picked.OrNull()?.Get<EntityTower>();
    }

    void Begin(AttributeTower tower, PVESkill skill)
    {
        mTower = tower;
        BattleController.Instance.PauseBattle();
        mPauseAge = BattleProxy.Instance.PauseAge;
        BlackBlockController.Show(BelowGround, int.MaxValue, true, false);
        mCancel.Show(true);
        PVESkillDescView.Instance.Show();
        PVESkillDescView.Instance.SetSkillDesc(tower, skill);

        mMarks?.Set(new ActiveSkillRangeData(tower, tower.PosCurrent, skill.CastPreviewRange()));
        mMarks?.SetTargetMarksPosition(FindHelpable(tower, skill));
        mMarks?.SetShowState(true);
        AudioMgr.Instance.PlayAudio(AimSound);
        Facade.DispatchLuaView(ConstView.HideTopRightUI, true);
    }

    /// <summary>Everything that follows the finger.</summary>
    void Aim(AttributeTower tower, PVESkill skill, Vector2 screen)
    {
        var ground = UtilBattle.GetPos(screen);
        if (mMarks is { IsCreated: true } marks)
            SetRangeComState(skill, ground, marks, tower);
        UtilBattle.AddMask(skill, screen, tower, mMarks);
        mCancel.Select(mCancel.IsOn(screen));
        tower.ForceFacePos(ground);
        (PveStage.Views.SafeGetEntityBy(tower) as EntityTower)?.FaceNow();
    }

    bool OnDrag(Gesture gesture)
    {
        if (mTower is not { CurActiveSkill: { } skill } tower)
            return false;

        Aim(tower, skill, gesture.Position);
        return true;
    }

    bool OnTouchEnd(Gesture gesture)
    {
        if (mTower is not { } tower)
            return false;

        var screen = gesture.Position;
        End(tower);
        if (screen == UtilBattle.NoPoint || mCancel.IsOn(screen))
            AudioMgr.Instance.PlayAudio(CancelSound);
        else if (tower.CurActiveSkill is { } skill)
            Cast(tower, skill, screen);
        return true;
    }

    void Cast(AttributeTower tower, PVESkill skill, Vector2 screen)
    {
        if (!IsAimed(skill, screen) || !TakeAim(tower, skill, screen))
        {
            AudioMgr.Instance.PlayAudio(RefuseSound);
            tower.CheckNoTargetTip();
            return;
        }

        Facade.Close("NoTargetTip");        // the player has understood it
        BattleController.Instance.OnCastActiveSkill(tower, new Vector3(screen, 0));
        Facade.DispatchLuaCtrl(ConstCtrl.GuideEventOver);
    }

    /// <summary>Whoever is only tapped would strike his own stand; some tricks have nothing to aim.</summary>
    bool IsAimed(PVESkill skill, Vector2 screen) =>
        skill.CastType is eCastType.ReselectTarget or eCastType.OnlySelf or eCastType.SelfAOE ||
        Vector2.Distance(screen, mPress) >= Screen.Height / HeightsOfTap;

    /// <summary>False: it needs somebody, and there is nobody.</summary>
    static bool TakeAim(AttributeTower tower, PVESkill skill, Vector2 screen)
    {
        var (place, reach) = (tower.PosCurrent, skill.CastPreviewRange());
        var ground = UtilBattle.GetPos(screen);
        var isFar = skill.CastType is eCastType.ScrapeByDirection or eCastType.HorizontalScrape;
        ActiveSkillAim.Set(tower, isFar ? ground : UtilBattle.ClampPos(ground, place, reach));
        return skill.CastType switch
        {
            eCastType.SelfAOE => skill.GetEnemiesInRangeBySkillPos(place).Count > 0,
            eCastType.SelectTower => Mark(UtilBattle.GetFirstHitTower(screen, tower, skill)),
            eCastType.CurSelectedTarget => Mark(UtilBattle.GetFirstHitMonster(screen, UtilBattle.GetAOERange(skill), place, reach)),
            _ => true,
        };

        bool Mark(AttributeEntity? target)
        {
            if (target != null)
                skill.SetAttackTarget(target);
            return target != null;
        }
    }

    /// <summary>All is as it was before the press.</summary>
    void End(AttributeTower tower)
    {
        mTower = null;
        BlackBlockController.Hide();
        PVESkillDescView.Instance.Hide();
        mCancel.Show(false);
        mMarks?.SetShowState(false);
        tower.RestoreSkillTargetLayer();
        if (mPauseAge == BattleProxy.Instance.PauseAge)
            BattleController.Instance.ResumeBattle();
        BattleController.Instance.ShowRange(null);
        Facade.DispatchLuaView(ConstView.HideTopRightUI, false);
    }

    /// <summary>Casts nothing.</summary>
    public void OnClickCancelRect()
    {
        if (mTower is not { } tower)
            return;

        End(tower);
        AudioMgr.Instance.PlayAudio(CancelSound);
    }

    /// <summary>Whether the trick would be dropped there.</summary>
    internal bool IsOnCancelRect(Vector2 screen) => IsCanDrag && mCancel.IsOn(screen);

    void OnAppPause(int key, bool isPaused) => OnClickCancelRect();

    /// <summary>The guide shows marks of its own while the player aims where he should not.</summary>
    internal void ShowMarks(bool isShown)
    {
        if (IsCanDrag)
            mMarks?.SetShowState(isShown);
    }

    /// <summary>The tower goes, perhaps while it is aiming.</summary>
    internal void Forget(AttributeTower tower)
    {
        if (tower == mTower)
            OnClickCancelRect();
    }
}
