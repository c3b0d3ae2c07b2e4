namespace Brenk;

/// <summary>One that runs down.</summary>
public sealed class PlenkoVerticalScrollRect() : PlenkoScrollRect(axis: 1);
