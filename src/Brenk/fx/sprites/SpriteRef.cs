namespace Brenk;

/// <summary>Sits beside an image that got its sprite by name and holds that sprite for it.</summary>
public sealed class SpriteRef : SBehaviour
{
    SpriteItem? mItem;
    string? mSpriteName;

    /// <summary>Keeps a wish until the image is seen; null forgets it.</summary>
    internal void SetUnActive(string? name) => mSpriteName = name;

    internal void SetSpriteItem(SpriteItem item)
    {
        Release();
        mItem = item;
        SpriteMgr.Retain(item);
    }

    internal void Release()
    {
        mItem?.Release();
        mItem = null;
    }

    protected override void OnEnable()
    {
        if (mSpriteName is not { } name)
            return;

        mSpriteName = null;
        BrenkExt.SetSprite(Owner.Get<ImageEx>(), name);
    }

    protected override void InitMono() { }
    protected override void DestroyMono() => Release();
}
