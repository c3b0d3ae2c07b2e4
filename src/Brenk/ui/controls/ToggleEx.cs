namespace Brenk;

/// <summary>The name under which templates know the toggle.</summary>
public sealed class ToggleEx : Toggle;
