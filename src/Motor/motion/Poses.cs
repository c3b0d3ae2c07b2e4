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
            all[i]?.Step(seconds);
        all.Tidy();
    }

    public static void Reset() => all.Clear();
}
