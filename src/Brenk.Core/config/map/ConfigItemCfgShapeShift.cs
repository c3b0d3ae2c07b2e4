namespace Brenk;

/// <summary>Another shape that a unit takes for a while.</summary>
public sealed class ConfigItemCfgShapeShift : IConfigItem
{
    public string? name { get; init; }
    public int shiftType { get; init; }       // what brings it about
    public float shiftTrigger { get; init; }  // how much of it, and seconds until the next
    public int duration { get; init; }
    public float shiftTime { get; init; }
    public string? animStr { get; init; }
    public List<int>? fxId { get; init; }     // rows of CfgEffect
    public string? moveAnim { get; init; }
    public string? backAnimStr { get; init; }
    public List<int>? backFxId { get; init; }
    public int hide { get; init; }            // not 0: unseen
    public int addMove { get; init; }
    public int addMagDef { get; init; }
    public int addPhyDef { get; init; }
    public int stealth { get; init; }         // not 0: nobody aims at it
    public int attribute { get; init; }       // its kind of defence meanwhile
    public List<int>? shiftPoints { get; init; }
    public List<int>? shiftBackPoints { get; init; }
}
