using System.Collections;

namespace Motor;

public sealed class ClipPlayer : Component, IEnumerable<ClipState>
{
    public ClipState? this[string clip] => throw new NotImplementedException();
    public Clip? Default { get; set; }
    public bool IsPlaying => throw new NotImplementedException();
    public bool Play(string? clip = null) => throw new NotImplementedException();
    public bool CrossFade(string clip, float seconds) => throw new NotImplementedException();
    public bool CrossFadeQueued(string clip, float seconds) => throw new NotImplementedException();
    public void Stop() => throw new NotImplementedException();
    public void Sample() => throw new NotImplementedException();

    /// <summary>Gives it one more clip to play.</summary>
    internal void Add(Clip clip) => throw new NotImplementedException();

    public IEnumerator<ClipState> GetEnumerator() => throw new NotImplementedException();
    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}
