namespace Motor.Maths;

/// <summary>A colour as four bytes, as corners and pixels have it.</summary>
public readonly record struct Color32(byte R, byte G, byte B, byte A);
