namespace Motor;

public sealed class WebRequest : Request<byte[]>
{
    public int Status => throw new NotImplementedException();
    public string Text => throw new NotImplementedException();
    public Texture? ToTexture() => throw new NotImplementedException();
}
