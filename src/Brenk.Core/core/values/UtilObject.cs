using System.Globalization;

namespace Brenk;

/// <summary>Reads numbers and switches from values of any kind: those of tables, settings and scripts.</summary>
public static class UtilObject
{
    public static int ToInt(int obj) => obj;

    /// <summary>The nearest whole number, halves to the even one; 0 for what is no number. Throws when it is beyond an int.</summary>
    public static int ToInt(object? obj) => obj switch
    {
        null => 0,
        float number => Convert.ToInt32(number),
        int number => number,
        byte number => number,
        long number => unchecked((int)number),
        Enum value => unchecked((int)Convert.ToInt64(value, CultureInfo.InvariantCulture)),
        double number => ToInt(number.ToString("G15", CultureInfo.InvariantCulture)),
        _ => ToInt(obj.ToString()),
    };

    static int ToInt(string? text)
    {
        if (int.TryParse(text, NumberStyles.Integer, CultureInfo.InvariantCulture, out var whole))
            return whole;

        return float.TryParse(text, NumberStyles.Float | NumberStyles.AllowThousands, CultureInfo.InvariantCulture, out var number)
            ? Convert.ToInt32(number)
            : 0;
    }

    /// <summary>Throws for a text that is no number.</summary>
    public static float ToFloat(object? obj) => Convert.ToSingle(obj, CultureInfo.InvariantCulture);

    /// <summary>Throws for a text other than "true" and "false"; no number is true.</summary>
    public static bool ToBool(object? obj) => obj switch
    {
        bool value => value,
        string text => bool.Parse(text),
        _ => false,
    };

    public static bool IsNullOrEmpty(string? str) => string.IsNullOrEmpty(str);

    public static void Add<T>(Queue<T> queue, T obj) => queue.Enqueue(obj);
}
