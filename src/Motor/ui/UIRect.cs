namespace Motor;

public sealed class UIRect : Component
{
    public Vector2 AnchorMin { get; set; }
    public Vector2 AnchorMax { get; set; }
    public Vector2 Pivot { get; set; }
    public Vector2 AnchoredPosition { get; set; }
    public Vector2 SizeDelta { get; set; }
    public Vector2 OffsetMin { get; set; }
    public Vector2 OffsetMax { get; set; }
    public float Width { get; set; }
    public float Height { get; set; }
    public Rect Area => throw new NotImplementedException();
    public void Fill() => throw new NotImplementedException();
    public void Corners(Span<Vector3> world) => throw new NotImplementedException();
    public bool FromScreen(Vector2 screen, Camera? camera, out Vector3 world) => throw new NotImplementedException();

    /// <summary>Somebody moved the object; the anchored position follows.</summary>
    internal void Moved() { }
}
