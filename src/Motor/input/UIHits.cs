/*
 * Walks the graphics in Canvases.Parts, gathers those that the ray through a screen point meets,
 * and sorts them so that the last drawn comes first. First takes the head of that list, and Find
 * copies the whole of it into the caller's. Both share one static list that every search empties,
 * so a search must not start while another is still being read.
 */
namespace Motor;

/// <summary>Finds what of the interface lies under a point of the screen.</summary>
internal static class UIHits
{
    readonly record struct Candidate(UIHit Hit, float Depth, int SortingOrder, int Queue, int Part);

    /// <summary>
    /// The swapped operands sort downwards: Depth decides, then SortingOrder, Queue and Part. At
    /// equal depth, sorting order 2 comes before 1; if all else is equal, part 7 comes before part
    /// 4. Parts are unique, so no tie remains.
    /// </summary>
    static readonly Comparison<Candidate> LastDrawnFirst = (a, b) =>
        (b.Depth, b.SortingOrder, b.Queue, b.Part).CompareTo((a.Depth, a.SortingOrder, a.Queue, a.Part));

    static readonly List<Candidate> found = [];

    /// <summary>Whether a press went to the interface. While the event system is off the interface hears nothing, but covers the world all the same.</summary>
    public static bool HasTaken(PointerAct press) =>
        EventSystem.Current?.HasPressedUI(press.Finger) ?? First(press.Position).Object != null;

    /// <summary>The topmost; no object when there is nothing.</summary>
    public static UIHit First(Vector2 screen)
    {
        Search(screen);
        return found.Count > 0 ? found[0].Hit : default;
    }

    /// <summary>All, the topmost first.</summary>
    public static void Find(Vector2 screen, List<UIHit> into)
    {
        Search(screen);
        into.Clear();
        foreach (var candidate in found)
            into.Add(candidate.Hit);
    }

    static void Search(Vector2 screen)
    {
        found.Clear();
        Canvases.FollowTree();
        Canvas? canvas = null;
        Camera? camera = null;
        Ray ray = default;
        var parts = Canvases.Parts;
        for (var i = 0; i < parts.Length; i++)
        {
            var graphic = parts[i].Graphic;
            if (parts[i].Mask == MaskStep.Leave || !graphic.RaycastTarget || !graphic.IsActive)
                continue;

            // The ray is made anew only when the canvas changes. A canvas that takes no input
            // leaves the camera null, which skips its graphics below.
            if (canvas != parts[i].Canvas)
            {
                canvas = parts[i].Canvas;
                camera = canvas.TakesInput ? canvas.View : null;
                ray = camera?.ToRay(screen) ?? default;
            }

            if (camera != null && Hits(graphic, screen, camera, ray, out var point))
                found.Add(new Candidate(
                    new UIHit(graphic.Owner, point, camera), camera.Depth, parts[i].SortingOrder, parts[i].Queue, i));
        }

        if (found.Count > 1)
            found.Sort(LastDrawnFirst);
    }

    /// <summary>
    /// Meet has to run first, as it yields the local point that Area checks. A graphic without a
    /// group passes that test.
    /// </summary>
    static bool Hits(Graphic graphic, Vector2 screen, Camera camera, Ray ray, out Vector3 point) =>
        graphic.Owner.Rect!.Meet(ray, out var local, out point)
        && graphic.Owner.Rect.Area.Contains(local)
        && (graphic.Group?.TakesPoints ?? true)
        && !IsCutAway(graphic, screen, camera)
        && graphic.TakesHit(screen, camera);

    /// <summary>
    /// Climbs the outer clips, then the outer masks; a single one that blocks the point is enough.
    /// </summary>
    static bool IsCutAway(Graphic graphic, Vector2 screen, Camera camera)
    {
        if (!graphic.Maskable)
            return false;

        for (var clip = graphic.OuterClip; clip != null; clip = clip.Outer)
            if (!clip.LetsThrough(screen, camera))
                return true;
        for (var mask = graphic.OuterMask; mask != null; mask = mask.Outer)
            if (!mask.LetsThrough(screen, camera))
                return true;
        return false;
    }
}
