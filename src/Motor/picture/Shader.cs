using System.Text.Json;

namespace Motor;

public sealed class Shader : EngineObject
{
    public static Shader? Find(string name) => throw new NotImplementedException();
    public int MaxLevel { get; set; }
    public static int GlobalMaxLevel { get; set; }

    /// <summary>Makes the shader of a .shader file.</summary>
    internal static Shader Read(string name, JsonElement json) => throw new NotImplementedException();
}
