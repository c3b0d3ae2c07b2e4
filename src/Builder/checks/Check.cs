/*
 * Runs the checks over the finished output, one after another, and reports what they find through
 * the shared Output. NamedFiles has to come first, because it fills mTemplates, which both the
 * widget check and the search for circles use. The tables and scripts are read once and handed on,
 * and the texts that the check of the scripts returns go to the night, contest and word checks, so
 * those stand at the end.
 */
namespace Builder;

/// <summary>Looks whether everything exists that the built files name.</summary>
sealed class Check(string output, Output into)
{
    const string OfModel =
        "there is no such shader. The model's material must bear the name of one, such as Custom/bulingbuling; colours come from the corners (COLOR_0)";

    /// <summary>
    /// Names are compared with their case, even where the file system does not care about it.
    /// </summary>
    readonly HashSet<string> mFiles = [.. Files.Below(new DirectoryInfo(output)).Select(file => Files.NameIn(output, file.FullName))];
    readonly Dictionary<string, List<string>> mTemplates = [];      // which others each is made of

    public static void All(string content, string output, Output into)
    {
        var check = new Check(output, into);
        check.NamedFiles();
        var tables = new Tables(output, into);
        new TableCheck(output, tables, into).All();
        new KindCheck(tables, into).All();
        new SkillCheck(tables, into).All();
        using var scripts = new Scripts(output, into);
        ScreenCheck.All(output, scripts.All, into);
        new WidgetCheck(output, check.mTemplates, into).All(scripts.All);
        check.Circles();
        var texts = scripts.Check();
        new NightCheck(content, output, tables, texts, scripts.All, into).All();
        new ContestCheck(content, output, tables, texts, into).All();
        WordCheck.All(tables, texts, into);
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
                into.Unreadable(e.Message);        // the others are looked at all the same
            }
        }
    }

    void NamedIn(string file)
    {
        var references = References.In(output, file);
        if (file.EndsWith(".tmpl"))
            mTemplates[file] = [.. references.Where(named => named.EndsWith(".tmpl")).Distinct()];

        // Which texts of the others name a file, the engine knows: it tells when it reads them.
        var isModel = file.EndsWith(".glb");
        foreach (var named in references.Where(named => (isModel || file == ScreenCheck.File) && !mFiles.Contains(named)))
            into.Problem(file, Written.Of(named), isModel ? OfModel : "there is no such file");
    }

    // The game leaves out where one begins anew.
    void Circles()
    {
        // Shared by all starting points, so a template that several others take is followed once.
        var done = new HashSet<string>();
        foreach (var template in mTemplates.Keys.Order(StringComparer.Ordinal))
            Follow(template, [], done);
    }

    /// <summary>
    /// Goes depth first, with the templates passed so far in way. Each branch gets its own copy, so
    /// neighbours do not see each other's steps. The way is searched before done, because a
    /// template on it is in done already and its circle would go untold. If A takes B and B takes
    /// A, the third call finds A at 0 in [A, B] and tells "A: it takes itself, by way of B".
    /// </summary>
    void Follow(string template, List<string> way, HashSet<string> done)
    {
        if (way.IndexOf(template) is >= 0 and var start)
            into.Problem($"{template}: it takes itself{(way.Count == start + 1 ? "" : $", by way of {string.Join(" and ", way[(start + 1)..])}")}");
        else if (done.Add(template))
        {
            foreach (var next in mTemplates.GetValueOrDefault(template, []))
                Follow(next, [.. way, template], done);
        }
    }
}
