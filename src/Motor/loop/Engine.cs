using System.Diagnostics;

namespace Motor;

/// <summary>Runs the world: one step is one frame, and only steps make time pass.</summary>
public static class Engine
{
    static readonly Stopwatch second = new();
    static Backend? backend;
    static bool isHidden, hasFocus;
    static int? restart;
    static int framesInSecond;
    static float framesPerSecond;

    /// <summary>The last frame's picture.</summary>
    public static DrawList Frame { get; private set; } = new();

    public static EngineStats Stats => new(SceneObject.Count, Texture.AllBytes, Frame.Items.Length, framesPerSecond);

    /// <summary>The game asked for its end, by Quit or Restart: the host stops stepping.</summary>
    public static bool IsQuitting { get; private set; }

    internal static bool IsRunning => backend != null;

    internal static Backend Backend => backend ?? throw new InvalidOperationException("The engine is not running.");

    internal static EngineOptions Options { get; private set; } = new();

    /// <summary>What the backend or a test fills for the next frame.</summary>
    internal static InputFrame Input { get; private set; } = new();

    /// <summary>
    /// May be called before Start, with the same options: the files of the first scene are read while the window opens, which
    /// can be as the player's preferences have it.
    /// </summary>
    public static void Prepare(EngineOptions options)
    {
        Options = options;
        Loading.Prepare(options);
    }

    public static void Start(Backend backend, EngineOptions options)
    {
        if (Engine.backend != null)
            throw new InvalidOperationException("The engine is running already: there is one per process.");

        Engine.backend = backend;
        Options = options;
        (isHidden, hasFocus) = (backend.Window.IsHidden, backend.Window.HasFocus);
        Layers.Use(options.Layers ?? ["Default"]);
        ComponentTypes.Use(options.Components ?? []);
        Loading.Start(options, headless: backend.Window is SilentDesktop);
        Font.Prepare();
        second.Restart();
        if (options.FirstScene != "")
            Scenes.Load(options.FirstScene, now: true);
    }

    /// <summary>Makes one frame, by default one of the target rate.</summary>
    public static void Step(float seconds = 0)
    {
        Clock.Step(seconds > 0 ? seconds : 1f / Clock.TargetRate);
        Loading.Step();
        Preferences.Step();
        Scenes.Step();

        FollowWindow();
        Backend.Input.Read(Input);
        Pointers.Step(Input);

        Rounds.Start();
        Rounds.Update(Clock.Delta);

        Calls.Step();
        Routines.Step();

        Poses.Step(Clock.Delta);
        Effects.Step(Clock.Delta);
        Voices.Step(Clock.RealDelta);

        Tweens.Step(Clock.Delta);

        Rounds.Start();
        Rounds.LateUpdate(Clock.Delta);

        Departures.Step();

        Canvases.Step();

        Frame = Painter.Make();
        Backend.Drawing.Draw(Frame);

        Routines.StepFrameEnd();
        Departures.Step();
        CountFrame();
    }

    /// <summary>Ends the world. Afterwards everything is as if the engine had never run.</summary>
    public static void Stop()
    {
        Rounds.Quit();
        Scenes.Reset();
        Loading.Reset();
        Departures.Step();

        Routines.Reset();
        Calls.Reset();
        Rounds.Reset();
        Poses.Reset();
        Effects.Reset();
        Voices.Reset();
        Recorder.Reset();
        Tweens.Reset();
        Pointers.Reset();
        Canvases.Reset();
        Painter.Reset();
        Layers.Use([]);
        ComponentTypes.Use([]);
        Clock.Reset();

        (backend, Options, Input, Frame) = (null, new EngineOptions(), new InputFrame(), new DrawList());
        (IsQuitting, framesInSecond, framesPerSecond) = (false, 0, 0);
    }

    /// <summary>The game asks its host to end it.</summary>
    public static void Quit() => IsQuitting = true;

    /// <summary>The game asks its host to end it and to start it anew after a while.</summary>
    public static void Restart(int milliseconds)
    {
        restart = milliseconds;
        IsQuitting = true;
    }

    /// <summary>Asked by the host after Stop: how many milliseconds later the game wants to start again; null when it doesn't.</summary>
    public static int? TakeRestart()
    {
        var asked = restart;
        restart = null;
        return asked;
    }

    static void FollowWindow()
    {
        var window = Backend.Window;
        if (isHidden != window.IsHidden)
            Rounds.Pause(isHidden = window.IsHidden);
        if (hasFocus == window.HasFocus)
            return;

        hasFocus = window.HasFocus;
        if (hasFocus)
            Preferences.Merge();
        Rounds.Focus(hasFocus);
    }

    // Counted on the wall clock: what the host steps is what it wishes for, not what the machine can do.
    static void CountFrame()
    {
        framesInSecond++;
        if (second.Elapsed.TotalSeconds < 1)
            return;

        framesPerSecond = (float)(framesInSecond / second.Elapsed.TotalSeconds);
        framesInSecond = 0;
        second.Restart();
    }
}
