namespace Brenk;

/// <summary>Who aims, and how far from him. Nobody, as long as it only waits.</summary>
public sealed record ActiveSkillRangeData(AttributeTower? Owner, Vector3 Center, float Radius) : UIPoolableData;
