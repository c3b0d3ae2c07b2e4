/*
 * Records 16-bit mono samples at the recorder's rate through an SDL audio stream, which collects
 * them until Read fetches them. Open starts the device, and Close gives back both the stream and
 * the audio subsystem.
 */
using SDL;
using static SDL.SDL3;

namespace Motor;

/// <summary>The system's default microphone.</summary>
internal sealed unsafe class Microphone : IMicrophone, IDisposable
{
    SDL_AudioStream* stream;
    /// <summary>
    /// Set once the subsystem is started, even if no stream came of it, so that Close also undoes
    /// an Open that failed halfway.
    /// </summary>
    bool isOpen;

    public bool Open()
    {
        if (!SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO))
            return false;

        var format = new SDL_AudioSpec { format = SDL_AudioFormat.SDL_AUDIO_S16LE, channels = 1, freq = Recorder.Rate };
        stream = SDL_OpenAudioDeviceStream(SDL_AUDIO_DEVICE_DEFAULT_RECORDING, &format, null, 0);
        isOpen = true;
        // SDL opens the device paused, so it must be resumed before samples arrive.
        if (stream != null && SDL_ResumeAudioStreamDevice(stream))
            return true;

        Log.Info($"No microphone: {SDL_GetError()}");
        Close();
        return false;
    }

    public int Read(Span<short> samples)
    {
        // SDL counts in bytes and reports failure as a negative number, which becomes 0 samples
        // here.
        fixed (short* into = samples)
            return Math.Max(0, SDL_GetAudioStreamData(stream, (nint)into, samples.Length * sizeof(short)) / sizeof(short));
    }

    public void Close()
    {
        if (!isOpen)
            return;

        SDL_DestroyAudioStream(stream);
        SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);
        stream = null;
        isOpen = false;
    }

    public void Dispose() => Close();
}
