namespace Brenk;

/// <summary>A place of the line-up.</summary>
public sealed record PVPStationItem(int Order, Vector3 Pos);
