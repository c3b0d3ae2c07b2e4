namespace Motor;

public static class Web
{
    public static HttpMessageHandler Transport { get; set; } = null!;
    public static bool IsReachable => throw new NotImplementedException();
    public static WebRequest Get(string address) => throw new NotImplementedException();
}
