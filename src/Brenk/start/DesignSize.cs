namespace Brenk;

/// <summary>Chooses how many pixels a phone's screen is given: the finest ones would cost more than they show.</summary>
public static class DesignSize
{
    const int Width = 1136, Height = 640;

    /// <summary>Screens beyond the design's width get a fifth of what they have more; the shape stays.</summary>
    public static (int Width, int Height) Choose(int width, int height)
    {
        var ratio = (float)width / Width;
        var (shape, design) = ((float)width / height, (float)Width / Height);
        if (ratio < 1 || shape == design)
            return (width, height);

        var scale = (ratio - 1) / 5 + 1;
        return shape > design
            ? ((int)(scale * shape * Height), (int)(scale * Height))
            : ((int)(scale * Width), (int)(scale * Width / shape));
    }

    public static void Apply()
    {
        var (width, height) = Choose(Screen.Width, Screen.Height);
        Screen.SetSize(width, height, fullScreen: true);
    }
}
