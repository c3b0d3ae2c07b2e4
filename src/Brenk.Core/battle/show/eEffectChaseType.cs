namespace Brenk;

/// <summary>Where an effect is placed, and whether it stays with somebody.</summary>
public enum eEffectChaseType
{
    Null = 0,
    ChaseHit = 1,
    NoChaseAndHit = 2,
    ChaseAttacker = 3,
    NoChaseAndAttacker = 4,
    NoChaseExplode = 5,
    AtkFaceTarget = 6,
    AtkKeepToTarget = 7,
    ChaseHitFollowDir = 8,
    ChaseAttackerFollowDir = 9,
    SameSideCenter = 10,
    EnemySideCenter = 11,
    SceneCenter = 12,
}
