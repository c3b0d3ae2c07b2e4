namespace Motor;

/// <summary>This machine cannot show the game; the message is for its player.</summary>
public sealed class DesktopException(string message) : Exception(message);
