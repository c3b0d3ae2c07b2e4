using System.Text.Json;
using System.Text.RegularExpressions;

namespace Builder;

/// <summary>Looks whether the scripts and screens are there that scripts ask for. Names that they put together are left out.</summary>
sealed partial class NameCheck(string output, Output into)
{
    const string Folder = "Lua/Lua";

    public void All(IEnumerable<(string File, string Text)> sources)
    {
        var screens = File.Exists(Path.Combine(output, ScreenCheck.File)) ? GameTable.Read(output, ScreenCheck.File) : default;
        foreach (var (file, text) in sources)
        {
            foreach (var script in Required().Matches(text).Where(script => !File.Exists(Path.Combine(output, Folder, $"{script.Groups[1]}.lua"))))
                into.Problem(file, $"line {TextFile.LineOf(script, text)}", $"there is no {Folder}/{script.Groups[1]}.lua");
            foreach (var screen in Opened().Matches(text).Where(screen => screens.ValueKind == JsonValueKind.Object && !screens.TryGetProperty(screen.Groups[1].Value, out _)))
                into.Problem(file, $"line {TextFile.LineOf(screen, text)}", $"the screen \"{screen.Groups[1]}\" has no row in {ScreenCheck.File}");
        }
    }

    // "require 'Game/GuideNight'", but not what comes with Lua itself.
    [GeneratedRegex(@"\brequire\s*\(?\s*'(\w+(?:/\w+)+)'")]
    private static partial Regex Required();

    // "Go('Maps')", "U.OpenFacade('Maps', false)"
    [GeneratedRegex(@"\b(?:Go|OpenFacade)\(\s*'(\w+)'\s*[,)]")]
    private static partial Regex Opened();
}
