namespace Brenk;

/// <summary>A text with a note of whoever drew the template.</summary>
public sealed class TextEx : Label
{
    [TemplateField] public bool IsHandleLow { get; set; } = true;
}
