namespace Motor;

public sealed class Clip : EngineObject
{
    public float Length => throw new NotImplementedException();
    public WrapMode Wrap => throw new NotImplementedException();
}
