using System.Text.Json;

namespace Motor;

public sealed class Shader : EngineObject
{
    public static Shader? Find(string name) => throw new NotImplementedException();
    public int MaxLevel { get; set; }
    public static int GlobalMaxLevel { get; set; }

    /// <summary>From a shader file, whose path below "Shader/" is its name.</summary>
    internal static Shader Read(JsonElement json, string file) => throw new NotImplementedException();
}
