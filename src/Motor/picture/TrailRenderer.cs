namespace Motor;

public sealed class TrailRenderer : Renderer
{
    public float Seconds { get; set; }
    public float Width { get; set; }
    public float EndWidth { get; set; }
    public Gradient Colors { get; set; } = null!;
    public void Clear() => throw new NotImplementedException();
}
