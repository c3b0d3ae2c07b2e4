namespace Brenk;

/// <summary>Shows pictures that are downloaded: nothing before one has come, and only the last that was asked for.</summary>
public sealed class RawImageEx : RawImage
{
    /// <summary>The number of the latest download meant for it.</summary>
    public int DownloadID { get; set; } = -1;

    /// <summary>The address of that picture.</summary>
    public string uri { get; set; } = "";

    /// <summary>False: without a texture it is a plain area, like any image.</summary>
    [TemplateField] public bool IsNull { get; set; } = true;

    public new Texture? Texture
    {
        get => base.Texture;
        set
        {
            base.Texture = value;
            MarkDirty();
        }
    }

    protected override void Build(UIMesh mesh)
    {
        if (!IsNull || MainTexture != null)
            base.Build(mesh);
    }
}
