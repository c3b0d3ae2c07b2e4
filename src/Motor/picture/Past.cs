using System.Runtime.InteropServices;

namespace Motor;

/// <summary>
/// Notes in the draw list where everything was a frame ago, so that there can be pictures between the two. Whatever is new,
/// comes from a pool or was put elsewhere has no past: it appears where it is.
/// </summary>
internal sealed class Past(DrawList frame)
{
    const float Leap = 0.3f;            // of the picture's height in one frame, for what has been slow until then
    const float LeastTurn = 0.97f;      // cosine of a turn that is still a glide
    const float LeastZoom = 0.8f;
    const float LeastDrag = 2;          // pixels in a frame; behind a slower pointer nobody sees a gap

    Camera? camera;
    int firstInstance, firstCorner, things;
    float leap, distances;
    bool isDragged;

    /// <summary>What an overlay or a texture shows is drawn once a frame, so it needs no past.</summary>
    public void Begin(Camera? camera)
    {
        this.camera = frame.HasPast && camera?.Target == null ? camera : null;
        (firstInstance, firstCorner) = (frame.InstanceList.Count, frame.VertexList.Count);
        (things, distances) = (0, 0);
        if (this.camera == null)
            return;

        leap = camera!.HalfSize(1).Y * 2 * Leap;
        isDragged = Input.IsDown(0) && Input.PointerMove.Length() >= LeastDrag;
    }

    /// <summary>A mesh was added to the list.</summary>
    public void Follow(ref Seen seen)
    {
        if (camera == null)
            return;

        var index = frame.InstanceList.Count - 1;
        var now = frame.Instances[index].World.Translation;
        var most = LeapAt(now);
        if (!seen.Move(frame.Number, new Seen.Spot(index), out var before))
            return;

        var was = frame.LastInstances[before.Index].World.Translation;
        if (seen.Leaps(Vector3.DistanceSquared(was, now), most))
            return;

        frame.OriginList[index] = before.Index;
        if (isDragged && GoesWithPointer(was, now))
            Hold(now, index, 0, 0);
    }

    /// <summary>The triangles of a renderer were added to the list, from this corner on.</summary>
    public void Follow(Renderer renderer, int first)
    {
        if (camera == null)
            return;

        var corners = frame.Vertices[first..];
        var pasts = PastOf(first);
        var most = LeapAt(corners[0].Position);
        if (renderer.Recall(corners, pasts))
            return;

        if (!WasSeen(ref renderer.Seen, first, default, out var before))
        {
            Rest(first);
            return;
        }

        // A band has two corners at each point. It goes from its object on, and what is new at its end comes from where it ended.
        var lasts = LastCorners(before);
        for (var i = 0; i < corners.Length; i++)
            pasts[i] = lasts[i < lasts.Length ? i : lasts.Length - 2 + (i & 1)].Position;
        Settle(ref renderer.Seen, first, most);
    }

    /// <summary>The triangles of a graphic were added to the list, from this corner on.</summary>
    public void Follow(ref Seen seen, int first, Vector3 place)
    {
        if (camera == null)
            return;

        var corners = frame.Vertices[first..];
        var pasts = PastOf(first);
        var most = LeapAt(corners[0].Position);
        if (!WasSeen(ref seen, first, place, out var before))
        {
            Rest(first);
            return;
        }

        // A bar that empties keeps its other end. One with other corners than before has moved as a whole.
        var lasts = LastCorners(before);
        for (var i = 0; i < corners.Length; i++)
            pasts[i] = lasts.Length == corners.Length ? lasts[i].Position : corners[i].Position + before.Place - place;
        if (Settle(ref seen, first, most))
            frame.OriginList[^1] = before.Index;        // for the box that cuts it
    }

    /// <summary>The picture of the camera is complete. If the camera has jumped, so has everything in it.</summary>
    public void End(ref DrawPass pass)
    {
        (pass.PastView, pass.PastProjection) = (pass.View, pass.Projection);
        if (!frame.HasPast)
            return;

        if (camera != null && camera.Seen.Move(frame.Number, new Seen.Spot(frame.PassList.Count), out var before)
            && IsGlide(frame.LastPasses[before.Index], pass))
        {
            (pass.PastView, pass.PastProjection) = (frame.LastPasses[before.Index].View, frame.LastPasses[before.Index].Projection);
            return;
        }

        CollectionsMarshal.AsSpan(frame.OriginList)[firstInstance..].Fill(-1);
        Rest(firstCorner);
    }

    // Where the corners from this one on were, to be filled.
    Span<Vector3> PastOf(int first)
    {
        CollectionsMarshal.SetCount(frame.PastList, frame.VertexList.Count);
        return CollectionsMarshal.AsSpan(frame.PastList)[first..];
    }

    // They have been where they are.
    void Rest(int first)
    {
        var corners = frame.Vertices[first..];
        var pasts = PastOf(first);
        for (var i = 0; i < corners.Length; i++)
            pasts[i] = corners[i].Position;
    }

    bool WasSeen(ref Seen seen, int first, Vector3 place, out Seen.Spot before) =>
        seen.Move(frame.Number, new Seen.Spot(frame.InstanceList.Count - 1, first, frame.VertexList.Count - first, place), out before);

    ReadOnlySpan<DrawVertex> LastCorners(Seen.Spot before) => CollectionsMarshal.AsSpan(frame.LastVertices).Slice(before.First, before.Count);

    // False if one of the corners has leapt: then all of them have.
    bool Settle(ref Seen seen, int first, float most)
    {
        var corners = frame.Vertices[first..];
        var pasts = PastOf(first);
        var gone = 0f;
        for (var i = 0; i < corners.Length; i++)
        {
            var way = Vector3.DistanceSquared(pasts[i], corners[i].Position);
            if (way > gone)
                gone = way;
        }

        if (seen.Leaps(gone, most))
        {
            Rest(first);
            return false;
        }

        var across = corners.Length / 2;
        if (isDragged && GoesWithPointer((pasts[0] + pasts[across]) / 2, (corners[0].Position + corners[across].Position) / 2))
            Hold(corners[0].Position, -1, first, corners.Length);
        return true;
    }

    // The square of the way that counts as a leap so far from the camera. Also measures how far all it shows is on the whole.
    float LeapAt(Vector3 point)
    {
        var distance = MathF.Max(camera!.Near, camera.Eye.ToView(point).Z);
        (things, distances) = (things + 1, distances + distance);
        return LeapAt(distance);
    }

    float LeapAt(float distance) => camera!.Orthographic ? leap * leap : leap * leap * distance * distance;

    bool IsGlide(in DrawPass before, in DrawPass now)
    {
        Matrix4x4.Invert(before.View, out var from);
        var way = Vector3.DistanceSquared(from.Translation, camera!.Eye.Position);
        var turn = Vector3.Dot(new Vector3(from.M31, from.M32, from.M33), camera.Eye.Forward);
        var zoom = before.Projection.M22 / now.Projection.M22;
        var isSameKind = before.Projection.M44 == now.Projection.M44;       // orthographic or not
        return isSameKind && things > 0 && !camera.Seen.Leaps(way, LeapAt(distances / things))
            && turn >= LeastTurn && zoom is >= LeastZoom and <= 1 / LeastZoom;
    }

    bool GoesWithPointer(Vector3 was, Vector3 now)
    {
        var way = camera!.ToScreen(now) - camera.ToScreen(was);
        return Vector2.Distance(new Vector2(way.X, way.Y), Input.PointerMove) <= 1;
    }

    void Hold(Vector3 place, int instance, int first, int count) =>
        frame.DraggedList.Add(new Dragged(instance, first, count, AlongGround(place, Vector3.UnitX), AlongGround(place, Vector3.UnitY)));

    // The way in the world that looks like a way on the screen. Seen from above, things stay on the ground.
    Vector3 AlongGround(Vector3 place, Vector3 pixels)
    {
        var way = camera!.ToWorld(camera.ToScreen(place) + pixels) - place;
        var sight = camera.SightTo(place);
        return MathF.Abs(sight.Y) < 0.1f ? way : way - sight * (way.Y / sight.Y);
    }
}
