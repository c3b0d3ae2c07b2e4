namespace Brenk;

/// <summary>What a general is when he is added.</summary>
public enum ePVPEntityType
{
    Role = 0,
    Boss = 1,
    Clone = 2,
    Reserve = 3,
}
