namespace Brenk;

/// <summary>
/// A wheel of items that is turned with the finger and comes to rest with one of them at the pivot: that one is chosen.
/// It can show more entries than it has items: those near the chosen one are filled anew while it turns.
/// </summary>
[Lua]
public sealed partial class CircleLoop : SBehaviour
{
    const float PixelsPerStep = 120, DegreesPerStep = 18;

    /// <summary>So near to the pivot, in units of the world, an item is chosen.</summary>
    const float Arrived = 0.35f;

    readonly List<CircleLoopItemBase> Items = [];
    CircleLoopItemBase? Select, OldSelect;
    SceneObject? mCircle;
    bool mIsInit, mIsDragging, mIsNeedCallOnComplete, mIsStopAtNextFrame;
    Vector2 OriPos;
    float mFirstEuler, CircleEuler, DragBeginEuler, mTargetEuler, CurAccelerationRate;

    // How it runs on when the finger lets go.
    [TemplateField] internal float AccelerationRate { get; set; } = 0.1f;
    [TemplateField] internal float LerpRate { get; set; } = 0.6f;
    [TemplateField] internal float DragDeltaRate { get; set; } = 200;
    [TemplateField] internal float DragDeltaAngleRate { get; set; } = 5;

    /// <summary>How much the finger's way across and up turns it.</summary>
    [TemplateField] internal float DragX { get; set; }
    [TemplateField] internal float DragY { get; set; } = 1;

    [TemplateField] internal SceneObject? ItemBase { get; set; }

    /// <summary>An area that also turns the wheel.</summary>
    [TemplateField] internal SceneObject? drag { get; set; }

    /// <summary>What is turned; the wheel itself when there is none.</summary>
    [TemplateField] internal SceneObject? circle { get; set; }

    /// <summary>Where the chosen item rests.</summary>
    [TemplateField] internal SceneObject? Pivot { get; set; }

    /// <summary>Whether only the chosen one and its neighbours are seen: <see cref="CheckNearNum"/> to each side, itself counted.</summary>
    [TemplateField] internal bool HideNotNear { get; set; } = true;
    [TemplateField] internal int CheckNearNum { get; set; } = 3;

    [TemplateField] internal int ItemNum { get; set; } = 20;

    /// <summary>How many entries there are.</summary>
    [TemplateField] public int SelectNum { get; set; } = 12;

    [TemplateField] internal float R { get; set; } = 390;
    [TemplateField] internal float JudgeDis { get; set; } = Arrived;

    /// <summary>Gets the chosen item and the one before. The wheel owns this function and the next three.</summary>
    public LuaFunction? OnChangeSelect { get; set => Own(ref field, value); }

    /// <summary>Gets an item and the entry that it shows from now on.</summary>
    public LuaFunction? OnResetItemIndex { get; set => Own(ref field, value); }

    /// <summary>Gets each item that is seen near the chosen one.</summary>
    public LuaFunction? OnNearSelect { get; set => Own(ref field, value); }

    /// <summary>Gets the chosen item when the wheel has come to rest, and the pivot while it turns.</summary>
    public LuaFunction? OnTweenCompelete { get; set => Own(ref field, value); }

    float SingleAngle => 360f / ItemNum;

    /// <summary>Makes the items. The functions are there by now.</summary>
    public void Init()
    {
        var size = Owner.LocalScale;
        Owner.LocalScale = Vector3.Zero;
        mCircle = circle.OrNull() ?? Owner;
        mFirstEuler = CircleEuler = mTargetEuler = mCircle.LocalEuler.Z;
        if (Items.Count == 0 && ItemBase.OrNull() is { } template)
        {
            for (var i = 0; i < ItemNum; i++)
                MakeItem(template, i);
        }

        Owner.LocalScale = size == Vector3.Zero ? Vector3.One : size;
        if (Items.Count == 0)
            return;

        Select = OldSelect = Items[0];
        OnChangeSelect.Tell(Select.Owner);
        BindDrag();
        mIsInit = true;
        FixSelectIndex();
        OnTweenCompelete.Tell(Select.Owner);
    }

    /// <summary>The chosen entry.</summary>
    public int GetIndex() => Select?.SelectIndex ?? 0;

    /// <summary>Lets the chosen item show an entry, and its neighbours those beside it. Nothing turns.</summary>
    public void SelecIndex(int index)
    {
        if (Select == null)
            return;

        Select.SelectIndex = index;
        OnResetItemIndex.Tell(Select.Owner, index);
        OnChangeSelect.Tell(Select.Owner, Select.Owner);
        Continue(Select);
        FixSelectIndex();
    }

    /// <summary>Turns to an entry the nearer way round.</summary>
    internal void MoveToIndex(int index)
    {
        var way = index - GetIndex();
        if (Math.Abs(way) > SelectNum / 2)
            way -= Math.Sign(way) * SelectNum;
        mTargetEuler = Snap(CircleEuler + SingleAngle * way);
        CurAccelerationRate = AccelerationRate * 5;
        (mIsNeedCallOnComplete, mIsStopAtNextFrame) = (true, false);     // a quick tap presses and clicks in one frame
    }

    void MakeItem(SceneObject template, int number)
    {
        var go = UtilGameObject.Clone(template, $"{number}", Owner);
        var angle = -SingleAngle * number * MathF.PI / 180;
        go.LocalScale = Vector3.One;
        go.LocalPosition = new Vector3(R * MathF.Cos(angle), R * MathF.Sin(angle), 0);
        go.Active = true;
        var item = UtilGameObject.AddComponetIfNone<CircleLoopItemBase>(go);
        (item.SelectIndex, item.GoIndex, item.parent) = (number % SelectNum, number, this);
        Items.Add(item);
        OnResetItemIndex.Tell(go, item.SelectIndex);
    }

    void BindDrag()
    {
        if (mIsInit || !drag.IsAlive())
            return;

        var area = UtilGameObject.AddComponetIfNone<BrenkEventTrigger>(drag);
        area.onDragBegin.Add(OnBeginDrag);
        area.onDrag.Add(OnDrag);
        area.onDragEnd.Add(OnEndDrag);
        area.onDown.Add(OnPress);
    }

    internal void OnBeginDrag(PointerEvent e)
    {
        (mIsDragging, mIsStopAtNextFrame) = (true, false);
        (OriPos, DragBeginEuler) = (e.Position, CircleEuler);
    }

    internal void OnDrag(PointerEvent e)
    {
        if (mIsDragging)
            mTargetEuler = DragBeginEuler + Along(e.Position - OriPos) / PixelsPerStep * DegreesPerStep;
    }

    internal void OnEndDrag(PointerEvent e)
    {
        if (!mIsDragging)
            return;

        mIsDragging = false;
        mIsNeedCallOnComplete = true;
        mTargetEuler = Snap(CircleEuler + Along(e.Delta) * DragDeltaAngleRate);
        CurAccelerationRate = AccelerationRate * (DragDeltaRate / MathF.Max(1, MathF.Abs(mTargetEuler - CircleEuler)));
    }

    // What of the finger's way turns it.
    float Along(Vector2 way) => way.Y * DragY - way.X * DragX;

    /// <summary>A finger stops the wheel.</summary>
    internal void OnPress(PointerEvent e) => mIsStopAtNextFrame = true;

    internal void OnClick(CircleLoopItemBase item)
    {
        if (!mIsDragging && mIsInit)
            MoveToIndex(item.SelectIndex);
    }

    protected override void InitMono() { }

    protected override void Update(float seconds)
    {
        if (!mIsInit)
            return;

        if (mIsStopAtNextFrame)
        {
            mIsStopAtNextFrame = false;
            mTargetEuler = Snap(CircleEuler);
        }

        if (mTargetEuler != CircleEuler)
        {
            CurAccelerationRate *= CurAccelerationRate + 1;
            Turn(mIsDragging ? mTargetEuler : Numbers.Lerp(CircleEuler, mTargetEuler, CurAccelerationRate + LerpRate));
        }
        else if (mIsNeedCallOnComplete && !mIsDragging)
        {
            mIsNeedCallOnComplete = false;
            FixSelectIndex();
            OnTweenCompelete.Tell(Select!.Owner);
        }
    }

    protected override void OnFocus(bool focused) => Settle();
    protected override void OnDisable() => Settle();

    // Nobody will tell where the finger has gone.
    void Settle()
    {
        if (!mIsInit || !mIsDragging)
            return;

        (mIsDragging, mIsNeedCallOnComplete) = (false, true);
        Turn(mTargetEuler = Snap(CircleEuler));
    }

    void Turn(float euler)
    {
        CircleEuler = euler;
        mCircle!.LocalEuler = new Vector3(0, 0, euler);
        FixSelectIndex();
    }

    // Steps count from how the template has turned it.
    float Snap(float euler) => mFirstEuler + SingleAngle * MathF.Round((euler - mFirstEuler) / SingleAngle);

    protected override void DestroyMono() { }
    protected override void Removed() => OnChangeSelect = OnResetItemIndex = OnNearSelect = OnTweenCompelete = null;

    static void Own(ref LuaFunction? field, LuaFunction? value)
    {
        if (field != value)
            field?.Dispose();
        field = value;
    }
}
