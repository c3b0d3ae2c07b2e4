namespace Brenk;

/// <summary>
/// While a line-up is put together, it tells the scripts where on the ground fingers are. They say whether a touch drags
/// somebody.
/// </summary>
public sealed class PVPEditTouchMgr : QSingleton<PVPEditTouchMgr>
{
    const int TouchLayer = 88888;

    LayerInfo? mLayer;
    bool mIsCanDrag;

    public void Init()
    {
        Clear();
        mLayer = new LayerInfo(TouchLayer) { [TouchEventType.TouchStart] = OnTouchStart, [TouchEventType.TouchEnd] = OnTouchEnd };
        mLayer[TouchEventType.Drag] = mLayer[TouchEventType.Swipe] = OnDrag;
        mLayer[TouchEventType.DragBegin] = mLayer[TouchEventType.SwipeBegin] = _ => mIsCanDrag;
        mLayer[TouchEventType.DragEnd] = mLayer[TouchEventType.SwipeEnd] = OnDragEnd;
        TouchMgr.Instance.AddLayer(mLayer);
    }

    public void Clear()
    {
        mIsCanDrag = false;
        if (mLayer != null)
            TouchMgr.Instance.RemoveLayer(mLayer);
        mLayer = null;
    }

    public void SetDrag(bool doDrag) => mIsCanDrag = doDrag;

    // The scripts may begin to drag when they hear of it.
    bool OnTouchStart(Gesture gesture)
    {
        if (gesture.Position != UtilBattle.NoPoint)
            Facade.DispatchLuaView(ConstView.PVPTouchStartEvent, UtilBattle.GetPos(gesture.Position));
        return mIsCanDrag;
    }

    bool OnDrag(Gesture gesture)
    {
        if (mIsCanDrag && gesture.Position != UtilBattle.NoPoint)
            Facade.DispatchLuaView(ConstView.PVPEditDragEvent, gesture.Position, UtilBattle.GetPos(gesture.Position));
        return mIsCanDrag;
    }

    // A finger that is lifted ends its drag and its touch, in whatever order: the first of them counts.
    bool OnTouchEnd(Gesture gesture)
    {
        var isDragging = mIsCanDrag;
        EndDrag(gesture);
        return isDragging;
    }

    bool OnDragEnd(Gesture gesture)
    {
        EndDrag(gesture);
        return mIsCanDrag;
    }

    void EndDrag(Gesture gesture)
    {
        if (!mIsCanDrag || gesture.Position == UtilBattle.NoPoint)
            return;

        // With a second finger it is no drag any more, and the point may be that of the other one.
        mIsCanDrag = false;
        Facade.DispatchLuaView(ConstView.PVPEditDragEnd, UtilBattle.GetPos(gesture.Position), gesture.Touches > 1);
    }
}
