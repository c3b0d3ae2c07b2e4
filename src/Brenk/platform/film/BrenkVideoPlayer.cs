namespace Brenk;

/// <summary>Shows films, one at a time.</summary>
public sealed class BrenkVideoPlayer : QSingleton<BrenkVideoPlayer>
{
    BrenkVideoCom? _com;

    public void Play(BrenkVideoData data)
    {
        // It went with the screen that showed it.
        if (!_com.IsAlive())
            _com = UIPoolableFactory.Get<BrenkVideoCom, BrenkVideoData>(data, null, false);
        else
            Set(data);
    }

    public void Close()
    {
        if (_com.IsAlive())
            Set(null);
    }

    void Set(BrenkVideoData? data)
    {
        _com!.Owner.Active = true;
        _com.Set(data!);
    }
}
