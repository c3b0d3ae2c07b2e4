/*
 * Names the states that AI nodes stand for. PVPAIMgr gives one to each bullet node beside its
 * condition and actions: those of a chasing bullet are BulletWait, BulletMoveEnd, BulletMove and
 * BulletExplose, after the shared BulletDisappear.
 */
namespace Brenk;

/// <summary>What somebody is doing.</summary>
public enum eConstAI
{
    Entrance = 0,
    EntranceWait = 1,
    Knock = 2,
    DeadSkillCasting = 3,
    Role_Disappear = 4,
    Delete_and_Disapear_Wait = 5,
    Dead_Role = 6,
    Hurt_From_Active_Skill = 7,
    In_Fear = 8,
    Stunded = 9,
    Skill_Casting = 10,
    Play_Buff_Animation = 11,
    Select_Target = 12,
    Attack = 13,
    MoveForward = 14,
    Move = 15,
    Hurt = 16,
    IDLE = 17,
    BulletDisappear = 18,
    BulletBounce = 19,
    BulletExplose = 20,
    BulletWait = 21,
    BulletMoveEnd = 22,
    BulletMove = 23,
    ActionScrapeForward = 24,
    ActionScrapeBackward = 25,
    StickyBulletExplose = 26,
}
