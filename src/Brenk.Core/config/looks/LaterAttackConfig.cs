/*
 * Pairs a delay with a bullet of its own; JSON carries just these two, so reading leaves FxList
 * untouched.
 */
namespace Brenk;

/// <summary>A second attack after the first.</summary>
public sealed class LaterAttackConfig : JsonRecord
{
    public float delayTime { get; set; }
    public BulletRenderConfig Bullet { get; set; } = new();
    public List<SkillFxConfig> FxList { get; set; } = [];

    protected override string[] Members => [nameof(delayTime), nameof(Bullet)];
}
