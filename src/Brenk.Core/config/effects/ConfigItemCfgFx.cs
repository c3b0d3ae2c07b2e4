/*
 * Carries the fields of ConfigItemCfgEffect plus a time, which for those rows lies in
 * ConfigItemCfgEffectTime by picture number.
 */
namespace Brenk;

/// <summary>An effect with its own time.</summary>
public sealed class ConfigItemCfgFx : IConfigItem
{
    public int point { get; init; }
    public float time { get; init; }
    public int res { get; init; }
    public int type { get; init; }
    public int topClass { get; init; }
    public float delayTime { get; init; }
    public int dirSide { get; init; }
}
