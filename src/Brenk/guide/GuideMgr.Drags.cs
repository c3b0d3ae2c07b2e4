namespace Brenk.Guide;

// A finger in the hole: it aims the trick of the tower below, which is cast only at what the guide appointed.
public sealed partial class GuideMgr
{
    const float DISTANCE_APPOINTED_POS = 200, DISTANCE_APPOINTED_ID = 200, ANGLE_FOR_ADSORB = 30;     // pixels, pixels, degrees
    const float HeightOfBand = 80;

    readonly GuideMarks mMarks = new();
    bool mIsDown, mIsCastValid;
    Vector2 mTarget;

    /// <summary>Whether the press in the hole was on the one whom the guide means.</summary>
    public bool IsCanDrag { get; private set; }

    /// <summary>Whether a trick may be aimed now.</summary>
    public bool IsBatttleCanTouch => !IsRunning || IsCanDrag;

    /// <summary>Whether somebody may be the target.</summary>
    public bool IsValidMask(AttributeBase entity) => mAppointedId == Nobody || entity.ID == mAppointedId;

    /// <summary>Whether a point of the screen lies in the right direction from the guided tower.</summary>
    public bool IsValidMaskByDir(float x, float y) => GetWays(new Vector2(x, y)) is not { } ways ||
        Vec.Angle(new Vector3(ways.Drag, 0), new Vector3(ways.Wanted, 0)) < ANGLE_FOR_ADSORB;

    /// <summary>Whether it lies as high as it should.</summary>
    public bool IsValidByHorizontalScrape(float x, float y) => GetWays(new Vector2(x, y)) is not { } ways ||
        MathF.Abs(ways.Drag.Y - ways.Wanted.Y) <= HeightOfBand;

    // From the guided tower; none while no trick is being taught.
    (Vector2 Drag, Vector2 Wanted)? GetWays(Vector2 screen)
    {
        if (mAppointedPos is not { } point || !_currentSceneRaycastTransform.IsAlive())
            return null;

        var from = OnScreen(_currentSceneRaycastTransform.Position);
        return (screen - from, OfCanvas(point) - from);
    }

    static Vector2 OnScreen(Vector3 place) => Flat(MainCamera.Instance.WorldToScreenPoint(place));
    static Vector2 OfCanvas(Vector2 point) => Flat(UICamera.Instance.WorldToScreenPoint(new Vector3(point, 0)));
    static Vector2 Flat(Vector3 point) => new(point.X, point.Y);

    Gesture NewGesture(PointerEvent e) => new()
    {
        Position = e.Position, Delta = e.Delta, Touches = 1, Camera = MainCamera.Instance.Camera, Picked = mCurrentRaycastGO,
    };

    // Where the guide leaves the player his freedom, other presses in the hole go on as if it weren't there. A widget takes
    // its own: who stands behind it doesn't hear of them.
    bool IsPassedOn => IsCanDrag || (!IsRunning && mCurrentRaycastGO is not { Rect: not null });

    void PassOnBegin(int code, Gesture gesture)
    {
        if (IsRunning || IsPassedOn)
            TouchMgr.Instance.Do(code, gesture);
    }

    void OnDown(PointerEvent e)
    {
        var gesture = NewGesture(e);
        mIsDown = true;
        IsCanDrag = IsCanDrag || mAppointedObject != null || IsOnGuided(gesture);
        if (IsCanDrag && mAppointedPos == null && mAppointedId == Nobody)
            CheckDrag(gesture);
        PassOnBegin(TouchEventType.TouchStart, gesture);
    }

    bool IsOnGuided(Gesture gesture) => _currentSceneRaycastTransform.IsAlive() && FindView(gesture)?.Owner == _currentSceneRaycastTransform;

    static EntityBattle? FindView(Gesture gesture) => CastRangeMgr.FindTower(gesture) ??
        (UtilBattle.GetFirstHitEntity(gesture.Position) is { } entity ? PveStage.Views.SafeGetEntityBy(entity) : null);

    void OnDragBegin(PointerEvent e)
    {
        PassOnBegin(TouchEventType.DragBegin, NewGesture(e));
        if (IsCanDrag)
        {
            Facade.DispatchLuaCtrl(ConstCtrl.GuideSetFocus, false);
            ShowFinger(false);
        }

        Tell(ConstCtrl.GuideDragBegin, e);
    }

    void OnDrag(PointerEvent e)
    {
        var gesture = NewGesture(e);
        if (IsCanDrag)
            CheckDrag(gesture);
        if (IsPassedOn)
            TouchMgr.Instance.Do(TouchEventType.Drag, gesture);
        Tell(ConstCtrl.GuideDrag, e);
    }

    void OnUp(PointerEvent e)
    {
        mIsDown = false;
        var gesture = NewGesture(e);
        if (IsCanDrag)
            gesture.Position = mIsCastValid ? mTarget : UtilBattle.NoPoint;
        if (IsPassedOn)
            TouchMgr.Instance.Do(TouchEventType.TouchEnd, gesture);
        ClearDrag();
    }

    void OnDragEnd(PointerEvent e)
    {
        if (IsPassedOn)
            TouchMgr.Instance.Do(TouchEventType.DragEnd, NewGesture(e));
        ClearDrag();
        Tell(ConstCtrl.GiodeDragEnd, e);
    }

    // The hole closes under a finger, which is told nothing more: nothing may go on waiting for it.
    void LetGo()
    {
        if (!mIsDown)
            return;

        mIsDown = false;
        CastRangeMgr.Instance.OnClickCancelRect();
        ClearDrag();
    }

    void ClearDrag()
    {
        ShowFinger(true);
        mMarks.Hide();
        IsCanDrag = mIsCastValid = false;
        Facade.DispatchLuaCtrl(ConstCtrl.GuideSetFocus, true);
    }

    void ShowFinger(bool isShown)
    {
        if (mFinger.IsAlive())
            mFinger.Active = isShown;
    }

    void Tell(int key, PointerEvent e)
    {
        var data = ObjectPoolMgr.Instance.GetObject<GuideDragData>(ConstString.GuideDragData);
        (data.GO, data.Data) = (mCurrentRaycastGO, e);
        Facade.CtrlChannel.Dispatch(key, data);
        Facade.DispatchLuaCtrl(key, data);
        ObjectPoolMgr.Instance.DisposeObject(data);
    }

    /// <summary>Finds out whether the finger is where it should be, and moves the gesture onto the target if it is near.</summary>
    void CheckDrag(Gesture gesture)
    {
        var skill = Aiming.Skill;
        if (mAppointedPos != null && skill == null)
            return;

        AttributeEntity? guest = null;
        (mIsCastValid, var target) = (true, gesture.Position);
        if (mAppointedPos is { } point)
        {
            target = OfCanvas(point);
            mIsCastValid = IsOnTarget(skill!, gesture.Position, target);
        }
        else if (Appointed is { } entity)
        {
            guest = entity;
            target = OnScreen(entity.PosCurrent);
            mIsCastValid = Vector2.Distance(gesture.Position, target) <= DISTANCE_APPOINTED_ID;
        }

        mIsCastValid &= !CastRangeMgr.Instance.IsOnCancelRect(gesture.Position);        // however near the guest is
        if (mIsCastValid)
            gesture.Position = target;
        mTarget = gesture.Position;
        ShowMarks(guest, gesture.Position);
    }

    bool IsOnTarget(PVESkill skill, Vector2 finger, Vector2 target) =>
        skill.CastType == eCastType.HorizontalScrape ? IsValidByHorizontalScrape(finger.X, finger.Y)
        : mIsByAngle ? IsValidMaskByDir(finger.X, finger.Y)
        : Vector2.Distance(finger, target) <= DISTANCE_APPOINTED_POS;

    (AttributeTower? Tower, PVESkill? Skill) Aiming
    {
        get
        {
            var tower = _currentSceneRaycastTransform.OrNull()?.Get<EntityTower>()?.Attr;
            return (tower, tower?.CurActiveSkill);
        }
    }

    // The player's own marks while he is right, otherwise the way to the target beside a faint copy of his.
    void ShowMarks(AttributeEntity? guest, Vector2 finger)
    {
        if (mIsCastValid || !CastRangeMgr.Instance.IsCanDrag)
            mMarks.Hide();
        else if (Aiming is ({ } tower, { } skill))
            mMarks.Show(tower, skill, UtilBattle.GetPos(finger), mAppointedPos is { } point ? UtilBattle.GetPos(OfCanvas(point)) : null, guest);
        CastRangeMgr.Instance.ShowMarks(mIsCastValid);
    }
}
