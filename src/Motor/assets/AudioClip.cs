namespace Motor;

/// <summary>A sound, ready to be played.</summary>
public sealed class AudioClip : EngineObject
{
    readonly Sound sound;

    internal AudioClip(string name, Sound sound)
    {
        Name = name;
        this.sound = sound;
    }

    /// <summary>In true seconds.</summary>
    public float Length => sound.Length;

    /// <summary>The channels take turns.</summary>
    public ReadOnlySpan<short> Samples => sound.Samples;
    public int Rate => sound.Rate;
    public int Channels => sound.Channels;
}
