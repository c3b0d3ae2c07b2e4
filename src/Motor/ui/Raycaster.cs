namespace Motor;

/// <summary>Lets the graphics of the canvas on its object take input.</summary>
public sealed class Raycaster : Component;
