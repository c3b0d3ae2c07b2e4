namespace Motor;

public sealed class CanvasScaler : Component
{
    public Vector2 Reference { get; set; }
    public float Match { get; set; }
    public float PixelsPerUnit { get; set; }
    public float Scale => throw new NotImplementedException();
}
