namespace Motor;

/// <summary>The light in the shade: what models show where <see cref="Light"/> doesn't reach.</summary>
public static class Ambient
{
    static Ambient() => Reset();

    /// <summary>The sky's colour from everywhere.</summary>
    public static bool Flat { get; set; }

    /// <summary>On tops, sides and undersides.</summary>
    public static Color Sky { get; set; }
    public static Color Equator { get; set; }
    public static Color Ground { get; set; }

    internal static void Shine(ref DrawPass pass) =>
        (pass.Sky, pass.Equator, pass.Ground) = (Sky, Flat ? Sky : Equator, Flat ? Sky : Ground);

    internal static void Reset()
    {
        Flat = false;
        (Sky, Ground) = (new Color(0.62f, 0.64f, 0.86f), new Color(0.50f, 0.47f, 0.66f));
        Equator = Color.Lerp(Ground, Sky, 0.5f);
    }
}
