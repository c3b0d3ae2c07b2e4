namespace Brenk;

/// <summary>Who struck an entity last, and with what.</summary>
public interface ILastHit
{
    int AttackId { get; }
    bool IsNormalSkill { get; }
    bool IsProbabilitySkill { get; }
}
