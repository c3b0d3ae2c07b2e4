namespace Motor;

public static class Screen
{
    public static int Width => throw new NotImplementedException();
    public static int Height => throw new NotImplementedException();
    public static int WindowWidth => throw new NotImplementedException();
    public static int WindowHeight => throw new NotImplementedException();
    public static Rect SafeArea => throw new NotImplementedException();
    public static bool KeepAwake { get; set; }
    public static void SetSize(int width, int height, bool fullScreen) => throw new NotImplementedException();
    public static Texture Read(Rect pixels) => throw new NotImplementedException();
}
