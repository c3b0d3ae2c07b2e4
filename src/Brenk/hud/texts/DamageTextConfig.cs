namespace Brenk;

/// <summary>Tilts a number a little, each time another way.</summary>
public sealed class DamageTextConfig : Behaviour
{
    [TemplateField] public float minAngleZ { get; set; } = -10;
    [TemplateField] public float maxAngleZ { get; set; } = 10;

    protected override void OnEnable() => Owner.Euler = Owner.Euler with { Z = float.Lerp(minAngleZ, maxAngleZ, Rng.Shared.Float()) };
}
