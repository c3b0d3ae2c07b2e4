namespace Motor;

/// <summary>A line of a text: its letters, and from its top down its baseline and its end.</summary>
internal readonly record struct TextLine(int First, int End, float Width, float Height, float Baseline);
