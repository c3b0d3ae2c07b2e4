namespace Motor;

/// <summary>A whole engine without a window, for tests: they move its clock, give its input and read its picture.</summary>
public class Headless : IDisposable
{
    static readonly DateTime Start = new(2026, 1, 5, 12, 0, 0, DateTimeKind.Utc);

    readonly SilentDesktop desktop;
    readonly List<LogEntry> log = [];

    public Headless(EngineOptions? options = null, int width = 1136, int height = 640)
    {
        desktop = new SilentDesktop(width, height);
        Motor.Log.Written += Remember;
        Clock.Pretend(Start);
        Engine.Start(new Backend(desktop, desktop, desktop, desktop, desktop), (options ?? new EngineOptions()) with { FixedFonts = true });
    }

    /// <summary>As if its window were minimised.</summary>
    public bool IsHidden
    {
        get => desktop.IsHidden;
        set => desktop.IsHidden = value;
    }

    public bool HasFocus
    {
        get => desktop.HasFocus;
        set => desktop.HasFocus = value;
    }

    /// <summary>What its microphone hears, all at once; null when it has none.</summary>
    public short[]? Voice
    {
        get => desktop.Voice;
        set => desktop.Voice = value;
    }

    /// <summary>What happens in the next frame.</summary>
    public InputFrame Input => Engine.Input;

    public DrawList Frame => Engine.Frame;

    public IReadOnlyList<LogEntry> Log
    {
        get
        {
            lock (log)
                return [.. log];
        }
    }

    public void Step(int frames = 1)
    {
        for (var i = 0; i < frames; i++)
            Engine.Step();
    }

    /// <summary>Steps until something is true. When it doesn't come true in time, the exception tells the last errors.</summary>
    public void RunUntil(Func<bool> condition, int frames = 600)
    {
        for (var i = 0; !condition(); i++)
        {
            if (i == frames)
                throw new TimeoutException($"Not true after {frames} frames. Last errors: {LastErrors()}");

            Step();
        }
    }

    public void Click(string name) => Click(Scenes.Find(name) ??
        throw new ArgumentException($"Nothing active is called '{name}'."));

    /// <summary>Presses and releases the primary button on the middle of an object, one frame each.</summary>
    public void Click(SceneObject target)
    {
        var point = Aim.At(target);
        MustBeOnTop(target, point);
        Input.Pointer(0, point);
        Input.Button(0, 0, true);
        Step();
        Input.Button(0, 0, false);
        Step();
    }

    /// <summary>Presses at one point, moves to the other in so many frames, and releases there.</summary>
    public void Drag(Vector2 from, Vector2 to, int frames = 5)
    {
        Input.Pointer(0, from);
        Input.Button(0, 0, true);
        Step();
        for (var i = 1; i <= frames; i++)
        {
            Input.Pointer(0, Vec.Lerp(from, to, (float)i / frames));
            Step();
        }

        Input.Button(0, 0, false);
        Step();
    }

    public virtual void Dispose()
    {
        Engine.Stop();
        Motor.Log.Written -= Remember;
        GC.SuppressFinalize(this);
    }

    static void MustBeOnTop(SceneObject target, Vector2 point)
    {
        var hits = new List<UIHit>();
        EventSystem.Current?.HitAll(point, hits);
        if (hits.Count == 0)
        {
            if (target.Rect != null)
                throw new InvalidOperationException($"'{target.FullPath}' takes no input at {point}.");
            return;
        }

        for (var o = hits[0].Object; o != null; o = o.Parent)
            if (o == target)
                return;
        throw new InvalidOperationException($"'{hits[0].Object?.FullPath}' lies above '{target.FullPath}'.");
    }

    // Other threads log, too.
    void Remember(LogEntry entry)
    {
        lock (log)
            log.Add(entry);
    }

    string LastErrors()
    {
        var errors = Log.Where(e => e.Level == LogLevel.Error).TakeLast(5).Select(e => $"\n{e.Text}\n{e.Cause}");
        return string.Concat(errors) is { Length: > 0 } text ? text : "none";
    }
}
