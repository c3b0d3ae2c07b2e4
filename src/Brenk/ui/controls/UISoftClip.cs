namespace Brenk;

/// <summary>How templates say that something fades out towards the edges of its list.</summary>
public sealed class UISoftClip : Behaviour
{
    [TemplateField] public float ClipX { get; set; } = 1;
    [TemplateField] public float ClipY { get; set; } = 1;
    [TemplateField] public bool IsLeftBottom { get; set; } = true;
    [TemplateField] public bool IsRightTop { get; set; } = true;
    [TemplateField] public bool IsUI { get; set; }
    [TemplateField] public bool IsGray { get; set; }
    [TemplateField] public SceneObject? Target { get; set; }
}
