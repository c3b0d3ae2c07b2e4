/*
 * Holds shared vectors and a near-zero test that checks each axis alone: (0.01, 0.01) passes,
 * though its length is about 0.014.
 */
namespace Brenk;

public static class Vector2Ex
{
    public static readonly Vector2 half = new(0.5f);

    /// <summary>Stands for "no point".</summary>
    public static readonly Vector2 Max = new(float.MaxValue);

    public static bool IsAlmostZero(Vector2 vec) => MathF.Abs(vec.X) <= 0.01f && MathF.Abs(vec.Y) <= 0.01f;
}
