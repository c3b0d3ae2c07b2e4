/*
 * Packs 16-bit samples into MP3 bytes with the native LAME library, and decodes MP3 files with the
 * managed NLayer, so only packing depends on a library of the system. CanPack makes the same first
 * native call as Pack and turns a missing library into false, so callers can ask before they
 * record. Unpack and Length read the whole file into memory and parse it from there.
 */
using System.Runtime.InteropServices;
using NLayer;

namespace Motor;

/// <summary>Packs recorded voices with the system's LAME and unpacks them again.</summary>
public static unsafe partial class Mp3
{
    const int KilobitsPerSecond = 32, Mono = 3;
    const int MostSeconds = 120;
    const int Slack = 7200;         // what a packet may take beyond its samples

    static bool isTold;

    /// <summary>One channel at <see cref="Recorder.Rate"/>. Throws <see cref="DllNotFoundException"/> where there is no LAME.</summary>
    public static byte[] Pack(ReadOnlySpan<short> samples)
    {
        var lame = lame_init();
        try
        {
            lame_set_num_channels(lame, 1);
            lame_set_in_samplerate(lame, Recorder.Rate);
            lame_set_out_samplerate(lame, Recorder.Rate);
            lame_set_mode(lame, Mono);
            lame_set_brate(lame, KilobitsPerSecond);
            lame_set_bWriteVbrTag(lame, 0);     // it would be written last, at the beginning
            if (lame_init_params(lame) < 0)
                throw new NotSupportedException("LAME does not understand what it shall do");

            // Five quarters of a byte per sample, plus one Slack for the encoding call and one for
            // the flush. 16000 samples get 20000 + 14400 = 34400 bytes; only the part that was
            // filled is returned.
            var packed = new byte[samples.Length * 5 / 4 + 2 * Slack];
            fixed (short* from = samples)
            fixed (byte* into = packed)
            {
                var length = lame_encode_buffer(lame, from, from, samples.Length, into, packed.Length);
                // LAME holds back samples that don't fill a frame yet. The flush forces them out
                // directly behind the first bytes, so it is offered only the space that is left.
                length += lame_encode_flush(lame, into + length, packed.Length - length);
                return packed[..length];
            }
        }
        finally
        {
            lame_close(lame);
        }
    }

    /// <summary>Whether voices can be packed here.</summary>
    public static bool CanPack
    {
        get
        {
            try
            {
                // Creating an encoder is enough to make the runtime load the library; it is closed
                // at once because nothing else would free it.
                lame_close(lame_init());
                return true;
            }
            catch (DllNotFoundException)
            {
                // Callers may ask often, but the log gets the message once.
                if (!isTold)
                    Log.Info("Voices cannot be recorded: LAME is missing, package libmp3lame0");
                isTold = true;
                return false;
            }
        }
    }

    /// <summary>Throws when the file is no sound. It comes from other players, so any exception is possible.</summary>
    public static AudioClip Unpack(string path)
    {
        using var file = new MpegFile(new MemoryStream(File.ReadAllBytes(path)));
        var samples = new List<short>();
        var part = new float[4096];
        // Samples of all channels lie interleaved in one list, so the limit counts channels too:
        // 120 s of stereo at 44100 are 10584000. It is checked before each block, so the last one
        // may exceed it by up to 4095.
        var most = MostSeconds * file.SampleRate * file.Channels;
        for (int count; samples.Count < most && (count = file.ReadSamples(part, 0, part.Length)) > 0;)
        {
            // Decoded values can lie beyond 1. Unclamped, 1.2 would become 39320, too much for a
            // short, and wrap to a negative value.
            foreach (var sample in part.AsSpan(0, count))
                samples.Add((short)(Math.Clamp(sample, -1, 1) * short.MaxValue));
        }

        return samples.Count > 0 ? new AudioClip("voice", new Sound(file.SampleRate, file.Channels, [.. samples])) : throw new InvalidDataException("there is nothing to hear in it");
    }

    /// <summary>In seconds.</summary>
    public static float Length(string path)
    {
        using var file = new MpegFile(new MemoryStream(File.ReadAllBytes(path)));
        return (float)file.Duration.TotalSeconds;
    }

    /// <summary>
    /// The library name is the key under which SystemLibraries.Find looks up file names. It is
    /// resolved at the first call, so that is where DllNotFoundException arises.
    /// </summary>
    [LibraryImport(SystemLibraries.Lame)] private static partial nint lame_init();
    [LibraryImport(SystemLibraries.Lame)] private static partial int lame_set_num_channels(nint lame, int count);
    [LibraryImport(SystemLibraries.Lame)] private static partial int lame_set_in_samplerate(nint lame, int rate);
    [LibraryImport(SystemLibraries.Lame)] private static partial int lame_set_out_samplerate(nint lame, int rate);
    [LibraryImport(SystemLibraries.Lame)] private static partial int lame_set_mode(nint lame, int mode);
    [LibraryImport(SystemLibraries.Lame)] private static partial int lame_set_brate(nint lame, int kilobits);
    [LibraryImport(SystemLibraries.Lame)] private static partial int lame_set_bWriteVbrTag(nint lame, int on);
    [LibraryImport(SystemLibraries.Lame)] private static partial int lame_init_params(nint lame);
    [LibraryImport(SystemLibraries.Lame)] private static partial int lame_encode_buffer(nint lame, short* left, short* right, int count, byte* into, int size);
    [LibraryImport(SystemLibraries.Lame)] private static partial int lame_encode_flush(nint lame, byte* into, int size);
    [LibraryImport(SystemLibraries.Lame)] private static partial int lame_close(nint lame);
}
