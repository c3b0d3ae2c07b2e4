/*
 * Turns renderers, canvas graphics and loose triangles into the items, instances, vertices and
 * indices of one draw list. Begin comes before a picture's Draw calls, since it sets the camera
 * they use and the first item they may extend; End then hands the pass to Past. Each Draw fills an
 * item from a look, and AddMesh or AddTriangles either extends the last item or appends a new one.
 * Only the last item is compared, so items keep the order of the calls, and that order decides how
 * much is shared.
 */
using System.Runtime.InteropServices;

namespace Motor;

/// <summary>Adds parts to the draw list one after the other, and lets neighbours that look alike share a draw call.</summary>
internal sealed class Brush(DrawList frame)
{
    readonly Past past = new(frame);
    Camera? camera;
    /// <summary>
    /// Items before this index belong to earlier pictures and are not extended.
    /// </summary>
    int firstItem;

    /// <summary>The picture of a camera begins, or without one the overlay. Nothing is shared with the one before.</summary>
    public void Begin(Camera? camera)
    {
        this.camera = camera;
        firstItem = frame.ItemList.Count;
        past.Begin(camera);
    }

    /// <summary>Its picture is complete.</summary>
    public void End(ref DrawPass pass) => past.End(ref pass);

    public void Draw(Renderer renderer)
    {
        var look = renderer.Look;
        // A struct copy, so the changes below don't reach the look.
        var item = look.Item;
        if (renderer.Picture is { } picture)
            item.Texture = picture;
        DropDestroyed(ref item);

        if (renderer.Shape is { } mesh)
        {
            if (mesh.Triangles.Length == 0 || mesh.IsDestroyed)
                return;

            item.Mesh = mesh;
            AddMesh(item, look.Instance, renderer.Owner.ToWorld);
            past.Follow(ref renderer.Seen);
        }
        else
        {
            var first = frame.VertexList.Count;
            item.FirstIndex = frame.IndexList.Count;
            renderer.Write(frame, camera!);
            // Write appends straight to the frame's lists; an unchanged index count means that
            // there is nothing to draw.
            if (frame.IndexList.Count == item.FirstIndex)
                return;

            AddTriangles(ref item, look.Instance);
            past.Follow(renderer, first);
        }

        // Must follow AddMesh or AddTriangles, because the part refers to the newest instance,
        // which is also the right one when triangles joined the last item.
        AddPart(renderer.Owner, item.Texture, renderer.SortingOrder);
    }

    public void Draw(in CanvasPart part)
    {
        var graphic = part.Graphic;
        var isClear = part.Alpha <= 0 || graphic.Color.A <= 0;
        // A clear graphic is skipped only at MaskStep.Test: one that enters or leaves a mask must
        // still be drawn, as the stencil needs its shape.
        if (isClear && part.Mask == MaskStep.Test || graphic.Mesh.Indices.Length == 0)
            return;

        var look = graphic.Material.Look;
        var item = look.Item;
        item.Texture = graphic.MainTexture;
        (item.Mask, item.MaskLevel) = (part.Mask, part.MaskLevel);
        DropDestroyed(ref item);

        var instance = look.Instance;
        instance.Clip = Cut(instance.Clip, part.Clip);
        item.FirstIndex = frame.IndexList.Count;
        var first = frame.VertexList.Count;
        var place = graphic.PlaceBefore(camera!);
        Copy(graphic.Mesh, place, part.Alpha);
        AddTriangles(ref item, instance);
        past.Follow(ref graphic.Seen, first, place.Translation);
        // A mask's graphic is drawn on entering and on leaving, but is listed only the first time.
        if (!isClear && part.Mask != MaskStep.Leave)
            AddPart(graphic.Owner, item.Texture, part.SortingOrder);
    }

    /// <summary>Triangles that stand in the world already and belong to no object.</summary>
    public void Draw(UIMesh mesh, Material material, Texture? texture)
    {
        if (mesh.Indices.Length == 0)
            return;

        var item = material.Look.Item;
        (item.Texture, item.FirstIndex) = (texture, frame.IndexList.Count);
        DropDestroyed(ref item);
        Copy(mesh, Matrix4x4.Identity, alpha: 1);
        AddTriangles(ref item, material.Look.Instance);
    }

    // The backend would make a new copy of what it has just freed.
    static void DropDestroyed(ref DrawItem item)
    {
        if (item.Texture is { IsDestroyed: true })
            item.Texture = null;
        if (item.Second is { IsDestroyed: true })
            item.Second = null;
    }

    /// <summary>
    /// The overlap of two boxes: (0, 0, 10, 10) and (4, -2, 20, 6) give (4, 0, 10, 6). Without an
    /// overlap a smallest value exceeds its largest.
    /// </summary>
    static Vector4 Cut(Vector4 a, Vector4 b) =>
        new(MathF.Max(a.X, b.X), MathF.Max(a.Y, b.Y), MathF.Min(a.Z, b.Z), MathF.Min(a.W, b.W));

    void AddMesh(in DrawItem item, in DrawInstance values, in Matrix4x4 place)
    {
        // Added even when the item is shared, so an item's instances lie side by side: three alike
        // from index 5 give FirstInstance 5 and InstanceCount 3.
        frame.AddInstance(values);
        CollectionsMarshal.AsSpan(frame.InstanceList)[^1].World = place;

        if (HasLast && Last.Mesh == item.Mesh && LooksLikeLast(item))
        {
            Last.InstanceCount++;
            return;
        }

        frame.ItemList.Add(item);
        (Last.FirstInstance, Last.InstanceCount) = (frame.InstanceList.Count - 1, 1);
    }

    void AddTriangles(ref DrawItem item, in DrawInstance values)
    {
        item.IndexCount = frame.IndexList.Count - item.FirstIndex;
        // Triangles have a single instance, so its values must match too. The last item's indices
        // end where these begin, so a larger count is enough to take them in.
        if (HasLast && Last.Mesh == null && LooksLikeLast(item) && HasValuesOf(frame.Instances[Last.FirstInstance], values))
        {
            Last.IndexCount += item.IndexCount;
            return;
        }

        frame.AddInstance(values);
        (item.FirstInstance, item.InstanceCount) = (frame.InstanceList.Count - 1, 1);
        frame.ItemList.Add(item);
    }

    void AddPart(SceneObject source, Texture? texture, int sortingOrder) => frame.PartList.Add(new DrawPart
    {
        Source = source, Texture = texture, SortingOrder = sortingOrder, Instance = frame.InstanceList.Count - 1
    });

    bool HasLast => frame.ItemList.Count > firstItem;

    /// <summary>
    /// Refers into the list's own storage, so writes change the stored item. Needs a non-empty
    /// list, and must not be held across an Add, which may move the storage.
    /// </summary>
    ref DrawItem Last => ref CollectionsMarshal.AsSpan(frame.ItemList)[^1];

    bool LooksLikeLast(in DrawItem item)
    {
        ref var last = ref Last;
        // Items that enter or leave a mask stay on their own, since both must be at MaskStep.Test.
        return last.Texture == item.Texture && last.Second == item.Second
            && last.Family == item.Family && last.Blending == item.Blending
            && last.TestDepth == item.TestDepth && last.WriteDepth == item.WriteDepth
            && last.Mask == MaskStep.Test && item.Mask == MaskStep.Test && last.MaskLevel == item.MaskLevel
            && last.Step == item.Step && last.Rim == item.Rim && last.Glaze == item.Glaze;
    }

    /// <summary>
    /// World is left out because the corners are in the world already.
    /// </summary>
    static bool HasValuesOf(in DrawInstance a, in DrawInstance b) =>
        a.Tint == b.Tint && a.Blend == b.Blend && a.Uv == b.Uv && a.Clip == b.Clip && a.Soft == b.Soft && a.Extra == b.Extra;

    // Into the world, as faint as all above it makes it.
    void Copy(UIMesh mesh, in Matrix4x4 place, float alpha)
    {
        var first = frame.VertexList.Count;
        var vertices = frame.AddVertices(mesh.Vertices.Length);
        mesh.Vertices.CopyTo(vertices);
        foreach (ref var vertex in vertices)
            vertex.Position = Vector3.Transform(vertex.Position, place);

        if (alpha < 1)
        {
            // The cast drops fractions: 255 at alpha 0.5 becomes 127.
            foreach (ref var vertex in vertices)
                vertex.Color = vertex.Color with { A = (byte)(vertex.Color.A * MathF.Max(0, alpha)) };
        }

        var from = mesh.Indices;
        var indices = frame.AddIndices(from.Length);
        for (var i = 0; i < indices.Length; i++)
            indices[i] = first + from[i];
    }
}
