namespace Brenk;

/// <summary>How a buff's value becomes an amount.</summary>
public enum eMathType
{
    Null,
    PerType,
    IntType,
    PercentBySource,
    PercentByAll,
    PercentByBuff,
}
