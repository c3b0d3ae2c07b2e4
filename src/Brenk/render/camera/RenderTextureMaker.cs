namespace Brenk;

/// <summary>Shows what a camera sees in an image, as large as the image is.</summary>
public sealed class RenderTextureMaker : Behaviour
{
    RenderTexture? mTexture;

    [TemplateField] public Camera? reanderCameral { get; set; }

    /// <summary>The one beside it when left out.</summary>
    [TemplateField] public RawImageEx? image { get; set; }

    protected override void Start()
    {
        image ??= Owner.Get<RawImageEx>();
        if (reanderCameral == null || image?.Owner.Rect is not { Width: >= 1, Height: >= 1 } rect)
            return;

        mTexture = new RenderTexture((int)rect.Width, (int)rect.Height);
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
