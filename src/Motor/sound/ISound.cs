namespace Motor;

public interface ISound
{
    /// <summary>Differs whenever there is another device. What an earlier one played is gone.</summary>
    int Device { get; }

    int Play(AudioClip clip, float volume, bool loop, float from);
    void Change(int voice, float volume, bool paused);
    void Stop(int voice);

    /// <summary>How many seconds of it the system has taken; negative when it is not heard, or no longer.</summary>
    float Taken(int voice);
}
