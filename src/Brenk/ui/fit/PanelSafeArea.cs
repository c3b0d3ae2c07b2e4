namespace Brenk;

/// <summary>Keeps a panel within the part of the screen that nothing covers.</summary>
public sealed class PanelSafeArea : Behaviour
{
    [TemplateField] public bool IsAdjust { get; set; } = true;

    protected override void OnCreate()
    {
        if (!IsAdjust || Owner.Rect is not { } rect)
            return;

        var (area, screen) = (SafeAreaUtil.GetSafeArea(), new Vector2(Screen.Width, Screen.Height));
        rect.AnchorMin = area.Min / screen;
        rect.AnchorMax = area.Max / screen;
    }
}
