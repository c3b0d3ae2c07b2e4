namespace Brenk;

/// <summary>Shows sprites one after another, again and again: "face_1", "face_2" ...</summary>
public sealed class SpriteSheet : Behaviour
{
    string mPrefix = "";
    int mCount, mInterval, mCurrentFrame, mCurrentIndex;

    /// <summary>Begins with the first of so many; between two of them as many frames pass by.</summary>
    public void Set(string prefix, int count, int interval)
    {
        (mPrefix, mCount, mInterval) = (prefix, Math.Max(1, count), interval);
        (mCurrentFrame, mCurrentIndex) = (Clock.Frame, 1);
        Enabled = true;
    }

    protected override void Update(float seconds)
    {
        if (mPrefix == "" || Clock.Frame <= mCurrentFrame + mInterval)
            return;

        BrenkExt.SetSprite(Owner.Get<ImageEx>(), $"{mPrefix}_{mCurrentIndex}");
        mCurrentIndex = mCurrentIndex % mCount + 1;
        mCurrentFrame = Clock.Frame;
    }
}
