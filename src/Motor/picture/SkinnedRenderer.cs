namespace Motor;

public sealed class SkinnedRenderer : Renderer
{
    public Mesh? Mesh { get; set; }
    public SceneObject[] Bones { get; set; } = null!;
    public Mesh Bake() => throw new NotImplementedException();
}
