namespace Brenk;

/// <summary>An image that gets its sprite by name, can turn gray, and shows nothing as long as it has no sprite.</summary>
public class ImageEx : Image
{
    ImageChangeMat? mChangeMat;

    /// <summary>Set by whoever sets the sprite.</summary>
    public eImageType ImageType { get; set; } = eImageType.Default;

    public bool IsLoading { get; set; }

    /// <summary>Whether it is gray, or shall be as soon as its sprite is there.</summary>
    [TemplateField] public bool IsGray { get; set; }

    /// <summary>False: without a sprite it is a plain area, like any image.</summary>
    [TemplateField] public bool IsNull { get; set; } = true;

    /// <summary>Whether it takes its material from the <see cref="ImageChangeMat"/> beside it.</summary>
    [TemplateField] public bool IsChangeMat { get; set; }

    /// <summary>Whether a <see cref="MaskEx"/> above may cut it. All others stay whole, so that they can be drawn together.</summary>
    public bool IsMask { get; set; }

    /// <summary>The gray twin of its material, once it was needed.</summary>
    public Material? GrayMat { get; set; }

    /// <summary>What it shows when it is not gray; null is the material of all images.</summary>
    public Material? DefaultMat { get; private set; }

    /// <summary>The sprite that it shows or waits for.</summary>
    public string spriteName
    {
        get;
        set
        {
            field = value;
            DefaultMat = null;
        }
    } = "";

    protected override int MaskLevel => IsMask ? base.MaskLevel : 0;

    public void SetDefaultMat(Material? mat)
    {
        if (mat != DefaultMat)
            GrayMat = null;
        Material = DefaultMat = mat;
    }

    /// <summary>Remembers what the template gave it, before it turns gray.</summary>
    public void SyncDefaultMat()
    {
        if (ImageType == eImageType.Default && DefaultMat == null)
            SetDefaultMat(Material);
    }

    public void UpdateChangeMat()
    {
        if (mChangeMat.IsAlive())
            Material = mChangeMat.Mat;
    }

    public void SetAlpha(float alpha) => Color = Color.WithAlpha(alpha);

    /// <summary>Undoes the gray. Call it before <see cref="IsGray"/> is taken back.</summary>
    public void SetDefault()
    {
        if (IsGray)
            Material = DefaultMat;
    }

    public void SetNull()
    {
        Sprite = null;
        Material = null;
        IsNull = true;
    }

    protected override void OnCreate()
    {
        if (Sprite.IsAlive())
            spriteName = Sprite.Name;
        if (IsChangeMat)
            mChangeMat = Owner.Get<ImageChangeMat>();
    }

    protected override void Build(UIMesh mesh)
    {
        if (!IsNull || Sprite.IsAlive())
            base.Build(mesh);
    }
}
