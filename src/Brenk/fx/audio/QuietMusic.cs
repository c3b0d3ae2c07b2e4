namespace Brenk;

/// <summary>Keeps the music low while a sound is heard. It comes back with the end of the last such sound, however that comes.</summary>
public sealed class QuietMusic : IAudioPlayCallBack, IDisposable
{
    static int mSounds;

    public QuietMusic(float volume)
    {
        mSounds++;
        AudioMgr.Instance.SetBgVolume(volume);
    }

    public void DoCallBack() { }

    public void Dispose()
    {
        if (--mSounds == 0)
            AudioMgr.Instance.SetBgVolume(1);
    }
}
