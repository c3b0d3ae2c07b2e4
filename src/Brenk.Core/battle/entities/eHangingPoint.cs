namespace Brenk;

/// <summary>The points of a model that bullets, effects and marks keep to.</summary>
public enum eHangingPoint
{
    Null = 0,
    Shot = 1,
    Hit = 2,
    Top = 3,
    Bottom = 4,
    Turn = 5,
    NewWeapon = 6,
}
