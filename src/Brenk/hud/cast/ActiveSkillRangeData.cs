namespace Brenk;

/// <summary>Who aims, and how far from him. Nobody, as long as it only waits.</summary>
public sealed record ActiveSkillRangeData(AttributeTower? Owner, Vector3 Center, float Radius) : UIPoolableData
{
    /// <summary>The share of their strength down to which the marks fade again and again; 0: they don't.</summary>
    public float TweenAlphaRate { get; init; }

    /// <summary>The share of their strength that the marks have; 0: all of it.</summary>
    public float AlphaRate { get; init; }
}
