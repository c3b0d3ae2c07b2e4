using NVorbis;

namespace Motor;

/// <summary>The content of a sound file. Its length is known at once, the samples are decoded meanwhile.</summary>
internal sealed class Sound(int rate, int channels, float length, Lazy<short[]> samples)
{
    public int Rate => rate;
    public int Channels => channels;
    public float Length => length;
    public short[] Samples => samples.Value;

    /// <summary>Reads Ogg Vorbis and plain wave files. Without a window nothing is heard, so decoding waits for whoever asks.</summary>
    public static Sound Decode(byte[] bytes)
    {
        var sound = bytes.AsSpan().StartsWith("RIFF"u8) ? WaveFile.Read(bytes) : ReadVorbis(bytes);
        if (!Loading.IsHeadless)
            _ = sound.Samples;
        return sound;
    }

    static Sound ReadVorbis(byte[] bytes)
    {
        using var reader = new VorbisReader(new MemoryStream(bytes));
        var (rate, channels, count) = (reader.SampleRate, reader.Channels, reader.TotalSamples);
        return new Sound(rate, channels, (float)count / rate, new Lazy<short[]>(() => DecodeVorbis(bytes, (int)count * channels)));
    }

    static short[] DecodeVorbis(byte[] bytes, int count)
    {
        using var reader = new VorbisReader(new MemoryStream(bytes));
        var samples = new short[count];
        var part = new float[16384];
        for (int at = 0, read; (read = reader.ReadSamples(part, 0, part.Length / reader.Channels * reader.Channels)) > 0 && at < count; at += read)
        {
            for (var i = 0; i < Math.Min(read, count - at); i++)
                samples[at + i] = (short)(part[i] * short.MaxValue);
        }

        return samples;
    }
}
