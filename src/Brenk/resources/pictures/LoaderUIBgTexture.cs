namespace Brenk;

/// <summary>Shows a large picture on the raw image of its object, and lets it go with the object.</summary>
public sealed class LoaderUIBgTexture : Behaviour
{
    Resource? mRes;

    [TemplateField] public string Path { get; set; } = "";

    protected override void Start()
    {
        // Before the game has started there is nothing but the loose files.
        if (GameSettings.IsStarter)
            GameMgr.Loader.LoadAsyncAsset(Path, OnLoad);
        else
            Show(Assets.BuiltIn.Load(Path));
    }

    void OnLoad(Resource res, object? data)
    {
        if (!this.IsAlive())
            return;

        mRes = res;
        mRes.Retain();
        Show(mRes.Obj);
    }

    void Show(object? loaded)
    {
        if (loaded is Texture texture && Owner.Get<RawImage>() is { } image)
            image.Texture = texture;
    }

    protected override void OnDestroy() => mRes?.Release();
}
