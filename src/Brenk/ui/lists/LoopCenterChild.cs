namespace Brenk;

/// <summary>That of a list without end.</summary>
public sealed class LoopCenterChild : CenterChild;
