using System.Runtime.InteropServices;

namespace Motor;

/// <summary>
/// The whole picture of one frame, as plain data: what the backend draws and what tests look at. Valid until the next frame.
/// Matrices are those of System.Numerics, for row vectors: a point goes through World, View and Projection in this order.
/// The view looks along +z with x to the right and y up (left-handed); projected depth runs from 0 (near) to 1 (far).
/// </summary>
public sealed class DrawList
{
    internal readonly List<DrawPass> PassList = [];
    internal readonly List<DrawPart> PartList = [];
    internal readonly List<DrawItem> ItemList = [];
    internal readonly List<DrawInstance> InstanceList = [];
    internal readonly List<DrawVertex> VertexList = [];
    internal readonly List<int> IndexList = [];
    internal readonly List<int> GoneList = [];

    /// <summary>One per camera, in drawing order; those that draw into a texture come first, the overlay comes last.</summary>
    public ReadOnlySpan<DrawPass> Passes => CollectionsMarshal.AsSpan(PassList);

    /// <summary>Every renderer or graphic that adds triangles, in drawing order. For tests; the backend needs only the items.</summary>
    public ReadOnlySpan<DrawPart> Parts => CollectionsMarshal.AsSpan(PartList);

    /// <summary>The draw calls, in drawing order.</summary>
    public ReadOnlySpan<DrawItem> Items => CollectionsMarshal.AsSpan(ItemList);

    public ReadOnlySpan<DrawInstance> Instances => CollectionsMarshal.AsSpan(InstanceList);

    /// <summary>Triangles made anew for this frame (interface, lines, particles), in world space.</summary>
    public ReadOnlySpan<DrawVertex> Vertices => CollectionsMarshal.AsSpan(VertexList);

    /// <summary>Three per triangle, each the place of a corner in <see cref="Vertices"/>.</summary>
    public ReadOnlySpan<int> Indices => CollectionsMarshal.AsSpan(IndexList);

    /// <summary>Ids of destroyed textures and meshes, whose copies on the graphics card can go.</summary>
    public ReadOnlySpan<int> Gone => CollectionsMarshal.AsSpan(GoneList);

    /// <summary>Whether the object or one below it is in the picture.</summary>
    public bool Shows(SceneObject o)
    {
        foreach (ref readonly var part in Parts)
        {
            for (var shown = part.Source; shown != null; shown = shown.Parent)
            {
                if (shown == o)
                    return true;
            }
        }

        return false;
    }

    /// <summary>Room for so many corners, to be filled at once.</summary>
    internal Span<DrawVertex> AddVertices(int count) => Extend(VertexList, count);

    internal Span<int> AddIndices(int count) => Extend(IndexList, count);

    /// <summary>Two triangles over four corners that run round the quad.</summary>
    internal void AddQuad(int firstVertex)
    {
        var indices = AddIndices(6);
        (indices[0], indices[1], indices[2]) = (firstVertex, firstVertex + 1, firstVertex + 2);
        (indices[3], indices[4], indices[5]) = (firstVertex, firstVertex + 2, firstVertex + 3);
    }

    internal void Clear()
    {
        PassList.Clear();
        PartList.Clear();
        ItemList.Clear();
        InstanceList.Clear();
        VertexList.Clear();
        IndexList.Clear();
        GoneList.Clear();
    }

    static Span<T> Extend<T>(List<T> list, int count)
    {
        var first = list.Count;
        CollectionsMarshal.SetCount(list, first + count);
        return CollectionsMarshal.AsSpan(list)[first..];
    }
}
