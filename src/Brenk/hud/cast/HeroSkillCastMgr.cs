namespace Brenk;

/// <summary>
/// Lets the player choose where a skill shall land that belongs to no tower. The scripts say how large it is, and cast it
/// when they are told where the finger was lifted.
/// </summary>
public sealed class HeroSkillCastMgr : QSingleton<HeroSkillCastMgr>
{
    const int TouchLayer = 80000;

    bool mIsCanDrag;
    float mWidth, mHeight;
    eRangeType mRangeType;

    public void Init()
    {
        var layer = new LayerInfo(TouchLayer) { [TouchEventType.TouchStart] = OnTouchStart, [TouchEventType.TouchEnd] = OnTouchEnd };
        foreach (var code in TouchEventType.Moves)
            layer[code] = _ => mIsCanDrag;
        layer[TouchEventType.Drag] = layer[TouchEventType.Swipe] = OnDrag;
        TouchMgr.Instance.RemoveLayer(TouchLayer);
        TouchMgr.Instance.AddLayer(layer);
    }

    public void Clear()
    {
        OnSelectSkillCancel();
        TouchMgr.Instance.RemoveLayer(TouchLayer);
    }

    /// <summary>For a finger that lies on the interface already: it may go on from there.</summary>
    public void SetSelectSkillRange(float width, float height, eRangeType rangeType)
    {
        OnSelectSkill(width, height, rangeType);
        SetUIMode(false);
    }

    public void OnSelectSkill(float width, float height, eRangeType rangeType)
    {
        (this.mWidth, this.mHeight, this.mRangeType) = (width, height, rangeType);
        mIsCanDrag = true;
    }

    /// <summary>Nothing is to be placed any more.</summary>
    public void OnSelectSkillCancel()
    {
        if (!mIsCanDrag)
            return;

        mIsCanDrag = false;
        CastAreaMgr.Instance.Active(false, eRangeType.Circle);
        SetUIMode(true);
    }

    static void SetUIMode(bool isOn) => SceneRoot.Instance.GetRoot(RootTag.Event).Get<Gestures>()?.UIMode = isOn;

    bool OnTouchStart(Gesture gesture)
    {
        if (mIsCanDrag && UtilBattle.GetHits(gesture.Position) is [var hit, ..])
            Show(hit.Point);
        return mIsCanDrag;
    }

    bool OnDrag(Gesture gesture)
    {
        if (mIsCanDrag && gesture.Position != UtilBattle.NoPoint)
            Show(UtilBattle.GetPos(gesture.Position));
        return mIsCanDrag;
    }

    void Show(Vector3 point)
    {
        CastAreaMgr.Instance.Drag(point, mWidth, mHeight, new Color(0, 0, 1));
        CastAreaMgr.Instance.Active(true, mRangeType);
    }

    /// <summary>Others may hear of it, too.</summary>
    bool OnTouchEnd(Gesture gesture)
    {
        if (!mIsCanDrag)
            return false;

        CastAreaMgr.Instance.Active(false, eRangeType.Circle);
        SetUIMode(true);
        if (gesture.Position == UtilBattle.NoPoint)
            return false;

        BattleController.Instance.ShowRange(null);
        Facade.DispatchLuaView(ConstView.BattleSkillTouchEnd, gesture.Position, UtilBattle.GetPos(gesture.Position));
        return false;
    }
}
