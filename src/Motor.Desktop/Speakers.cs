using System.Collections.Concurrent;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Motor;

/// <summary>Plays sounds through the system's default device. Without one the game is silent, and nothing else changes.</summary>
internal sealed unsafe class Speakers : ISound, IDisposable
{
    // The system's sound thread finds them by number. It may not wait for anyone who waits for a stream: it holds one itself.
    static readonly ConcurrentDictionary<int, Voice> Voices = [];
    static int last;

    SDL_AudioDeviceID device;
    bool isOpen;

    public int Play(AudioClip clip, float volume, bool loop, float from)
    {
        if (!Open())
            return 0;

        Clean();
        var format = new SDL_AudioSpec { format = SDL_AudioFormat.SDL_AUDIO_S16LE, channels = clip.Channels, freq = clip.Rate };
        var stream = SDL_CreateAudioStream(&format, null);
        if (stream == null)
            return 0;

        var number = ++last;
        var voice = new Voice(clip, stream, loop, (int)(from * clip.Rate) * clip.Channels);
        Voices[number] = voice;
        SDL_SetAudioStreamGain(stream, volume);
        SDL_SetAudioStreamGetCallback(stream, &Feed, number);
        SDL_BindAudioStream(device, stream);
        return number;
    }

    public void Change(int voice, float volume, bool paused)
    {
        if (!Voices.TryGetValue(voice, out var found))
            return;

        SDL_SetAudioStreamGain(found.Stream, volume);
        if (found.IsPaused == paused)
            return;

        found.IsPaused = paused;
        if (paused)
            SDL_UnbindAudioStream(found.Stream);
        else
            SDL_BindAudioStream(device, found.Stream);
    }

    public void Stop(int voice)
    {
        if (!Voices.TryGetValue(voice, out var found))
            return;

        SDL_DestroyAudioStream(found.Stream);                        // waits for a feeding that is under way
        Voices.TryRemove(voice, out _);
    }

    public float Taken(int voice) => Voices.TryGetValue(voice, out var found) && !found.HasEnded ? found.Taken : -1;

    public void Dispose()
    {
        foreach (var voice in Voices.Keys)
            Stop(voice);
        if (isOpen && device != 0)
            SDL_CloseAudioDevice(device);
    }

    // At the first sound: asking the system for a device takes longer than anything else at the start.
    bool Open()
    {
        if (isOpen)
            return device != 0;

        isOpen = true;
        if (SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO))
            device = SDL_OpenAudioDevice(SDL_AUDIO_DEVICE_DEFAULT_PLAYBACK, null);
        if (device == 0)
            Log.Info($"No sound device, the game stays silent: {SDL_GetError()}");
        return device != 0;
    }

    void Clean()
    {
        foreach (var (number, voice) in Voices)
        {
            if (voice.HasEnded && SDL_GetAudioStreamAvailable(voice.Stream) <= 0)
                Stop(number);
        }
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static void Feed(nint number, SDL_AudioStream* stream, int wanted, int total)
    {
        if (wanted > 0)
            Voices.GetValueOrDefault((int)number)?.Feed(wanted / sizeof(short));
    }

    sealed class Voice(AudioClip clip, SDL_AudioStream* stream, bool loop, int position)
    {
        public SDL_AudioStream* Stream => stream;
        public bool IsPaused { get; set; }
        public bool HasEnded { get; private set; }

        /// <summary>In seconds.</summary>
        public float Taken => (float)position / clip.Channels / clip.Rate;

        public void Feed(int samples)
        {
            var all = clip.Samples;
            while (samples > 0 && all.Length > 0)
            {
                if (position >= all.Length)
                {
                    if (!loop)
                        break;
                    position = 0;
                }

                var part = all.Slice(position, Math.Min(samples, all.Length - position));
                fixed (short* data = part)
                    SDL_PutAudioStreamData(stream, (nint)data, part.Length * sizeof(short));
                position += part.Length;
                samples -= part.Length;
            }

            if (samples > 0 && !HasEnded)
            {
                HasEnded = true;
                SDL_FlushAudioStream(stream);
            }
        }
    }
}
