namespace Motor;

public sealed class UIMesh
{
    public int Count => throw new NotImplementedException();
    public void Clear() => throw new NotImplementedException();
    public int Vertex(Vector3 position, Color32 color, Vector2 uv) => throw new NotImplementedException();
    public void Triangle(int a, int b, int c) => throw new NotImplementedException();
    public void Quad(Rect area, Rect uv, Color32 color) => throw new NotImplementedException();
}
