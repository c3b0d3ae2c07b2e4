namespace Brenk;

/// <summary>Shows films, one at a time.</summary>
public sealed class BrenkVideoPlayer : QSingleton<BrenkVideoPlayer>
{
    BrenkVideoCom? mCom;

    public void Play(BrenkVideoData data)
    {
        // It went with the screen that showed it.
        if (!mCom.IsAlive())
            mCom = UIPoolableFactory.Get<BrenkVideoCom, BrenkVideoData>(data, null, false);
        else
            Set(data);
    }

    public void Close()
    {
        if (mCom.IsAlive())
            Set(null);
    }

    void Set(BrenkVideoData? data)
    {
        mCom!.Owner.Active = true;
        mCom.Set(data!);
    }
}
