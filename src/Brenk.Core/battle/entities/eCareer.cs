/*
 * Numbers the careers from 1, so a default 0 is none.
 */
namespace Brenk;

public enum eCareer
{
    Fire = 1,
    Earth = 2,
    Wind = 3,
    Water = 4,
}
