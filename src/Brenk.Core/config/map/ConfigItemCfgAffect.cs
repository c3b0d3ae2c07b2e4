namespace Brenk;

/// <summary>Something that lies on the field and works by itself, such as a puddle.</summary>
public sealed class ConfigItemCfgAffect : IConfigItem
{
    public string? name { get; init; }
    public int effectId { get; init; }       // row of CfgEffect
    public int skillId { get; init; }        // what it does
    public int deadSkillID { get; init; }    // what it does in the end
    public int hp { get; init; }
    public int hpDamageType { get; init; }   // 1: each hit takes one point
    public float time { get; init; }         // 0: it stays
    public float delay { get; init; }        // before it comes
    public int returnRadius { get; init; }
    public int showCountDown { get; init; }  // 1: a clock shows its time
}
