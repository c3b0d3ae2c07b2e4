namespace Brenk;

/// <summary>The last attack that reached an entity.</summary>
public sealed class ComBeAttack : ComAttack;
