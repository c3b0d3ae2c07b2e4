/*
 * Keeps the sources that are playing and moves each on by the real time passed, which is how they
 * notice their end.
 */
namespace Motor;

/// <summary>Follows the sounds that are playing, in real seconds.</summary>
internal static class Voices
{
    static readonly Crowd<AudioSource> playing = new();

    public static void Add(AudioSource source) => playing.Add(source);

    public static void Remove(AudioSource source) => playing.Remove(source);

    public static void Step(float realSeconds)
    {
        // A source that ends takes itself out during its own Step, so entries may be null here
        // until Tidy runs.
        for (var i = 0; i < playing.Count; i++)
            playing[i]?.Step(realSeconds);
        playing.Tidy();
    }

    public static void Reset() => playing.Clear();
}
