namespace Brenk;

/// <summary>The circle that shows how far a tower reaches.</summary>
public sealed class RangeDisplayData : UIPoolableData
{
    public float Range { get; set; }
    public int OwnerId { get; set; }

    /// <summary>Above 0, the tower does not reach what stands nearer.</summary>
    public float RingRadius { get; set; }
    public Color Col { get; set; } = Color.White;
}
