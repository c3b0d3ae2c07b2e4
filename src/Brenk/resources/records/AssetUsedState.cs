namespace Brenk;

/// <summary>Where a pooled record is in its life.</summary>
public enum AssetUsedState
{
    Made,
    Taken,
    Returned,
}
