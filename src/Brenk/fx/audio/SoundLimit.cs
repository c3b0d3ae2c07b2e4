namespace Brenk;

/// <summary>How often one sound may be heard, all its variants together.</summary>
sealed class SoundLimit
{
    /// <summary>Real seconds between two starts.</summary>
    public float Gap { get; init; }

    /// <summary>How many may ring at once.</summary>
    public int Voices { get; init; }

    /// <summary>A shot, a hit or a cry: battles have them by the dozen.</summary>
    public bool IsCrowd { get; init; }

    public required Recordings Recordings { get; init; }

    public float LastStart { get; set; } = float.NegativeInfinity;
}
