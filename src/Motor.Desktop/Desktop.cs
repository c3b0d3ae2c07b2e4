using System.Diagnostics;

namespace Motor;

/// <summary>Runs the engine in a window of its own.</summary>
public static class Desktop
{
    const int SmoothRate = 50;          // frames a second that need no pictures between
    const int IdleRate = 10;            // so few that the game only waits
    const int QuietFrames = 120;        // without input, until the window counts as left alone

    /// <summary>For trials: there may be pictures between frames even without a graphics chip.</summary>
    internal static bool MixesAlways { get; set; }

    /// <summary>
    /// Opens the window and steps the engine at its target rate until the window closes. The result is the program's exit code.
    /// What is to happen at each start of the engine, before its first frame, may be given too.
    /// </summary>
    public static int Run(EngineOptions options, string title, int width, int height, Action? started = null)
    {
        try
        {
            Memory.Keep();
            Engine.Prepare(options);
            using var window = new Window(title, width, height, Window.WasFullScreen);
            using var drawing = new Drawing(window.Graphics, window);
            using var sound = new Speakers();
            using var microphone = new Microphone();
            var backend = new Backend(window, drawing, sound, new WindowInput(window, sound), microphone);
            int? pause = 0;
            while (pause != null && !window.IsClosed)
            {
                window.Wait(pause.Value / 1000.0);
                Engine.Start(backend, options);
                started?.Invoke();
                Play(window, drawing);
                Engine.Stop();
                pause = Engine.TakeRestart();
            }

            return 0;
        }
        catch (DesktopException e)
        {
            Console.Error.WriteLine(e.Message);
            return 1;
        }
    }

    static void Play(Window window, Drawing drawing)
    {
        var clock = Stopwatch.StartNew();
        var pace = new Pace();
        do
        {
            var length = 1.0 / Clock.TargetRate;
            var isNew = pace.Next(clock.Elapsed.TotalSeconds, length, TimeOfPicture(window, drawing));
            window.FollowScreen(pace.IsSmooth);
            window.Wait(pace.Due - clock.Elapsed.TotalSeconds);

            var start = clock.Elapsed.TotalSeconds;
            if (isNew)
            {
                drawing.IsLeftAlone = Clock.Frame - window.LastEvent > QuietFrames;
                Engine.Step((float)length);
            }

            var stepped = clock.Elapsed.TotalSeconds;
            if (drawing.HasPicture)
                drawing.Paint((float)pace.Share, pace.IsSmooth ? window.MoveOfMouse() : default);
            var painted = clock.Elapsed.TotalSeconds;
            if (drawing.HasPicture && !window.IsHidden)
                window.Show();

            // While the screen sets the pace, to show is to wait.
            pace.Note(stepped - start, (pace.IsSmooth ? painted : clock.Elapsed.TotalSeconds) - stepped);
        }
        while (!window.IsClosed && !Engine.IsQuitting);
    }

    // What the screen takes for one, in seconds; 0 when there are to be none between two frames.
    static double TimeOfPicture(Window window, Drawing drawing) =>
        drawing.WantsPast && !window.IsHidden && Clock.TargetRate is > IdleRate and < SmoothRate ? 1 / window.ScreenRate : 0;
}
