/*
 * Numbers the movement phases; MoveForward is 0, so an unset field has it.
 */
namespace Brenk;

public enum eMissilePhase
{
    MoveForward = 0,
    MoveOnCircle = 1,
    ChaseTarget = 2,
}
