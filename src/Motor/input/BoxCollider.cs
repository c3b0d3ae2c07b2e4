namespace Motor;

/// <summary>A box that can be picked. It turns and grows with its object.</summary>
public sealed class BoxCollider : Component
{
    public Vector3 Center { get; set; }
    public Vector3 Size { get; set; } = Vector3.One;

    /// <summary>Whether a ray meets it within reach. Distances are lengths in the world.</summary>
    public bool Hits(Ray ray, float reach, out float distance)
    {
        // In the object's own space the box is straight. The ray keeps its measure, so a share of it is the same share here.
        var origin = Owner.PointToLocal(ray.Origin);
        var local = new Ray(origin, Owner.PointToLocal(ray.At(1)) - origin);
        var isHit = local.Hits(new Bounds(Center, Size), out distance);
        distance *= ray.Direction.Length();
        return isHit && distance <= reach;
    }

    internal override void Activated() => Picking.Add(this);
    internal override void Deactivated() => Picking.Remove(this);
}
