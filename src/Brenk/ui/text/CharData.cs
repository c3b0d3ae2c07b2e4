namespace Brenk;

enum CharType
{
    Normal,
    UnderWire,
    DeleteWire,
}

/// <summary>A letter of a line, or a stroke below or through some of them: how far from the line's left end it begins, and its area from there.</summary>
readonly record struct CharData(CharType Type, float Pen, Rect Area, Glyph Face, Color32 Top, Color32 Bottom);

/// <summary>A picture in a line, from its left end.</summary>
readonly record struct AssetData(InlineSprite Sprite, float X);

/// <summary>The part of a link that lies in one line.</summary>
readonly record struct LinkData(float Left, float Right, string Arg);
