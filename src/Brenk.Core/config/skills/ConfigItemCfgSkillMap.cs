/*
 * A plain row, fixed once created, with six separate skill columns instead of a list; a column
 * left unset reads 0.
 */
namespace Brenk;

/// <summary>The skills of one star sign.</summary>
public sealed class ConfigItemCfgSkillMap : IConfigItem
{
    public int astro { get; init; }
    public string? name { get; init; }
    public int Skill1 { get; init; }
    public int Skill2 { get; init; }
    public int Skill3 { get; init; }
    public int Skill4 { get; init; }
    public int Skill5 { get; init; }
    public int Skill6 { get; init; }
}
