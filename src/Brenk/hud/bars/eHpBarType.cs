/*
 * Tells four kinds of hp bar apart, Normal being the default value.
 */
namespace Brenk;

public enum eHpBarType
{
    Normal = 0,
    EndLess = 1,
    Special = 2,
    PVPBoss = 3,
}
