namespace Brenk;

/// <summary>Where something hangs on a body. The names are those of its nodes.</summary>
public enum eModelHangingPoint
{
    _weaponLeft,
    _weaponRight,
    _Back,
    _Float01,
    _Float02,
    _Float03,
    turn,
    _chest,
    _head,
}
