namespace Motor;

public static class Device
{
    public static string Id => throw new NotImplementedException();
    public static string Name => throw new NotImplementedException();
    public static string Model => throw new NotImplementedException();
    public static string GraphicsName => throw new NotImplementedException();
    public static int GraphicsMemory => throw new NotImplementedException();
    public static int Quality { get; set; }
    public static string Clipboard { get; set; } = "";
    public static void Vibrate() => throw new NotImplementedException();
    public static void OpenUrl(string address) => throw new NotImplementedException();
}
