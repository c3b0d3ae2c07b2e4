namespace Brenk;

/// <summary>A place where somebody falls, lies for a while and goes on at another pace.</summary>
public sealed record NpcFallDownPoint(
    Vector3 pos, string FallDownAnim, string StandUpAnim, float SpeedRatio, float AnimSpeedRatio, int FallDownFrames, int FallDownMoveFrames);
