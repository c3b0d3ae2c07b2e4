namespace Brenk;

/// <summary>One way to shake the camera.</summary>
public sealed class ConfigItemCfgCameraShake : IConfigItem
{
    public float duration { get; init; }
    public float x { get; init; }
    public float y { get; init; }                    // into the picture
    public float delayTime { get; init; }
    public List<object>? motionCurve { get; init; }  // [time, value, in, out]
    public float shakeLevel { get; init; }
    public float shakeTime { get; init; }
    public float shakeFps { get; init; }
}
