namespace Brenk;

/// <summary>Lets all trails below it forget their way when it is switched off.</summary>
public sealed class EffectTrail : Behaviour
{
    List<TrailRenderer> trs = [];

    protected override void Start() => trs = Owner.GetAllInChildren<TrailRenderer>(inactive: true);
    protected override void OnDisable() => trs.ForEach(trail => trail.Clear());
}
