namespace Motor;

/// <summary>How one clip is played by one player.</summary>
public sealed class ClipState
{
    internal ClipState(Clip clip, int index) => (Clip, Index) = (clip, index);

    public Clip Clip { get; }
    public bool IsPlaying { get; internal set; }
    public float Speed { get; set; } = 1;
    public float Time { get; set; }

    /// <summary>The share of the clip, 0 to 1.</summary>
    public float At
    {
        get => Clip.Length > 0 ? Time / Clip.Length : 0;
        set => Time = value * Clip.Length;
    }

    public WrapMode Wrap { get; set; }

    internal int Index { get; }

    internal bool Advance(float seconds)
    {
        var time = Time;
        var goesOn = Clip.Advance(Wrap, ref time, seconds * Speed);
        Time = time;
        return goesOn;
    }
}
