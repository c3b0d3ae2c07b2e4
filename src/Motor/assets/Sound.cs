using System.Buffers.Binary;
using NVorbis;

namespace Motor;

/// <summary>The content of a sound file. Its measures are known at once; the samples of a long one come while it is playing already.</summary>
internal sealed class Sound
{
    const float LongSeconds = 5;

    readonly byte[] vorbis;
    short[]? samples;

    public Sound(int rate, int channels, short[] samples)
    {
        (Rate, Channels, this.samples) = (rate, channels, samples);
        Length = (float)samples.Length / channels / rate;
        vorbis = [];
    }

    // The first page tells how it is stored, the last one where it ends. Asking the decoder would take as long as decoding a short sound.
    Sound(byte[] vorbis)
    {
        this.vorbis = vorbis;
        var start = vorbis.AsSpan().IndexOf("\u0001vorbis"u8);
        var lastPage = vorbis.AsSpan().LastIndexOf("OggS"u8);
        if (start < 0 || lastPage < 0)
            throw new InvalidDataException("it is neither Ogg Vorbis nor a wave file");

        Channels = vorbis[start + 11];
        Rate = BinaryPrimitives.ReadInt32LittleEndian(vorbis.AsSpan(start + 12));
        var length = BinaryPrimitives.ReadInt64LittleEndian(vorbis.AsSpan(lastPage + 6));
        Count = checked((int)length * Channels);
        Length = (float)length / Rate;
    }

    public int Rate { get; }
    public int Channels { get; }

    /// <summary>In seconds.</summary>
    public float Length { get; }

    /// <summary>What is not decoded yet is silence. Without a window nothing is heard, so decoding waits for whoever asks.</summary>
    public short[] Samples
    {
        get
        {
            if (samples == null)
                Fill(samples = new short[Count]);
            return samples;
        }
    }

    int Count { get; }

    /// <summary>Reads Ogg Vorbis and plain wave files.</summary>
    public static Sound Decode(byte[] bytes)
    {
        if (bytes.AsSpan().StartsWith("RIFF"u8))
            return WaveFile.Read(bytes);

        var sound = new Sound(bytes);
        if (!Loading.IsHeadless && sound.Length < LongSeconds)
            _ = sound.Samples;
        return sound;
    }

    /// <summary>Begins with the samples of a long sound: that goes a hundred times faster than playing them.</summary>
    public void DecodeMeanwhile(string name)
    {
        if (samples != null || Loading.IsHeadless)
            return;

        var all = samples = new short[Count];
        Task.Run(() =>
        {
            try
            {
                Fill(all);
            }
            catch (Exception e)     // the decoder fails in many ways on damaged bytes
            {
                Log.Error($"The sound {name} is damaged and ends too soon: {e.Message}");
            }
        });
    }

    void Fill(short[] all)
    {
        using var reader = new VorbisReader(new MemoryStream(vorbis));
        var part = new float[4096 * Channels];
        var at = 0;
        for (int read; at < all.Length && (read = reader.ReadSamples(part, 0, part.Length)) > 0; at += read)
        {
            for (var i = 0; i < Math.Min(read, all.Length - at); i++)
                all[at + i] = (short)(part[i] * short.MaxValue);
        }

        // The decoder leaves out what is damaged without a word.
        if (at + part.Length < all.Length)
            throw new InvalidDataException("parts of it are missing");
    }
}
