namespace Brenk;

/// <summary>Two corners. Lists can be very long, where the corners are exact and a length added to one of them is not.</summary>
internal readonly record struct Box(Vector2 Min, Vector2 Max)
{
    public Vector2 Size => Max - Min;
    public Vector2 Middle => (Min + Max) / 2;

    /// <summary>The box around a rectangle as an object above it sees it.</summary>
    public static Box Around(UIRect rect, SceneObject viewer)
    {
        var (min, max) = (new Vector2(float.MaxValue), new Vector2(float.MinValue));
        var area = rect.Area;
        foreach (var corner in (ReadOnlySpan<Vector2>)[area.Min, new(area.Min.X, area.Max.Y), area.Max, new(area.Max.X, area.Min.Y)])
        {
            var seen = See(rect.Owner, viewer, corner);
            (min, max) = (Vector2.Min(min, seen), Vector2.Max(max, seen));
        }

        return new Box(min, max);
    }

    /// <summary>A point of one object as another one above it sees it, without the long way through the world.</summary>
    public static Vector2 See(SceneObject from, SceneObject viewer, Vector2 point)
    {
        var place = new Vector3(point, 0);
        for (var o = from; o != viewer; o = o.Parent)
        {
            if (o == null)
            {
                place = viewer.PointToLocal(place);
                break;
            }

            place = o.LocalPosition + Vector3.Transform(place * o.LocalScale, o.LocalRotation);
        }

        return new Vector2(place.X, place.Y);
    }
}
