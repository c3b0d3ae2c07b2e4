namespace Motor;

/// <summary>Surrounds the graphic on its object with copies in one colour. Of several, later ones lie farther behind.</summary>
public sealed class Outline : Component
{
    const float Diagonal = 0.7071f;

    public Color Color { get; set => Set(ref field, value); } = Color.White;

    /// <summary>How far the copies are shifted, across and up.</summary>
    public Vector2 Distance { get; set => Set(ref field, value); }

    internal void Draw(UIMesh mesh, int vertexCount, int indexCount)
    {
        ReadOnlySpan<Vector2> ways =
        [
            new(1, 0), new(-1, 0), new(0, 1), new(0, -1),
            new(Diagonal, Diagonal), new(Diagonal, -Diagonal), new(-Diagonal, Diagonal), new(-Diagonal, -Diagonal)
        ];
        foreach (var way in ways)
            mesh.CopyBehind(vertexCount, indexCount, way * Distance, Color.ToBytes());
    }

    internal override void Activated() => Redraw();

    internal override void Deactivated() => Redraw();

    void Set<T>(ref T field, T value)
    {
        field = value;
        if (IsActive)
            Redraw();
    }

    void Redraw()
    {
        var components = Owner.Components;
        for (var i = 0; i < components.Count; i++)
            (components[i] as Graphic)?.MarkDirty();
    }
}
