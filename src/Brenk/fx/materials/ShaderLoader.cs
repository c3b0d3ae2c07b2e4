namespace Brenk;

/// <summary>The shaders of the game, as its template lists them.</summary>
public sealed class ShaderLoader : SingletonMonoBehaviour<ShaderLoader>
{
    [TemplateField] public Shader[] Shaders { get; set; } = [];

    public Shader? GetShader(string name) => Array.Find(Shaders, shader => shader.Name == name) ?? Shader.Find(name);
}
