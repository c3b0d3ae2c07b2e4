namespace Brenk;

/// <summary>A <see cref="PlenkoScrollRect"/> that runs to the right.</summary>
public sealed class PlenkoHorizontalScrollRect() : PlenkoScrollRect(axis: 0);
