namespace Motor;

/// <summary>
/// Gives an object of the interface a size, and ties both size and place to the rectangle of its parent. All values are
/// right at any time: whoever changes one settles this rectangle and whatever below hangs on it.
/// </summary>
public sealed class UIRect : Component
{
    const float Parallel = 1e-5f;
    static readonly Vector2 Middle = new(0.5f);

    Vector2 anchorMin = Middle, anchorMax = Middle, pivot = Middle;
    Vector2 position, delta = new(100);
    bool isOnObject, isPlaced;

    // Notes of the layout: it was resized and its components don't know yet; it waits for them to be told; it waits to be laid out.
    internal bool HasNews, AwaitsNews, AwaitsLayout;

    public Vector2 AnchorMin
    {
        get => anchorMin;
        set => Set(ref anchorMin, value);
    }

    public Vector2 AnchorMax
    {
        get => anchorMax;
        set => Set(ref anchorMax, value);
    }

    public Vector2 Pivot
    {
        get => pivot;
        set => Set(ref pivot, value);
    }

    /// <summary>From the anchors to the pivot.</summary>
    public Vector2 AnchoredPosition
    {
        get => position;
        set
        {
            isPlaced = true;
            Set(ref position, value);
        }
    }

    /// <summary>How much larger it is than the space between its anchors.</summary>
    public Vector2 SizeDelta
    {
        get => delta;
        set => Set(ref delta, value);
    }

    /// <summary>From the lower left anchor to the lower left corner.</summary>
    [Derived]
    public Vector2 OffsetMin
    {
        get => position - delta * pivot;
        set => SetOffsets(value, OffsetMax);
    }

    /// <summary>From the upper right anchor to the upper right corner.</summary>
    [Derived]
    public Vector2 OffsetMax
    {
        get => position + delta * (Vector2.One - pivot);
        set => SetOffsets(OffsetMin, value);
    }

    [Derived]
    public float Width
    {
        get => Area.Width;
        set => SizeDelta = new Vector2(delta.X + value - Area.Width, delta.Y);
    }

    [Derived]
    public float Height
    {
        get => Area.Height;
        set => SizeDelta = new Vector2(delta.X, delta.Y + value - Area.Height);
    }

    /// <summary>The resulting rectangle, seen from its own pivot.</summary>
    public Rect Area { get; private set; } = new(-50, -50, 100, 100);

    /// <summary>Makes it as large as its parent.</summary>
    public void Fill()
    {
        (anchorMin, anchorMax) = (Vector2.Zero, Vector2.One);
        SetOffsets(Vector2.Zero, Vector2.Zero);
    }

    /// <summary>Lower left, upper left, upper right, lower right.</summary>
    public void Corners(Span<Vector3> world)
    {
        var place = Owner.ToWorld;
        var (min, max) = (Area.Min, Area.Max);
        world[0] = Vector3.Transform(new Vector3(min, 0), place);
        world[1] = Vector3.Transform(new Vector3(min.X, max.Y, 0), place);
        world[2] = Vector3.Transform(new Vector3(max, 0), place);
        world[3] = Vector3.Transform(new Vector3(max.X, min.Y, 0), place);
    }

    /// <summary>The point on its plane that lies under a point of the screen. False when the camera looks along the plane or away from it.</summary>
    public bool FromScreen(Vector2 screen, Camera? camera, out Vector3 world)
    {
        world = default;
        camera ??= Owner.GetInParents<Canvas>()?.View;
        return camera != null && Meet(camera.ToRay(screen), out _, out world);
    }

    /// <summary>Whether a point of the screen lies within it.</summary>
    internal bool Covers(Vector2 screen, Camera camera) => Meet(camera.ToRay(screen), out var local, out _) && Area.Contains(local);

    /// <summary>Where a ray meets its plane.</summary>
    internal bool Meet(Ray ray, out Vector2 local, out Vector3 world)
    {
        var place = Owner.ToWorld;
        var right = new Vector3(place.M11, place.M12, place.M13);
        var up = new Vector3(place.M21, place.M22, place.M23);
        var across = Vector3.Cross(right, up);
        var slope = Vector3.Dot(ray.Direction, across);
        var distance = Vector3.Dot(place.Translation - ray.Origin, across) / slope;
        (local, world) = (default, default);
        if (!(distance >= 0) || MathF.Abs(slope) <= Parallel * ray.Direction.Length() * across.Length())
            return false;

        world = ray.At(distance);
        var way = world - place.Translation;
        local = new Vector2(
            Vector3.Dot(Vector3.Cross(way, up), across),
            Vector3.Dot(Vector3.Cross(right, way), across)) / across.LengthSquared();
        return true;
    }

    /// <summary>Gives an object a rectangle unless it has one.</summary>
    internal static void Ensure(SceneObject o)
    {
        if (o.Rect == null)
            o.Add<UIRect>();
    }

    /// <summary>Somebody moved the object; the anchored position follows.</summary>
    internal void Moved()
    {
        if (!isOnObject)
            return;

        var place = Owner.LocalPosition;
        position = new Vector2(place.X, place.Y) - Anchor(Outer);
    }

    /// <summary>Takes size and place from its numbers and its parent's rectangle.</summary>
    internal void Settle()
    {
        var outer = Outer;
        var size = delta + (anchorMax - anchorMin) * new Vector2(outer.Width, outer.Height);
        if (isOnObject)
            Owner.PlaceByLayout(new Vector3(Anchor(outer) + position, Owner.LocalPosition.Z));

        var corner = -size * pivot;
        var area = new Rect(corner.X, corner.Y, size.X, size.Y);
        if (area == Area)
            return;

        Area = area;
        if (isOnObject)
            TellResized();
    }

    /// <summary>Sets its size along one axis, 0 across or 1 up.</summary>
    internal void SetSize(int axis, float size)
    {
        if (axis == 0)
            Width = size;
        else
            Height = size;
    }

    internal float Size(int axis) => axis == 0 ? Area.Width : Area.Height;

    internal override void Added()
    {
        isOnObject = true;
        if (!isPlaced)
            Moved();
        Settle();
        TellResized();
    }

    internal override void Activated() => Layout.Announce(this);

    Rect Outer => isOnObject && Owner.Parent?.Rect is { } parent ? parent.Area : default;

    /// <summary>The point that the anchored position counts from, seen from the parent's pivot.</summary>
    Vector2 Anchor(Rect outer) =>
        outer.Min + new Vector2(outer.Width, outer.Height) * (anchorMin + (anchorMax - anchorMin) * pivot);

    void TellResized()
    {
        Layout.Resized(this);
        var children = Owner.Children;
        for (var i = 0; i < children.Count; i++)
            children[i].Rect?.Settle();
    }

    void Set(ref Vector2 field, Vector2 value)
    {
        if (field == value || IsDestroyed)
            return;

        field = value;
        Settle();
    }

    void SetOffsets(Vector2 min, Vector2 max)
    {
        if (IsDestroyed)
            return;

        isPlaced = true;
        delta = max - min;
        position = min + delta * pivot;
        Settle();
    }
}
