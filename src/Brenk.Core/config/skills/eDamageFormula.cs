namespace Brenk;

/// <summary>Damage that is reckoned in its own way.</summary>
public enum eDamageFormula
{
    AddDamageMark = 100,
    IncreaseHpByHpPercent = 101,
}
