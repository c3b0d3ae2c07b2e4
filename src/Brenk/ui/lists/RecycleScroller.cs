namespace Brenk;

/// <summary>
/// A list of cells of one size in the scroll view on its object. Its controller gives and fills them; those that leave the
/// view are used again. The last cell may be followed by the first.
/// </summary>
public sealed class RecycleScroller : Behaviour
{
    readonly List<Shown> mShown = [];
    readonly Stack<SceneObject> mFree = [];
    ScrollRectEx mScroll = null!;
    MovementType mMovement;
    Resource? mTemplate;

    // Places are counted from the top or left without end; in a loop many of them belong to one row.
    readonly record struct Shown(int Place, SceneObject Cell);

    /// <summary>The length of a cell along the list.</summary>
    [TemplateField] public float CellSize { get; set; } = 100;

    [TemplateField] public float Spacing { get; set; }

    /// <summary>Whether the last cell is followed by the first.</summary>
    [TemplateField]
    public bool Loop
    {
        get;
        set
        {
            field = value;
            if (IsReady)
                Reload();
        }
    }

    /// <summary>Where its cells come from. One that is replaced lets its functions go.</summary>
    public ScrollerControllerLua? Controller
    {
        get;
        set
        {
            if (field == value)
                return;

            field?.Clear();
            field = value;
            Forget();
            if (value != null)
                LoadTemplate(value.ResPath);
        }
    }

    UIRect? Content => mScroll.content.OrNull();
    bool IsVertical => mScroll.vertical;
    bool IsReady => mScroll.IsAlive() && Content != null;
    float Step => MathF.Max(1, CellSize + Spacing);
    float ViewLength => IsVertical ? mScroll.View.Height : mScroll.View.Width;

    /// <summary>How far the list has been scrolled.</summary>
    float Passed
    {
        get => IsVertical ? Content!.AnchoredPosition.Y : -Content!.AnchoredPosition.X;
        set => Content!.AnchoredPosition = IsVertical ? new Vector2(0, value) : new Vector2(-value, 0);
    }

    /// <summary>Begins at the start with all cells filled anew.</summary>
    public void Reload()
    {
        if (!IsReady)
            return;

        mShown.ForEach(shown => Free(shown.Cell));
        mShown.Clear();
        mScroll.StopMovement();
        mScroll.movementType = Loop ? MovementType.Unrestricted : mMovement;

        var content = Content!;
        var length = MathF.Max(0, Count * Step - Spacing);
        content.Pivot = new Vector2(0, 1);
        (content.AnchorMin, content.AnchorMax) = IsVertical ? (new Vector2(0, 1), Vector2.One) : (Vector2.Zero, new Vector2(0, 1));
        content.SizeDelta = IsVertical ? new Vector2(0, length) : new Vector2(length, 0);
        Passed = 0;
        Fill();
    }

    /// <summary>Brings a row to the start of the view at once; in a loop by the shorter way.</summary>
    public void JumpToDataIndex(int index)
    {
        if (!IsReady || Count == 0)
            return;

        mScroll.StopMovement();
        if (Loop)
            index += Count * (int)MathF.Round((Passed / Step - index) / Count);
        else
            index = Math.Clamp(index, 0, Count - 1);
        Passed = Loop ? index * Step : Math.Clamp(index * Step, 0, MathF.Max(0, Count * Step - Spacing - ViewLength));
        Fill();
    }

    /// <summary>Tells for each cell of a vertical list how far from the middle of the view it is, as a value between two others.</summary>
    public void ReportCellCentreDistance(float min, float max, LuaFunction call)
    {
        if (!IsReady || !IsVertical)
            return;

        var area = mScroll.View.Area;
        var middle = Content!.Owner.PointToLocal(mScroll.View.Owner.PointToWorld(new Vector3((area.Min + area.Max) / 2, 0)));
        var farthest = area.Height * 0.5f + CellSize;
        foreach (var (_, cell) in mShown)
        {
            var share = Vector3.Distance(cell.LocalPosition, middle) / farthest;
            call.Tell(cell, float.Lerp(min, max, Numbers.Clamp01(share)));
        }
    }

    /// <summary>A cell that has left the view, or a new one; null while there is no template.</summary>
    internal SceneObject? GetCell()
    {
        if (mFree.TryPop(out var cell))
        {
            cell.Active = true;
            return cell;
        }

        if (mTemplate?.Prefab is not { } template)
            return null;

        cell = UtilGameObject.AddPrefabChildTo(Content!.Owner, template, null);
        var rect = cell.Rect ?? cell.Add<UIRect>();
        rect.AnchorMin = rect.AnchorMax = IsVertical ? new Vector2(0.5f, 1) : new Vector2(0, 0.5f);
        rect.Pivot = new Vector2(0.5f);
        cell.Active = true;
        Controller!.OnCellInit(this, cell);
        return cell;
    }

    protected override void OnCreate()
    {
        mScroll = UtilGameObject.AddComponetIfNone<ScrollRectEx>(Owner);
        mMovement = mScroll.movementType;
        mScroll.onValueChanged.Add(OnScrolled);
        if (Owner.Get<Graphic>() == null)
            Owner.Add<Empty4Raycast>();
    }

    protected override void Start() => Reload();

    protected override void OnDestroy() => mScroll.OrNull()?.onValueChanged.Remove(OnScrolled);

    // Also when it was never switched on.
    protected override void Removed() => Controller = null;

    int Count => Controller?.GetNumberOfCells(this) ?? 0;

    void LoadTemplate(string path) => GameMgr.Loader.LoadAsyncAsset(path, (res, _) =>
    {
        if (!this.IsAlive() || Controller?.ResPath != path)
            return;

        res.Retain();
        mTemplate?.Release();
        mTemplate = res;
        Reload();
    });

    void OnScrolled(Vector2 position)
    {
        if (!IsReady)
            return;

        Fill();
        Controller?._onScrolled(this, position, Passed);
    }

    // Only places that come into view are filled.
    void Fill()
    {
        if (Count == 0)
            return;

        var first = (int)MathF.Floor(Passed / Step);
        var last = (int)MathF.Ceiling((Passed + ViewLength) / Step) - 1;
        if (!Loop)
            (first, last) = (Math.Max(first, 0), Math.Min(last, Count - 1));

        for (var i = mShown.Count - 1; i >= 0; i--)
        {
            if (mShown[i].Place >= first && mShown[i].Place <= last)
                continue;

            Free(mShown[i].Cell);
            mShown.RemoveAt(i);
        }

        // What is left lies together, so new cells come before it or after it.
        var next = 0;
        for (var place = first; place <= last; place++, next++)
        {
            if (next < mShown.Count && mShown[next].Place == place)
                continue;
            if (Controller!.GetCellView(this, Row(place), place) is not { } cell)
                return;

            var middle = place * Step + CellSize / 2;
            cell.Rect!.AnchoredPosition = IsVertical ? new Vector2(0, -middle) : new Vector2(middle, 0);
            mShown.Insert(next, new Shown(place, cell));
        }
    }

    int Row(int place) => (place % Count + Count) % Count;

    void Free(SceneObject cell)
    {
        cell.Active = false;
        mFree.Push(cell);
    }

    // Nothing of one controller is shown by the next.
    void Forget()
    {
        mShown.ForEach(shown => shown.Cell.Destroy());
        mShown.Clear();
        while (mFree.TryPop(out var cell))
            cell.Destroy();
        mTemplate?.Release();
        mTemplate = null;
    }
}
