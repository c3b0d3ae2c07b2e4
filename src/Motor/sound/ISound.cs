namespace Motor;

public interface ISound
{
    int Play(AudioClip clip, float volume, bool loop, float from);
    void Change(int voice, float volume, bool paused);
    void Stop(int voice);
}
