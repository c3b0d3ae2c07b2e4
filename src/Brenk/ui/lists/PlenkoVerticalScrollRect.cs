namespace Brenk;

public sealed class PlenkoVerticalScrollRect : PlenkoScrollRect;
