/*
 * Keeps the registered IPosed objects and moves them on in Step; one that throws is reported and
 * the others still move.
 */
namespace Motor;

/// <summary>Moves every animator and clip player on.</summary>
internal static class Poses
{
    static readonly Crowd<IPosed> all = new();

    public static void Add(IPosed posed) => all.Add(posed);

    public static void Remove(IPosed posed) => all.Remove(posed);

    public static void Step(float seconds)
    {
        for (var i = 0; i < all.Count; i++)
        {
            if (all[i] is not { } posed)
                continue;

            // Whatever is added must also be a Component, or the cast in the catch would itself
            // throw and end the loop.
            try
            {
                posed.Step(seconds);
            }
            catch (Exception e)
            {
                ((Component)posed).Report("animation", e);
            }
        }

        all.Tidy();
    }

    public static void Reset() => all.Clear();
}
