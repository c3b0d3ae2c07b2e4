/*
 * Collects fall points in the order in which they are added, and empties the list on disposal so
 * that none carries over.
 */
namespace Brenk;

/// <summary>Where somebody falls on his way.</summary>
public sealed class ComFallDown : ICom
{
    readonly List<NpcFallDownPoint> mFallDownPoints = [];

    public void AddFallDownPoint(Vector3 p, string downAnim, string upAni, float speedR, float animSpeedR, int downFrames, int moveFrames) =>
        mFallDownPoints.Add(new NpcFallDownPoint(p, downAnim, upAni, speedR, animSpeedR, downFrames, moveFrames));

    /// <summary>
    /// Hands out the list itself: ClearFallDownList empties it for its holders too.
    /// </summary>
    public List<NpcFallDownPoint> GetFallDownPoints() => mFallDownPoints;
    public void ClearFallDownList() => mFallDownPoints.Clear();

    protected override void OnDispose() => ClearFallDownList();
}
