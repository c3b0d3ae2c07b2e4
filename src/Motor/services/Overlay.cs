namespace Motor;

public sealed class Overlay
{
    public void Label(string text, int size = 16, Color? color = null) => throw new NotImplementedException();
    public void Label(Rect area, string text) => throw new NotImplementedException();
    public bool Button(Rect area, string text) => throw new NotImplementedException();
    public void Image(Rect area, Texture texture) => throw new NotImplementedException();
}
