namespace Motor;

/// <summary>A finger on the world, from its press to its release.</summary>
internal sealed class Touch(int finger, Vector2 start, float time)
{
    /// <summary>What listeners get; one for all events of the touch.</summary>
    public Gesture Gesture { get; } = new() { Finger = finger, Position = start, Touches = 1 };

    public Vector2 Start { get; } = start;
    public float Time { get; } = time;

    /// <summary>Where the last event found it.</summary>
    public Vector2 Seen = start;

    /// <summary>It picked something and will drag it; otherwise it swipes.</summary>
    public bool Drags;

    public bool IsMoving;

    /// <summary>It began on the interface, which keeps it to itself: only its end is told.</summary>
    public bool IsQuiet = true;

    /// <summary>It took part in a pinch: no tap or drag any more.</summary>
    public bool IsSpent;
}
