/*
 * Falls due once the clock reaches start plus interval; a restart measures from the current time,
 * so lateness is not made up.
 */
namespace Brenk;

/// <summary>A timer that counts seconds.</summary>
public sealed class TimeInfo : BaseInfo
{
    public float timeInterval { get; set; }
    public float startTime { get; set; }

    protected override bool IsDue(double now) => (float)now >= startTime + timeInterval;
    protected override void Restart(double now) => startTime = (float)now;

    protected override void OnDispose()
    {
        base.OnDispose();
        timeInterval = 0;
        startTime = 0;
    }
}
