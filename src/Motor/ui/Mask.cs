namespace Motor;

public class Mask : Component
{
    public bool ShowGraphic { get; set; } = true;
}
