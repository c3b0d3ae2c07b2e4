namespace Brenk;

/// <summary>Plays the clips of a model by name. Each name keeps a speed of its own.</summary>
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

    // What the view saw last.
    public int LastSlowFrame { get; set; }
    public int LastBattleSpeed { get; set; }

    /// <summary>A running one goes on.</summary>
    public void SetSlowFrame(int frameCount, float slowRatio)
    {
        if (SlowFrame < 1)
            (SlowFrame, SlowFrameRatio) = (frameCount, slowRatio);
    }

    /// <summary>May be called in every frame: only attacks begin anew each time.</summary>
    public void Play(string name)
    {
        if (name != "" && (name != Current || IsAttack(name)))
            PlayFromStart(name);
    }

    static bool IsAttack(string name) => name.Contains("attack") || name.Contains("skill");

    public void PlayFromStart(string name)
    {
        Current = name;
        Begin(name);
        Apply(GetSpeed(name));
    }

    public float GetSpeed(string name) => mSpeeds.GetValueOrDefault(name, 1) * Speed;

    public void SetSpeed(float speed, string name)
    {
        if (name == "" || mSpeeds.TryGetValue(name, out var old) && old == speed)
            return;

        mSpeeds[name] = speed;
        if (name == Current)
            Apply(GetSpeed(name));
    }

    public void SetSpeed(float speed)
    {
        if (speed == Speed)
            return;

        Speed = speed;
        Apply(GetSpeed(Current));
    }

    /// <summary>Lets a clip take so many seconds.</summary>
    public void SetAttackPlayLength(float seconds, string name) => SetSpeed(seconds > 0 ? GetLength(name) / seconds : 1, name);

    /// <summary>Stands still, until it goes on.</summary>
    public void ForceStopCurAni() => Apply(0);
    public void RecoverCurAniSpeed() => Apply(GetSpeed(Current));

    /// <summary>Another model goes on with the same clip.</summary>
    public void ResetAnimation(SceneObject model)
    {
        Bind(model);
        if (Current != "")
            PlayFromStart(Current);
    }

    /// <summary>The next clip begins anew, even if it is the same.</summary>
    public void Clear() => Current = "";

    public void ResetSpeed() => Apply(1);

    /// <summary>Seconds; 1 for a clip that the model lacks.</summary>
    public abstract float GetLength(string name);

    protected abstract void Bind(SceneObject model);
    protected abstract void Begin(string name);
    protected abstract void Apply(float speed);
}
