namespace Motor;

/// <summary>From the share of time to the share of way.</summary>
internal static class Easings
{
    public static float Ease(Easing easing, float t) => easing switch
    {
        Easing.In => t * t,
        Easing.Out => t * (2 - t),
        Easing.InOut => t < 0.5f ? 2 * t * t : 1 - 2 * (1 - t) * (1 - t),
        Easing.BounceOut => Bounce(t),
        _ => t,
    };

    // A ball dropped onto its goal: three bounces, each a quarter of the height of the one before.
    static float Bounce(float t)
    {
        const float Drop = 7.5625f, Unit = 2.75f;
        return t switch
        {
            < 1 / Unit => Drop * t * t,
            < 2 / Unit => Hop(t - 1.5f / Unit, 0.75f),
            < 2.5f / Unit => Hop(t - 2.25f / Unit, 0.9375f),
            _ => Hop(t - 2.625f / Unit, 0.984375f),
        };

        static float Hop(float fromMiddle, float height) => Drop * fromMiddle * fromMiddle + height;
    }
}
