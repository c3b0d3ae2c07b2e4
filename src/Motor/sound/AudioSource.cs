namespace Motor;

/// <summary>Plays one sound at a time. It ends after the sound's true length, with or without a sound device.</summary>
public sealed class AudioSource : Component
{
    AudioClip? clip;
    float volume = 1, position;
    bool isPaused;
    int voice, device;

    /// <summary>Another one stops what is playing.</summary>
    public AudioClip? Clip
    {
        get => clip;
        set
        {
            if (clip == value)
                return;

            Stop();
            clip = value;
        }
    }

    public float Volume
    {
        get => volume;
        set
        {
            volume = Numbers.Clamp01(value);
            if (IsPlaying)
                Engine.Backend.Sound.Change(voice, volume, isPaused);
        }
    }

    public bool Loop
    {
        get;
        set
        {
            if (field == value)
                return;

            field = value;
            if (!IsPlaying && !isPaused)
                return;

            Engine.Backend.Sound.Stop(voice);
            Begin(position);
            if (isPaused)
                Engine.Backend.Sound.Change(voice, volume, true);
        }
    }

    /// <summary>Until its end; not while it is paused.</summary>
    public bool IsPlaying { get; private set; }

    /// <summary>From the beginning, or on from where it was paused.</summary>
    public void Play()
    {
        if (!IsActive || clip is null or { IsDestroyed: true })
            return;

        if (isPaused)
        {
            Engine.Backend.Sound.Change(voice, volume, false);
        }
        else
        {
            Stop();
            Begin(0);
        }

        (isPaused, IsPlaying) = (false, true);
        Voices.Add(this);
    }

    public void Pause()
    {
        if (!IsPlaying)
            return;

        Engine.Backend.Sound.Change(voice, volume, true);
        (isPaused, IsPlaying) = (true, false);
        Voices.Remove(this);
    }

    public void Stop()
    {
        if (!IsPlaying && !isPaused)
            return;

        Engine.Backend.Sound.Stop(voice);
        Finish();
    }

    internal override void Deactivated() => Stop();

    internal void Step(float realSeconds)
    {
        position += realSeconds;
        if (position >= clip!.Length)
        {
            if (!Loop || clip.Length <= 0)
            {
                Finish();
                return;
            }

            position %= clip.Length;
        }

        if (device != Engine.Backend.Sound.Device)
            Begin(position);
    }

    void Begin(float from)
    {
        voice = Engine.Backend.Sound.Play(clip!, volume, Loop, from);
        device = Engine.Backend.Sound.Device;       // maybe the first that there is
    }

    // At its natural end the device is not told to stop: it still has to play the last tones.
    void Finish()
    {
        (isPaused, IsPlaying, position) = (false, false, 0);
        Voices.Remove(this);
    }
}
