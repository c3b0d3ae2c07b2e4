namespace Brenk;

/// <summary>Puts sprites on images by name. Images share them; what nobody shows is let go after a while.</summary>
public static class SpriteMgr
{
    static readonly Dictionary<string, SpriteItem> KeyToSpriteItem = [];
    static readonly Dictionary<string, SpriteItem> mUnusedSprite = [];

    internal static int Count => KeyToSpriteItem.Count;
    internal static int UnusedCount => mUnusedSprite.Count;

    /// <summary>
    /// Loads what is missing; of several wishes for one image the last one counts. An image that is not seen gets its
    /// sprite when it is. "0" or no name clears it.
    /// </summary>
    public static void SetSprite(Image? img, string? name, Action? callBack = null, bool isCache = false)
    {
        if (img is not ImageEx image)
        {
            Logger.LogError(img == null ? "img 为空，客户端需排查" : "不是ImageEx" + img.Owner.FullPath);
            return;
        }

        if (image.IsDestroyed)
            return;

        image.IsLoading = true;
        if (name is null or "" or "0")
            Empty(image, name ?? "", callBack);
        else if (GetSpriteItem(name) != null || UtilPath.IsInside(name))
            Show(image, name, callBack);
        else
        {
            // Players write names, too.
            Logger.LogWarning("sprite error name " + name);
            Empty(image, name, callBack);
        }
    }

    static void Empty(ImageEx image, string name, Action? callBack)
    {
        if (image.Owner.Get<SpriteRef>() is { } holder)
        {
            holder.SetUnActive(null);
            holder.Release();
        }

        image.spriteName = name;
        image.SetNull();
        callBack?.Invoke();
    }

    static void Show(ImageEx image, string name, Action? callBack)
    {
        var holder = UtilGameObject.AddComponetIfNone<SpriteRef>(image.Owner);
        if (!image.Owner.ActiveInHierarchy)
        {
            holder.SetUnActive(name);
            return;
        }

        holder.SetUnActive(null);
        image.spriteName = name;
        var item = GetSpriteItem(name);
        holder.Release();
        if (item is { IsLoaded: true })
        {
            Put(item, image, holder);
            Finish(image, callBack);
            return;
        }

        image.SetNull();
        Load(item ?? Create(name), image, holder, callBack);
    }

    static void Load(SpriteItem item, ImageEx image, SpriteRef holder, Action? callBack) =>
        GameMgr.Loader.LoadAsyncAsset(GetPath(item.SpriteName), (res, _) => OnHandleLoad(res, item, image, holder, callBack));

    static void OnHandleLoad(Resource res, SpriteItem item, ImageEx image, SpriteRef holder, Action? callBack)
    {
        item.Load(res);
        Retain(item);
        try
        {
            if (holder.IsDestroyed)
                return;

            // Unless it was asked for something else meanwhile.
            if (image.spriteName == item.SpriteName)
                Put(item, image, holder);
            Finish(image, callBack);
        }
        finally
        {
            item.Release();
        }
    }

    static void Put(SpriteItem item, ImageEx image, SpriteRef holder)
    {
        holder.SetSpriteItem(item);
        item.SetImage(image);
    }

    static void Finish(ImageEx image, Action? callBack)
    {
        if (image.IsGray)
            GrayMgr.SetGray(image);
        callBack?.Invoke();
        image.UpdateChangeMat();
    }

    /// <summary>An atlas that has the picture, otherwise the picture's own file.</summary>
    static string GetPath(string name) => GetSpriteType(name) == eImageType.Atlas
        ? $"atlas/{ConfigMgr.GetAtlasConfig().GetAtlasName(name)}Mat.mat"
        : $"atlas/icon/{name}.png";

    internal static eImageType GetSpriteType(string name) =>
        ConfigMgr.GetAtlasConfig().ContainsKey(name) ? eImageType.Atlas : eImageType.Single;

    static SpriteItem? GetSpriteItem(string name) => KeyToSpriteItem.GetValueOrDefault(name) ?? mUnusedSprite.GetValueOrDefault(name);

    static SpriteItem Create(string name) => KeyToSpriteItem[name] = new SpriteItem(name);

    /// <summary>Somebody shows it, perhaps for the first time in a while.</summary>
    internal static void Retain(SpriteItem item)
    {
        item.Retain();
        item.Time = Clock.Utc;
        mUnusedSprite.Remove(item.SpriteName);
        KeyToSpriteItem[item.SpriteName] = item;
    }

    /// <summary>Nobody shows it any more.</summary>
    internal static void AddUnused(SpriteItem item)
    {
        item.Time = Clock.Utc;
        KeyToSpriteItem.Remove(item.SpriteName);
        mUnusedSprite[item.SpriteName] = item;
    }

    /// <summary>Lets go at most one sprite that nobody has shown for long.</summary>
    public static void CheckUnusedSprite()
    {
        foreach (var (name, item) in mUnusedSprite)
        {
            if (!item.IsOverTime())
                continue;

            mUnusedSprite.Remove(name);
            item.Clear();
            return;
        }
    }
}
