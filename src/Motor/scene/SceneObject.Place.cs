namespace Motor;

// Where an object is. Places in the world are made when somebody reads them: a change marks everything below as unmade.
public sealed partial class SceneObject
{
    Vector3 localPosition, localScale = Vector3.One;
    Quaternion localRotation = Quaternion.Identity;
    Vector3? localEuler = Vector3.Zero;         // as they were set, so that single angles can be moved without the others jumping
    Matrix4x4 toWorld;
    bool isMade;
    int placeVersion;

    public Vector3 LocalPosition
    {
        get => localPosition;
        set
        {
            if (IsDestroyed)
                return;

            PlaceByLayout(value);
            Rect?.Moved();
        }
    }

    /// <summary>Degrees, each from 0 to 360.</summary>
    public Vector3 LocalEuler
    {
        get => localEuler ??= Angles.ToEuler(localRotation);
        set
        {
            if (IsDestroyed)
                return;

            LocalRotation = Angles.ToRotation(value);
            localEuler = new Vector3(Whole(value.X), Whole(value.Y), Whole(value.Z));
        }
    }

    public Quaternion LocalRotation
    {
        get => localRotation;
        set
        {
            if (IsDestroyed)
                return;

            localRotation = value;
            localEuler = null;
            MarkMoved();
        }
    }

    public Vector3 LocalScale
    {
        get => localScale;
        set
        {
            if (IsDestroyed || localScale == value)
                return;

            localScale = value;
            MarkMoved();
        }
    }

    public Vector3 Position
    {
        get => ToWorld.Translation;
        set => LocalPosition = parent?.PointToLocal(value) ?? value;
    }

    public Vector3 Euler
    {
        get => parent == null ? LocalEuler : Angles.ToEuler(Rotation);
        set
        {
            if (parent == null)
                LocalEuler = value;
            else
                Rotation = Angles.ToRotation(value);
        }
    }

    public Quaternion Rotation
    {
        get => parent == null ? localRotation : parent.Rotation * localRotation;
        set => LocalRotation = parent == null ? value : Quaternion.Conjugate(parent.Rotation) * value;
    }

    public Vector3 WorldScale
    {
        get
        {
            var m = ToWorld;
            return new Vector3(
                Vector3.Dot(new Vector3(m.M11, m.M12, m.M13), Right),
                Vector3.Dot(new Vector3(m.M21, m.M22, m.M23), Up),
                Vector3.Dot(new Vector3(m.M31, m.M32, m.M33), Forward));
        }
    }

    public Vector3 Forward => Vector3.Transform(Vector3.UnitZ, Rotation);
    public Vector3 Right => Vector3.Transform(Vector3.UnitX, Rotation);
    public Vector3 Up => Vector3.Transform(Vector3.UnitY, Rotation);

    public Matrix4x4 ToWorld
    {
        get
        {
            if (!isMade)
                MakePlace();
            return toWorld;
        }
    }

    public Vector3 PointToWorld(Vector3 local) => Vector3.Transform(local, ToWorld);

    /// <summary>Undoes one parent after the other instead of inverting the matrix, so an axis of no size gives 0 and spoils nothing else.</summary>
    public Vector3 PointToLocal(Vector3 world)
    {
        var point = (parent?.PointToLocal(world) ?? world) - localPosition;
        return Divide(Vector3.Transform(point, Quaternion.Conjugate(localRotation)), localScale);
    }

    /// <summary>Turns +z to a point while up stays up. Its own place leaves it as it is.</summary>
    public void LookAt(Vector3 point)
    {
        var way = point - Position;
        if (way != Vector3.Zero)
            Rotation = Angles.Look(way);
    }

    /// <summary>Turns it about its own axes, on top of its present rotation.</summary>
    public void Turn(Vector3 euler) => LocalRotation = Quaternion.Normalize(localRotation * Angles.ToRotation(euler));

    /// <summary>Differs whenever its place in the world does: whoever keeps something in world space compares it.</summary>
    internal int PlaceVersion
    {
        get
        {
            if (!isMade)
                MakePlace();
            return placeVersion;
        }
    }

    /// <summary>The layout's way to place it. Every other change of place tells its rectangle.</summary>
    internal void PlaceByLayout(Vector3 local)
    {
        if (localPosition == local)
            return;

        localPosition = local;
        MarkMoved();
    }

    void PutAt(Vector3 position, Quaternion rotation, Vector3 scale)
    {
        Rotation = rotation;
        LocalScale = parent == null ? scale : Divide(scale, parent.WorldScale);
        Position = position;
    }

    void MakePlace()
    {
        toWorld = Matrix4x4.CreateScale(localScale);
        if (!localRotation.IsIdentity)
            toWorld *= Matrix4x4.CreateFromQuaternion(localRotation);
        toWorld.Translation = localPosition;
        if (parent != null)
        {
            if (!parent.isMade)
                parent.MakePlace();
            toWorld *= parent.toWorld;
        }

        isMade = true;
        placeVersion++;
    }

    // What is marked has nothing made below it, because making a place makes those above it first.
    void MarkMoved()
    {
        if (!isMade)
            return;

        isMade = false;
        foreach (var child in children)
            child.MarkMoved();
    }

    static Vector3 Divide(Vector3 v, Vector3 by) =>
        new(by.X == 0 ? 0 : v.X / by.X, by.Y == 0 ? 0 : v.Y / by.Y, by.Z == 0 ? 0 : v.Z / by.Z);

    static float Whole(float degrees)
    {
        if (degrees is >= 0 and < 360)
            return degrees;

        var angle = degrees % 360;
        return angle < 0 ? angle + 360 : angle;
    }
}
