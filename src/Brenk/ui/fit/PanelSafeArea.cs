namespace Brenk;

/// <summary>Keeps a panel within the part of the screen that nothing covers.</summary>
public sealed class PanelSafeArea : Behaviour
{
    [TemplateField] public bool IsAdjust { get; set; } = true;
}
