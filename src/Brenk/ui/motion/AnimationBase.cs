namespace Brenk;

/// <summary>A motion that a template gives to one of its parts. It begins whenever the part is switched on.</summary>
public abstract class AnimationBase : Behaviour
{
    const float Least = -10;

    protected Sequence? seq { get; set; }

    /// <summary>Seconds.</summary>
    [TemplateField] public float Time { get; set; } = 1;

    /// <summary>Seconds before it begins.</summary>
    [TemplateField] public float StartTime { get; set; }

    /// <summary>Told about its object at each end. Only motions that scale or move have one.</summary>
    public Action<SceneObject>? Callback { get; private set; }

    /// <summary>The same for a script. The motion owns it.</summary>
    public LuaFunction? Function
    {
        get;
        private set
        {
            if (field != value)
                field?.Dispose();
            field = value;
        }
    }

    public virtual float GetTime() => Time;
    public float GetMaxTime() => GetTime() + StartTime;

    public void SetCallback(Action<SceneObject>? callback) => Callback = callback;
    public void SetLunCallback(LuaFunction? fun) => Function = fun;

    /// <summary>Of all motions on and below an object, the one that ends last will tell.</summary>
    public static void SetAnimationCallback(SceneObject go, LuaFunction? callback, Action<SceneObject>? csCallback)
    {
        var (last, latest) = ((AnimationBase?)null, Least);
        foreach (var motion in go.GetAllInChildren<AnimationBase>(inactive: true))
        {
            if (motion.GetMaxTime() > latest)
                (last, latest) = (motion, motion.GetMaxTime());
        }

        if (last == null)
            callback?.Dispose();
        last?.SetLunCallback(callback);
        last?.SetCallback(csCallback);
    }

    protected void Call()
    {
        Callback?.Invoke(Owner);
        Function.Tell(Owner);
    }

    protected abstract void OnVisible();
    protected virtual void OnInVisible() { }

    protected override void OnEnable() => OnVisible();

    protected override void OnDisable()
    {
        OnInVisible();
        seq?.Kill();
        seq = null;
    }

    // Also when it was never switched on.
    protected override void Removed() => Function = null;
}
