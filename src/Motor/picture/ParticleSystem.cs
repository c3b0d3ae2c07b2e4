namespace Motor;

public sealed class ParticleSystem : Renderer
{
    public float Speed { get; set; } = 1;
    public bool IsPlaying => throw new NotImplementedException();
    public void Play() => throw new NotImplementedException();
    public void Pause() => throw new NotImplementedException();
    public void Stop() => throw new NotImplementedException();
    public bool Loop { get; set; }
    public float Delay { get; set; }
    public float Duration { get; set; }
    public float Rate { get; set; }
    public int Burst { get; set; }
    public int Max { get; set; }
    public Vector2 Life { get; set; }
    public Vector2 StartSpeed { get; set; }
    public Vector2 StartSize { get; set; }
    public float Spread { get; set; }
    public float Radius { get; set; }
    public float Gravity { get; set; }
    public Curve Size { get; set; } = null!;
    public Gradient Colors { get; set; } = null!;
    public Sprite? Sprite { get; set; }
    public bool Flat { get; set; }
    public float Nearer { get; set; }
}
