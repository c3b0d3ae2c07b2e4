namespace Brenk;

/// <summary>The game's clock: frames and seconds since the start.</summary>
public sealed class ComGameNow : SComponent, IGameTime
{
    long mFrame;
    double mTime;

    public int FrameCount() => (int)mFrame;
    public float Time() => (float)mTime;

    public void OnUpdate(float ts)
    {
        mFrame++;
        mTime += ts;
    }

    protected override void OnDispose() => (mFrame, mTime) = (0, 0);
}
