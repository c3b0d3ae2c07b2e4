namespace Motor;

/// <summary>Something in the draw list that goes where the pointer goes: a mesh or some corners, and their way in the world for a pixel to the right and up.</summary>
internal readonly record struct Dragged(int Instance, int First, int Count, Vector3 Right, Vector3 Up);
