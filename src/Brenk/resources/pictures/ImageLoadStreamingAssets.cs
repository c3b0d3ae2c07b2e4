/*
 * Asks for its picture when created, then looks once a frame until the picture is there and puts
 * it on the object's Image or, failing that, its RawImage.
 */
namespace Brenk;

/// <summary>Shows a picture that <see cref="StreamingAssetMgr"/> fetches on the image of its object.</summary>
public sealed class ImageLoadStreamingAssets : Behaviour
{
    bool mIsLoaded;

    [TemplateField] public string Path { get; set; } = "";

    protected override void OnCreate() => StreamingAssetMgr.Load(Path);

    protected override void OnEnable()
    {
        if (!mIsLoaded)
            StartRoutine(Show());
    }

    IEnumerator<Wait?> Show()
    {
        Texture? texture;
        while ((texture = StreamingAssetMgr.GetTexture(Path)) == null)
            yield return null;

        // Set only now, so enabling the object before the picture has come starts the wait again.
        mIsLoaded = true;
        if (Owner.Get<Image>() is { } image)
            image.Sprite = new Sprite(texture, new Rect(0, 0, texture.Width, texture.Height), Vector2.Zero);
        else if (Owner.Get<RawImage>() is { } rawImage)
            rawImage.Texture = texture;
    }
}
