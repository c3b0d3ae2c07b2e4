using System.Runtime.InteropServices;

namespace Motor;

/// <summary>Makes pictures between two frames: the later one, with everything still on its way there.</summary>
public sealed class Between
{
    const float SmallTurn = 0.98f;      // square of its cosine
    const float LeastAxis = 0.25f;      // an axis that would shrink so far has turned round
    const float Endless = 5000;         // from a box that cuts to one that doesn't

    readonly DrawList picture = new();

    /// <summary>
    /// So much of the way from the last frame to this one. What goes with the pointer is moved by the pixels that the pointer
    /// has gone since.
    /// </summary>
    public DrawList Mix(DrawList frame, float share, Vector2 pointer)
    {
        if (!frame.HasPast)
            return frame;

        picture.Share(frame);
        MixPasses(frame, share);
        MixInstances(frame, share);
        MixCorners(frame, share);
        foreach (ref readonly var thing in CollectionsMarshal.AsSpan(frame.DraggedList))
            Move(frame, thing, thing.Right * pointer.X + thing.Up * pointer.Y);
        return picture;
    }

    void MixPasses(DrawList frame, float share)
    {
        foreach (ref readonly var whole in frame.Passes)
        {
            var pass = whole with { Camera = null };        // this list may outlive it
            if (pass.PastView != pass.View)
            {
                Matrix4x4.Invert(pass.PastView, out var was);
                Matrix4x4.Invert(pass.View, out var now);
                Matrix4x4.Invert(Mix(was, now, share), out pass.View);
            }

            if (pass.PastProjection != pass.Projection)
                pass.Projection = Matrix4x4.Lerp(pass.PastProjection, pass.Projection, share);
            picture.PassList.Add(pass);
        }
    }

    void MixInstances(DrawList frame, float share)
    {
        var instances = DrawList.Extend(picture.InstanceList, frame.InstanceList.Count);
        frame.Instances.CopyTo(instances);
        var lasts = CollectionsMarshal.AsSpan(frame.LastInstances);
        var origins = CollectionsMarshal.AsSpan(frame.OriginList);
        for (var i = 0; i < instances.Length; i++)
        {
            if (origins[i] < 0)
                continue;

            ref var now = ref instances[i];
            ref readonly var was = ref lasts[origins[i]];
            if (now.World != was.World)
                now.World = Mix(was.World, now.World, share);
            if (now.Clip != was.Clip && Vector4.Distance(now.Clip, was.Clip) < Endless)
                now.Clip = Vector4.Lerp(was.Clip, now.Clip, share);
        }
    }

    void MixCorners(DrawList frame, float share)
    {
        var corners = DrawList.Extend(picture.VertexList, frame.VertexList.Count);
        frame.Vertices.CopyTo(corners);
        var pasts = CollectionsMarshal.AsSpan(frame.PastList);
        for (var i = 0; i < corners.Length; i++)
        {
            ref var place = ref corners[i].Position;
            place += (pasts[i] - place) * (1 - share);      // what rests stays exactly where it is
        }
    }

    void Move(DrawList frame, in Dragged thing, Vector3 way)
    {
        if (thing.Instance >= 0)
        {
            ref var place = ref CollectionsMarshal.AsSpan(picture.InstanceList)[thing.Instance].World;
            place = frame.Instances[thing.Instance].World;
            place.Translation += way;
        }

        for (var i = thing.First; i < thing.First + thing.Count; i++)
            CollectionsMarshal.AsSpan(picture.VertexList)[i].Position = frame.Vertices[i].Position + way;
    }

    static Matrix4x4 Mix(in Matrix4x4 was, in Matrix4x4 now, float share)
    {
        var place = now;
        place.X = Axis(was.X, now.X, share);
        place.Y = Axis(was.Y, now.Y, share);
        place.Z = Axis(was.Z, now.Z, share);
        place.W = Vector4.Lerp(was.W, now.W, share);
        return place;
    }

    // Halfway through a large turn it would be too short, and wings would shrink at every beat.
    static Vector4 Axis(Vector4 was, Vector4 now, float share)
    {
        var axis = was + (now - was) * share;
        var (along, size) = (Vector4.Dot(was, now), was.LengthSquared() * now.LengthSquared());
        if (along > 0 && along * along > SmallTurn * size)
            return axis;

        var (length, wanted) = (axis.Length(), was.Length() + (now.Length() - was.Length()) * share);
        return length > wanted * LeastAxis ? axis * (wanted / length) : now;
    }
}
