namespace Brenk;

/// <summary>One sound or piece of music, from the wish to its end.</summary>
sealed class AudioItem(int id, string path)
{
    public int Id => id;
    public string Path => path;
    public int Priority { get; init; }

    /// <summary>The audio id of a piece of music.</summary>
    public int ConfigId { get; init; }

    /// <summary>Not heard while sounds are off.</summary>
    public bool IsCheck { get; init; }

    public IAudioPlayCallBack? Callback { get; init; }
    public SoundLimit? Limit { get; init; }

    /// <summary>Gets quieter from frame to frame, as soon as it is heard.</summary>
    public bool IsFading { get; set; }

    /// <summary>What plays it; null while it loads.</summary>
    public AudioSource? Source { get; private set; }

    public bool IsPlaying => Source is { IsPlaying: true };

    Resource? mRes;

    public void Play(SceneObject owner, Resource res, float volume, bool loop)
    {
        mRes = res;
        res.Retain();
        Source = owner.Add<AudioSource>();
        Source.Clip = (AudioClip)res.Obj!;
        Source.Volume = volume;
        Source.Loop = loop;
        Source.Play();
    }

    /// <summary>Silence, at once.</summary>
    public void Stop()
    {
        Source?.Stop();
        Source?.Destroy();
        Source = null;
        mRes?.Release();
        mRes = null;
    }
}
