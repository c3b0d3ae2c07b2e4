namespace Brenk;

// Things of effects that come or go after a while.

static class LateArrival
{
    /// <summary>Shows what was hidden until now, unless it has gone back to its pool meanwhile.</summary>
    public static void Appear(this SceneObject thing)
    {
        if (thing.Get<ResourceRef>() is not { State: ResourceRefState.Remove })
            thing.Active = true;
    }
}

/// <summary>Lets its object appear late, each time.</summary>
public sealed class Delay : Behaviour
{
    bool mIsAppearing;

    [TemplateField] public float delayTime { get; set; } = 1;

    protected override void OnEnable()
    {
        if (mIsAppearing)
            return;

        Owner.Active = false;
        CancelCalls();
        CallLater(DelayFunc, delayTime);
    }

    public void DelayFunc()
    {
        mIsAppearing = true;
        Owner.Appear();
        mIsAppearing = false;
    }
}

/// <summary>Lets its object appear late, the first time.</summary>
public sealed class SfxDelay : Behaviour
{
    [TemplateField] public float delayTime { get; set; }

    protected override void Start()
    {
        if (delayTime <= 0)
            return;

        Owner.Active = false;
        CallLater(Active, delayTime);
    }

    public void Active() => Owner.Appear();
}

/// <summary>Shows its objects one after the other, also while the game stands still.</summary>
public sealed class EffectDelayActive : Behaviour
{
    float mSince;

    [TemplateField] public SceneObject[] objs { get; set; } = [];

    /// <summary>Seconds for each.</summary>
    [TemplateField] public float[] Delays { get; set; } = [];

    protected override void OnEnable()
    {
        mSince = Clock.Real;
        foreach (var one in objs)
            one.Active = false;
    }

    protected override void Update(float seconds)
    {
        for (var i = 0; i < objs.Length && i < Delays.Length; i++)
        {
            if (Delays[i] <= Clock.Real - mSince)
                objs[i].Active = true;
        }
    }
}

/// <summary>Folds its object up after a while.</summary>
public sealed class EffectDelayHide : Behaviour
{
    Vector3 mScale;

    [TemplateField] public float Delay { get; set; } = 1;

    protected override void OnCreate() => mScale = Owner.LocalScale;

    protected override void OnEnable()
    {
        Owner.LocalScale = mScale;
        CallLater(Hide, Delay);
    }

    protected override void OnDisable() => CancelCalls();

    public void Hide()
    {
        mScale = Owner.LocalScale;
        Owner.LocalScale = new Vector3(mScale.X, 0, 0);
    }
}

/// <summary>Destroys its object after a while.</summary>
public sealed class SfxDestory : Behaviour
{
    [TemplateField] public float destoryTime { get; set; }

    protected override void Start()
    {
        if (destoryTime > 0)
            CallLater(Owner.Destroy, destoryTime);
    }
}
