namespace Builder;

/// <summary>The ways that motions are made of.</summary>
static class Ways
{
    /// <summary>A size of exactly zero leaves no direction for the light.</summary>
    public const float Nothing = 0.01f;

    /// <summary>Between its keys a value goes smoothly, outside them it stays.</summary>
    public static float Way(float at, params ReadOnlySpan<(float At, float Value)> keys)
    {
        var next = 0;
        while (next < keys.Length && keys[next].At <= at)
            next++;
        if (next == 0)
            return keys[0].Value;
        if (next == keys.Length)
            return keys[^1].Value;

        var (from, to) = (keys[next - 1], keys[next]);
        var t = (at - from.At) / (to.At - from.At);
        return from.Value + (to.Value - from.Value) * t * t * (3 - 2 * t);
    }

    /// <summary>One swing up and down in each whole number.</summary>
    public static float Wave(float turns) => MathF.Sin(2 * MathF.PI * turns);

    /// <summary>A throw from 0 to 1; on the ground outside it.</summary>
    public static float Arc(float share) => share is > 0 and < 1 ? MathF.Sin(MathF.PI * share) : 0;
}
