namespace Brenk;

/// <summary>The way that the bullets of a skill take.</summary>
public sealed class ConfigSkillBulletCurveItem
{
    public int Id { get; set; }
    public Curve Curve { get; set; } = [];
}
