namespace Brenk;

/// <summary>A place on a lane, and the point that comes next.</summary>
[Lua]
public record struct ComForwardData(Vector3 Pos, int NextIndex);
