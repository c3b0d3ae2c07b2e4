using System.Text.Json;

namespace Motor;

/// <summary>
/// Says which bundles must be open for another one to find all it names. It is the asset "manifest.asset" of a bundle of its own:
/// { "type": "BundleManifest", "bundles": { "ui.motor3d": ["atlas.motor3d"] } }.
/// </summary>
public sealed class BundleManifest
{
    readonly Dictionary<string, string[]> direct = [];

    internal static BundleManifest Read(JsonElement json)
    {
        var manifest = new BundleManifest();
        foreach (var bundle in json.GetProperty("bundles").EnumerateObject())
            manifest.direct[bundle.Name] = [.. bundle.Value.EnumerateArray().Select(name => name.GetString()!)];
        return manifest;
    }

    /// <summary>Direct and indirect ones, nearest first; none for an unknown bundle.</summary>
    public string[] DependenciesOf(string bundle)
    {
        var all = new List<string> { bundle };
        for (var i = 0; i < all.Count; i++)
            all.AddRange(direct.GetValueOrDefault(all[i], []).Except(all).ToArray());
        return [.. all.Skip(1)];
    }
}
