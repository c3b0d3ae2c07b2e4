namespace Motor;

/// <summary>Where a node of a moving model is, seen from its parent.</summary>
internal struct Place
{
    public Vector3 At, Scale;
    public Quaternion Turn;

    public static Place Of(SceneObject node) => new() { At = AtOf(node), Scale = node.LocalScale, Turn = node.LocalRotation };

    // What has a rectangle keeps its place on its anchors, however large its parent becomes.
    static Vector3 AtOf(SceneObject node) =>
        node.Rect is { } rect ? new Vector3(rect.AnchoredPosition, node.LocalPosition.Z) : node.LocalPosition;

    /// <summary>Puts a node there, without turn and scale.</summary>
    public readonly void PutAt(SceneObject node)
    {
        if (node.Rect is not { } rect)
        {
            node.LocalPosition = At;
            return;
        }

        rect.AnchoredPosition = new Vector2(At.X, At.Y);
        if (node.LocalPosition.Z != At.Z)
            node.LocalPosition = node.LocalPosition with { Z = At.Z };
    }

    public static Place Mix(in Place a, in Place b, float share) => new()
    {
        At = a.At + (b.At - a.At) * share,
        Scale = a.Scale + (b.Scale - a.Scale) * share,
        Turn = Quaternion.Lerp(a.Turn, b.Turn, share),
    };
}
