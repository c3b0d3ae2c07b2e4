namespace Brenk;

/// <summary>Lets all trails below it forget their way when it is switched off.</summary>
public sealed class EffectTrail : Behaviour
{
    List<TrailRenderer> mTrs = [];

    protected override void Start() => mTrs = Owner.GetAllInChildren<TrailRenderer>(inactive: true);
    protected override void OnDisable() => mTrs.ForEach(trail => trail.Clear());
}
