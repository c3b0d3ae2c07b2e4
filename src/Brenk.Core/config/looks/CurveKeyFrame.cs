/*
 * Passes four floats through JSON under their property names, so renaming one makes reading older
 * texts throw.
 */
namespace Brenk;

/// <summary>One key of a camera's curve.</summary>
public sealed class CurveKeyFrame : JsonRecord
{
    public float time { get; set; }
    public float value { get; set; }
    public float inTangent { get; set; }
    public float outTangent { get; set; }

    protected override string[] Members => [nameof(time), nameof(value), nameof(inTangent), nameof(outTangent)];
}
