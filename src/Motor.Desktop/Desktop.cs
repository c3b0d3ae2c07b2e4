using System.Diagnostics;

namespace Motor;

/// <summary>Runs the engine in a window of its own.</summary>
public static class Desktop
{
    const double MostLate = 0.1;
    const int QuietFrames = 120;        // without input, until the window counts as left alone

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
            var backend = new Backend(window, drawing, sound, new WindowInput(window), microphone);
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
        var due = 0.0;
        do
        {
            var length = 1.0 / Math.Max(1, Clock.TargetRate);
            drawing.IsLeftAlone = Clock.Frame - window.LastEvent > QuietFrames;
            Engine.Step((float)length);
            if (!window.IsHidden && drawing.HasPicture)
                window.Show();

            // A late frame is made up for by starting the next at once, but not without end.
            due = Math.Max(due + length, clock.Elapsed.TotalSeconds - MostLate);
            window.Wait(due - clock.Elapsed.TotalSeconds);
        }
        while (!window.IsClosed && !Engine.IsQuitting);
    }
}
