namespace Motor;

public sealed class ClipState
{
    public Clip Clip => throw new NotImplementedException();
    public bool IsPlaying => throw new NotImplementedException();
    public float Speed { get; set; } = 1;
    public float Time { get; set; }
    public float At { get; set; }
    public WrapMode Wrap { get; set; }
}
