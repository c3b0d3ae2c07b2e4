namespace Brenk;

public enum BuffState
{
    Init = 0,
    Enter = 1,

    /// <summary>Over, or only put aside for another one.</summary>
    Exit = 2,
}
