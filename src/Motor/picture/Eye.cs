/*
 * Works out the three axes of a rotation once, then uses them with the position to carry points
 * between world and camera space.
 */
namespace Motor;

/// <summary>A point of view: its place and its three directions.</summary>
internal readonly struct Eye
{
    public readonly Vector3 Position, Right, Up, Forward;

    public Eye(Vector3 position, Quaternion rotation)
    {
        Position = position;
        Right = Vector3.Transform(Vector3.UnitX, rotation);
        Up = Vector3.Transform(Vector3.UnitY, rotation);
        Forward = Vector3.Transform(Vector3.UnitZ, rotation);
    }

    /// <summary>
    /// The axes are columns, since points are row vectors, and the last row takes the eye's own
    /// place off. An unturned eye at (0, 0, -5) gives the world's origin a depth of 5, as ToView
    /// does.
    /// </summary>
    public Matrix4x4 View => new(
        Right.X, Up.X, Forward.X, 0,
        Right.Y, Up.Y, Forward.Y, 0,
        Right.Z, Up.Z, Forward.Z, 0,
        -Vector3.Dot(Position, Right), -Vector3.Dot(Position, Up), -Vector3.Dot(Position, Forward), 1);

    public Vector3 ToView(Vector3 world)
    {
        var way = world - Position;
        return new Vector3(Vector3.Dot(way, Right), Vector3.Dot(way, Up), Vector3.Dot(way, Forward));
    }

    /// <summary>
    /// Undoes ToView only while the axes have length 1, so the rotation must be a unit quaternion.
    /// </summary>
    public Vector3 ToWorld(Vector3 view) => Position + Right * view.X + Up * view.Y + Forward * view.Z;
}
