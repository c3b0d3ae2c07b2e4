namespace Brenk;

/// <summary>Lets a scroll view come to rest with one thing in the middle: when a drag has slowed down, the content glides there.</summary>
public abstract class Centering : SBehaviour
{
    const float LeastStep = 2;
    const float Arrived = 1;

    /// <summary>How long the content is left alone after a step of the wheel: one that leads less than half a row further would be undone.</summary>
    const float SecondsAfterWheel = 0.25f;

    bool mIsChecking, mIsGliding;
    float mTarget;
    float mWheelRest;

    protected Centering(float speed, bool isCheckingAtOnce) => (centerSpeed, mIsChecking) = (speed, isCheckingAtOnce);

    /// <summary>Slower than this, in units per second, the content is caught.</summary>
    [TemplateField] public float doCenterOnVelocity { get; set; } = 60;

    /// <summary>The share of its way that the content goes in a second.</summary>
    [TemplateField] public float centerSpeed { get; set; }

    /// <summary>The ends of the list can be pulled to the middle, too.</summary>
    [TemplateField] public bool setMovementTyeCenter { get; set; } = true;

    /// <summary>Told what came to rest in the middle.</summary>
    public Action<SceneObject>? onCenter { get; set; }

    internal SceneObject? centerChild { get; private set; }

    protected ISCVCenter? View { get; private set; }

    protected UIRect? Content => View.OrNull()?.content.OrNull();

    /// <summary>What can be brought to the middle.</summary>
    protected abstract IEnumerable<SceneObject> Candidates { get; }

    /// <summary>Its own place is the middle.</summary>
    protected abstract SceneObject Middle { get; }

    int Axis => View!.horizontal ? 0 : 1;

    /// <summary>Lets the scroll view go; when it has arrived, that is told.</summary>
    public void stop(bool isFinish)
    {
        mIsChecking = mIsGliding = false;
        mWheelRest = 0;
        if (View.IsAlive())
            View.inertia = true;
        if (isFinish && centerChild.IsAlive())
            onCenter?.Invoke(centerChild);
    }

    protected abstract ISCVCenter? FindView();

    protected override void InitMono() { }

    protected override void Start()
    {
        View = FindView();
        if (View == null)
            return;

        if (setMovementTyeCenter)
            View.movementType = MovementType.Center;
        View.inertia = true;
        var drags = UtilGameObject.AddComponetIfNone<ScrollRectDragEvent>(View.Owner);
        drags.onBeginDrag.Add(OnBeginDrag);
        drags.onEndDrag.Add(OnEndDrag);
        drags.onWheel.Add(OnWheel);
    }

    protected override void OnDisable() => stop(false);

    protected override void DestroyMono()
    {
        if (View.OrNull()?.Owner.Get<ScrollRectDragEvent>() is not { } drags)
            return;

        drags.onBeginDrag.Remove(OnBeginDrag);
        drags.onEndDrag.Remove(OnEndDrag);
        drags.onWheel.Remove(OnWheel);
    }

    protected override void Update(float seconds)
    {
        if (Content is not { } content)
            return;

        if (mWheelRest > 0)
            mIsChecking = (mWheelRest -= Clock.RealDelta) <= 0;
        if (mIsChecking && (IsOutside(content) || MathF.Abs(View!.velocity[Axis]) < doCenterOnVelocity))
            Center();
        if (mIsGliding)
            Glide(content.Owner, Clock.RealDelta);
    }

    /// <summary>Chooses what to bring to the middle, and where the content has to be for it.</summary>
    protected void Choose(SceneObject chosen)
    {
        centerChild = chosen;
        if (Content is { } content)
            mTarget = content.Owner.LocalPosition[Axis] - FromMiddle(chosen);
    }

    /// <summary>Puts the content there without a glide.</summary>
    protected void Jump()
    {
        if (Content is { } content)
            Put(content.Owner, mTarget);
    }

    void OnBeginDrag(PointerEvent e) => stop(false);

    void OnWheel(PointerEvent e)
    {
        stop(false);
        mWheelRest = SecondsAfterWheel;
    }

    // Beyond its ends the list springs back by itself.
    void OnEndDrag(PointerEvent e) => mIsChecking |= View!.CalculateOffset(Vector2.Zero) == Vector2.Zero;

    bool IsOutside(UIRect content)
    {
        var middle = content.Owner.PointToLocal(View!.Owner.Position);
        return !content.Area.Contains(new Vector2(middle.X, middle.Y));
    }

    void Center()
    {
        mIsChecking = false;
        View!.StopMovement();
        View.inertia = false;
        if (Candidates.MinBy(o => MathF.Abs(FromMiddle(o))) is not { } nearest)
            return;

        Choose(nearest);
        mIsGliding = true;
    }

    float FromMiddle(SceneObject o) => Middle.PointToLocal(o.Position)[Axis];

    void Glide(SceneObject content, float seconds)
    {
        var place = content.LocalPosition[Axis];
        var way = mTarget - place;
        var step = MathF.Min(MathF.Abs(way), MathF.Max(MathF.Abs(way) * centerSpeed * seconds, LeastStep));
        place += MathF.CopySign(step, way);
        if (MathF.Abs(mTarget - place) >= Arrived)
        {
            Put(content, place);
            return;
        }

        Put(content, mTarget);
        View!.StopMovement();       // the spring at the end of the list would go on
        stop(true);
    }

    void Put(SceneObject content, float place)
    {
        var position = content.LocalPosition;
        position[Axis] = place;
        content.LocalPosition = position;
    }
}
