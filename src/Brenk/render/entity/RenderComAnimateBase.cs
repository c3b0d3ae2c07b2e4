namespace Brenk;

/// <summary>Plays the clips of a model by name. A name has its own speed, or else the overall one.</summary>
public abstract class RenderComAnimateBase
{
    readonly Dictionary<string, float> mSpeeds = [];

    /// <summary>The clip that was begun last, or "".</summary>
    protected string Current { get; private set; } = "";

    /// <summary>The speed of all that has none of its own.</summary>
    protected float Speed { get; private set; } = 1;

    // A hit makes the model nearly stand still for some frames.
    public int SlowFrame { get; set; }
    public float SlowFrameRatio { get; private set; }
    public bool IsSlow => SlowFrame >= 1;

    /// <summary>A running one goes on.</summary>
    public void SetSlowFrame(int frameCount, float slowRatio)
    {
        if (!IsSlow)
            (SlowFrame, SlowFrameRatio) = (frameCount, slowRatio);
    }

    /// <summary>May be called in every frame: only attacks begin anew each time.</summary>
    public void Play(string name)
    {
        if (name == "" || name == Current && !IsAttack(name))
            return;

        if (IsAttack(name) || !IsPlaying(name))
            PlayFromStart(name);
        else
            GoOn(name);
    }

    static bool IsAttack(string name) => name.Contains("attack") || name.Contains("skill");

    public void PlayFromStart(string name)
    {
        Begin(name);
        GoOn(name);
    }

    void GoOn(string name)
    {
        Current = name;
        Apply(GetCurAnimSpeed());
    }

    public float GetSpeed(string name) => mSpeeds.GetValueOrDefault(name, Speed);
    public float GetCurAnimSpeed() => GetSpeed(Current);

    public void SetSpeed(float speed, string name)
    {
        if (name == "" || mSpeeds.TryGetValue(name, out var old) && old == speed)
            return;

        mSpeeds[name] = speed;
        if (name == Current)
            Apply(speed);
    }

    public void SetSpeed(float speed)
    {
        if (speed == Speed)
            return;

        Speed = speed;
        Apply(GetCurAnimSpeed());
    }

    // Let a clip take so many seconds.
    public void SetAttackPlayLength(float seconds, string name) => SetSpeed(seconds > 0 ? GetLength(name) / seconds : 1, name);
    public void SetSkillPlayLength(float seconds, string name) => SetAttackPlayLength(seconds, name);

    /// <summary>Another model goes on with the same clip.</summary>
    public void ResetAnimation(SceneObject model)
    {
        Bind(model);
        if (Current != "")
            PlayFromStart(Current);
    }

    /// <summary>Forgets which clip was begun. One that the model still plays goes on when it is wanted again.</summary>
    public void Clear() => Current = "";

    public void ResetSpeed() => Apply(1);

    /// <summary>Stands still until something is played.</summary>
    public virtual void Stop() => Apply(0);

    /// <summary>Seconds; 1 for a clip that the model lacks.</summary>
    public abstract float GetLength(string name);

    /// <summary>Whether the model is switched on. One that was off begins with its first clip.</summary>
    public abstract bool IsShown { get; }

    protected abstract bool IsPlaying(string name);
    protected abstract void Bind(SceneObject model);
    protected abstract void Begin(string name);
    protected abstract void Apply(float speed);
}
