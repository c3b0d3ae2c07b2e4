using System.Globalization;

namespace Brenk;

// Pictures. Those with a sprite's name show it as soon as it is loaded.
public sealed partial class ComViewLoader
{
    // The textures that raw images show, and the paths of those that they were last asked to show.
    readonly Dictionary<int, Resource> mCacheResource = [];
    readonly Dictionary<int, string?> mWantedTextures = [];

    public void SetImg(int name, string sprite) => BrenkExt.SetSprite(FindImage(name), sprite);
    public void SetImg(int name, int sprite) => SetImg(name, Digits(sprite));

    /// <summary>Calls back once the sprite is shown.</summary>
    public void SetImgWithCall(int name, string sprite, LuaFunction? function) => BrenkExt.SetSpriteWithLuaFunc(FindImage(name), sprite, function);
    public void SetImgWithCall(int name, int sprite, LuaFunction? function) => SetImgWithCall(name, Digits(sprite), function);

    /// <summary>For images beside widgets of another kind.</summary>
    public void SetCompImg(eUIWidgetName kind, int name, string sprite) => BrenkExt.SetSprite(GetGO(kind, name).Get<Image>(), sprite);

    public void SetImgNativeSize(int name) => GetImage(name).SetNativeSize();
    public void SetImgFillAmount(int name, float amount) => GetImage(name).FillAmount = amount;
    public void SetImgFillVertical(int name) => GetImage(name).Filling = FillWay.Vertical;
    public void SetImgFillHorizontal(int name) => GetImage(name).Filling = FillWay.Horizontal;

    /// <summary>Its own material stays.</summary>
    public void SetImgAndNotSetMaterial(int name, string sprite)
    {
        var image = GetImage(name);
        var material = image.Material;
        BrenkExt.SetSpriteWithAction(image, sprite, () => image.Material = material);
    }

    public void SetImgAndMaterial(int name, string sprite, string materialPath) => mResLoader.LoadInCS(materialPath, (res, _) =>
    {
        var image = FindImage(name);
        BrenkExt.SetSpriteWithAction(image, sprite, () => image!.Material = res.Obj as Material);
    });

    public void SetButtonImg(int name, string sprite) => BrenkExt.SetSprite(ImageOf(Need<ButtonEx>(eUIWidgetName.btn_, name)), sprite);
    public void SetButtonImg(int name, int sprite) => SetButtonImg(name, Digits(sprite));
    public void SetButtonImg(string name, int sprite) => SetButtonImg(GetHash(name), sprite);
    public void SetButtonState(int name, bool enable) => Need<ButtonEx>(eUIWidgetName.btn_, name).Enabled = enable;

    /// <summary>Hides whatever holds an image with that sprite. The state has never had an effect.</summary>
    public void FindImgAndSetActive(SceneObject go, string sprite, bool state)
    {
        foreach (var image in go.GetAllInChildren<Image>(inactive: false))
        {
            if (image.Sprite.OrNull()?.Name == sprite)
                image.Owner.Parent?.Active = false;
        }
    }

    /// <summary>Whether it takes touches.</summary>
    public void SetImgState(SceneObject go, bool isTarget) => go.Get<Image>()!.RaycastTarget = isTarget;

    /// <summary>Shows the texture that was asked for last, in whatever order they arrive; without a path none.</summary>
    public void SetRawImg(int name, string? path)
    {
        var image = GetRawImage(name);
        mWantedTextures[name] = path;
        if (path == null)
        {
            Show(image, null);
            return;
        }

        GameMgr.Loader.LoadAsyncAsset(path, (res, _) =>
        {
            if (!image.IsAlive() || mWantedTextures.GetValueOrDefault(name) != path)
                return;

            res.Retain();
            Show(image, res.Obj as Texture);
            mCacheResource.GetValueOrDefault(name)?.Release();
            mCacheResource[name] = res;
        });
    }

    static void Show(RawImage image, Texture? texture)
    {
        image.Texture = texture;
        image.MarkDirty();
    }

    void ReleaseTextures()
    {
        foreach (var res in mCacheResource.Values)
            res.Release();
        mCacheResource.Clear();
        mWantedTextures.Clear();
    }

    /// <summary>The number of the picture that it waits for.</summary>
    public void SetDownloadID(int name, int id) => ((RawImageEx)GetRawImage(name)).DownloadID = id;

    static string Digits(int sprite) => sprite.ToString(CultureInfo.InvariantCulture);

    // One that is switched off does not know its own graphic.
    static Image? ImageOf(ButtonEx button) => (button.TargetGraphic ?? button.Owner.Get<Graphic>()) as Image;

    Image? FindImage(int name) => GetWidget<Image>(eUIWidgetName.img_, name);
    Image GetImage(int name) => Need<Image>(eUIWidgetName.img_, name);
    RawImage GetRawImage(int name) => Need<RawImage>(eUIWidgetName.rimg_, name);
}
