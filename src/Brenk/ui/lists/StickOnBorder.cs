/*
 * Turns every drag, wheel step or script request into a slide that ends at one of two stops. The
 * scroll view on the same object moves the content under the finger, while this class notes where
 * the drag began and, on release, lets Snap choose the stop. Slide then runs one tween at a time,
 * whose steps call SyncPos to carry the anchors' followers along and whose end tells the scripts.
 * LastDirection and LastPos name the stop that is held or headed for; Fit and Rest put the content
 * there without a slide when the size changes.
 */
namespace Brenk;

/// <summary>
/// A panel that is half as wide again as its view and rests at its left or its right end. What scripts tie to its three
/// anchors slides along.
/// </summary>
[Lua]
public sealed class StickOnBorder : Behaviour, IDragBegin, IDrag, IDragEnd, IScroll
{
    /// <summary>
    /// A pull of exactly LeastPull still goes back. The margins set the middle anchor's x in Fit.
    /// </summary>
    const float LeastPull = 100, LeftMargin = 198, RightMargin = 182;

    readonly List<UIRect> ListRectRightSync = [], ListRectLeftSync = [], ListRectMidSync = [];
    /// <summary>
    /// mAllFun keeps each added handle until Removed, even after the function has left its own
    /// list.
    /// </summary>
    readonly List<LuaFunction> EndCallback = [], BeginCallback = [], mAllFun = [];
    Tween? mTweenMove;
    /// <summary>
    /// Where the current pull is counted from, and the stop last set as target, which a running
    /// slide has yet to reach.
    /// </summary>
    float mStartPos, LastPos;
    eDirection LastDirection;
    /// <summary>
    /// The first is false only from the moment a drag has told its begin until it ends, so each
    /// drag tells it once.
    /// </summary>
    bool mIsCanCallBengin = true, mIsMade;

    ScrollRectEx Scv => field ??= Owner.Get<ScrollRectEx>() ?? throw new InvalidOperationException($"{Owner.FullPath} has no scroll view.");
    UIRect Content => Scv.content!;

    /// <summary>
    /// The order matters: TellEnd hands the number to scripts, and LastDirection starts as 0, so a
    /// new panel rests at the left.
    /// </summary>
    public enum eDirection
    {
        Left,
        Right,
    }

    /// <summary>
    /// Before OnCreate the setter only stores the value; OnCreate then passes a false on to the
    /// scroll view.
    /// </summary>
    [TemplateField]
    public bool IsCanDrag
    {
        get;
        set
        {
            field = value;
            if (mIsMade)
                Scv.contentMoveEnable = value;
        }
    } = true;

    /// <summary>Whether the outer anchors are as large as the view.</summary>
    [TemplateField] internal bool IsSetToAdjustSize { get; set; }

    [TemplateField] internal UIRect? ContentLeft { get; set; }
    [TemplateField] internal UIRect? ContentMid { get; set; }
    [TemplateField] internal UIRect? ContentRight { get; set; }

    /// <summary>Seconds from one end to the other, and the shortest slide after a pull that turned it or did not.</summary>
    [TemplateField] internal float FullDuration { get; set; } = 0.5f;
    [TemplateField] internal float MinDuration { get; set; } = 0.2f;
    [TemplateField] internal float NearMinDuration { get; set; } = 0.05f;

    /// <summary>Where the middle anchor is at both ends. Their x comes from the size.</summary>
    [TemplateField] internal Vector3 PosLeft { get; set; } = new(-86, 0, 0);
    [TemplateField] internal Vector3 PosRight { get; set; } = new(102, 0, 0);

    /// <summary>From one stop to the other.</summary>
    internal int Offset { get; private set; } = 100;

    public void SetToLeft() => Ask(eDirection.Left, 0);
    public void SetToRight() => Ask(eDirection.Right, 0);
    public void MoveToLeft() => Ask(eDirection.Left, FullDuration * 0.5f);
    public void MoveToRight() => Ask(eDirection.Right, FullDuration * 0.5f);

    public void AddLeftSync(LuaPanel panel) => Tie(ListRectLeftSync, panel.ViewGO, ContentLeft);
    public void AddMidSync(SceneObject go) => Tie(ListRectMidSync, go, ContentMid);
    public void AddRightSync(LuaPanel panel) => Tie(ListRectRightSync, panel.ViewGO, ContentRight);
    public void RemoveLeftSync(LuaPanel panel) => ListRectLeftSync.Remove(panel.ViewGO.Rect!);
    public void RemoveMidSync(SceneObject go) => ListRectMidSync.Remove(go.Rect!);
    public void RemoveRightSync(LuaPanel panel) => ListRectRightSync.Remove(panel.ViewGO.Rect!);

    /// <summary>Told at the end of each slide: 0 at the left end, 1 at the right.</summary>
    public void AddEndDragCall(LuaFunction function) => Add(EndCallback, function);
    public void AddBeginDragCall(LuaFunction function) => Add(BeginCallback, function);
    public void RemoveEndDragCall(LuaFunction function) => Remove(EndCallback, function);
    public void RemoveBeginDragCall(LuaFunction function) => Remove(BeginCallback, function);

    void Add(List<LuaFunction> calls, LuaFunction function)
    {
        ArgumentNullException.ThrowIfNull(function);
        calls.Add(function);
        mAllFun.Add(function);
    }

    // Scripts hand the same function over in a new handle each time.
    static void Remove(List<LuaFunction> calls, LuaFunction function)
    {
        // The handle passed in is disposed once it has been compared; equal entries leave this
        // list only.
        using (function)
            calls.RemoveAll(call => call.Equals(function));
    }

    /// <summary>
    /// Places the follower at once, without waiting for the next slide. With no anchor it is listed
    /// but stays where it is.
    /// </summary>
    static void Tie(List<UIRect> followers, SceneObject go, UIRect? anchor)
    {
        followers.Add(go.Rect ?? throw new ArgumentException($"{go.FullPath} is no part of the interface."));
        Follow(followers, anchor);
    }

    protected override void OnCreate()
    {
        mIsMade = true;
        if (!IsCanDrag)
            Scv.contentMoveEnable = false;
        Fit();
    }

    protected override void OnRectChanged() => Fit();

    /// <summary>
    /// A view 1000 wide gives a content of 1500, outer anchors at 500 and 1000, an Offset of 500,
    /// and a middle anchor going from 698 to 818. Rest comes last because it reads all of these.
    /// </summary>
    void Fit()
    {
        var (width, height) = (Owner.Rect!.Width, Owner.Rect.Height);
        (Content.Width, Content.Height) = (width * 1.5f, height);
        if (IsSetToAdjustSize)
        {
            Resize(ContentLeft, width, height);
            Resize(ContentRight, width, height);
        }

        ContentLeft?.Owner.LocalPosition = new Vector3(width * 0.5f, 0, 0);
        ContentRight?.Owner.LocalPosition = new Vector3(width, 0, 0);
        Offset = (int)(width * 0.5f);
        PosLeft = PosLeft with { X = width * 0.5f + LeftMargin };
        PosRight = PosRight with { X = width - RightMargin };
        Rest();
    }

    void Rest()
    {
        mTweenMove?.Kill();
        // With both equal, a wheel step that follows without a drag counts its pull from this
        // stop.
        mStartPos = LastPos = StopOf(LastDirection);
        Content.AnchoredPosition = new Vector2(LastPos, 0);
        SyncPos();
    }

    static void Resize(UIRect? rect, float width, float height)
    {
        if (rect != null)
            (rect.Width, rect.Height) = (width, height);
    }

    // A script may have forbidden drags in the middle of one.
    bool IsLeftBetween => mTweenMove is not { IsPlaying: true } && Content.AnchoredPosition.X != LastPos;

    /// <summary>
    /// The content moves left to show its right end, so that stop is negative.
    /// </summary>
    float StopOf(eDirection end) => end == eDirection.Left ? 0 : -Offset;

    void SyncPos()
    {
        ContentMid?.Owner.LocalPosition = Vec.Lerp(PosLeft, PosRight, Scv.horizontalNormalizedPosition);
        if (!IsActive)
            return;

        Follow(ListRectRightSync, ContentRight);
        Follow(ListRectLeftSync, ContentLeft);
        Follow(ListRectMidSync, ContentMid);
    }

    static void Follow(List<UIRect> followers, UIRect? anchor)
    {
        // Runs backwards so that removing a dead follower skips none of the others.
        for (var i = followers.Count - 1; anchor != null && i >= 0; i--)
        {
            if (followers[i].IsAlive())
                followers[i].Owner.Position = anchor.Owner.Position;
            else
                followers.RemoveAt(i);
        }
    }

    void Ask(eDirection end, float seconds)
    {
        TellBegin();
        // Set before the slide, as TellEnd reads it when the slide is done.
        LastDirection = end;
        Slide(StopOf(end), seconds);
    }

    void TellBegin()
    {
        if (mIsCanCallBengin)
            Tell(BeginCallback);
    }

    public void OnDragBegin(PointerEvent e)
    {
        if (!IsCanDrag)
            return;

        // A running slide would pull against the finger. The pull then counts from where the
        // content was caught, even between two stops.
        mTweenMove?.Kill();
        mStartPos = Content.AnchoredPosition.X;
    }

    public void OnDrag(PointerEvent e)
    {
        if (!IsCanDrag)
            return;

        // A press that moves the content by less than 1 tells nothing. The flag falls after
        // TellBegin, which would otherwise stay silent.
        if (mIsCanCallBengin && MathF.Abs(Content.AnchoredPosition.X - mStartPos) >= 1)
        {
            TellBegin();
            mIsCanCallBengin = false;
        }

        SyncPos();
    }

    public void OnDragEnd(PointerEvent e)
    {
        mIsCanCallBengin = true;
        if (IsCanDrag || IsLeftBetween)
            Snap();
    }

    public void OnScroll(PointerEvent e) => Snap();

    /// <summary>
    /// With an Offset of 500 and the default durations, dragging from 0 to -150 is a pull of 150:
    /// 150 / 250 of 0.5 gives 0.3 seconds, and the content goes on to -500. A shorter pull keeps
    /// LastDirection, so scripts hear the former end again.
    /// </summary>
    void Snap()
    {
        var pull = mStartPos - Content.AnchoredPosition.X;
        var seconds = MathF.Max(MinDuration, Numbers.Lerp(0, FullDuration, MathF.Abs(pull) / (Offset * 0.5f)));
        if (MathF.Abs(pull) <= LeastPull)
        {
            Slide(LastPos, MathF.Max(NearMinDuration, seconds));
            return;
        }

        LastDirection = pull > 0 ? eDirection.Right : eDirection.Left;
        Slide(StopOf(LastDirection), seconds);
    }

    void Slide(float target, float seconds)
    {
        LastPos = target;
        mTweenMove?.Kill();
        Scv.StopMovement();     // it would run on by itself
        mTweenMove = Tween.AnchoredMove(Content, new Vector2(target, 0), seconds).OnStep(SyncPos).OnDone(TellEnd);
    }

    void TellEnd() => Tell(EndCallback, (int)LastDirection);

    // Some take themselves off the list, or close the screen.
    static void Tell(List<LuaFunction> calls, params ReadOnlySpan<object?> values)
    {
        // Goes through a copy, so a function taken off during the round is still called in it,
        // unless its handle is disposed.
        foreach (var call in calls.ToArray())
            call.Tell(values);
    }

    // While it was away nothing followed it.
    protected override void OnEnable() => SyncPos();

    // A panel that closes takes the finger away.
    protected override void OnDisable()
    {
        // The end of the drag may not arrive any more, and without this the next begin would go
        // untold.
        mIsCanCallBengin = true;
        Rest();
    }

    /// <summary>
    /// Released here and not in OnDisable, so a panel that is shown again still reaches its
    /// scripts.
    /// </summary>
    protected override void Removed() => mAllFun.Release();
}
