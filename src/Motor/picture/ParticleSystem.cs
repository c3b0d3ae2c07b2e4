namespace Motor;

/// <summary>
/// Throws small pictures into the air. Once thrown they live in the world, not in their object. It plays by itself
/// whenever it is switched on.
/// </summary>
public sealed class ParticleSystem : Renderer
{
    Particle[] particles = [];
    int count;
    bool isEmitting, isPaused;
    float time, sinceBurst, owed;   // time counts from the end of the delay; owed: what Rate asks for but a whole particle
    float lastStep;                 // seconds; none while it is frozen
    Bounds bounds;

    /// <summary>How fast its time passes; 0 freezes it.</summary>
    public float Speed { get; set; } = 1;

    public bool IsPlaying => !isPaused && (isEmitting || count > 0);

    /// <summary>Starts over every <see cref="Duration"/> seconds.</summary>
    public bool Loop { get; set; }

    /// <summary>Seconds until it begins.</summary>
    public float Delay { get; set; }

    /// <summary>For how long it throws <see cref="Rate"/> particles a second.</summary>
    public float Duration { get; set; }
    public float Rate { get; set; }

    /// <summary>Thrown at once when it begins.</summary>
    public int Burst { get; set; }

    /// <summary>How many there may be at a time; 0 means any number.</summary>
    public int Max { get; set; }

    /// <summary>Each particle gets a value between the two: seconds, units a second, units.</summary>
    public Vector2 Life { get; set; } = Vector2.One;
    public Vector2 StartSpeed { get; set; }
    public Vector2 StartSize { get; set; } = Vector2.One;

    /// <summary>How far from the object's upward they may fly, in degrees.</summary>
    public float Spread { get; set; }

    /// <summary>Of the disc that they start from.</summary>
    public float Radius { get; set; }

    /// <summary>Units a second gained downwards in each second; below 0 they rise.</summary>
    public float Gravity { get; set; }

    /// <summary>A factor on the size over a particle's life, from 0 to 1.</summary>
    public Curve Size { get; set; } = new(new CurveKey(0, 1));
    public Gradient Colors { get; set; } = new();

    /// <summary>Shown in place of the material's whole texture.</summary>
    public Sprite? Sprite { get; set; }

    /// <summary>They lie on the ground instead of facing the camera.</summary>
    public bool Flat { get; set; }

    /// <summary>Drawn so much nearer to the camera, at the same place and size on the screen: a body they start in doesn't hide them.</summary>
    public float Nearer { get; set; }

    public override Bounds Bounds => count > 0 ? bounds : new Bounds(Owner.Position, Vector3.Zero);

    internal override Material Fallback => Effects.Plain;

    internal override Texture? Picture => Sprite?.Texture;

    /// <summary>Goes on after a pause, or begins anew when it has thrown its last.</summary>
    public void Play()
    {
        if (!isPaused && !isEmitting)
            (isEmitting, time, sinceBurst, owed) = (true, -Delay, float.PositiveInfinity, 0);
        isPaused = false;
    }

    public void Pause() => isPaused = IsPlaying || isPaused;

    /// <summary>Throws no more; those in the air end as they would.</summary>
    public void Stop() => (isEmitting, isPaused) = (false, false);

    internal void Step(float seconds)
    {
        lastStep = seconds = isPaused ? 0 : seconds * Speed;
        if (seconds <= 0)
            return;

        Move(seconds);
        if (isEmitting)
            Emit(seconds);
        Measure();
    }

    internal override void Write(DrawList frame, Camera camera)
    {
        if (count == 0)
            return;

        var uv = Sprite == null ? new Rect(0, 0, 1, 1) : Sprite.Share(Sprite.Pixels);
        var first = frame.VertexList.Count;
        var vertices = frame.AddVertices(count * 4);
        for (var i = 0; i < count; i++)
        {
            Write(particles[i], vertices.Slice(i * 4, 4), uv, camera);
            frame.AddQuad(first + i * 4);
        }
    }

    // By their own speed, because their order shifts whenever one ends.
    internal override bool Recall(ReadOnlySpan<DrawVertex> corners, Span<Vector3> pasts)
    {
        for (var i = 0; i < corners.Length; i++)
        {
            ref readonly var particle = ref particles[i / 4];
            pasts[i] = corners[i].Position - particle.Speed * (particle.Age > 0 ? lastStep : 0);
        }

        return true;
    }

    internal override void Activated()
    {
        base.Activated();
        Effects.Add(this);
        (count, isPaused) = (0, false);
        Play();
    }

    internal override void Deactivated()
    {
        base.Deactivated();
        Effects.Remove(this);
        (count, isEmitting) = (0, false);
    }

    void Move(float seconds)
    {
        var fall = new Vector3(0, -Gravity * Owner.WorldScale.Y * seconds, 0);
        var alive = 0;
        foreach (var particle in particles.AsSpan(0, count))
        {
            var age = particle.Age + seconds;
            if (age >= particle.Life)
                continue;

            // They keep their order: one drawn above another stays above it.
            var speed = particle.Speed + fall;
            particles[alive++] = particle with { Age = age, Speed = speed, Place = particle.Place + speed * seconds };
        }

        count = alive;
    }

    void Emit(float seconds)
    {
        var before = MathF.Max(0, time);
        time += seconds;
        sinceBurst += seconds;
        if (time >= 0 && sinceBurst >= (Loop && Duration > 0 ? Duration : float.PositiveInfinity))
        {
            // Counted from this very picture, and as their age is: a glow that lives as long as its loop neither doubles nor blinks.
            Throw(Burst);
            sinceBurst = 0;
        }

        var until = Loop ? time : MathF.Min(time, Duration);
        owed += MathF.Max(0, until - before) * Rate;
        Throw((int)owed);
        owed -= (int)owed;
        isEmitting = Loop || time < Duration;
    }

    void Throw(int wanted)
    {
        if (Max > 0)
            wanted = Math.Min(wanted, Max - count);
        if (wanted <= 0)
            return;

        if (count + wanted > particles.Length)
            Array.Resize(ref particles, Math.Max(count + wanted, particles.Length * 2));
        var (place, rotation, scale) = (Owner.Position, Owner.Rotation, Owner.WorldScale.Y);
        for (var i = 0; i < wanted; i++)
            particles[count++] = New(place, rotation, scale);
    }

    Particle New(Vector3 place, Quaternion rotation, float scale)
    {
        var dice = Rng.Shared;
        var start = Around(dice.Float(0, 360)) * (Radius * MathF.Sqrt(dice.Float()));
        var (aside, up) = MathF.SinCos(Spread * MathF.Sqrt(dice.Float()) * MathF.PI / 180);
        var direction = new Vector3(0, up, 0) + Around(dice.Float(0, 360)) * aside;
        return new Particle
        {
            Place = place + Vector3.Transform(start, rotation) * scale,
            Speed = Vector3.Transform(direction, rotation) * (dice.Float(StartSpeed.X, StartSpeed.Y) * scale),
            Life = dice.Float(Life.X, Life.Y),
            Size = dice.Float(StartSize.X, StartSize.Y) * scale
        };
    }

    static Vector3 Around(float degrees)
    {
        var (sin, cos) = MathF.SinCos(degrees * MathF.PI / 180);
        return new Vector3(sin, 0, cos);
    }

    void Measure()
    {
        if (count == 0)
            return;

        var (low, high, largest) = (particles[0].Place, particles[0].Place, 0f);
        for (var i = 0; i < count; i++)
        {
            ref readonly var particle = ref particles[i];
            (low, high) = (Vector3.Min(low, particle.Place), Vector3.Max(high, particle.Place));
            largest = MathF.Max(largest, particle.Size);
        }

        // The corners of a square reach farther than half its side.
        bounds = new Bounds((low + high) / 2, high - low + new Vector3(largest * Size.Highest * 1.5f));
    }

    void Write(in Particle particle, Span<DrawVertex> corners, Rect uv, Camera camera)
    {
        var t = particle.Age / particle.Life;
        var (place, size) = (particle.Place, particle.Size * Size.At(t));
        if (Nearer != 0)
            (place, size) = camera.MoveNearer(place, size, Nearer);

        ref readonly var eye = ref camera.Eye;
        var right = (Flat ? Vector3.UnitX : eye.Right) * (size / 2);
        var up = (Flat ? Vector3.UnitZ : eye.Up) * (size / 2);
        var color = Colors.At(t).ToBytes();
        corners[0] = new DrawVertex { Position = place - right - up, Uv = uv.Min, Color = color };
        corners[1] = new DrawVertex { Position = place - right + up, Uv = new Vector2(uv.X, uv.Max.Y), Color = color };
        corners[2] = new DrawVertex { Position = place + right + up, Uv = uv.Max, Color = color };
        corners[3] = new DrawVertex { Position = place + right - up, Uv = new Vector2(uv.Max.X, uv.Y), Color = color };
    }

    struct Particle
    {
        public Vector3 Place, Speed;
        public float Age, Life, Size;
    }
}
