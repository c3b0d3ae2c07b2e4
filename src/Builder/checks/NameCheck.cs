using System.Text.Json;
using System.Text.RegularExpressions;

namespace Builder;

/// <summary>Looks whether the scripts and screens are there that scripts ask for. Names that they put together are left out.</summary>
static partial class NameCheck
{
    const string Folder = "Lua/Lua";

    public static void All(string output, IEnumerable<Script> scripts, Output into)
    {
        var screens = File.Exists(Path.Combine(output, ScreenCheck.File)) ? GameTable.Read(output, ScreenCheck.File) : default;
        foreach (var script in scripts)
        {
            foreach (var call in script.Calls("require").Where(call => OfGame().IsMatch(call.Text ?? "") && !File.Exists(Path.Combine(output, Folder, $"{call.Text}.lua"))))
                into.Problem(script.File, $"line {call.Line}", $"there is no {Folder}/{call.Text}.lua");
            foreach (var call in script.Calls("Go").Concat(script.Calls("OpenFacade")).Where(call => call.Text != null && screens.ValueKind == JsonValueKind.Object && !screens.TryGetProperty(call.Text, out _)))
                into.Problem(script.File, $"line {call.Line}", $"the screen \"{call.Text}\" has no row in {ScreenCheck.File}");
        }
    }

    // "Game/GuideNight", but not what comes with Lua itself.
    [GeneratedRegex(@"^\w+(/\w+)+$")]
    private static partial Regex OfGame();
}
