namespace Brenk;

/// <summary>Waits, then flies to a point ever faster, and vanishes there.</summary>
public sealed class FlyToScreenPoint : Behaviour
{
    float mCurTime, mCurSpeed;

    /// <summary>Seconds.</summary>
    [TemplateField] public float DelayTime { get; set; } = 1.5f;

    /// <summary>In units per second, and what is added in each.</summary>
    [TemplateField] public float InitSpeed { get; set; }
    [TemplateField] public float Acceleration { get; set; } = 100;

    /// <summary>What moves; the object itself stays.</summary>
    [TemplateField] public SceneObject? FlyTarget { get; set; }

    public Vector3 targetPos { get; set; }

    /// <summary>Told once, at the end of a flight.</summary>
    public Action<SceneObject>? CallBack { get; set; }

    public bool IsFlying { get; private set; }

    public void ResetFly()
    {
        (mCurTime, mCurSpeed, IsFlying) = (0, InitSpeed, true);
        FlyTarget?.LocalPosition = Vector3.Zero;
    }

    public void Finish()
    {
        var call = CallBack;
        CallBack = null;
        call?.Invoke(Owner);
    }

    protected override void OnDisable() => Finish();

    protected override void Update(float seconds)
    {
        if (!IsFlying || (mCurTime += seconds) <= DelayTime)
            return;

        mCurSpeed += Acceleration * seconds;
        var step = mCurSpeed * seconds;
        var place = FlyTarget!.Position = Vec.MoveTowards(FlyTarget.Position, targetPos, step);
        if (Vector3.Distance(place, targetPos) >= step)
            return;

        IsFlying = false;
        Owner.Active = false;
    }
}
