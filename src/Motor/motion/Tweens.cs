namespace Motor;

/// <summary>Lets every running tween write its value.</summary>
internal static class Tweens
{
    static readonly Crowd<Tween> all = new();

    public static void Add(Tween tween) => all.Add(tween);

    public static void Remove(Tween tween) => all.Remove(tween);

    public static void Step(float seconds)
    {
        var count = all.Count;               // those made by a tween's own calls begin in the next frame
        for (var i = 0; i < count; i++)
            all[i]?.Step(seconds);
        all.Tidy();
    }

    public static void Each(Predicate<Tween> wanted, Action<Tween> call)
    {
        for (var i = 0; i < all.Count; i++)
        {
            if (all[i] is { } tween && wanted(tween))
                call(tween);
        }
    }

    public static void Reset() => all.Clear();
}
