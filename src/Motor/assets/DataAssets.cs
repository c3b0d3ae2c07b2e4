/*
 * Turns a JSON record into an object whose class is chosen by the record's "type": a
 * BundleManifest reads itself, while other types must have been registered through Describe before
 * Read meets them, and are created empty and then filled by TemplateValues.
 */
using System.Text.Json;

namespace Motor;

/// <summary>Records in files, filled into plain classes that the game names.</summary>
internal static class DataAssets
{
    static readonly Dictionary<string, Type> Types = [];

    public static void Describe(string name, Type type) => Types[name] = type;

    public static object? Read(AssetFile file, JsonElement json)
    {
        var name = json.GetProperty("type").GetString()!;
        if (name == nameof(BundleManifest))
            return BundleManifest.Read(json);
        if (!Types.TryGetValue(name, out var type))
            throw new JsonException($"nobody described the type \"{name}\"");

        var data = Activator.CreateInstance(type)!;
        TemplateValues.Fill(data, json, file.Path);
        return data;
    }

    public static void Reset() => Types.Clear();
}
