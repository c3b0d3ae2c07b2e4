namespace Brenk;

/// <summary>What makes a guest take its other shape.</summary>
public enum eShapeShiftTrigger
{
    Cd = 1,
    HpRatio = 2,
    AttackedCount = 3,
    PathPoint = 4,
    BuffTrgger = 5,
}
