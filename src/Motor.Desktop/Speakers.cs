using System.Collections.Concurrent;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Motor;

/// <summary>
/// Plays sounds through the system's default device. Without one the game is silent, and nothing else changes; now and then a
/// later sound asks for it again.
/// </summary>
internal sealed unsafe class Speakers : ISound, IDisposable
{
    // 46 ms: with half of it, sound crackles while other programs keep all cores busy.
    const string SamplesAtOnce = "2048";

    const int FirstWait = 3000;     // milliseconds, then twice as long each time: who asks in vain holds up a frame

    // The system's sound thread finds them by number. It may not wait for anyone who waits for a stream: it holds one itself.
    static readonly ConcurrentDictionary<int, Voice> Voices = [];
    static int last;

    SDL_AudioDeviceID output;
    long nextTry;
    int wait = FirstWait;

    public int Device { get; private set; }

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
        Voices[number] = new Voice(clip, stream, loop, (int)(from * clip.Rate) * clip.Channels, volume);
        SDL_SetAudioStreamGetCallback(stream, &Feed, number);
        SDL_BindAudioStream(output, stream);
        return number;
    }

    public void Change(int voice, float volume, bool paused)
    {
        if (!Voices.TryGetValue(voice, out var found))
            return;

        found.Volume = volume;
        if (found.IsPaused == paused)
            return;

        found.IsPaused = paused;
        if (paused)
            SDL_UnbindAudioStream(found.Stream);
        else
            SDL_BindAudioStream(output, found.Stream);
    }

    /// <summary>What is heard goes out softly, but within a moment.</summary>
    public void Stop(int voice)
    {
        if (!Voices.TryGetValue(voice, out var found))
            return;

        if (found is { IsHeard: true, IsPaused: false })
            found.IsLeaving = true;
        else
            Remove(voice, found);
    }

    public float Taken(int voice) => Voices.TryGetValue(voice, out var found) && found is { HasEnded: false, IsLeaving: false } ? found.Taken : -1;

    public void Dispose()
    {
        foreach (var (number, voice) in Voices)
            Remove(number, voice);
        if (output == 0)
            return;

        SDL_CloseAudioDevice(output);
        SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);
        output = 0;
    }

    /// <summary>
    /// A device is gone. SDL goes on with another one by itself, but when the system's sound server has ended there is none, and
    /// only a new beginning finds the next server.
    /// </summary>
    public void LookAround()
    {
        int count;
        SDL_free(SDL_GetAudioPlaybackDevices(&count));
        if (output == 0 || count > 0)
            return;

        Log.Info("The sound device is gone");
        Dispose();
        nextTry = Environment.TickCount64 + wait;
    }

    // At the first sound: asking the system for a device takes longer than anything else at the start.
    bool Open()
    {
        var now = Environment.TickCount64;
        if (output != 0 || now < nextTry)
            return output != 0;

        SDL_SetHint(SDL_HINT_AUDIO_DEVICE_SAMPLE_FRAMES, SamplesAtOnce);
        if (SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO) && (output = SDL_OpenAudioDevice(SDL_AUDIO_DEVICE_DEFAULT_PLAYBACK, null)) == 0)
            SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);
        SDL_ResetHint(SDL_HINT_AUDIO_DEVICE_SAMPLE_FRAMES);         // a microphone answers sooner without it
        if (output != 0)
        {
            Device++;
            wait = FirstWait;
            return true;
        }

        if (wait == FirstWait)
            Log.Info($"No sound device, the game stays silent: {SDL_GetError()}");
        nextTry = now + wait;
        wait *= 2;
        return false;
    }

    void Clean()
    {
        foreach (var (number, voice) in Voices)
        {
            if (voice.HasEnded && SDL_GetAudioStreamAvailable(voice.Stream) <= 0)
                Remove(number, voice);
        }
    }

    static void Remove(int number, Voice voice)
    {
        SDL_DestroyAudioStream(voice.Stream);                        // waits for a feeding that is under way
        Voices.TryRemove(number, out _);
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static void Feed(nint number, SDL_AudioStream* stream, int wanted, int total)
    {
        if (wanted > 0)
            Voices.GetValueOrDefault((int)number)?.Feed(wanted / sizeof(short));
    }

    sealed class Voice(AudioClip clip, SDL_AudioStream* stream, bool loop, int position, float volume)
    {
        readonly Loudness loudness = new(clip.Rate, clip.Channels, volume);

        public SDL_AudioStream* Stream => stream;
        public float Volume { get; set; } = volume;
        public bool IsPaused { get; set; }
        public bool IsHeard { get; private set; }
        public bool IsLeaving { get; set; }
        public bool HasEnded { get; private set; }

        /// <summary>In seconds.</summary>
        public float Taken => (float)position / clip.Channels / clip.Rate;

        public void Feed(int samples)
        {
            IsHeard = true;
            var all = clip.Samples;
            while (samples > 0 && all.Length > 0 && !(IsLeaving && loudness.IsSilent))
            {
                if (position >= all.Length)
                {
                    if (!loop)
                        break;
                    position = 0;
                }

                var part = loudness.Apply(all.Slice(position, Math.Min(samples, all.Length - position)), IsLeaving ? 0 : Volume);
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
