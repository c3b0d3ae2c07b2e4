namespace Brenk;

/// <summary>How an effect is turned.</summary>
public enum eEffectRotateOption
{
    None = 0,
    Default = 1,
    ZeroAngle = 2,
    FollowHangPoint = 3,
    Flip = 4,
}
