/*
 * Builds a content folder into an output folder and tells by its exit code how that went.
 * Workshop.Run gets the steps in four lists, each step with a name, the paths it reads and the
 * action that does it. The steps that are given the output folder itself stand in the later lists,
 * behind those that fill it. What the run returns is printed and kept in a file.
 */
using Builder;

if (args.Length != 2)
{
    Console.Error.WriteLine("Builder <content folder> <output folder>");
    return 2;
}

// Full paths, so that the content folder can be cut from the front of the messages below.
var (content, output) = (Path.GetFullPath(args[0]), Path.GetFullPath(args[1]));

string[] In(params string[] names) => Array.ConvertAll(names, name => Path.Combine(content, name));

try
{
    // Whoever lets a step read another file or folder adds it to the paths here too; null stands
    // where a step names none.
    var problems = new Workshop(output).Run(
    [
        new("files", [.. PlainFiles.Folders(content)], into => PlainFiles.Copy(content, into)),
        new("numbers", In("Numbers", "Config"), into => NumberTables.Make(content, into)),
        new("form check", In("Config"), into => FormCheck.All(content, into), IsCheck: true),
        new("number check", In("Numbers"), into => NumberCheck.All(content, into), IsCheck: true),
    ],
    [
        new("font", [SystemFont.Regular], SystemFont.Copy),
        new("sounds", In("Art/audio"), into => Sounds.Make(content, into)),
        new("pictures", In("Art/ui", "atlases.json"), into => InterfacePictures.Make(content, into)),
        new("shapes", In("Art/effects"), into => EffectShapes.Make(content, into)),
        new("models", In("Art/models.json", "bullets.json", "effects.json"), into => Models.Build(content, into.Folder)),
        new("battle numbers", [SystemFont.Bold], BattleNumbers.Make),
        new("grounds", In("Numbers/maps.json", "Art/models.json", "Art/ground", "Art/effects/glow.png"), into => Ground.MakeAll(content, into)),
    ],
    [
        new("check", null, into => Check.All(content, output, into), IsCheck: true),
        new("bundles", null, into => Bundles.Make(output, into)),
    ],
    [
        // Later, because it would tell once more what cannot be read at all.
        new("templates", null, into => TemplateCheck.All(output, into), IsCheck: true),
    ]);

    // Authors know their files from the content folder on.
    string[] said = [.. problems.Lines.Union(problems.Remarks).Select(line => line.Replace(content + Path.DirectorySeparatorChar, ""))];
    Array.ForEach(said, Console.Error.WriteLine);
    // Replaces the lines of the last run, and leaves an empty file when there is nothing to say.
    File.WriteAllLines(Path.Combine(output, Workshop.RemarkFile), said);
    return problems.Any ? 1 : 0;
}
catch (Exception e) when (e is IOException or UnauthorizedAccessException)
{
    // Reached before the lines are written if a step throws, so the file may still hold older
    // ones.
    Console.Error.WriteLine($"The content cannot be built: {e.Message}");
    return 1;
}
