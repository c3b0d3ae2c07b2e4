using System.Numerics;

namespace Motor.Maths;

/// <summary>Dice. The same seed throws the same numbers on every machine; seed 0 takes another one each time.</summary>
public sealed class Rng
{
    ulong state;

    public Rng(int seed = 0) => state = seed == 0 ? (ulong)Random.Shared.NextInt64() : (ulong)seed;

    /// <summary>For everything that is only looked at. Rules have dice of their own.</summary>
    public static Rng Shared { get; } = new();

    /// <summary>Tells whether two of them will go on alike.</summary>
    public long State => (long)state;

    /// <summary>Up to, not including, the upper end.</summary>
    public float Float(float min = 0, float max = 1) => min + (max - min) * ((Next() >> 8) / 16777216f);

    /// <summary>A whole number below the end; the lower one when there is no room between them.</summary>
    public int Int(int min, int end) => end <= min ? min : (int)(min + (long)((ulong)((long)end - min) * Next() >> 32));

    /// <summary>A point on the unit sphere, all equally likely.</summary>
    public Vector3 Direction()
    {
        var y = Float(-1, 1);
        var (sin, cos) = Series.SinCos(Float(0, 360));
        var radius = MathF.Sqrt(MathF.Max(0, 1 - y * y));
        return new Vector3((float)sin * radius, y, (float)cos * radius);
    }

    uint Next()
    {
        state += 0x9E3779B97F4A7C15;
        var x = state;
        x = (x ^ x >> 30) * 0xBF58476D1CE4E5B9;
        x = (x ^ x >> 27) * 0x94D049BB133111EB;
        return (uint)((x ^ x >> 31) >> 32);
    }
}
