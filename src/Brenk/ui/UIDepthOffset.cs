namespace Brenk;

/// <summary>The name under which some templates know <see cref="UIDepth"/>.</summary>
public sealed class UIDepthOffset : UIDepth;
