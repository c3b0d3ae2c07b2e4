namespace Brenk;

/// <summary>What a list does at its ends.</summary>
public enum MovementType
{
    Unrestricted,
    Elastic,
    Clamped,

    /// <summary>Stops where the first or last item is in the middle.</summary>
    Center,
}
