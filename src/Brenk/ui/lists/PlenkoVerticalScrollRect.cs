namespace Brenk;

/// <summary>A <see cref="PlenkoScrollRect"/> that runs down.</summary>
public sealed class PlenkoVerticalScrollRect() : PlenkoScrollRect(axis: 1);
