namespace Brenk;

/// <summary>When a buff works on its owner.</summary>
public enum eBuffExecuteType
{
    ContinuedAttribute,
    Once,
    ContinuedExecuteAndFirstExecute,
    BuffValue,
    ContinuedExecute,
}
