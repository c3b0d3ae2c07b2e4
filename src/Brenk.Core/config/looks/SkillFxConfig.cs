namespace Brenk;

/// <summary>One effect of a skill.</summary>
public sealed class SkillFxConfig
{
    /// <summary>The number of its picture; 0 for none.</summary>
    public int Res { get; set; }

    public float DelayTime { get; set; }

    /// <summary>The point of the unit where it is.</summary>
    public int Point { get; set; }

    public int ChaseType { get; set; }
    public bool TopClass { get; set; }

    /// <summary>Whether it looks its own way, or the way of its owner's side.</summary>
    public bool DirSide { get; set; } = true;

    public int RotationType { get; set; }
}
