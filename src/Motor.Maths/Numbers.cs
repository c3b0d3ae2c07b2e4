namespace Motor.Maths;

/// <summary>Everyday arithmetic that gives the same bits on every machine.</summary>
public static class Numbers
{
    /// <summary>The nearest whole number, halves to the even one. Throws when it is none or beyond an int.</summary>
    public static int Round(float value) => checked((int)MathF.Round(value));

    public static float Lerp(float from, float to, float t) => from + (to - from) * Clamp01(t);

    /// <summary>Where a value lies between two ends, 0 to 1.</summary>
    public static float Unlerp(float from, float to, float value) => from == to ? 0 : Clamp01((value - from) / (to - from));

    public static float Clamp01(float value) => value < 0 ? 0 : value > 1 ? 1 : value;

    public static bool Near(float a, float b) => MathF.Abs(a - b) <= 1e-5f * MathF.Max(MathF.Abs(a), MathF.Abs(b));

    public static float MoveTowards(float from, float to, float step)
    {
        if (MathF.Abs(to - from) <= step)
            return to;

        return to > from ? from + step : from - step;
    }

    /// <summary>Follows a goal like a well damped spring; time is roughly how long it takes to arrive.</summary>
    public static float SmoothDamp(float from, float to, ref float speed, float time, float seconds)
    {
        if (seconds <= 0)
            return from;

        var stiffness = 2 / MathF.Max(0.0001f, time);
        var x = stiffness * seconds;
        var decay = 1 / (1 + x + 0.48f * x * x + 0.235f * x * x * x);
        var way = from - to;
        var push = (speed + stiffness * way) * seconds;
        speed = (speed - stiffness * push) * decay;
        var result = to + (way + push) * decay;

        // Never past the goal: a list that settles must not swing back.
        if (to - from > 0 == result > to)
        {
            result = to;
            speed = 0;
        }

        return result;
    }

    public static float Pow(float value, float power) => (float)Series.Power(value, power);

    /// <summary>The power to which the root has to be raised to become the value. Both are above 0.</summary>
    public static float Log(float value, float root) => (float)(Series.Log(value) / Series.Log(root));
}
