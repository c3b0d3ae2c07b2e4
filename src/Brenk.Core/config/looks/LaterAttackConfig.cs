namespace Brenk;

/// <summary>A second attack after the first.</summary>
public sealed class LaterAttackConfig
{
    public float delayTime { get; set; }
    public BulletRenderConfig Bullet { get; set; } = new();
    public List<SkillFxConfig> FxList { get; set; } = [];
}
