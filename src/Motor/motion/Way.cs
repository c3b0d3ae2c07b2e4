namespace Motor;

/// <summary>What a tween changes, from the value it finds to the one it is given.</summary>
internal abstract class Way
{
    /// <summary>Reads where it begins.</summary>
    public abstract void Begin(bool relative);

    /// <summary>Writes the value at a share of the way; easing may lead beyond 0 and 1.</summary>
    public abstract void Write(float share);
}

internal sealed class Way<T>(Func<T> get, Action<T> set, T to, Func<T, T, float, T> mix, Func<T, T, T> add) : Way
{
    T? from, goal;

    public override void Begin(bool relative)
    {
        from = get();
        goal = relative ? add(from, to) : to;
    }

    public override void Write(float share) => set(mix(from!, goal!, share));
}
