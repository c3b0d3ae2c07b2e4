using System.Globalization;

namespace Builder;

/// <summary>Which bundle holds a file. The game finds bundles by the same rules.</summary>
static class BundleNames
{
    public const string Ending = ".motor3d", Scripts = "lua" + Ending;

    // Read before any bundle can be open, or bundles themselves.
    static readonly string[] Loose = ["Font/", "Later/", "Server/", "StreamingAssets/", "deleteTxt/"];

    public static string? Of(string file)
    {
        if (Loose.Any(file.StartsWith))
            return null;

        var extension = Path.GetExtension(file);
        if (extension is ".txt" or ".lua" || file.Contains("Config") && extension == ".asset")
            return Scripts;
        if (file.StartsWith("UI/"))
            return $"ui/{file.Split('/')[1].ToLowerInvariant()}{Ending}";
        if (file.StartsWith("Audio/") && int.TryParse(Path.GetFileNameWithoutExtension(file), CultureInfo.InvariantCulture, out var number) && number > 100)
            return $"audio/{number / 100 * 100}{Ending}";
        return (extension.Length > 0 ? file.Replace(extension, Ending) : file).ToLowerInvariant();
    }
}
