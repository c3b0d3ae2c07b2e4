namespace Brenk;

public sealed class PlenkoHorizontalScrollRect : PlenkoScrollRect;
