namespace Brenk;

/// <summary>Something that lies on the field and works by itself, such as a puddle.</summary>
public sealed class ConfigItemCfgAffect : IConfigItem
{
    public string? name { get; init; }
    public int effectId { get; init; }
    public int skillId { get; init; }
    public int deadSkillID { get; init; }
    public int hp { get; init; }
    public int hpDamageType { get; init; }
    public float time { get; init; }
    public float delay { get; init; }
    public int returnRadius { get; init; }
    public int showCountDown { get; init; }
}
