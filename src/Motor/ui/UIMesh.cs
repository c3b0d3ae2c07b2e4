namespace Motor;

public sealed class UIMesh
{
    internal ReadOnlySpan<DrawVertex> Vertices => throw new NotImplementedException();
    internal ReadOnlySpan<int> Indices => throw new NotImplementedException();

    public int Count => throw new NotImplementedException();
    public void Clear() => throw new NotImplementedException();
    public int Vertex(Vector3 position, Color32 color, Vector2 uv) => throw new NotImplementedException();
    public void Triangle(int a, int b, int c) => throw new NotImplementedException();
    public void Quad(Rect area, Rect uv, Color32 color) => throw new NotImplementedException();
}
