/*
 * Fills the low eight bits of Font's glyph key.
 */
namespace Motor;

public enum FontStyle
{
    Normal,
    Bold,
    Italic,
    BoldItalic
}
