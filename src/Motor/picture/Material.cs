using System.Text.Json;

namespace Motor;

public sealed class Material : EngineObject
{
    public Material(Shader shader) => throw new NotImplementedException();
    public Material(Material original) => throw new NotImplementedException();
    public Shader Shader { get; set; } = null!;
    public int Queue { get; set; }
    public Texture? MainTexture { get; set; }
    public bool Has(string property) => throw new NotImplementedException();
    public Color GetColor(string property) => throw new NotImplementedException();
    public float GetFloat(string property) => throw new NotImplementedException();
    public int GetInt(string property) => throw new NotImplementedException();
    public Vector4 GetVector(string property) => throw new NotImplementedException();
    public Texture? GetTexture(string property) => throw new NotImplementedException();
    public void SetColor(string property, Color value) => throw new NotImplementedException();
    public void SetFloat(string property, float value) => throw new NotImplementedException();
    public void SetInt(string property, int value) => throw new NotImplementedException();
    public void SetVector(string property, Vector4 value) => throw new NotImplementedException();
    public void SetTexture(string property, Texture? value) => throw new NotImplementedException();
    public void SetTiling(string texture, Vector2 scale, Vector2 offset) => throw new NotImplementedException();
    public (Vector2 Scale, Vector2 Offset) GetTiling(string texture) => throw new NotImplementedException();

    /// <summary>Makes the material of a .mat file. Its sprites are the store's business.</summary>
    internal static Material Read(string file, JsonElement json) => throw new NotImplementedException();
}
