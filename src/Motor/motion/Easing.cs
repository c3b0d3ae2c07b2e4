namespace Motor;

/// <summary>How a tween divides its way over its time.</summary>
public enum Easing
{
    Linear,
    In,
    Out,
    InOut,
    BounceOut,
}
