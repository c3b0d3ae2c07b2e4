namespace Motor;

public sealed class Gesture
{
    public Vector2 Position { get; set; }
    public Vector2 Delta { get; set; }
    public int Finger { get; set; }
    public int Touches { get; set; }
    public float Pinch { get; set; }
    public bool OverUI { get; set; }
    public Camera? Camera { get; set; }
    public SceneObject? Picked { get; set; }
}
