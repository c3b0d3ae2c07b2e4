namespace Motor;

public sealed class AudioClip : EngineObject
{
    public float Length => throw new NotImplementedException();
    public ReadOnlySpan<short> Samples => throw new NotImplementedException();
    public int Rate => throw new NotImplementedException();
    public int Channels => throw new NotImplementedException();
}
