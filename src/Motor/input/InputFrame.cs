namespace Motor;

public sealed class InputFrame
{
    public void Pointer(int finger, Vector2 position) => throw new NotImplementedException();
    public void Button(int finger, int button, bool down) => throw new NotImplementedException();
    public void Wheel(float steps) => throw new NotImplementedException();
    public void Key(Key key, bool down) => throw new NotImplementedException();
    public void Text(string typed) => throw new NotImplementedException();
}
