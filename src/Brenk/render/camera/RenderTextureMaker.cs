namespace Brenk;

/// <summary>Shows what a camera sees in an image, with as many pixels as the image has on the screen.</summary>
public sealed class RenderTextureMaker : Behaviour
{
    RenderTexture? mTexture;
    CanvasScaler? mScaler;
    float mScale;

    [TemplateField] public Camera? reanderCameral { get; set; }

    /// <summary>The one beside it when left out.</summary>
    [TemplateField] public RawImageEx? image { get; set; }

    protected override void Start()
    {
        image ??= Owner.Get<RawImageEx>();
        mScaler = Owner.GetInParents<CanvasScaler>();
        Fit();
    }

    protected override void LateUpdate(float seconds) => Fit();

    // The window may have changed its size.
    void Fit()
    {
        var scale = mScaler?.Scale ?? 1;
        if (scale == mScale || reanderCameral == null || image?.Owner.Rect is not { Width: >= 1, Height: >= 1 } rect)
            return;

        mTexture?.Destroy();
        mScale = scale;
        mTexture = new RenderTexture(Math.Max(1, (int)(rect.Width * scale)), Math.Max(1, (int)(rect.Height * scale)));
        reanderCameral.Target = mTexture;
        image.Texture = mTexture;
    }

    protected override void OnDestroy()
    {
        if (reanderCameral.IsAlive())
            reanderCameral.Target = null;
        mTexture?.Destroy();
    }
}
