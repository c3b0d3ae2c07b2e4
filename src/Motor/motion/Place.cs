namespace Motor;

/// <summary>Where a node of a moving model is, seen from its parent.</summary>
internal struct Place
{
    public Vector3 At, Scale;
    public Quaternion Turn;

    public static Place Of(SceneObject node) => new() { At = node.LocalPosition, Scale = node.LocalScale, Turn = node.LocalRotation };

    public static Place Mix(in Place a, in Place b, float share) => new()
    {
        At = a.At + (b.At - a.At) * share,
        Scale = a.Scale + (b.Scale - a.Scale) * share,
        Turn = Quaternion.Lerp(a.Turn, b.Turn, share),
    };
}
