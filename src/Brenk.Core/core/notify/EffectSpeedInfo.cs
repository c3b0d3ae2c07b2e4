namespace Brenk;

/// <summary>An attacker now moves at another speed, and its effects with it.</summary>
public record struct EffectSpeedInfo(int AttackerId, float speed);
