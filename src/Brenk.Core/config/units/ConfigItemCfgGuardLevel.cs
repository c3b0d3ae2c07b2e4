/*
 * Ties one guard at one level to its skill and fighting numbers, whole numbers that read 0 when
 * left unset.
 */
namespace Brenk;

/// <summary>What a guard can do at one level.</summary>
public sealed class ConfigItemCfgGuardLevel : IConfigItem
{
    public int guardid { get; init; }
    public int level { get; init; }
    public int weaponType { get; init; }
    /// <summary>
    /// Null when left unset, and its elements are untyped, so check both before a cast; init fixes
    /// the reference, not the contents.
    /// </summary>
    public List<object>? weaponList { get; init; }
    public int icon { get; init; }
    public int skillId { get; init; }
    public List<object>? upColorCost { get; init; }
    public int Atk { get; init; }
    public int Hp { get; init; }
    public int AtkSpeed { get; init; }
    public int AtkRange { get; init; }
    public int AvoidInjury { get; init; }
    public int Penetrate { get; init; }
    public int HitRate { get; init; }
    public int Dodge { get; init; }
    public int Crit { get; init; }
    public int AntiCrit { get; init; }
}
