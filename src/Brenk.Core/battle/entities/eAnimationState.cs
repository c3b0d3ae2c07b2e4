namespace Brenk;

public enum eAnimationState
{
    Null = 0,
    Move = 1,
    Idle = 2,
    Attack = 3,
    Damage = 4,
    Dead = 5,
    GotHurt = 6,
    ActiveSkill = 7,
    Act = 8,
    MoveWithUnsetSpeed = 9,

    /// <summary>Plays the clip that the entity names itself.</summary>
    Other = 10,
    Falling = 11,
    Stunned = 12,
}
