namespace Motor;

/// <summary>Where a finger is and what it does. There is one per finger, used again for all its events.</summary>
public sealed class PointerEvent
{
    /// <summary>Pixels from the lower left.</summary>
    public Vector2 Position { get; set; }

    /// <summary>Its way since the last look, mostly that of one frame.</summary>
    public Vector2 Delta { get; set; }

    public Vector2 PressPosition { get; set; }
    public float Scroll { get; set; }
    public int Finger { get; set; }

    /// <summary>The pressed one; 0 is the primary.</summary>
    public int Button { get; set; }

    /// <summary>Also true while the release of a drag is told.</summary>
    public bool Dragging { get; set; }

    /// <summary>What is under it now.</summary>
    public UIHit Over { get; set; }

    /// <summary>What was under it at the press.</summary>
    public UIHit Press { get; set; }
}
