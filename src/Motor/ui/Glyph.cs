/*
 * Box in whole units from the pen, corners in texture coordinates.
 */
namespace Motor;

public readonly record struct Glyph(int Advance, int MinX, int MinY, int MaxX, int MaxY, Vector2 LowerLeft, Vector2 UpperLeft, Vector2 UpperRight, Vector2 LowerRight);
