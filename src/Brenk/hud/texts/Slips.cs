namespace Brenk;

/// <summary>Speech and the names of skills lie on the screen, before all that is in the scene: texts there keep clear of them.</summary>
static class Slips
{
    static readonly List<UIRect> All = [];

    /// <summary>From now on, whenever it is shown.</summary>
    public static void Add(UIRect? slip)
    {
        if (slip != null)
            All.Add(slip);
    }

    public static void KeepIn(TextPlaces places)
    {
        Span<Vector3> corners = stackalloc Vector3[4];
        for (var i = All.Count - 1; i >= 0; i--)
        {
            if (!All[i].IsAlive())
            {
                All.RemoveAt(i);
            }
            else if (All[i].Owner.ActiveInHierarchy)
            {
                All[i].Corners(corners);
                var (low, high) = (HudRoot.SeeOnScreen(corners[0]), HudRoot.SeeOnScreen(corners[2]));
                places.Keep((low + high) / 2, Vector2.Abs(high - low));       // it may be mirrored
            }
        }
    }
}
