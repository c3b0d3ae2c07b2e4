namespace Brenk;

/// <summary>A buff that is about to be made: its row and kind, the frame it counts from, how many frames it lasts, and who gives it.</summary>
public readonly record struct BuffStart(int Id, ConfigItemCfgBuff Row, BuffKind Kind, int Now, int Duration, AttributeBase? Attacker);
