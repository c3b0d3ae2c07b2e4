namespace Brenk;

public enum TaskState
{
    Start,
    Wait,
    End,

    /// <summary>It has failed, and the start stands still.</summary>
    Error,
}
