namespace Motor;

/// <summary>A line of a text: its letters, its height with the baseline counted from its top, and where the pen begins.</summary>
internal readonly record struct TextLine(int First, int End, float Width, float Height, float Baseline, Vector2 Pen);
