namespace Brenk;

/// <summary>One that runs to the right.</summary>
public sealed class PlenkoHorizontalScrollRect() : PlenkoScrollRect(axis: 0);
