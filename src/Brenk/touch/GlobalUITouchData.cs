namespace Brenk;

/// <summary>Where a ripple spreads, seen from the lower left of the screen.</summary>
public record struct GlobalUITouchData(Vector3 Pos) : UIPoolableData;
