/*
 * Caches a mesh's world box and works it out again only when the mesh, its version or the owner's
 * place version differs.
 */
namespace Motor;

/// <summary>The box around a mesh where it stands in the world, kept until mesh or place change.</summary>
internal struct PlacedBounds
{
    Mesh? mesh;
    int meshVersion, placeVersion;
    Bounds bounds;

    public Bounds Of(Mesh shape, SceneObject owner)
    {
        var place = owner.PlaceVersion;
        if (mesh == shape && meshVersion == shape.Version && placeVersion == place)
            return bounds;

        (mesh, meshVersion, placeVersion) = (shape, shape.Version, place);
        return bounds = Place(shape.Bounds, owner.ToWorld);
    }

    static Bounds Place(Bounds box, in Matrix4x4 m)
    {
        // Absolute values let each turned side add its full reach: a box of 2, 1, 4 turned 90
        // degrees about Y becomes 4, 1, 2.
        var size = Vector3.Abs(new Vector3(m.M11, m.M12, m.M13)) * box.Size.X
                 + Vector3.Abs(new Vector3(m.M21, m.M22, m.M23)) * box.Size.Y
                 + Vector3.Abs(new Vector3(m.M31, m.M32, m.M33)) * box.Size.Z;
        return new Bounds(Vector3.Transform(box.Center, m), size);
    }
}
