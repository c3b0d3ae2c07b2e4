namespace Motor;

public sealed class Font : EngineObject
{
    public static Font Default => throw new NotImplementedException();
    public Material Material => throw new NotImplementedException();
    public int LineHeight(int size) => throw new NotImplementedException();
    public int Ascent(int size) => throw new NotImplementedException();
    public Glyph Get(char c, int size, FontStyle style) => throw new NotImplementedException();
    public event Action<Font>? Rebuilt;

    /// <summary>Makes a font of a .ttf, .otf or .ttc file; a collection has several faces.</summary>
    internal static Font Read(string name, byte[] bytes, int face = 0) => throw new NotImplementedException();
}
