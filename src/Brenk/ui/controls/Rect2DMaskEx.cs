namespace Brenk;

/// <summary>The name under which templates know the mask that cuts by its rectangle.</summary>
public sealed class Rect2DMaskEx : RectMask;
