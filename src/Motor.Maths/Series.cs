/*
 * Does the arithmetic behind the angles in Vec, the powers and logarithms in Numbers and the
 * directions in Rng. SinCos, Arc, Log and Exp each shrink their argument to a small range, sum a
 * short row of fixed length there and then undo the shrinking. Power goes through Log and Exp, and
 * settles the special cases first because Log only holds above 0.
 */
namespace Motor.Maths;

/// <summary>
/// Sines, arcs and powers from plain arithmetic. The processor's and the system's own differ in the last digits
/// from machine to machine, and battles must not.
/// </summary>
internal static class Series
{
    const double Degree = Math.PI / 180;
    const double Ln2 = 0.69314718055994530942;

    public static (double Sin, double Cos) SinCos(double degrees)
    {
        if (!double.IsFinite(degrees))
            return (double.NaN, double.NaN);

        // The nearest count of quarter turns: 120 degrees are 1 quarter and 30 degrees, so case 1
        // below gives (cos 30, -sin 30), about (0.866, -0.5).
        var quarter = Math.Round(degrees / 90);
        var x = (degrees - quarter * 90) * Degree;          // -45 to 45 degrees, where both rows are short
        var q = x * x;
        var sin = x * (1 - q / 6 * (1 - q / 20 * (1 - q / 42 * (1 - q / 72 * (1 - q / 110 * (1 - q / 156))))));
        var cos = 1 - q / 2 * (1 - q / 12 * (1 - q / 30 * (1 - q / 56 * (1 - q / 90 * (1 - q / 132 * (1 - q / 182))))));
        return ((long)quarter & 3) switch
        {
            0 => (sin, cos),
            1 => (cos, -sin),
            2 => (-sin, -cos),
            _ => (-cos, sin),
        };
    }

    /// <summary>The angle of a point, in degrees from -180 to 180.</summary>
    public static double Angle(double y, double x)
    {
        if (x == 0 && y == 0)
            return 0;

        // Keeps the slope at most 1, as Arc needs it: y 2 and x 1 give 90 degrees minus the arc of
        // 0.5.
        var steep = Math.Abs(y) > Math.Abs(x);
        var angle = steep ? Math.PI / 2 - Arc(Math.Abs(x / y)) : Arc(Math.Abs(y / x));
        if (x < 0)
            angle = Math.PI - angle;
        return (y < 0 ? -angle : angle) / Degree;
    }

    // The arc of a slope between 0 and 1, halved twice so that the row ends soon.
    static double Arc(double slope)
    {
        // This is the slope of half the angle. After two halvings it is at most about 0.2, and the
        // 4 in the result undoes them.
        slope /= 1 + Math.Sqrt(1 + slope * slope);
        slope /= 1 + Math.Sqrt(1 + slope * slope);
        var q = slope * slope;
        var sum = 0.0;
        for (var i = 21; i > 0; i -= 2)
            sum = 1.0 / i - q * sum;
        return 4 * slope * sum;
    }

    public static double Power(double value, double power)
    {
        if (power == 0 || value == 1)
            return 1;
        if (double.IsNaN(value) || double.IsNaN(power))
            return double.NaN;
        if (value < 0)
            return OfNegative(value, power);
        // 0 to a positive power and infinity to a negative one give 0, the other two cases
        // infinity.
        if (value == 0 || double.IsInfinity(value))
            return power > 0 == (value == 0) ? 0 : double.PositiveInfinity;

        return Exp(power * Log(value));
    }

    static double OfNegative(double value, double power)
    {
        if (power != Math.Floor(power))
            return double.NaN;

        var size = Power(-value, power);
        return power % 2 == 0 ? size : -size;
    }

    /// <summary>Of a value above 0.</summary>
    public static double Log(double value)
    {
        var bits = BitConverter.DoubleToInt64Bits(value);
        // 12 is 1.5 * 2^3 and becomes 0.75 * 2^4 below: a share near 1 keeps s small and the row
        // short.
        var exponent = (int)(bits >> 52) - 1023;
        var share = BitConverter.Int64BitsToDouble((bits & 0xFFFFFFFFFFFFF) | (1023L << 52));
        if (share > 1.4142135623730951)
        {
            share /= 2;
            exponent++;
        }

        var s = (share - 1) / (share + 1);
        var q = s * s;
        var sum = 0.0;
        for (var i = 19; i > 0; i -= 2)
            sum = 1.0 / i + q * sum;
        return exponent * Ln2 + 2 * s * sum;
    }

    static double Exp(double x)
    {
        if (x > 709)
            return double.PositiveInfinity;
        if (x < -708)
            return 0;

        // Splits x into a whole power of two and a small rest. The limits above keep whole + 1023
        // within 2 to 2046, where the exponent bits mean a normal number.
        var whole = Math.Round(x / Ln2);
        var r = x - whole * Ln2;
        var sum = 1.0;
        for (var i = 13; i > 0; i--)
            sum = 1 + r / i * sum;
        return sum * BitConverter.Int64BitsToDouble(((long)whole + 1023) << 52);
    }
}
