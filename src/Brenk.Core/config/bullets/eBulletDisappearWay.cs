namespace Brenk;

/// <summary>What becomes of a bullet at the edge.</summary>
public enum eBulletDisappearWay
{
    ShotPlane,
    Reflect,
}
