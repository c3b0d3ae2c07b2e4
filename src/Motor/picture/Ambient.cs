namespace Motor;

public static class Ambient
{
    public static bool Flat { get; set; }
    public static Color Sky { get; set; } = Color.White;
    public static Color Equator { get; set; } = Color.White;
    public static Color Ground { get; set; } = Color.White;
}
