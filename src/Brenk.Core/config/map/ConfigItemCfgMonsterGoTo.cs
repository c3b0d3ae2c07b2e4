namespace Brenk;

/// <summary>A guest's jump to another birth point.</summary>
public sealed class ConfigItemCfgMonsterGoTo : IConfigItem
{
    public float delayTo { get; init; }
    public int line { get; init; }
    public int gotoPos { get; init; }            // birth point
    public float standTime { get; init; }
    public int returnStartEffect { get; init; }  // rows of CfgEffect, this and the next
    public int returnEndEffect { get; init; }
}
