namespace Brenk;

/// <summary>The shader of a model and what it is given, by the names of the shader.</summary>
public sealed class ConfigItemCfgGeneralShaderParams : IConfigItem
{
    public int type { get; init; }
    public string? shaderName { get; init; }
    public Dictionary<string, int> intList { get; init; } = [];
    public Dictionary<string, float> floatList { get; init; } = [];
    public Dictionary<string, Color> ColorList { get; init; } = [];
}
