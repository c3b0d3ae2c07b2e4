namespace Motor;

public sealed class Sprite : EngineObject
{
    public Sprite(Texture texture, Rect pixels, Vector2 pivot, float pixelsPerUnit = 100, string name = "") => throw new NotImplementedException();
    public Texture Texture => throw new NotImplementedException();
    public Rect Pixels => throw new NotImplementedException();
    public Vector2 Pivot => throw new NotImplementedException();
    public Vector4 Border { get; set; }
    public float Margin { get; set; }
}
