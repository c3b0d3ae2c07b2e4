namespace Brenk;

/// <summary>The points of each model, by its path. The builder writes it together with the models.</summary>
public sealed class ConfigModelPoints : ConfigTable<string, ConfigItemModelPoints>
{
    public ConfigModelPoints() => ConfigName = "ModelPoints";
}

public sealed class ConfigItemModelPoints : IConfigItem
{
    public List<float>? shot { get; init; }
    public List<float>? hit { get; init; }
    public List<float>? top { get; init; }
    public List<float>? bottom { get; init; }

    /// <summary>Frames of the clip "act".</summary>
    public int act { get; init; }
}
