namespace Brenk;

/// <summary>What all scroll views share: their content follows the finger, glides on, and springs back at its ends.</summary>
public abstract class ScrollView : ISCVCenter, IDragInit, IDragBegin, IDrag, IDragEnd, IScroll
{
    const float WheelStep = 60;     // how far one notch moves the content at a sensitivity of 1
    const float Close = 0.01f;      // nearer to an end than this is at the end
    const float Smoothing = 10;     // how fast the speed follows the finger, per second

    Box mShownContent, mShownView;
    Vector2 mFingerStart, mContentStart, mLastPosition;
    int mFinger;

    [TemplateField] public override UIRect? content { get; set; }
    [TemplateField] public UIRect? viewport { get; set; }
    [TemplateField] public override bool horizontal { get; set; } = true;
    [TemplateField] public bool vertical { get; set; } = true;
    [TemplateField] public override MovementType movementType { get; set; } = MovementType.Elastic;

    /// <summary>The seconds in which it springs back.</summary>
    [TemplateField] public float elasticity { get; set; } = 0.1f;

    [TemplateField] public override bool inertia { get; set; } = true;

    /// <summary>The share of its speed that is left after a second.</summary>
    [TemplateField] public float decelerationRate { get; set; } = 0.135f;

    [TemplateField] public float scrollSensitivity { get; set; } = 1;

    public override Vector2 velocity { get; set; }

    /// <summary>Where the content is, from 0 to 1.</summary>
    [TemplateField] public Signal<Vector2> onValueChanged { get; } = new();

    /// <summary>0 at the left end.</summary>
    public virtual float horizontalNormalizedPosition
    {
        get => Share(0);
        set => MoveTo(0, value);
    }

    /// <summary>0 at the lower end.</summary>
    public virtual float verticalNormalizedPosition
    {
        get => Share(1);
        set => MoveTo(1, value);
    }

    /// <summary>What the content is seen through.</summary>
    internal UIRect View => viewport.OrNull() ?? Owner.Rect!;

    internal bool IsDragging { get; private set; }

    /// <summary>The content and what is seen of it, as last measured.</summary>
    private protected Box Content { get; private set; }
    private protected Box Seen { get; private set; }

    /// <summary>The room that each item takes, where items come to rest in the middle.</summary>
    protected virtual Vector2 ItemSize => Vector2.Zero;

    /// <summary>How far the content can be pulled beyond its ends at most.</summary>
    protected virtual Vector2 StretchLimit => movementType == MovementType.Center ? (Seen.Size + ItemSize) / 2 : Seen.Size;

    public override void StopMovement() => velocity = Vector2.Zero;

    /// <summary>Measures the content and what it is seen through.</summary>
    public void UpdateBounds()
    {
        var area = View.Area;
        Seen = new Box(area.Min, area.Max);
        Content = FindContent();

        // A content that is too short lies in its view as its pivot says, so the rest belongs to it.
        var (rest, pivot) = (Vector2.Max(Seen.Size - Content.Size, Vector2.Zero), content!.Pivot);
        Content = new Box(Content.Min - rest * pivot, Content.Max + rest * (Vector2.One - pivot));
    }

    /// <summary>What can be scrolled into view, as the view sees it.</summary>
    private protected virtual Box FindContent() => Box.Around(content!, View.Owner);

    public override Vector2 CalculateOffset(Vector2 delta)
    {
        var (inside, limits) = (Content, Seen);
        switch (movementType)
        {
            case MovementType.Unrestricted:
                return Vector2.Zero;
            case MovementType.Center:
                inside = Items();
                limits = new Box(Seen.Middle - ItemSize / 2, Seen.Middle + ItemSize / 2);
                break;
        }

        return new Vector2(
            horizontal ? Back(inside.Min.X + delta.X, inside.Max.X + delta.X, limits.Min.X, limits.Max.X) : 0,
            vertical ? Back(inside.Min.Y + delta.Y, inside.Max.Y + delta.Y, limits.Min.Y, limits.Max.Y) : 0);
    }

    static float Back(float min, float max, float first, float last) =>
        min > first + Close ? first - min : max < last - Close ? last - max : 0;

    /// <summary>Where the items lie in the view: the box around the children that are shown.</summary>
    private protected virtual Box Items()
    {
        Box? all = null;
        var (children, view) = (content!.Owner.Children, View.Owner);
        for (var i = 0; i < children.Count; i++)
        {
            if (!children[i].Active || children[i].Rect is not { } rect)
                continue;

            var one = Box.Around(rect, view);
            all = all is { } box ? new Box(Vector2.Min(box.Min, one.Min), Vector2.Max(box.Max, one.Max)) : one;
        }

        return all ?? Content;
    }

    public virtual void OnDragInit(PointerEvent e)
    {
        if (e.Button == 0)
            StopMovement();
    }

    public virtual void OnDragBegin(PointerEvent e)
    {
        if (e.Button != 0 || IsDragging || !content.IsAlive() || !FindFinger(e, out mFingerStart))
            return;

        UpdateBounds();
        mFinger = e.Finger;
        mContentStart = content.AnchoredPosition;
        IsDragging = true;
    }

    public virtual void OnDrag(PointerEvent e)
    {
        if (!IsDragging || e.Finger != mFinger || !content.IsAlive() || !FindFinger(e, out var finger))
            return;

        UpdateBounds();
        var target = mContentStart + finger - mFingerStart;
        var back = CalculateOffset(target - content.AnchoredPosition);
        target += back;
        if (movementType is MovementType.Elastic or MovementType.Center)
            target -= new Vector2(Stretch(back.X, StretchLimit.X), Stretch(back.Y, StretchLimit.Y));
        PutContent(target);
    }

    public virtual void OnDragEnd(PointerEvent e)
    {
        if (e.Finger == mFinger)
            IsDragging = false;
    }

    /// <summary>The wheel stops at the ends. Up is back to the start, also where the start is on the left.</summary>
    public virtual void OnScroll(PointerEvent e)
    {
        if (!content.IsAlive())
            return;

        var step = e.Scroll * scrollSensitivity * WheelStep;
        var move = vertical ? new Vector2(0, -step) : new Vector2(step, 0);
        StopMovement();
        UpdateBounds();
        PutContent(content.AnchoredPosition + move + CalculateOffset(move));
    }

    protected override void OnDisable()
    {
        IsDragging = false;
        StopMovement();
    }

    // Lists also move while the game's time stands still.
    protected override void LateUpdate(float seconds)
    {
        if (!content.IsAlive())
            return;

        UpdateBounds();
        if (IsDragging)
            Measure(Clock.RealDelta);
        else
            Glide(Clock.RealDelta);
        mLastPosition = content.AnchoredPosition;

        UpdateBounds();
        if (Content == mShownContent && Seen == mShownView)
            return;

        (mShownContent, mShownView) = (Content, Seen);
        onValueChanged.Raise(new Vector2(Share(0), Share(1)));
    }

    /// <summary>Moves the content along the axes that it scrolls.</summary>
    protected virtual void PutContent(Vector2 position)
    {
        var old = content!.AnchoredPosition;
        content.AnchoredPosition = new Vector2(horizontal ? position.X : old.X, vertical ? position.Y : old.Y);
        UpdateBounds();
    }

    // The speed that the content keeps when the finger lets go.
    void Measure(float seconds)
    {
        if (inertia && seconds > 0)
            velocity = Vector2.Lerp(velocity, (content!.AnchoredPosition - mLastPosition) / seconds, MathF.Min(1, seconds * Smoothing));
    }

    void Glide(float seconds)
    {
        var back = CalculateOffset(Vector2.Zero);
        if (velocity == Vector2.Zero && back == Vector2.Zero)
            return;

        var (position, speed) = (content!.AnchoredPosition, velocity);
        for (var axis = 0; axis < 2; axis++)
        {
            var (place, pace) = (position[axis], speed[axis]);
            if (back[axis] != 0 && movementType is MovementType.Elastic or MovementType.Center)
                place = Spring(place, place + back[axis], ref pace, seconds);
            else
                place += (pace = SlowDown(pace, seconds)) * seconds;
            (position[axis], speed[axis]) = (place, pace);
        }

        velocity = speed;
        if (movementType == MovementType.Clamped)
            position += CalculateOffset(position - content.AnchoredPosition);
        PutContent(position);
    }

    float Spring(float from, float to, ref float speed, float seconds)
    {
        var place = Numbers.SmoothDamp(from, to, ref speed, elasticity, seconds);
        if (MathF.Abs(to - place) > 10 * Close)
            return place;

        speed = 0;
        return to;
    }

    float SlowDown(float speed, float seconds)
    {
        speed = inertia ? speed * MathF.Pow(decelerationRate, seconds) : 0;
        return MathF.Abs(speed) < 1 ? 0 : speed;
    }

    // Follows half as far as the finger at first, and ever less.
    static float Stretch(float beyond, float limit) => limit > 0 ? beyond / (2 + MathF.Abs(beyond) / limit) : 0;

    float Share(int axis)
    {
        if (!content.IsAlive())
            return 0;

        UpdateBounds();
        var way = Content.Size[axis] - Seen.Size[axis];
        var gone = Seen.Min[axis] - Content.Min[axis];
        if (MathF.Abs(gone) < Close)
            return 0;
        return way < Close ? (gone > 0 ? 1 : 0) : MathF.Abs(way - gone) < Close ? 1 : gone / way;
    }

    void MoveTo(int axis, float share)
    {
        if (!content.IsAlive())
            return;

        UpdateBounds();
        var position = content.AnchoredPosition;
        position[axis] += Seen.Min[axis] - share * (Content.Size[axis] - Seen.Size[axis]) - Content.Min[axis];
        content.AnchoredPosition = position;
    }

    bool FindFinger(PointerEvent e, out Vector2 place)
    {
        var isFound = View.FromScreen(e.Position, e.Press.Camera, out var world);
        var local = View.Owner.PointToLocal(world);
        place = new Vector2(local.X, local.Y);
        return isFound;
    }
}
