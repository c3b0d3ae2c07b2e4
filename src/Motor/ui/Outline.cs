namespace Motor;

public sealed class Outline : Component
{
    public Color Color { get; set; } = Color.White;
    public Vector2 Distance { get; set; }
}
