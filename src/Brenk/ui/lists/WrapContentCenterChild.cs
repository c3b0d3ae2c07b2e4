namespace Brenk;

/// <summary>The <see cref="CenterChild"/> of a <see cref="WrapContent"/>.</summary>
public sealed class WrapContentCenterChild : CenterChild;
