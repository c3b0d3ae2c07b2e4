/*
 * Runs three phases counted in frames, not seconds: OnDoScale sets their lengths, and each Update
 * advances the first whose length is not yet used up. Step sets a finished length to 0, which lets
 * the next phase begin, and the last call restores the starting scale.
 */
namespace Brenk;

/// <summary>Lets a model grow, stay large and shrink again, while it does something great.</summary>
public sealed class ModelScaler : Behaviour
{
    const int UsualFrames = 15;

    float mCurrentScale = 1;
    float mScaleFactor = 1;
    int mScaleUpTime, mScaleDuration, mScaleDownTime;
    int mFrame;

    public bool IsScaling { get; private set; }

    /// <summary>Seconds to grow, to shrink and to stay in between.</summary>
    public void OnDoScale(float minScale, float timeScaleMax, float timeScaleMin, float timeScaleDuration, float scaleFactor)
    {
        (mCurrentScale, mScaleFactor, mFrame, IsScaling) = (minScale, scaleFactor, 0, true);
        // Zero seconds mean 15 frames here and for shrinking; the time to stay large has no such
        // default.
        mScaleUpTime = timeScaleMax == 0 ? UsualFrames : UtilBattle.GetFrameByTime(timeScaleMax);
        mScaleDownTime = timeScaleMin == 0 ? UsualFrames : UtilBattle.GetFrameByTime(timeScaleMin);
        mScaleDuration = UtilBattle.GetFrameByTime(timeScaleDuration);
    }

    protected override void Update(float seconds)
    {
        if (!IsScaling)
            return;

        var large = mCurrentScale * mScaleFactor;
        if (mScaleUpTime >= 1)
            Step(ref mScaleUpTime, mCurrentScale, large);
        else if (mScaleDuration > 0)
            Step(ref mScaleDuration, large, large);
        else if (mScaleDownTime >= 1)
            Step(ref mScaleDownTime, large, mCurrentScale);
        else
        {
            Owner.LocalScale = new Vector3(mCurrentScale);
            IsScaling = false;
        }
    }

    void Step(ref int frames, float from, float to)
    {
        // With 15 frames, calls 1 to 15 scale by 1/15 up to 15/15; the 16th only resets both
        // counters.
        if (++mFrame > frames)
            (mFrame, frames) = (0, 0);
        else
            Owner.LocalScale = new Vector3(Numbers.Lerp(from, to, (float)mFrame / frames));
    }
}
