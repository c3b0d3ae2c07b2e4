namespace Motor;

public sealed class TweenAnimation : Behaviour
{
    public new string Id { get; set; } = "";
    public string Kind { get; set; } = "";
    public Vector4 To { get; set; }
    public float Seconds { get; set; }
    public float Delay { get; set; }
    public bool AutoPlay { get; set; } = true;
    public Tween Tween => throw new NotImplementedException();
    public void Restart(bool withDelay = true) => throw new NotImplementedException();
    public void Pause() => throw new NotImplementedException();
}
