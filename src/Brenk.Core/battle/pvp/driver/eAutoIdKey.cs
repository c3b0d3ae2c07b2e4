namespace Brenk;

/// <summary>Where the ids of each kind begin.</summary>
public enum eAutoIdKey
{
    General = 0,
    Artifact = 100_000,
    Effect = 200_000,
}
