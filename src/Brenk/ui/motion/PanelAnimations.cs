namespace Brenk;

/// <summary>Shows a thing at once, and later shows or hides it.</summary>
public sealed class AnimationActive : AnimationBase
{
    [TemplateField] public SceneObject? Target { get; set; }
    [TemplateField] public bool TargetActive { get; set; }

    protected override void OnVisible()
    {
        CancelCalls(Switch);
        Target.OrNull()?.Active = true;
        CallLater(Switch, StartTime);
    }

    void Switch() => Target.OrNull()?.Active = TargetActive;
}

/// <summary>Fades the image beside it when a script says so.</summary>
public sealed class AnimationImageAlpha : AnimationBase
{
    const int Steps = 100;

    Image? mTargetImage;
    Tween? mFade;
    int mNumber;

    [TemplateField] public float StarAlpha { get; set; }
    [TemplateField] public float TargetAlpha { get; set; }

    /// <summary>Begins after so many seconds.</summary>
    public void CallStarTween(float time)
    {
        mTargetImage = Owner.Get<Image>();
        mNumber = 0;
        Show();
        mFade?.Kill();
        CancelCalls(Fade);
        CallLater(Fade, time);
    }

    protected override void OnVisible() { }

    void Fade() => mFade = Tween.Run(() => mNumber, value => mNumber = value, Steps, GetTime(), this).OnStep(Show);

    void Show() => mTargetImage.OrNull()?.Color = mTargetImage!.Color.WithAlpha(StarAlpha + mNumber / (float)Steps * (TargetAlpha - StarAlpha));
}

/// <summary>Turns its object by chance.</summary>
public sealed class AnimationRadomRotation : AnimationBase
{
    [TemplateField] public Vector3 min { get; set; }
    [TemplateField] public Vector3 max { get; set; }

    protected override void OnVisible() =>
        Owner.Turn(new Vector3(Rng.Shared.Float(min.X, max.X), Rng.Shared.Float(min.Y, max.Y), Rng.Shared.Float(min.Z, max.Z)));
}

/// <summary>Grows or shrinks.</summary>
public sealed class AnimationScale : AnimationBase
{
    [TemplateField] public Vector3 CurrentScale { get; set; }
    [TemplateField] public Vector3 TargetScale { get; set; }

    protected override void OnVisible()
    {
        Owner.LocalScale = CurrentScale;
        seq = new Sequence().Wait(StartTime).Append(Tween.Scale(Owner, TargetScale, GetTime()));
        seq.OnDone(Call);
    }
}

/// <summary>Moves to a point of the world, or to where another thing is.</summary>
public sealed class AnimationUIMove : AnimationBase
{
    [TemplateField] public Vector3 TargetVec { get; set; }
    [TemplateField] public SceneObject? Target { get; set; }

    /// <summary>Units per second; then the time follows from the way.</summary>
    [TemplateField] public float Speed { get; set; } = -1;

    public override float GetTime()
    {
        if (Speed > 0)
            Time = Vector3.Distance(TargetVec, Owner.Position) / Speed;
        return Time;
    }

    protected override void OnVisible()
    {
        if (Target.IsAlive())
            TargetVec = Target.Position;
        TargetVec = TargetVec with { Z = Owner.Position.Z };
        seq = new Sequence().Wait(StartTime).Append(Tween.Move(Owner, TargetVec, GetTime()));
        seq.OnDone(Call);
    }
}
