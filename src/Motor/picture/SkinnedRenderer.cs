/*
 * Bends a mesh after its bones and gives Shape, Bounds and Bake the result. All three go through
 * Pose, which works again only when the source mesh, its version or the place version of the owner
 * or a bone differs from last time. Corners are computed from the source, not from the last pose,
 * so rounding errors don't add up.
 */
namespace Motor;

/// <summary>Shows a mesh whose corners follow bones.</summary>
public sealed class SkinnedRenderer : Renderer
{
    readonly Mesh pose = new();
    PlacedBounds bounds;
    Matrix4x4[] moves = [];
    Mesh? posed;
    int posedVersion, posedPlaces;

    public Mesh? Mesh { get; set; }

    public SceneObject[] Bones { get; set; } = [];

    public override Bounds Bounds => bounds.Of(Pose(), Owner);

    internal override Mesh? Shape => Mesh == null ? null : Pose();

    /// <summary>The present pose as a mesh of its own, seen from this object.</summary>
    public Mesh Bake()
    {
        // The next pose overwrites these vertices and normals in place, so the baked mesh needs
        // its own.
        var now = Pose();
        return new Mesh
        {
            Name = now.Name, Vertices = [.. now.Vertices], Normals = [.. now.Normals], Uv = now.Uv, Colors = now.Colors, Triangles = now.Triangles
        };
    }

    protected internal override void Removed()
    {
        base.Removed();
        pose.Destroy();
    }

    // Several cameras and whoever asks for the bounds share one pose.
    Mesh Pose()
    {
        if (Mesh == null)
            return pose;

        // Order counts in this mix: owner version 2 with bones at 5 and 7 gives (2 * 31 + 5) * 31
        // + 7 = 2084.
        var places = Owner.PlaceVersion;
        foreach (var bone in Bones)
            places = unchecked(places * 31 + bone.PlaceVersion);
        if (posed == Mesh && posedVersion == Mesh.Version && posedPlaces == places)
            return pose;

        if (posed != Mesh || posedVersion != Mesh.Version)
            TakeShape(Mesh);
        (posed, posedVersion, posedPlaces) = (Mesh, Mesh.Version, places);
        Move(Mesh);
        pose.Changed();
        return pose;
    }

    /// <summary>
    /// Move writes only to vertices and normals, so the other arrays stay shared with the source.
    /// </summary>
    void TakeShape(Mesh mesh)
    {
        (pose.Name, pose.Uv, pose.Colors, pose.Triangles) = (mesh.Name, mesh.Uv, mesh.Colors, mesh.Triangles);
        (pose.Vertices, pose.Normals) = ([.. mesh.Vertices], [.. mesh.Normals]);
    }

    void Move(Mesh mesh)
    {
        var count = Math.Min(Bones.Length, mesh.ToBones.Length);
        // Without bones, enough weights or an invertible owner matrix, as with a scale of 0, the
        // pose stays as it was.
        if (count == 0 || mesh.Weights.Length < mesh.Vertices.Length || !Matrix4x4.Invert(Owner.ToWorld, out var toOwner))
            return;

        if (moves.Length != count)
            moves = new Matrix4x4[count];
        // Applied from left to right: mesh to bone, bone to world, world to owner.
        for (var bone = 0; bone < count; bone++)
            moves[bone] = mesh.ToBones[bone] * Bones[bone].ToWorld * toOwner;

        var (vertices, normals) = (mesh.Vertices, mesh.Normals);
        var (newVertices, newNormals) = (pose.Vertices, pose.Normals);
        for (var corner = 0; corner < vertices.Length; corner++)
        {
            var move = MoveOf(mesh.Weights[corner]);
            newVertices[corner] = Vector3.Transform(vertices[corner], move);
            if (corner < normals.Length)
                newNormals[corner] = Vector3.TransformNormal(normals[corner], move);
        }
    }

    /// <summary>
    /// Shares 0.75 and 0.25 give three quarters of A's move plus a quarter of B's. B is read
    /// whenever A's share is below 1, so its number must be valid even at share 0.
    /// </summary>
    Matrix4x4 MoveOf(in BoneWeights weights)
    {
        if (weights.Shares.X >= 1)
            return moves[weights.A];

        var move = moves[weights.A] * weights.Shares.X + moves[weights.B] * weights.Shares.Y;
        if (weights.Shares.Z > 0)
            move += moves[weights.C] * weights.Shares.Z;
        if (weights.Shares.W > 0)
            move += moves[weights.D] * weights.Shares.W;
        return move;
    }
}
