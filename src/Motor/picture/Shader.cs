namespace Motor;

public sealed class Shader : EngineObject
{
    public static Shader? Find(string name) => throw new NotImplementedException();
    public int MaxLevel { get; set; }
    public static int GlobalMaxLevel { get; set; }
}
