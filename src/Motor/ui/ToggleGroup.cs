namespace Motor;

public sealed class ToggleGroup : Component
{
    public bool AllowNone { get; set; }
}
