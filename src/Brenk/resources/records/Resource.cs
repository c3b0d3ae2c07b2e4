namespace Brenk;

/// <summary>
/// Something that is loaded, or will be, known by its path. Whoever uses it retains it and releases it when done; when
/// nobody holds it any more it is unloaded.
/// </summary>
[Lua]
public abstract class Resource : RefCounter, IPoolableObject
{
    readonly List<ResourceCallback> mCallbacks = [];
    Dictionary<string, Sprite>? mKeyToSprite;

    /// <summary>Unloads what nobody holds any more.</summary>
    public static ZeroRefAsset? OnZeroRefAsset { get; set; }

    public string Path { get; set; } = "";
    public FileType mFileType { get; set; } = FileType.Asset;

    /// <summary>Where it comes from.</summary>
    public ResourceStorageType mAssetType { get; set; }

    public AssetLevel AssetLevel { get; set; } = AssetLevel.Normal;
    public AssetState AssetState { get; set; }
    public AssetUsedState mAssetUsedState { get; private set; }

    /// <summary>Whether those who waited for it have got it.</summary>
    public bool mIsLoad { get; set; }

    public bool IsLoaded => AssetState == AssetState.Loaded && mIsLoad;

    /// <summary>What was loaded; null when it is missing or damaged.</summary>
    public virtual object? Obj => mObj;

    /// <summary>The same when it is an object template.</summary>
    public SceneObject? Prefab => Obj as SceneObject;

    protected object? mObj { get; set; }

    public void AddCallback(LoadHandler callback, object? data) => mCallbacks.Add(ResourceCallback.Create(callback, data));
    public List<ResourceCallback> GetCallbacks() => mCallbacks;

    /// <summary>Tells all who wait. A mistake of one of them is reported and costs the others nothing.</summary>
    public void OnCallBack()
    {
        foreach (var waiting in mCallbacks)
        {
            try
            {
                waiting.Callback!(this, waiting.data);
            }
            catch (Exception e)
            {
                UtilReport.ReportError(e);
            }

            ResourceCallback.Recover(waiting);
        }

        mCallbacks.Clear();
    }

    /// <summary>Begins to load it; <see cref="IsFinishByAsync"/> tells when it is there.</summary>
    public abstract void LoadAsync();

    /// <summary>Loads it within the call.</summary>
    public abstract void LoadSync();

    /// <summary>Asked once a frame while it loads: moves the loading on, and says whether it has ended.</summary>
    public abstract bool IsFinishByAsync();

    /// <summary>Whether it has to wait for a download, which nobody else should wait for.</summary>
    public virtual bool IsDownloading => false;

    public abstract void UnLoadAsset();

    /// <summary>The bundles that it needs besides its own.</summary>
    public virtual string[] GetDependence() => [];

    public byte[]? GetBytes() => (Obj as TextAsset)?.Bytes;
    public string? GetTxt() => (Obj as TextAsset)?.Text;

    /// <summary>The sprites of an atlas.</summary>
    protected abstract IReadOnlyList<Sprite> LoadAllSprites();

    public void LoadSprites()
    {
        if (mKeyToSprite != null)
            return;

        mKeyToSprite = [];
        foreach (var sprite in LoadAllSprites())
            mKeyToSprite.TryAdd(sprite.Name, sprite);
    }

    /// <summary>Null when the atlas has no such sprite, which is logged.</summary>
    public Sprite? GetSprite(string spriteName)
    {
        LoadSprites();
        if (mKeyToSprite!.TryGetValue(spriteName, out var sprite))
            return sprite;

        Logger.LogError("sprite error name " + spriteName);
        return null;
    }

    /// <summary>A scene is known by its file's name alone.</summary>
    public string GetAbSceneName() => System.IO.Path.GetFileNameWithoutExtension(Path);

    public void SetActiveScene() => Scenes.Active = GetAbSceneName();

    public abstract string GetPoolType();

    public void InitPoolable(object? data) { }

    public void ResetPoolable(object? data)
    {
        Init();
        mAssetUsedState = AssetUsedState.Taken;
    }

    public virtual void Remove()
    {
        mCallbacks.Clear();
        mKeyToSprite = null;
        mObj = null;
        Path = "";
        mFileType = FileType.Asset;
        AssetLevel = AssetLevel.Normal;
        AssetState = AssetState.None;
        mIsLoad = false;
        mAssetUsedState = AssetUsedState.Returned;
    }

    public void Delete() { }

    protected override void LogError(int count) => Logger.LogError($"error ref {count}, path:{Path}");

    protected override void OnZeroRef()
    {
        if (OnZeroRefAsset != null)
            OnZeroRefAsset(this);
        else
            Logger.LogError("OnZeroRefAsset is null");
    }
}
