namespace Motor;

public sealed class Font : EngineObject
{
    public static Font Default => throw new NotImplementedException();
    public Material Material => throw new NotImplementedException();
    public int LineHeight(int size) => throw new NotImplementedException();
    public int Ascent(int size) => throw new NotImplementedException();
    public Glyph Get(char c, int size, FontStyle style) => throw new NotImplementedException();
    public event Action<Font>? Rebuilt;
}
