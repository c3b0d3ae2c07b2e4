namespace Brenk;

/// <summary>One guest whom a boss is calling.</summary>
[Lua]
public sealed class ComBossSummon
{
    public AttributeEntity? Owner { get; set; }
    public int MonsterId { get; set; }
    public Vector3 SummonPos { get; set; }
    public AttackLine? AttackPaths { get; set; }
    public int AttackPathIndex { get; set; }

    /// <summary>Frames until it begins.</summary>
    public int Delay { get; set; }
    public int HpPercent { get; set; } = 100;
}
