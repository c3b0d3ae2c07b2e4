namespace Motor;

public sealed class PointerEvent
{
    public Vector2 Position { get; set; }
    public Vector2 Delta { get; set; }
    public Vector2 PressPosition { get; set; }
    public float Scroll { get; set; }
    public int Finger { get; set; }
    public int Button { get; set; }
    public bool Dragging { get; set; }
    public UIHit Over { get; set; }
    public UIHit Press { get; set; }
}
