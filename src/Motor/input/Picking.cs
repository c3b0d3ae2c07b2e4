namespace Motor;

/// <summary>Tells which colliders a ray meets.</summary>
public static class Picking
{
    static readonly Comparison<PickHit> NearestFirst = (a, b) =>
        a.Distance != b.Distance ? a.Distance.CompareTo(b.Distance) : a.Collider.Id.CompareTo(b.Collider.Id);

    static readonly Registry<BoxCollider> colliders = new();
    static readonly List<PickHit> scratch = [];

    /// <summary>All hits on the layers of a mask, the nearest first. A list that is handed in is emptied and filled.</summary>
    public static List<PickHit> All(Ray ray, int mask = -1, List<PickHit>? into = null)
    {
        into ??= [];
        into.Clear();
        foreach (var collider in colliders.Items)
            if ((mask >> collider.Owner.Layer & 1) != 0 && collider.Hits(ray, float.PositiveInfinity, out var distance))
                into.Add(new PickHit(collider, ray.Origin + Vec.Normalize(ray.Direction) * distance, distance));

        into.Sort(NearestFirst);
        return into;
    }

    /// <summary>The nearest collider that a camera shows at a point of the screen.</summary>
    internal static PickHit? First(Vector2 screen, Camera camera, int mask = -1) =>
        All(camera.ToRay(screen), mask & camera.Mask, scratch) is [var first, ..] ? first : null;

    internal static void Add(BoxCollider collider) => colliders.Add(collider);
    internal static void Remove(BoxCollider collider) => colliders.Remove(collider);
}
