using System.Text.Json;

namespace Builder;

/// <summary>Looks whether everything exists that the built files name.</summary>
sealed class Check(string output, Output into)
{
    const string OfModel =
        "there is no such shader. The model's material must bear the name of one, such as Custom/bulingbuling; colours come from the corners (COLOR_0)";

    readonly HashSet<string> mFiles = [.. Files.Below(new DirectoryInfo(output)).Select(file => Files.NameIn(output, file.FullName))];
    readonly Dictionary<string, HashSet<string>> mParts = [];

    public static void All(string content, string output, Output into)
    {
        var check = new Check(output, into);
        check.NamedFiles();
        var tables = new TableCheck(output, into);
        tables.All();
        ScreenCheck.All(output, into);
        using var scripts = new Scripts(output, into);
        new UnitCheck(content, output, tables, scripts.Check(), into).All();
    }

    void NamedFiles()
    {
        foreach (var file in mFiles.Where(file => References.HasSome(file) || file == ScreenCheck.File))
        {
            try
            {
                NamedIn(file);
            }
            catch (FormatException e)
            {
                into.Problem(e.Message);        // the others are looked at all the same
            }
        }
    }

    void NamedIn(string file)
    {
        foreach (var (named, part) in References.In(output, file))
        {
            if (!mFiles.Contains(named))
                into.Problem(file, Written.Of(named), file.EndsWith(".glb") ? OfModel : "there is no such file");
            else if (part != null && !PartsOf(named).Contains(part))
                into.Problem(file, $"{named}#{part}", "the file has no such part");
        }
    }

    /// <summary>The sprites of a material, the clips of a model.</summary>
    HashSet<string> PartsOf(string file)
    {
        if (mParts.TryGetValue(file, out var parts))
            return parts;

        var path = Path.Combine(output, file);
        return mParts[file] = file.EndsWith(".glb") ? [.. References.PartsOfModel(path, "animations")] : SpritesOf(file, File.ReadAllText(path));
    }

    static HashSet<string> SpritesOf(string material, string text) =>
        JsonFile.Parse<JsonElement>(material, text).TryGetProperty("sprites", out var sprites) ? [.. sprites.EnumerateObject().Select(sprite => sprite.Name)] : [];
}
