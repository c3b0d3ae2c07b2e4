namespace Motor;

public sealed class Light : Component
{
    public Color Color { get; set; } = Color.White;
    public float Strength { get; set; }
}
