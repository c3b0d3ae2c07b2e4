namespace Brenk;

/// <summary>
/// A list or grid of any length on the content of a scroll view: as many children as are seen, each filled again whenever
/// it shows another row. It holds no data itself.
/// </summary>
[Lua]
public sealed partial class WrapContent : Behaviour
{
    readonly List<LuaFunction> mLuaFuns = [];
    SceneObject? mChildModel;
    string mChildPath = "";
    Resource? mRes;
    OnCreateItem? mOnCreateItem;
    OnFillItem? mOnFillItem;
    ScrollRectEx? mScroll;
    ScrollRectDragEvent? mDragEvent;
    bool mIsStarted, mInitSuccess;
    int mRequest;

    [Lua] public delegate void OnCreateItem(SceneObject child);
    [Lua] public delegate void OnFillItem(SceneObject child, int index);
    [Lua] public delegate void OnCenterItem(SceneObject child, int index);

    /// <summary>Called when all children of a new count are there. The grid owns it.</summary>
    public LuaFunction? OnCreateFinish
    {
        get;
        set
        {
            if (field != value)
                field?.Dispose();
            field = value;
        }
    }

    /// <summary>What its template says; the usual values when it says nothing.</summary>
    internal WrapPrefabSize config => field ??= UtilGameObject.AddComponetIfNone<WrapPrefabSize>(Owner);

    /// <summary>The functions get each new child, then the child and the row that it shows, counted from 0.</summary>
    public void Set(SceneObject template, OnCreateItem? onCreateItem, OnFillItem? onFillItem)
    {
        mRequest++;
        mChildPath = "";
        Use(template, onCreateItem, onFillItem);
    }

    public void Set(string resPath, OnCreateItem? onCreateItem, OnFillItem? onFillItem)
    {
        var request = ++mRequest;
        GameMgr.Loader.LoadAsyncAsset(resPath, (res, _) =>
        {
            // Of several templates the one asked for last counts, whichever comes first.
            if (!this.IsAlive() || request != mRequest)
                return;

            if (res.Prefab is not { } template)
            {
                Logger.LogError($"{Owner.FullPath}: there is no template {resPath}.");
                return;
            }

            // The children that are there until now belong to the old template.
            mChildPath = resPath;
            var old = mRes;
            mRes = res;
            res.Retain();
            Use(template, onCreateItem, onFillItem);
            old?.Release();
        });
    }

    /// <summary>The grid owns the functions.</summary>
    public void Set(string resPath, LuaFunction? onCreate, LuaFunction? onFill, int maxPerLine)
    {
        _maxPerLine = Math.Max(1, maxPerLine);
        mLuaFuns.Own(onCreate, onFill);
        Set(resPath, child => onCreate.Tell(child), (child, index) => onFill.Tell(child, index));
    }

    /// <summary>The size is that of the template's own settings all the same.</summary>
    public void Init(SceneObject template, int cellWidth, int cellHeight, int maxPerLine, LuaFunction? onCreate, LuaFunction? onFill)
    {
        (_cellWidth, _cellHeight, _maxPerLine) = (cellWidth, cellHeight, Math.Max(1, maxPerLine));
        mLuaFuns.Own(onCreate, onFill);
        Set(template, child => onCreate.Tell(child), (child, index) => onFill.Tell(child, index));
    }

    public void Init(string resPath, int cellWidth, int cellHeight, int maxPerLine, LuaFunction? onCreate, LuaFunction? onFill) =>
        Set(resPath, onCreate, onFill, maxPerLine);

    /// <summary>Hands the children over to the pool.</summary>
    public void UnLoad()
    {
        if (mChildTrans.Count > 0 && mChildPath != "")
            PoolUIViewItem.Instance.UnLoad(mChildPath, mChildTrans);
    }

    protected override void OnCreate()
    {
        mScroll = Owner.GetInParents<ScrollRectEx>();
        if (mScroll == null)
        {
            Logger.LogError("cant find ScrollRectEx in parent");
            return;
        }

        // Without a graphic the fingers would fall through between the children.
        if (mScroll.Owner.Get<Graphic>() == null)
            mScroll.Owner.Add<Empty4Raycast>();
        mDragEvent = UtilGameObject.AddComponetIfNone<ScrollRectDragEvent>(mScroll.Owner);
        mDragEvent.onBeginDrag.Add(OnBeginDrag);
        mScroll.onValueChanged.Add(OnScrolled);
    }

    protected override void Start()
    {
        mIsStarted = true;
        DoInit();
    }

    protected override void OnEnable()
    {
        // Whatever stopped when it was switched off goes on.
        if (mLastSetCountInUnVisible || mIsFillUnfinished || mChildTrans.Count < ChildCount)
            SetCellCount(mCellCount, false, mLastSetCountInUnVisible && mNeedRePosition);
        if (mMoveToIndex != None)
            MoveToIndex(Math.Min(mMoveToIndex, mCellCount));
    }

    protected override void OnDestroy()
    {
        mDragEvent.OrNull()?.onBeginDrag.Remove(OnBeginDrag);
        mScroll.OrNull()?.onValueChanged.Remove(OnScrolled);
    }

    // Also when it was never switched on.
    protected override void Removed()
    {
        OnCreateFinish = null;
        if (!GameSettings.IsStarter)
            return;

        mRes?.Release();
        mRes = null;
        mLuaFuns.Release();
    }

    void Use(SceneObject template, OnCreateItem? onCreateItem, OnFillItem? onFillItem)
    {
        (mChildModel, this.mOnCreateItem, this.mOnFillItem) = (template, onCreateItem, onFillItem);
        if (mIsStarted)
            DoInit();
    }

    void OnBeginDrag(PointerEvent e)
    {
        StopScroll(true);
        mMoveToIndex = None;
    }

    void OnScrolled(Vector2 position) => OnChange();
}
