namespace Motor;

/// <summary>Makes samples quieter. Another volume is reached sample by sample: a leap would click.</summary>
internal sealed class Loudness(int rate, int channels, float volume)
{
    const float FullWay = 0.04f;        // seconds from silence to full volume

    readonly float step = 1 / (FullWay * rate);
    float now = volume;

    // Most sounds are played as they are.
    short[] Part => field ??= new short[1024 * channels];

    public bool IsSilent => now <= 0;

    /// <summary>Gives the samples as they are to be heard, or only the first of them. They hold until the next call.</summary>
    public ReadOnlySpan<short> Apply(ReadOnlySpan<short> samples, float wanted)
    {
        if (now == 1 && wanted == 1)
            return samples;

        var part = Part;
        var count = Math.Min(samples.Length, part.Length);
        for (var i = 0; i < count; i++)
        {
            if (i % channels == 0)
                now += Math.Clamp(wanted - now, -step, step);
            part[i] = (short)(samples[i] * now);
        }

        return part.AsSpan(0, count);
    }
}
