namespace Brenk;

/// <summary>That of a <see cref="WrapContent"/>.</summary>
public sealed class WrapContentCenterChild : CenterChild;
