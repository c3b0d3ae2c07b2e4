namespace Motor;

public enum Easing
{
    Linear,
    In,
    Out,
    InOut,
    BounceOut
}
