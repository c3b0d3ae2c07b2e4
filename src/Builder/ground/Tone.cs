namespace Builder;

/// <summary>Colours while they are painted: red, green and blue of 0 to 1, which may go beyond until the picture is finished.</summary>
static class Tone
{
    public static Vector3 Of(string hex)
    {
        var color = Color.Parse(hex);
        return new(color.R, color.G, color.B);
    }

    public static Vector3 Mix(Vector3 from, Vector3 to, float share) => from + (to - from) * share;

    /// <summary>0 below one value, 1 above the other, a smooth step between; the first may be the larger one.</summary>
    public static float Step(float from, float to, float value)
    {
        var t = Math.Clamp((value - from) / (to - from), 0, 1);
        return t * t * (3 - 2 * t);
    }

    public static Color32 ToBytes(Vector3 tone)
    {
        tone = Vector3.Clamp(tone, Vector3.Zero, Vector3.One) * 255 + new Vector3(0.5f);
        return new((byte)tone.X, (byte)tone.Y, (byte)tone.Z, 255);
    }
}
