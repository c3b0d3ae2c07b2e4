namespace Brenk;

/// <summary>What an entity is to the battle; decides in which lists it stands.</summary>
public enum eEntityCategory
{
    None = 0,
    Allied = 1,
    Enemy = 2,
    Tower = 3,
    Bullet = 4,
    Effect = 5,
    BulletUseRenderBase = 6,
    BulletAOE = 7,
    Affect = 8,
    BulletBounce = 9,
    Obstacle = 10,
    Gate = 11,
    SummonAlly = 12,
    EndPoint = 13,
    Npc = 14,
    Generals = 15,
    StartPoint = 16,
    Box = 17,
    EmptyTower = 18,
    SimpleTower = 19,
    StaticMonster = 20,
    Wanderer = 21,
    HitBomb = 22,
    StickyBullet = 23,
    IndependentSkill = 24,
}
