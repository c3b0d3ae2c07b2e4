#:project ../../../../src/Brenk
#:project ../../../../src/Motor.Desktop
#:property AssemblyName=Bench
#:property PublishAot=false

// Films a shot of shots.lua frame by frame: however long the machine takes for one, the film runs smoothly.
// It writes <folder>/<shot>.mkv, and <shot>.pcm with what is heard. film.sh calls it.

using System.Diagnostics;
using System.Runtime.InteropServices;
using Brenk;
using Motor;

const int Rate = 30, Width = 1136, Height = 640;

var (folder, shot) = (args[0], args[1]);
var options = Setup.Options(content: Path.GetFullPath("build/content"));
Engine.Prepare(options);
using var window = new Window("film", Width, Height);
using var drawing = new Drawing(window.Graphics, window);
var (nobody, sound) = (new SilentDesktop(Width, Height), new Mixer());
Clock.Pretend(new DateTime(2026, 1, 5, 12, 0, 0, DateTimeKind.Utc));        // the dice of the scripts begin with it
Engine.Start(new Backend(window, drawing, sound, nobody, nobody), options);
Setup.CheckFirstScene();
while (!LuaPanel.TryFindPanel("Main"))
    Engine.Step();

var read = BrenkLua.handler;
BrenkLua.handler = file => file == "Shots" ? File.ReadAllBytes("content/Art/recipes/film/shots.lua") : read(file);
LuaMgr.Instance.RequireFile("Shots");
Ask<object>("Begin", shot);
while (!Ask<bool>("IsReady"))
{
    Engine.Step(1f / Rate);
    sound.Mix(Mixer.Rate / Rate);
}

if (Ask<bool>("TakeCamera"))
    Scenes.Find("BattlePVEPanel")!.Add(new CanvasGroup { Alpha = 0 });

using (var heard = File.Create($"{folder}/{shot}.pcm"))
using (var film = Process.Start(new ProcessStartInfo("ffmpeg",
    $"-v error -y -f rawvideo -pixel_format rgba -video_size {Width}x{Height} -framerate {Rate} -i - -vf vflip -c:v ffv1 {folder}/{shot}.mkv") { RedirectStandardInput = true })!)
{
    var frames = Ask<int>("Frames");
    for (var i = 0; i < frames; i++)
    {
        Engine.Step(1f / Rate);
        film.StandardInput.BaseStream.Write(Screen.Read(new Motor.Maths.Rect(0, 0, Width, Height)).Pixels);
        heard.Write(MemoryMarshal.AsBytes(sound.Mix(Mixer.Rate / Rate)));
    }

    film.StandardInput.Close();
    film.WaitForExit();
}

Engine.Stop();

static T Ask<T>(string function, params object[] what) => LuaMgr.Instance.GetFunction("Film." + function)!.Call<T>(what)!;

/// <summary>Mixes in each frame what is heard in it. The music is left out: it is laid under the finished film.</summary>
sealed class Mixer : ISound
{
    public const int Rate = 44100;
    const float Step = 1 / (0.04f * Rate);          // to another volume, as the game's speakers do

    readonly Dictionary<int, Voice> voices = [];
    int last;

    public int Device => 0;

    public int Play(AudioClip clip, float volume, bool loop, float from)
    {
        voices[++last] = new Voice(clip, loop) { Position = from * clip.Rate, Volume = volume, Wanted = volume };
        return last;
    }

    public void Change(int voice, float volume, bool paused)
    {
        if (voices.TryGetValue(voice, out var found))
            (found.Wanted, found.IsPaused) = (volume, paused);
    }

    public void Stop(int voice) => Change(voice, 0, false);

    public float Taken(int voice) => voices.TryGetValue(voice, out var found) ? (float)(found.Position / found.Clip.Rate) : -1;

    public short[] Mix(int count)
    {
        var sum = new float[count * 2];
        foreach (var (number, voice) in voices)
        {
            if (!voice.IsPaused && !voice.AddTo(sum))
                voices.Remove(number);
        }

        return [.. sum.Select(sample => (short)Math.Clamp(sample, short.MinValue, short.MaxValue))];
    }

    sealed class Voice(AudioClip clip, bool isMusic)
    {
        public AudioClip Clip => clip;
        public double Position;
        public float Volume, Wanted;
        public bool IsPaused;

        /// <summary>False when it has ended.</summary>
        public bool AddTo(float[] sum)
        {
            if (isMusic)
                return Wanted > 0;

            var samples = clip.Samples;
            for (var i = 0; i < sum.Length; i += 2, Position += (double)clip.Rate / Rate)
            {
                var at = (int)Position * clip.Channels;
                if (at + clip.Channels > samples.Length)
                    return false;

                Volume += Math.Clamp(Wanted - Volume, -Step, Step);
                sum[i] += samples[at] * Volume;
                sum[i + 1] += samples[at + clip.Channels - 1] * Volume;
            }

            return Volume > 0 || Wanted > 0;
        }
    }
}
