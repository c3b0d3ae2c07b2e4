namespace Brenk;

/// <summary>The way that the bullets of a skill take.</summary>
public sealed class ConfigSkillBulletCurveItem : ILookRecord
{
    public int Id { get; set; }
    public Curve Curve { get; set; } = [];
}
