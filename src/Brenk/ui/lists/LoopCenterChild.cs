namespace Brenk;

/// <summary>The <see cref="CenterChild"/> of a list without end.</summary>
public sealed class LoopCenterChild : CenterChild;
