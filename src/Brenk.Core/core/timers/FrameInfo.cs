/*
 * Supplies the frame arithmetic for BaseInfo.Execute, which asks IsDue, calls the handler and then
 * Restart.
 */
namespace Brenk;

/// <summary>A timer that counts frames.</summary>
public class FrameInfo : BaseInfo
{
    public int frameInterval { get; set; }
    public int startFrame { get; set; }

    /// <summary>
    /// Started at frame 100 with interval 3, it is due from 103; if first checked at 105, Restart
    /// makes the next one 108.
    /// </summary>
    protected override bool IsDue(double now) => (int)now - startFrame >= frameInterval;
    protected override void Restart(double now) => startFrame = (int)now;

    protected override void OnDispose()
    {
        base.OnDispose();
        frameInterval = 0;
        startFrame = 0;
    }
}
