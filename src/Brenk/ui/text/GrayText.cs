namespace Brenk;

/// <summary>Marks a text that turns gray with the images around it.</summary>
public sealed class GrayText : Behaviour;
