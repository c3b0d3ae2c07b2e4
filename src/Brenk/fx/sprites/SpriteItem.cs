namespace Brenk;

/// <summary>A sprite by its name, with the asset it comes from. All images that show it share it; each holds it.</summary>
public sealed class SpriteItem(string name) : RefCounter
{
    const double KeepTime = 5000;

    // As the interface's pictures are drawn: twice the pixels that its design size shows.
    const float PixelsPerUnit = 200;

    Resource? mRes;
    Sprite? mSprite;
    Material? mDefaultMat;

    /// <summary>When it was last taken or left.</summary>
    internal DateTime Time { get; set; }

    public string SpriteName => name;

    /// <summary>Whether its asset has come. There may still be no sprite in it.</summary>
    public bool IsLoaded => mRes != null;

    /// <summary>Takes its asset, unless it has it: an atlas with the sprite, or the picture alone.</summary>
    internal void Load(Resource res)
    {
        if (IsLoaded)
            return;

        mRes = res;
        mRes.Retain();
        switch (res.Obj)
        {
            case Material atlas:
                (mDefaultMat, mSprite) = (atlas, res.GetSprite(name));
                if (mSprite == null)
                    Logger.LogError($"error SpriteName {name} res {res.Path}");
                break;
            case Texture texture:
                mSprite = new Sprite(texture, new Rect(0, 0, texture.Width, texture.Height), new Vector2(0.5f, 0.5f), PixelsPerUnit, name);
                break;
        }
    }

    public override void Retain()
    {
        base.Retain();
        mRes!.Retain();
    }

    public override void Release()
    {
        base.Release();
        mRes!.Release();
    }

    /// <summary>Lets go of the asset, for good.</summary>
    internal void Clear() => mRes!.Release();

    internal bool IsOverTime() => UtilTime.DateDiffByMS(Time, Clock.Utc) >= KeepTime;

    internal void SetImage(ImageEx image)
    {
        image.ImageType = SpriteMgr.GetSpriteType(name);
        image.Sprite = mSprite;
        if (mDefaultMat != null)
            image.SetDefaultMat(mDefaultMat);
        else
            image.Material = null;
        image.IsLoading = false;
        image.GrayMat = null;
    }

    protected override void OnZeroRef() => SpriteMgr.AddUnused(this);
}
