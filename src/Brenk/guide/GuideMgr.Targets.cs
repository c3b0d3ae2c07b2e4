namespace Brenk.Guide;

// What the guide points at: a widget of a screen, or somebody in the battle.
public sealed partial class GuideMgr
{
    const float LeastSide = 50;
    const float InFront = 6;            // of the screens, and behind the guide
    const int FramesToSettle = 2;

    SceneObject? mCurrentRaycastGO;
    Selectable? mCurrentUIComp;
    int mErrors;

    // What is lifted, until it is put back: the scripts may end the step first.
    SceneObject? mLifted;
    UIDepth? mLift;                     // that the guide gave to the widget
    (SceneObject Target, int Layer, float Depth)? mLit;

    /// <summary>The widget.</summary>
    public UIRect? _currentRaycastTransform { get; set; }

    /// <summary>The one in the battle.</summary>
    public SceneObject? _currentSceneRaycastTransform { get; set; }

    /// <summary>Whether the guide is drawn in front of somebody of the battle, who is drawn in front of the screens.</summary>
    public bool IsNeedActiveCam { get; set; }

    /// <summary>Finds the next target. False: it isn't there, or is hidden.</summary>
    public bool _doSearching(string fullPath, eSearchType searchType, string basePath, string nodeName)
    {
        mCurrentRaycastGO = searchType switch
        {
            eSearchType.UI_BTN => LuaPanel.TryFindGO(basePath, nodeName, eUIWidgetName.btn_),
            eSearchType.UI_LONG_PRESS_BTN => LuaPanel.TryFindGO(basePath, nodeName, eUIWidgetName.btnLP_),
            _ => null,
        };
        if (mCurrentRaycastGO == null && !string.IsNullOrEmpty(fullPath))
            mCurrentRaycastGO = Scenes.Find(fullPath);
        return mCurrentRaycastGO is { ActiveInHierarchy: true };
    }

    /// <summary>Takes what was found as a widget, and makes the hole as large.</summary>
    public void _doUITarget()
    {
        if (mCurrentRaycastGO.OrNull() is not { Rect: { } rect } target)
        {
            UtilLog.LogInfo("_currentRaycastGO is null");
            return;
        }

        UtilLua.SetEffectCamActive(false);
        var widget = (Selectable?)target.GetInParents<Button>() ?? target.GetInParents<Toggle>();
        if (mLifted != widget?.Owner)
            _clearCurrentUIDepth();
        if (target.GetInParents<LayoutGroup>() is { Owner.Rect: { } list })
            Layout.Rebuild(list);

        _setTouchSize(MathF.Max(rect.Width, LeastSide), MathF.Max(rect.Height, LeastSide));
        mCurrentUIComp = widget;
        _currentRaycastTransform = rect;
    }

    /// <summary>Puts the hole over the widget. When that has gone, the scripts hear of it if they want to.</summary>
    public void _doUINormal(float offsetX, float offsetY, bool isCheckVisible)
    {
        if (_currentRaycastTransform.OrNull() is { } target)
        {
            _rectTouch.Pivot = target.Pivot;
            PlaceHole(target.Owner.Position, offsetX, offsetY);
            if (target.Owner.ActiveInHierarchy)
                return;
        }
        else
        {
            Logger.LogError("_currentRaycastTransform为空，请找程序pk，如果是策划让程序写死的跳过步数，请无视此log");
        }

        if (isCheckVisible)
            Call("_btnJump");
    }

    void PlaceHole(Vector3 place, float offsetX, float offsetY)
    {
        var hole = _rectTouch.Owner;
        hole.Position = place;
        hole.LocalPosition = new Vector3(hole.LocalPosition.X + offsetX, hole.LocalPosition.Y + offsetY, 0);
    }

    public void _setTouchSize(float width, float height)
    {
        _rectTouch.AnchorMin = _rectTouch.AnchorMax = new Vector2(0.5f);
        _rectTouch.SizeDelta = new Vector2(width, height);
    }

    /// <summary>The whole screen is the hole.</summary>
    public void _setTouchSizeFull() => _rectTouch.Fill();

    /// <summary>Presses the widget. One that doesn't come is looked for many times before the scripts give it up.</summary>
    public void _doUITouch()
    {
        if (mCurrentUIComp.OrNull() is { } widget)
        {
            mErrors = 0;
            if (widget is Toggle toggle)
                toggle.IsOn = true;
            else
                ((Button)widget).OnPointerClick(new PointerEvent());
        }
        else if (mErrors <= GameSettings.MaxGuideUIErrorFindCount)
        {
            mErrors++;
            _doUITarget();
        }
        else
        {
            Call("_logError", $"current ui component is null. _countUIError {mErrors}");
            Call("ToNextGroup", (object?)null);
        }
    }

    // The order in which the widget is drawn.

    public int GetCurrentOrder() => mCurrentUIComp.OrNull()?.Owner.GetInParents<Canvas>()?.SortingOrder ?? 0;

    /// <summary>Lifts the widget out of its screen.</summary>
    public void ResetCurrentOrder(int order)
    {
        if (mCurrentUIComp.OrNull() is not { Owner: var widget })
            return;

        mLifted = widget;
        if (widget.Get<UIDepth>() == null)
            mLift = widget.Add(new UIDepth { IsNeedEvent = true });
        foreach (var depth in widget.GetAllInChildren<UIDepth>(inactive: true))
            depth.SetGuideOrder(order);
    }

    /// <summary>Puts the widget back into its screen.</summary>
    public void _clearCurrentUIDepth()
    {
        if (mLifted.OrNull() is { } widget)
        {
            foreach (var depth in widget.GetAllInChildren<UIDepth>(inactive: true))
                depth.ClearGuideOrder();
            if (mLift.IsAlive())
                PutDown(mLift);
        }

        (mLifted, mLift, mCurrentUIComp) = (null, null, null);
    }

    // Switched off and on it is drawn in its place again.
    static void PutDown(UIDepth lift)
    {
        var widget = lift.Owner;
        lift.Destroy();
        Gamer.Get<CompTimer>()!.RunFrame(FramesToSettle, _ =>
        {
            if (widget.IsAlive() && widget.Active)
                (widget.Active, widget.Active) = (false, true);
        });
    }

    public void ResetOrder(SceneObject go, int order)
    {
        go.GetInChildren<UIDepth>(inactive: true)?.Order = order;
        Util.SetUIDepth(go, true);
    }

    /// <summary>The order of the guide itself.</summary>
    public void ResetRootOrder(int order) => _rectRoot.Owner.Get<Canvas>()!.SortingOrder = order;

    // Somebody in the battle.

    /// <summary>Takes what was found as somebody of the battle, and lifts him above the screens.</summary>
    public void _doSceneTarget()
    {
        if (mCurrentRaycastGO.OrNull() is not { } target)
        {
            UtilLog.LogInfo("_currentRaycastGO is null");
            return;
        }

        if (mLit != null)
            _clearSceneTarget();            // whoever stood there before
        IsNeedActiveCam = true;
        UtilLua.SetEffectCamActive(true);
        _currentSceneRaycastTransform = target;
        mLit = (target, target.Layer, MainCamera.Instance.Comp.EffectCamDepth);
        target.SetLayers(ConstLayer.FxLayer);
        MainCamera.Instance.Comp.EffectCamDepth = InFront;
    }

    public void _doSceneNormal(float offsetX, float offsetY)
    {
        if (_currentSceneRaycastTransform.OrNull() is { } target && _rectTouch.IsAlive())
            PlaceHole(new Vector3(UICamera.Instance.FromScenePoint(target.Position), 0), offsetX, offsetY);
    }

    /// <summary>He is drawn where he was before.</summary>
    public void _clearSceneTarget()
    {
        ClearFingerTween();
        IsNeedActiveCam = false;
        UtilLua.SetEffectCamActive(false);
        if (mLit is not var (target, layer, depth))
            return;

        mLit = null;
        MainCamera.Instance.Comp.EffectCamDepth = depth;
        if (target.IsAlive() && UtilBattle.IsBattleNotChangeLayer)
            target.SetLayers(layer);
    }

    /// <summary>A tap on him.</summary>
    public void _doSceneTouch(PointerEvent e)
    {
        var gesture = NewGesture(e);
        gesture.Position = _currentSceneRaycastTransform.IsAlive() ? OnScreen(_currentSceneRaycastTransform.Position) : Vector2.Zero;
        IsCanDrag = true;
        TouchMgr.Instance.Do(TouchEventType.TouchStart, gesture);
        TouchMgr.Instance.Do(TouchEventType.Tap, gesture);
        TouchMgr.Instance.Do(TouchEventType.TouchEnd, gesture);
        IsCanDrag = false;
    }
}
