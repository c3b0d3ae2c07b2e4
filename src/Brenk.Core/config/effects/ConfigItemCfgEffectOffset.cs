namespace Brenk;

/// <summary>How far from its point an effect of the contest stands: x, y, z. By the number of its picture.</summary>
public sealed class ConfigItemCfgEffectOffset : IConfigItem
{
    public List<float>? pos { get; init; }
}
