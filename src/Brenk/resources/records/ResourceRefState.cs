namespace Brenk;

public enum ResourceRefState
{
    /// <summary>Its object is in use.</summary>
    Load,

    /// <summary>Its object waits in a pool.</summary>
    Remove,

    /// <summary>It holds no resource any more.</summary>
    Delete,
}
