namespace Brenk;

/// <summary>How far a module is with being opened.</summary>
public enum eMediatorState
{
    open,
    running,
    close,
}
