namespace Brenk;

/// <summary>Which way a knock throws.</summary>
public enum eKnockType
{
    Back = 1,
    EveryDirection = 2,
    AttackDirection = 3,
    Forward = 4,
    Up = 5,
}
