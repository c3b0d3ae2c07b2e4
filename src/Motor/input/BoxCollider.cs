namespace Motor;

public sealed class BoxCollider : Component
{
    public Vector3 Center { get; set; }
    public Vector3 Size { get; set; }
    public bool Hits(Ray ray, float reach, out float distance) => throw new NotImplementedException();
}
