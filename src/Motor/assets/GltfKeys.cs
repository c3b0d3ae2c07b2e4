/*
 * Rewrites key frames so that straight lines between them give the model's movement. Straight
 * picks the way by the interpolation's name: steps get an extra key just before each jump, cubic
 * curves are sampled, and other names pass through unchanged. Values lie flat, width numbers to a
 * key.
 */
namespace Motor;

/// <summary>Our clips go straight from key to key; a model's jumps and curves are turned into such keys.</summary>
internal static class GltfKeys
{
    const int StepsOfCurve = 8;
    const float Jump = 0.0001f;

    public static (float[] Times, float[] Values) Straight(string way, float[] times, float[] values, int width) => way switch
    {
        "STEP" => Jumps(times, values, width),
        "CUBICSPLINE" => Curves(times, values, width),
        _ => (times, values)
    };

    static (float[], float[]) Jumps(float[] times, float[] values, int width)
    {
        var (newTimes, newValues) = (new List<float>(), new List<float>());
        for (var key = 0; key < times.Length; key++)
        {
            if (key > 0)
            {
                // Holds the old value until just before the jump. Times 0, 1 with values 5, 7
                // become times 0, 0.9999, 1 with values 5, 5, 7.
                newTimes.Add(times[key] - Jump);
                newValues.AddRange(values.AsSpan((key - 1) * width, width));
            }

            newTimes.Add(times[key]);
            newValues.AddRange(values.AsSpan(key * width, width));
        }

        return ([.. newTimes], [.. newValues]);
    }

    // Each key has its slope before it, its value and its slope after it.
    static (float[], float[]) Curves(float[] times, float[] values, int width)
    {
        var (newTimes, newValues) = (new List<float>(), new List<float>());
        for (var key = 0; key < times.Length; key++)
        {
            var isLast = key == times.Length - 1;
            // The last key has no stretch after it and gives one key, so three keys become 8 + 8 +
            // 1 = 17.
            for (var step = 0; step < (isLast ? 1 : StepsOfCurve); step++)
            {
                var share = (float)step / StepsOfCurve;
                var seconds = isLast ? 0 : times[key + 1] - times[key];
                newTimes.Add(times[key] + share * seconds);
                for (var i = 0; i < width; i++)
                {
                    // Skips the slope before the key: with width 3, key 1 has its value at 12, its
                    // slope after at 15, the next slope before at 18 and the next value at 21.
                    // Slopes are per second, so they are multiplied by the stretch's seconds to
                    // fit a curve from 0 to 1.
                    var from = (3 * key + 1) * width + i;
                    newValues.Add(isLast ? values[from] : Between(values[from], values[from + width] * seconds, values[from + 2 * width] * seconds, values[from + 3 * width], share));
                }
            }
        }

        return ([.. newTimes], [.. newValues]);
    }

    static float Between(float from, float slopeFrom, float slopeTo, float to, float t) =>
        new Curve(new CurveKey(0, from, 0, slopeFrom), new CurveKey(1, to, slopeTo, 0)).At(t);
}
