namespace Motor;

public static class Assets
{
    public static AssetStore BuiltIn => throw new NotImplementedException();
    public static object? Find(string path) => throw new NotImplementedException();
    public static int LoadFrames { get; set; }
    public static void Describe(string name, Type type) => throw new NotImplementedException();
}
