namespace Motor;

/// <summary>The time as the engine's frames make it pass.</summary>
public static class Clock
{
    public const float FixedStep = 0.02f;

    const float Fastest = 100;      // beyond it one frame would have to make up for minutes

    static double game, real, fixedRest;
    static DateTime? pretendedStart;

    public static int Frame { get; private set; }

    /// <summary>Game seconds of this frame.</summary>
    public static float Delta { get; private set; }

    /// <summary>Game seconds since the start.</summary>
    public static float Game => (float)game;

    /// <summary>Seconds of this frame, whatever the scale.</summary>
    public static float RealDelta { get; private set; }

    /// <summary>Seconds since the start, whatever the scale.</summary>
    public static float Real => (float)real;

    /// <summary>How fast the game's time passes.</summary>
    public static float Scale { get; set => field = value > 0 ? Math.Min(value, Fastest) : 0; } = 1;

    /// <summary>Frames in a second, at least one.</summary>
    public static int TargetRate { get; set => field = Math.Max(1, value); } = 60;

    /// <summary>How many fixed steps this frame stands for.</summary>
    public static int FixedSteps { get; private set; }

    public static DateTime Local => pretendedStart?.AddSeconds(real) ?? DateTime.Now;
    public static DateTime Utc => pretendedStart?.AddSeconds(real) ?? DateTime.UtcNow;

    /// <summary>Game seconds since the start, fine enough for those who add them up over hours.</summary>
    internal static double Now => game;

    internal static void Step(float seconds)
    {
        Frame++;
        RealDelta = seconds;
        Delta = seconds * Scale;
        real += RealDelta;
        game += Delta;

        fixedRest += Delta;
        FixedSteps = (int)(fixedRest / FixedStep);
        fixedRest -= FixedSteps * (double)FixedStep;
    }

    /// <summary>Dates follow the frames from here on, in place of the system's clock.</summary>
    internal static void Pretend(DateTime start) => pretendedStart = start;

    internal static void Reset()
    {
        (game, real, fixedRest, pretendedStart) = (0, 0, 0, null);
        (Frame, FixedSteps, Delta, RealDelta) = (0, 0, 0, 0);
        (Scale, TargetRate) = (1, 60);
    }
}
