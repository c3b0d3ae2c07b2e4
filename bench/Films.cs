/*
 * Plays a film in a window and reports how smoothly it ran. Run starts the desktop loop with a
 * Watcher, whose Start builds camera, screen and player and whose routine opens the film a second
 * later. Update drives the player by hand and collects its costs, and Hear prints the results and
 * quits once the film has finished or failed. Without a display just the title is printed.
 */
using System.Diagnostics;

namespace Bench;

/// <summary>A film in the game's own window. With SDL_AUDIO_DRIVER=disk its sound can be measured where there is no device.</summary>
static class Films
{
    public static void Run()
    {
        Row.Title("A film of 640 x 360 at 30 pictures a second, in the window");
        if (Starts.HasDisplay())
            Desktop.Run(new EngineOptions { Content = Content.Built }, "bench", 1136, 640, () => new SceneObject("bench").Add<Watcher>());
    }

    sealed class Watcher : Behaviour
    {
        readonly List<double> costs = [];
        readonly Stopwatch clock = new();
        VideoPlayer player = null!;
        RawImage screen = null!;
        /// <summary>
        /// A version of -1 makes the first picture count as a new one.
        /// </summary>
        int pictures, version = -1;
        float apart;

        protected override void Start()
        {
            new SceneObject("camera").Add(new Camera { IsMain = true, Orthographic = true, HalfHeight = 320 });
            var canvas = new SceneObject("canvas").Add(new Canvas { Mode = CanvasMode.Camera }).Owner;
            screen = new SceneObject("screen", canvas).Add<RawImage>();
            player = new SceneObject("film").Add(new VideoPlayer { Enabled = false, Happened = Hear });     // called below, to be measured
            StartRoutine(Open());
        }

        // Not among the window's own first frames, which are slow.
        IEnumerator<Wait?> Open()
        {
            yield return Wait.Seconds(1);
            clock.Start();
            player.Open($"{Content.Built}/StreamingAssets/ResourcesExternal/Video/night.webm");
        }

        protected override void Update(float seconds)
        {
            var before = Stopwatch.GetTimestamp();
            player.CallUpdate(seconds);
            costs.Add(Stopwatch.GetElapsedTime(before).TotalSeconds);
            if (player.Picture is not { } picture)
                return;

            screen.Texture = picture;
            // The window may show a picture in several frames, so changes of version are counted:
            // 4, 4, 5, 5 are two pictures. The 240 wanted are eight seconds at 30.
            pictures += picture.Version != version ? 1 : 0;
            version = picture.Version;
            // Takes the size without the sign, so sound that lags counts like sound that leads.
            apart = Math.Max(apart, Math.Abs(player.SoundAhead));
        }

        void Hear(VideoEvent what, int error)
        {
            if (what == VideoEvent.FirstFrameReady)
                Row.Print("until its first picture", Row.Time(clock.Elapsed.TotalSeconds), "under 0.2 s");
            // An error ends the run too; otherwise the window would stay open with nothing left to
            // wait for.
            if (what is not (VideoEvent.Finished or VideoEvent.Error))
                return;

            costs.Sort();
            Row.Print("pictures shown", $"{pictures}", "240");
            Row.Print("a frame of the game's own thread, on average", Row.Time(costs.Average()), "under 0.5 ms");
            // The list is sorted by now: of 600 costs this is number 594 from zero, with five
            // slower ones above it.
            Row.Print("the same, the slowest of a hundred", Row.Time(costs[costs.Count * 99 / 100]));
            Row.Print("sound and picture apart, at most", Row.Time(apart), "under 0.1 s");
            Engine.Quit();
        }
    }
}
