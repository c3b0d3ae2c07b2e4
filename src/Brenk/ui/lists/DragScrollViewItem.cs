namespace Brenk;

/// <summary>Lets one item be pulled up out of its scroll view, and tells a script where the finger is.</summary>
public sealed class DragScrollViewItem : Behaviour
{
    /// <summary>Where a drag ends that was cut off.</summary>
    static readonly Vector2 Nowhere = new(-999);

    ScrollRectDragEvent? mDrags;
    LuaFunction? mBeginDragCallBack, mDragCallBack, mDragEndCallBack;

    public bool IsDragging { get; private set; }

    /// <summary>The item owns the functions. The last two get the finger's place on the screen.</summary>
    public void SetCallBack(LuaFunction? beginDragCallBack, LuaFunction? dragCallBack, LuaFunction? dragEnd)
    {
        ReleaseFunctions();
        (this.mBeginDragCallBack, this.mDragCallBack, mDragEndCallBack) = (beginDragCallBack, dragCallBack, dragEnd);
    }

    protected override void OnCreate()
    {
        if (Owner.GetInParents<ScrollRectEx>() is not { } view)
            return;

        mDrags = UtilGameObject.AddComponetIfNone<ScrollRectDragEvent>(view.Owner);
        mDrags.onBeginDrag.Add(OnBeginDrag);
        mDrags.onDrag.Add(OnDrag);
        mDrags.onEndDrag.Add(OnEndDrag);
    }

    // Every item hears every drag of its list.
    void OnBeginDrag(PointerEvent e)
    {
        IsDragging = false;
        if (!IsActive || Owner.Rect is not { } rect)
            return;

        // A quick finger has left the item by now.
        var finger = Owner.PointToLocal(ToWorld(e.PressPosition));
        if (!rect.Area.Contains(new Vector2(finger.X, finger.Y)))
            return;

        IsDragging = true;
        mBeginDragCallBack.Tell();
    }

    void OnDrag(PointerEvent e)
    {
        if (!IsDragging)
            return;

        Owner.Position = Owner.Position with { Y = MathF.Max(ToWorld(e.Position).Y, Owner.Parent!.Position.Y) };
        mDragCallBack.Tell(e.Position);
    }

    void OnEndDrag(PointerEvent e) => End(e.Position);

    void End(Vector2 place)
    {
        if (!IsDragging)
            return;

        IsDragging = false;
        Owner.LocalPosition = Vector3.Zero;
        mDragEndCallBack.Tell(place);
    }

    static Vector3 ToWorld(Vector2 screen) => UICamera.Instance.FromScreenPoint(new Vector3(screen, 0));

    protected override void OnPause(bool paused) => End(Nowhere);
    protected override void OnFocus(bool focused) => End(Nowhere);

    protected override void OnDisable()
    {
        Owner.LocalPosition = Vector3.Zero;
        End(Nowhere);
    }

    // Also when it was never switched on.
    protected override void Removed() => ReleaseFunctions();

    protected override void OnDestroy()
    {
        if (!mDrags.IsAlive())
            return;

        mDrags.onBeginDrag.Remove(OnBeginDrag);
        mDrags.onDrag.Remove(OnDrag);
        mDrags.onEndDrag.Remove(OnEndDrag);
    }

    void ReleaseFunctions()
    {
        mBeginDragCallBack?.Dispose();
        mDragCallBack?.Dispose();
        mDragEndCallBack?.Dispose();
    }
}
