/*
 * Holds three floats for a skill's Points.
 */
namespace Brenk;

/// <summary>A place in space.</summary>
public sealed class ConfigVec3Point : JsonRecord
{
    /// <summary>
    /// JsonRecord.Fill creates entries through this constructor; without it, reading Points would
    /// throw.
    /// </summary>
    public ConfigVec3Point() { }

    public ConfigVec3Point(float x, float y, float z) => (X, Y, Z) = (x, y, z);

    public float X { get; set; }
    public float Y { get; set; }
    public float Z { get; set; }

    protected override string[] Members => [nameof(X), nameof(Y), nameof(Z)];
}
