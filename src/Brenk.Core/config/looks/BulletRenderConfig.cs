namespace Brenk;

/// <summary>How a skill's bullet looks and flies.</summary>
public sealed class BulletRenderConfig : JsonRecord
{
    /// <summary>In place of the number of a picture: there is nothing to see.</summary>
    public const int NoPicture = 9999;

    public int Res { get; set; } = NoPicture;
    public float DelayTime { get; set; }

    /// <summary>The point of the attacker where it starts.</summary>
    public int Point { get; set; } = 1;

    public float MoveSpeed { get; set; } = 40;
    public List<SkillFxConfig> ExplodeFxList { get; set; } = [];

    protected override string[] Members => [nameof(Res), nameof(DelayTime), nameof(MoveSpeed), nameof(Point)];
}
