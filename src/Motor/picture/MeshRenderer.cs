namespace Motor;

/// <summary>Shows a mesh at its object's place.</summary>
public sealed class MeshRenderer : Renderer
{
    PlacedBounds bounds;

    public Mesh? Mesh { get; set; }

    public override Bounds Bounds => Mesh == null ? new Bounds(Owner.Position, Vector3.Zero) : bounds.Of(Mesh, Owner);

    internal override Mesh? Shape => Mesh;
}
