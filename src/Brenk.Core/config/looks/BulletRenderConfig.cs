namespace Brenk;

/// <summary>How a skill's bullet looks and flies.</summary>
public sealed class BulletRenderConfig : JsonRecord
{
    public int Res { get; set; } = 9999;
    public float DelayTime { get; set; }

    /// <summary>The point of the attacker where it starts.</summary>
    public int Point { get; set; } = 1;

    public float MoveSpeed { get; set; } = 40;
    public List<SkillFxConfig> ExplodeFxList { get; set; } = [];

    protected override string[] Members => [nameof(Res), nameof(DelayTime), nameof(MoveSpeed), nameof(Point)];
}
