/*
 * Holds a finger's state as values that are compared by content.
 */
namespace Motor;

public readonly record struct Finger(int Id, Vector2 Position, bool Pressed, bool Released);
