namespace Motor;

public sealed class LineRenderer : Renderer
{
    public int Count { get; set; }
    public void SetPoint(int index, Vector3 point) => throw new NotImplementedException();
    public void SetPoints(ReadOnlySpan<Vector3> points) => throw new NotImplementedException();
    public float StartWidth { get; set; }
    public float EndWidth { get; set; }
    public Gradient Colors { get; set; } = null!;
}
