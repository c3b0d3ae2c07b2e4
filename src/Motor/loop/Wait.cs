namespace Motor;

/// <summary>Something a routine can wait for.</summary>
public abstract class Wait
{
    /// <summary>Frames are added up from rounded lengths. Without this many seconds of margin some waits would last a frame longer than others.</summary>
    internal const double Margin = 0.0001;

    /// <summary>Asked once per frame.</summary>
    public abstract bool IsOver { get; }

    /// <summary>Lets the rest of the routine run when this frame's picture is drawn.</summary>
    public static Wait EndOfFrame { get; } = new FrameEnd();

    /// <summary>Game seconds, from now on.</summary>
    public static Wait Seconds(float seconds) => new Time(Clock.Now + seconds);

    public static Wait Until(Func<bool> condition) => new Condition(condition);

    sealed class FrameEnd : Wait
    {
        public override bool IsOver => true;
    }

    sealed class Time(double end) : Wait
    {
        public override bool IsOver => Clock.Now + Margin >= end;
    }

    sealed class Condition(Func<bool> condition) : Wait
    {
        public override bool IsOver => condition();
    }
}
