namespace Brenk.Guide;

/// <summary>
/// Shows the player what to do next: a hole in a cover above all screens, a hand and an arrow. The scripts decide what is
/// shown and when; presses and drags in the hole reach what lies below it.
/// </summary>
[Lua]
public sealed partial class GuideMgr : QSingleton<GuideMgr>
{
    const float CoverAlpha = 180 / 255f;

    LuaTable mController = null!;
    ButtonEx mTouch = null!;
    ImageEx mCover = null!;
    eGuideState mState = eGuideState.Stop;

    /// <summary>All that the guide shows, and the hole in it.</summary>
    public UIRect _rectRoot { get; set; } = null!;
    public UIRect _rectTouch { get; set; } = null!;

    public Vector2 PosRectTouch => _rectTouch.AnchoredPosition;
    public Vector2 SizeRectTouch => _rectTouch.SizeDelta;

    /// <summary>The scripts are finding out whether a step may begin.</summary>
    public bool IsChecking
    {
        get;
        set
        {
            field = value;
            TellBattle();
        }
    }

    /// <summary>Whether the player can do nothing but what the guide wants.</summary>
    public bool IsRunning => mState is not (eGuideState.Stop or eGuideState.CheckCondition) && (IsChecking || mCover is { RaycastTarget: true });

    /// <summary>Makes the cover. The table has the functions _btnJump, _logError and ToNextGroup.</summary>
    public SceneObject Init(LuaTable controller)
    {
        if (_rectRoot.IsAlive())
            UtilGameObject.DestroySelf(_rectRoot.Owner);

        mController = controller;
        _rectRoot = _newTemplateGO(nameof(GuideMgr));
        var root = _rectRoot.Owner;
        ViewMgr.Instance.AddToAndCanvas(CANVAS_TAG.ROOT_GUIDE, root);
        _rectRoot.Fill();
        MakeCover(root);
        MakeHole(root);
        root.SetLayers(ConstLayer.UI_GUIDE);
        return root;
    }

    void MakeCover(SceneObject root)
    {
        var cover = Add(root, "goBg");
        mCover = cover.Add(new ImageEx { Color = Color.Black.WithAlpha(CoverAlpha), IsNull = false });
        cover.Add<ButtonEx>().AddPointerClick(static e => Facade.DispatchLuaCtrl(ConstCtrl.GuideTouchBg, e));
    }

    void MakeHole(SceneObject root)
    {
        var hole = Add(root, "_goTouch");
        _rectTouch = hole.Rect!;
        _setTouchSize(0, 0);
        hole.Add<Empty4Raycast>();
        mTouch = hole.Add<ButtonEx>();
        mTouch.AddPointerClick(OnTouch);

        var fingers = hole.Add<BrenkEventTrigger>();
        fingers.onDown.Add(OnDown);
        fingers.onUp.Add(OnUp);
        fingers.onDragBegin.Add(OnDragBegin);
        fingers.onDrag.Add(OnDrag);
        fingers.onDragEnd.Add(OnDragEnd);
    }

    SceneObject Add(SceneObject root, string name)
    {
        var rect = _newTemplateGO(name);
        rect.Owner.SetParent(root, keepWorld: false);
        rect.Fill();
        return rect.Owner;
    }

    /// <summary>A new object as large as whatever it is put into.</summary>
    public UIRect _newTemplateGO(string name)
    {
        var rect = new SceneObject(name).Add<UIRect>();
        rect.Fill();
        return rect;
    }

    public void SetGuideState(eGuideState state)
    {
        mState = state;
        TellBattle();
    }

    public void SetActiveRoot(bool isActive)
    {
        if (!isActive)
            LetGo();
        _rectRoot.Owner.Active = isActive;
    }

    /// <summary>Whether the cover takes all touches beside the hole.</summary>
    public void SetBgRaycast(bool isOn)
    {
        mCover.RaycastTarget = isOn;
        TellBattle();
    }

    public void SetBgAlpha(float alpha) => mCover.Color = mCover.Color.WithAlpha(alpha);

    public void SetRectAnchor(AntiMask mask, float minX, float minY, float maxX, float maxY) =>
        ViewTool.SetRectAnchor(mask.targetRectTransform!, minX, minY, maxX, maxY);

    public void UpdateAntiMask(AntiMask mask) => mask.SetData();

    /// <summary>Clicks into the hole.</summary>
    public void TestTouch() => OnTouch(new PointerEvent());

    /// <summary>Ends what the present step shows.</summary>
    public void _doStop()
    {
        UtilLua.SetEffectCamActive(true);
        SetActiveRoot(false);
        mCurrentUIComp = null;
        _currentSceneRaycastTransform = mCurrentRaycastGO = null;
        _currentRaycastTransform = null;
    }

    static void OnTouch(PointerEvent e)
    {
        if (UtilClick.IsVaildTouch())
            Facade.DispatchLuaCtrl(ConstCtrl.GuideTouch, e);
    }

    // The rules don't see the guide.
    void TellBattle() => BattleProxy.Instance.IsGuideRunning = IsRunning;

    void Call(string function, params ReadOnlySpan<object?> values)
    {
        if (!mController.Call(function, values))
            throw new InvalidOperationException($"The guide's table has no function {function}.");
    }
}
