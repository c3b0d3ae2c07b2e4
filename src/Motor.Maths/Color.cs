using System.Globalization;
using System.Numerics;
using System.Text.RegularExpressions;

namespace Motor.Maths;

/// <summary>A colour as it is shown; nothing converts it on the way to the screen.</summary>
public readonly partial record struct Color(float R, float G, float B, float A = 1)
{
    public static Color White => new(1, 1, 1);
    public static Color Black => new(0, 0, 0);
    public static Color Clear => new(0, 0, 0, 0);

    public static Color Lerp(Color from, Color to, float t)
    {
        t = Numbers.Clamp01(t);
        return new Color(from.R + (to.R - from.R) * t, from.G + (to.G - from.G) * t, from.B + (to.B - from.B) * t, from.A + (to.A - from.A) * t);
    }

    public static Color FromBytes(byte r, byte g, byte b, byte a = 255) => new(r / 255f, g / 255f, b / 255f, a / 255f);

    /// <summary>Reads "#rrggbb" and "#rrggbbaa".</summary>
    public static Color Parse(string hex)
    {
        if (hex.Length is not (7 or 9) || hex[0] != '#' || !uint.TryParse(hex.AsSpan(1), NumberStyles.AllowHexSpecifier, CultureInfo.InvariantCulture, out var bits))
            throw new FormatException($"\"{hex}\" is no colour: #rrggbb or #rrggbbaa");

        if (hex.Length == 7)
            bits = bits << 8 | 255;
        return FromBytes((byte)(bits >> 24), (byte)(bits >> 16), (byte)(bits >> 8), (byte)bits);
    }

    /// <summary>A text without the marks by which labels colour a part of it, for whoever shows none.</summary>
    public static string WithoutMarks(string text) => Mark().Replace(text, "");

    [GeneratedRegex("</?color(=[^<>]*)?>")]
    private static partial Regex Mark();

    public Color WithAlpha(float alpha) => this with { A = alpha };

    public Vector4 ToVector() => new(R, G, B, A);

    public Color32 ToBytes() => new(Byte(R), Byte(G), Byte(B), Byte(A));

    static byte Byte(float channel) => (byte)(Numbers.Clamp01(channel) * 255);
}
