namespace Brenk;

/// <summary>
/// Shows one record, a damage number or a speech bubble. Its body is loaded for the first record and kept for all later ones.
/// Taken from and given back to <see cref="UIPoolableFactory"/>.
/// </summary>
public abstract class UIPoolableBase<T> : UIPoolBase where T : UIPoolableData
{
    readonly Dictionary<string, Resource> mDicPath2Res = [];
    readonly ComTimer mTimer = new();
    _State mState;
    bool mIsBodyMissing;

    enum _State
    {
        OnCreate,
        Creating,
        Created,
        Remove,
        Destroyed,
    }

    /// <summary>The pool it belongs to.</summary>
    public string PoolName { get; set; } = "";

    public T? Data { get; private set; }

    /// <summary>Whether its body is there and has shown a record.</summary>
    public bool IsCreated => mState == _State.Created;

    /// <summary>The body.</summary>
    protected SceneObject? _goMain { get; private set; }

    /// <summary>The template of the body.</summary>
    protected abstract string MainAsset { get; }

    /// <summary>What else must be loaded with it.</summary>
    protected virtual List<string>? OtherAssets => null;

    /// <summary>Whether it lies on a canvas.</summary>
    protected virtual bool IsUI => true;

    /// <summary>Where the body lies below its host.</summary>
    protected virtual Vector3 InitPos => Vector3.Zero;

    /// <summary>Finds the parts of a new body, once.</summary>
    protected abstract void InitBody();

    protected abstract void OnRefresh();

    /// <summary>Gives the body its neutral look, before every first record.</summary>
    protected virtual void Reset() { }

    /// <summary>Shows its record again.</summary>
    public virtual void Refresh()
    {
        if (Data != null)
            OnRefresh();
    }

    /// <summary>Shows a record, as soon as the body is there.</summary>
    public UIPoolableBase<T> Set(T data)
    {
        Data = data;
        if (mState == _State.Created)
        {
            Refresh();
        }
        else if (mState == _State.OnCreate)
        {
            mState = _State.Creating;
            InitRes();
        }

        return this;
    }

    /// <summary>Loads the body and what belongs to it.</summary>
    protected virtual void InitRes()
    {
        Owner.Name = GetType().Name;
        if (IsUI)
            UtilGameObject.AddComponetIfNone<UIRect>(Owner);
        GameMgr.Loader.LoadAsyncAssetsByList([MainAsset, .. OtherAssets ?? []], (resources, _) => OnLoad(resources));
    }

    void OnLoad(List<Resource> resources)
    {
        if (mState == _State.Destroyed)
            return;

        foreach (var resource in resources)
        {
            if (mDicPath2Res.TryAdd(resource.Path, resource))
                resource.Retain();
        }

        if (resources[0].Prefab is not { } template)
        {
            Logger.LogError($"{GetType().Name} has no body: {MainAsset}");
            mIsBodyMissing = true;
            if (mState == _State.Creating)
                GoBack();
            return;
        }

        _goMain = UtilGameObject.CloneWithInitPos(template, InitPos, template.Name);
        _goMain.SetParent(Owner, keepWorld: false);
        InitBody();

        // Given back in the meantime: it is made ready when it is taken again.
        if (mState != _State.Creating)
            return;

        Reset();
        Refresh();
        mState = _State.Created;
    }

    // Nothing else would ever end it. Not before whoever takes it has it in hand.
    void GoBack() => AddFrame(1, _ => UIPoolableFactory.Dispose(this));

    /// <summary>Gives it back.</summary>
    public virtual void Dispose() => UIPoolableFactory.Remove(this);

    /// <summary>The same a while later, unless somebody was quicker.</summary>
    protected void DisposeIn(float seconds)
    {
        if (!IsGivenBack)
            AddTime(seconds, _ => Dispose());
    }

    protected void AddTime(float seconds, TimeHandler handler, object? data = null) => mTimer.AddTime(seconds, handler, data);
    protected void AddFrame(int frames, TimeHandler handler, object? data = null) => mTimer.AddFrame(frames, handler, data);
    protected void ClearTimer() => mTimer.Clear();

    public override void InitPoolable(object? data) { }

    public override void ResetPoolable(object? data)
    {
        if (_goMain == null)
        {
            mState = _State.Creating;
            if (mIsBodyMissing)
                GoBack();
            return;
        }

        Reset();
        mState = _State.Created;
    }

    public override void Remove()
    {
        Data = default;
        ClearTimer();
        mState = _State.Remove;
    }

    public override void Delete()
    {
        if (mState == _State.Destroyed)
        {
            Logger.LogError("不能删除废物2 ");
            return;
        }

        End();
        MotorFunction.DestroySelf(Owner);
    }

    void End()
    {
        ClearTimer();
        CancelCalls();
        mState = _State.Destroyed;
        foreach (var resource in mDicPath2Res.Values)
            resource.Release();
        mDicPath2Res.Clear();
    }

    public override string GetPoolType() => PoolName != "" ? PoolName : throw new InvalidOperationException("pool type error");

    protected override void InitMono() { }

    // Somebody has destroyed what it hung on.
    protected override void DestroyMono()
    {
        if (mState == _State.Destroyed)
            return;

        Logger.LogError($"{mState} {Name} ({GetType().Name})");
        End();
        UIPoolableFactory.Forget(this, PoolName);
    }
}
