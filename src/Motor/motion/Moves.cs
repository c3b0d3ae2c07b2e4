namespace Motor;

/// <summary>What clips change about a node. The rest of its place belongs to the game.</summary>
[Flags]
internal enum Moves
{
    None = 0,
    At = 1,
    Turn = 2,
    Scale = 4,
}
