namespace Motor;

/// <summary>A sound, ready to be played.</summary>
public sealed class AudioClip : EngineObject
{
    readonly Sound sound;

    internal AudioClip(string name, Sound sound)
    {
        Name = name;
        this.sound = sound;
        sound.DecodeMeanwhile(name);
    }

    /// <summary>In true seconds.</summary>
    public float Length => sound.Length;

    /// <summary>The channels take turns. What is not decoded yet is silence, and decoding is always ahead of playing.</summary>
    public ReadOnlySpan<short> Samples => sound.Samples;
    public int Rate => sound.Rate;
    public int Channels => sound.Channels;
}
