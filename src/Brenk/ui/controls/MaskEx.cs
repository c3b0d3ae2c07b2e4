namespace Brenk;

/// <summary>A mask that cuts the images which are below it when it is made.</summary>
public sealed class MaskEx : Mask
{
    protected override void OnCreate()
    {
        foreach (var image in Owner.GetAllInChildren<ImageEx>(inactive: false))
            image.IsMask = true;
    }
}
