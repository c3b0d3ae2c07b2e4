namespace Brenk;

/// <summary>Gives the image beside it a colour that clips can change, by a material of its own.</summary>
public sealed class PavoColor : Behaviour
{
    Material? mMat;
    Color mShown;

    [TemplateField] public Color Color { get; set; } = Color.White;

    protected override void Update(float seconds)
    {
        if (mMat == null)
        {
            // Most images share theirs with all others.
            if (Owner.Get<ImageEx>() is not { } image)
                return;
            image.Material = mMat = MaterialMgr.CreateMat(image.Material);
        }
        else if (mShown == Color)
        {
            return;
        }

        mMat.SetColor("_Color", mShown = Color);
    }

    protected override void OnDestroy() => mMat?.Destroy();
}
