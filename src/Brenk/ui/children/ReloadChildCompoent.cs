namespace Brenk;

/// <summary>Keeps a number of children made from one template below its object, and has each filled.</summary>
public sealed class ReloadChildCompoent : SBehaviour
{
    readonly List<SceneObject> mChilds = [];
    readonly List<LuaFunction> mLuaFuns = [];
    OnInitItem? mOnInitItem;
    OnFillItem? mOnFillItem;
    OnComplete? mOnComplete;
    Resource? mRes;
    SceneObject? mPrefab;
    Routine? mCoroutine;
    string mPath = "";
    bool mIsInited, mIsLoading, mIsUnfinished;
    int mCount;

    // Children that were there before it and still wait for the create function.
    int mResChildCount;

    [Lua] public delegate void OnInitItem(SceneObject go, int index);
    [Lua] public delegate void OnFillItem(SceneObject go, int index);
    public delegate void OnComplete();

    /// <summary>Whether all missing children are made at once, or one in each frame.</summary>
    public bool IsSync { get; set; }

    /// <summary>What children are made from. Without a template or a path it is the first child.</summary>
    public SceneObject? prefab
    {
        get => mPrefab.OrNull() ?? mRes?.Prefab ?? (mPath == "" ? mChilds.FirstOrDefault() : null);
        set => mPrefab = value;
    }

    /// <summary>That of the parent, which gets one when it has none. It owns the functions.</summary>
    public static ReloadChildCompoent Get(SceneObject parent, LuaFunction? onCreate, LuaFunction? onFill, string path, SceneObject? template, LuaFunction? onComplete)
    {
        OnInitItem? create = onCreate == null ? null : (go, index) => onCreate.Tell(go, index);
        OnFillItem? fill = onFill == null ? null : (go, index) => onFill.Tell(go, index);
        OnComplete? complete = onComplete == null ? null : () => onComplete.Tell();

        var filler = AllReloadChildComponent.GetComponent(parent);
        if (filler != null)
            filler.Init(path, create, fill, complete);
        else
            filler = Get(parent, create, fill, path, template, complete);
        filler.Own(onCreate, onFill, onComplete);
        return filler;
    }

    /// <summary>That of the parent as it is, or a new one.</summary>
    public static ReloadChildCompoent Get(SceneObject parent, OnInitItem? onCreate, OnFillItem? onFill, string path, SceneObject? template, OnComplete? onComplete)
    {
        if (AllReloadChildComponent.GetComponent(parent) is { } known)
            return known;

        var filler = parent.Add<ReloadChildCompoent>();
        if (path == "")
            filler.Init(template, onCreate, onFill, onComplete);
        else
            filler.Init(path, onCreate, onFill, onComplete);
        return filler;
    }

    /// <summary>Without a path it keeps the template that it has.</summary>
    public void Init(string path, OnInitItem? onCreate, OnFillItem? onFill, OnComplete? onComplete)
    {
        mPath = path;
        SetCalls(onCreate, onFill, onComplete);
        if (path == "")
            return;

        mCoroutine?.Stop();         // it makes them from the old one
        mPrefab = null;
        Hold(GameMgr.Loader.Load(path));
        if (mRes == null)
            Logger.LogError("res 没有加载 需要加载到各个系统里面" + path);
    }

    public void Init(SceneObject? template, OnInitItem? onCreate, OnFillItem? onFill, OnComplete? onComplete)
    {
        mPrefab = template;
        SetCalls(onCreate, onFill, onComplete);
    }

    void SetCalls(OnInitItem? onCreate, OnFillItem? onFill, OnComplete? onComplete) =>
        (mOnInitItem, mOnFillItem, mOnComplete) = (onCreate, onFill, onComplete);

    // One that is just running may be among the old ones: scripts bear that.
    void Own(params ReadOnlySpan<LuaFunction?> functions)
    {
        mLuaFuns.Release();
        mLuaFuns.Own(functions);
    }

    // The new one first: both may need the same bundle.
    void Hold(Resource? res)
    {
        res?.Retain();
        mRes?.Release();
        mRes = res;
    }

    /// <summary>Shows so many children and has them filled. Missing ones follow, one in each frame unless <see cref="IsSync"/>.</summary>
    public void SetCount(int count)
    {
        mCount = Math.Max(0, count);
        mIsUnfinished = true;
        if (!mIsInited || !Owner.ActiveInHierarchy)
            return;

        // Scripts may have cleared the list by themselves.
        mChilds.RemoveAll(child => !child.IsAlive());
        mResChildCount = Math.Min(mResChildCount, mChilds.Count);
        if (prefab == null)
        {
            if (mRes != null || mPath == "")
                GiveUp();
            else
                Load();
            return;
        }

        InitFoundChilds();
        for (var i = 0; i < mChilds.Count; i++)
        {
            mChilds[i].Active = i < mCount;
            if (i < mCount)
                mOnFillItem?.Invoke(mChilds[i], i);
        }

        mCoroutine?.Stop();
        if (mChilds.Count < mCount && !IsSync)
        {
            mCoroutine = StartRoutine(CreateChilds());
            return;
        }

        while (mChilds.Count < mCount)
            Add(UtilGameObject.Clone(prefab, $"{mChilds.Count}", Owner));
        Finish();
    }

    void InitFoundChilds()
    {
        if (mOnInitItem == null)
            return;

        var found = mResChildCount;
        mResChildCount = 0;
        for (var i = 0; i < found; i++)
            mOnInitItem(mChilds[i], i);
    }

    IEnumerator<Wait?> CreateChilds()
    {
        yield return null;
        while (mChilds.Count < mCount)
        {
            Add(PoolUIViewItem.Instance.Load(mPath, Owner, prefab!, $"{mChilds.Count}", true));
            yield return null;
        }

        Finish();
    }

    void Add(SceneObject child)
    {
        var index = mChilds.Count;
        mChilds.Add(child);
        child.Active = true;
        mOnInitItem?.Invoke(child, index);
        mOnFillItem?.Invoke(child, index);
    }

    void Finish()
    {
        for (var i = mCount; i < mChilds.Count; i++)
            mChilds[i].Active = false;
        mIsUnfinished = false;
        callCompelete();
    }

    /// <summary>There is nothing to make them from; whoever waits for them goes on.</summary>
    void GiveUp()
    {
        if (mCount > 0)
            Logger.LogError($"{Owner.FullPath}: there is no template for its children '{mPath}'.");
        Finish();
    }

    public void callCompelete() => mOnComplete?.Invoke();

    /// <summary>Loads the template, unless it is there or on its way.</summary>
    public void Load()
    {
        if (mRes != null || mIsLoading || mPath == "")
            return;

        mIsLoading = true;
        GameMgr.Loader.LoadAsyncAsset(mPath, (res, _) => OnLoad(res));
    }

    void OnLoad(Resource res)
    {
        mIsLoading = false;
        if (IsDestroyed)
            return;

        // Another one may be wanted by now.
        if (res.Path != mPath)
        {
            Load();
            return;
        }

        Hold(res);
        SetCount(mCount);
    }

    /// <summary>Hands the children over to the pool.</summary>
    public void UnLoad()
    {
        if (mChilds.Count > 0 && mPath != "" && mResChildCount == 0)
            PoolUIViewItem.Instance.UnLoad(mPath, mChilds);
    }

    protected override void InitMono()
    {
        mIsInited = true;
        mChilds.AddRange(Owner.Children);
        mResChildCount = mChilds.Count;
        mIsUnfinished = true;
    }

    // Also when it was switched off before it had made all children.
    protected override void OnEnable()
    {
        if (mIsUnfinished)
            SetCount(mCount);
    }

    protected override void DestroyMono() { }

    // Also when it was never switched on.
    protected override void Removed()
    {
        Hold(null);
        mLuaFuns.Release();
    }
}
