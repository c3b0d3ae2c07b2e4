namespace Brenk;

/// <summary>Where and how an effect shows.</summary>
public sealed class ConfigItemCfgEffect : IConfigItem
{
    public int point { get; init; }     // of the unit
    public int res { get; init; }       // its look
    [Enum(typeof(eEffectChaseType))] public int type { get; init; }
    public int topClass { get; init; }  // 1: above all others
    public float delayTime { get; init; }
    public int dirSide { get; init; }   // 1: looks the way of its owner's side; more: turned
}
