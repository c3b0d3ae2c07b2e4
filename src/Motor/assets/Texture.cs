namespace Motor;

public class Texture : EngineObject
{
    public Texture(int width, int height) => throw new NotImplementedException();
    public int Width => throw new NotImplementedException();
    public int Height => throw new NotImplementedException();
    public int Version => throw new NotImplementedException();
    public long Bytes => throw new NotImplementedException();
    public bool Repeat { get; set; }
    public bool Smooth { get; set; } = true;
    public bool Decode(ReadOnlySpan<byte> pngOrJpeg) => throw new NotImplementedException();
    public byte[] ToPng() => throw new NotImplementedException();
    public void SetPixels(ReadOnlySpan<Color32> pixels) => throw new NotImplementedException();
    public ReadOnlySpan<byte> Pixels => throw new NotImplementedException();
    public int Channels => throw new NotImplementedException();
}
