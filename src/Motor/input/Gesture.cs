namespace Motor;

/// <summary>What fingers do on the world. The gestures use one for all events of a touch; whoever needs it later copies it.</summary>
public sealed class Gesture
{
    /// <summary>Pixels from the lower left; of two fingers the middle.</summary>
    public Vector2 Position { get; set; }

    /// <summary>Its way since the last event.</summary>
    public Vector2 Delta { get; set; }

    public int Finger { get; set; }

    /// <summary>How many fingers take part, or did before the others left.</summary>
    public int Touches { get; set; }

    /// <summary>How much the fingers closed or parted since the last event, in pixels; always positive.</summary>
    public float Pinch { get; set; }

    public bool OverUI { get; set; }

    /// <summary>The one through which something was picked, or would have been.</summary>
    public Camera? Camera { get; set; }

    /// <summary>What lay under the finger at the press.</summary>
    public SceneObject? Picked { get; set; }
}
