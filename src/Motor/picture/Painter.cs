namespace Motor;

/// <summary>Makes the frame's draw list out of all cameras, renderers and canvases.</summary>
internal static class Painter
{
    public static DrawList Make() => throw new NotImplementedException();

    public static void Reset() { }
}
