namespace Brenk;

/// <summary>How much of a module is loaded.</summary>
public enum eModuleState
{
    Null,
    Loading,
    Finish,
}
