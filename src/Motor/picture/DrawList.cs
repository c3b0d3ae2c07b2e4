using System.Runtime.InteropServices;

namespace Motor;

/// <summary>
/// The whole picture of one frame, as plain data: what the backend draws and what tests look at. Valid until the next frame.
/// Matrices are those of System.Numerics, for row vectors: a point goes through World, View and Projection in this order.
/// The view looks along +z with x to the right and y up (left-handed); projected depth runs from 0 (near) to 1 (far).
/// </summary>
public sealed class DrawList
{
    internal List<DrawPass> PassList = [], LastPasses = [];                 // the last ones are those of the frame before
    internal List<DrawInstance> InstanceList = [], LastInstances = [];
    internal List<DrawVertex> VertexList = [], LastVertices = [];
    internal List<DrawPart> PartList = [];
    internal List<DrawItem> ItemList = [];
    internal List<int> IndexList = [];
    internal readonly List<int> GoneList = [];

    /// <summary>It knows where everything was a frame ago.</summary>
    internal bool HasPast { get; private set; }

    /// <summary>For each instance its place among the last ones, or -1 if it does not come from there.</summary>
    internal readonly List<int> OriginList = [];

    /// <summary>Where each corner was a frame ago.</summary>
    internal readonly List<Vector3> PastList = [];
    internal readonly List<Dragged> DraggedList = [];

    /// <summary>Counts the frames that were drawn.</summary>
    internal int Number { get; private set; } = 1;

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

    internal void AddInstance(in DrawInstance instance)
    {
        InstanceList.Add(instance);
        OriginList.Add(-1);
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

    /// <summary>Becomes a picture of the same things, whose places are still to come.</summary>
    internal void Share(DrawList frame)
    {
        (PartList, ItemList, IndexList) = (frame.PartList, frame.ItemList, frame.IndexList);
        PassList.Clear();
        InstanceList.Clear();
        VertexList.Clear();
    }

    /// <summary>A new frame begins.</summary>
    internal void Clear(bool withPast = false)
    {
        HasPast = withPast;
        Number++;
        (PassList, LastPasses) = (LastPasses, PassList);
        (InstanceList, LastInstances) = (LastInstances, InstanceList);
        (VertexList, LastVertices) = (LastVertices, VertexList);
        PassList.Clear();
        PartList.Clear();
        ItemList.Clear();
        InstanceList.Clear();
        VertexList.Clear();
        IndexList.Clear();
        GoneList.Clear();
        OriginList.Clear();
        PastList.Clear();
        DraggedList.Clear();
    }

    internal static Span<T> Extend<T>(List<T> list, int count)
    {
        var first = list.Count;
        CollectionsMarshal.SetCount(list, first + count);
        return CollectionsMarshal.AsSpan(list)[first..];
    }
}
