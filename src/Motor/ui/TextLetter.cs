namespace Motor;

/// <summary>A letter of a text that is laid out. The pen's way is counted from the start of the text, as if it had one line.</summary>
internal readonly record struct TextLetter(char Value, FontStyle Style, int Size, Color32 Color, float Pen, float Advance);
