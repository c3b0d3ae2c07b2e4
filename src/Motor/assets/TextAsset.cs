namespace Motor;

public sealed class TextAsset : EngineObject
{
    public byte[] Bytes => throw new NotImplementedException();
    public string Text => throw new NotImplementedException();
}
