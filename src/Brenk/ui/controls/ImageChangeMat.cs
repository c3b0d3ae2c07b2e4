namespace Brenk;

/// <summary>The material that the image beside it takes whenever it gets a sprite.</summary>
public sealed class ImageChangeMat : Behaviour
{
    [TemplateField] public Material? Mat { get; set; }
}
