namespace Brenk;

/// <summary>What a skill's bullet does at its end.</summary>
public enum BulletRangeType
{
    Single = 0,
    AOE = 1,
    Bounce = 2,
    Missile = 3,
}
