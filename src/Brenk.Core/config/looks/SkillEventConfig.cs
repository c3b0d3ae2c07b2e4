namespace Brenk;

/// <summary>Something that happens to the caster some seconds after the cast: 0, he flashes to his targets; 1, his weapon is hidden.</summary>
public sealed class SkillEventConfig
{
    public int EventType { get; set; }
    public float StartTime { get; set; }
    public float Duration { get; set; }
}
