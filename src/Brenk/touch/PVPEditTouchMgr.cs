namespace Brenk;

/// <summary>
/// While a line-up is put together, it tells the scripts where on the ground fingers are. They say whether a touch drags
/// somebody.
/// </summary>
public sealed class PVPEditTouchMgr : QSingleton<PVPEditTouchMgr>
{
    const int TouchLayer = 88888;

    LayerInfo? _layer;
    bool _isCanDrag;

    public void Init()
    {
        Clear();
        _layer = new LayerInfo(TouchLayer) { [TouchEventType.TouchStart] = OnTouchStart, [TouchEventType.TouchEnd] = OnTouchEnd };
        _layer[TouchEventType.Drag] = _layer[TouchEventType.Swipe] = OnDrag;
        _layer[TouchEventType.DragBegin] = _layer[TouchEventType.SwipeBegin] = _ => _isCanDrag;
        _layer[TouchEventType.DragEnd] = _layer[TouchEventType.SwipeEnd] = OnDragEnd;
        TouchMgr.Instance.AddLayer(_layer);
    }

    public void Clear()
    {
        _isCanDrag = false;
        if (_layer != null)
            TouchMgr.Instance.RemoveLayer(_layer);
        _layer = null;
    }

    public void SetDrag(bool doDrag) => _isCanDrag = doDrag;

    // The scripts may begin to drag when they hear of it.
    bool OnTouchStart(Gesture gesture)
    {
        if (gesture.Position != UtilBattle.NoPoint)
            Facade.DispatchLuaView(ConstView.PVPTouchStartEvent, UtilBattle.GetPos(gesture.Position));
        return _isCanDrag;
    }

    bool OnDrag(Gesture gesture)
    {
        if (_isCanDrag && gesture.Position != UtilBattle.NoPoint)
            Facade.DispatchLuaView(ConstView.PVPEditDragEvent, gesture.Position, UtilBattle.GetPos(gesture.Position));
        return _isCanDrag;
    }

    // A finger that is lifted ends its drag and its touch, in whatever order: the first of them counts.
    bool OnTouchEnd(Gesture gesture)
    {
        var isDragging = _isCanDrag;
        EndDrag(gesture);
        return isDragging;
    }

    bool OnDragEnd(Gesture gesture)
    {
        EndDrag(gesture);
        return _isCanDrag;
    }

    void EndDrag(Gesture gesture)
    {
        if (!_isCanDrag || gesture.Position == UtilBattle.NoPoint)
            return;

        _isCanDrag = false;
        Facade.DispatchLuaView(ConstView.PVPEditDragEnd, UtilBattle.GetPos(gesture.Position));
    }
}
