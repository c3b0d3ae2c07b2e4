using System.Text.RegularExpressions;

namespace Builder;

/// <summary>Looks whether the templates of a screen have the widgets that its scripts bind. Names that scripts put together are left out.</summary>
/// <param name="parts">For each template the others that it is made of.</param>
sealed partial class WidgetCheck(string output, IReadOnlyDictionary<string, List<string>> parts, Output into)
{
    const string Modules = "Lua/Lua/Module", Templates = "UI";

    public void All()
    {
        var folder = new DirectoryInfo(Path.Combine(output, Modules));
        foreach (var screen in folder.Exists ? folder.GetDirectories() : [])
        {
            var scripts = TextFile.Below(output, $"{Modules}/{screen.Name}", ".lua").ConvertAll(script => (script.File, Text: Scripts.WithoutRemarks(script.Text)));
            var known = WidgetsOf(TemplatesOf(screen.Name, scripts.Select(script => script.Text)));
            foreach (var (file, text) in scripts)
            {
                foreach (Match binding in Bound().Matches(text))
                {
                    foreach (var widget in binding.Groups[1].Value.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries).Where(widget => !known.Contains(widget)))
                        into.Problem(file, $"line {TextFile.LineOf(binding, text)}", $"no template of this screen has a widget \"{widget}\"");
                }
            }
        }
    }

    /// <summary>Those in the screen's own folder, and those that its scripts name.</summary>
    IEnumerable<string> TemplatesOf(string screen, IEnumerable<string> scripts)
    {
        var own = new DirectoryInfo(Path.Combine(output, Templates, screen));
        return scripts.SelectMany(text => Named().Matches(text)).Select(name => name.Groups[1].Value)
            .Concat(own.Exists ? Files.Below(own).Where(file => file.Extension == ".tmpl").Select(file => Files.NameIn(output, file.FullName)) : []);
    }

    /// <summary>All names in templates and in those that they are made of.</summary>
    HashSet<string> WidgetsOf(IEnumerable<string> templates)
    {
        var (names, seen, open) = (new HashSet<string>(), new HashSet<string>(), new Stack<string>(templates));
        while (open.TryPop(out var template))
        {
            if (!seen.Add(template) || !File.Exists(Path.Combine(output, template)))
                continue;

            names.UnionWith(Name().Matches(File.ReadAllText(Path.Combine(output, template))).Select(name => name.Groups[1].Value));
            parts.GetValueOrDefault(template, []).ForEach(open.Push);
        }

        return names;
    }

    // "Bind(self, 'btn_close txt_name')", also over several lines.
    [GeneratedRegex(@"\bBind\(\s*[\w.]+,\s*(?:'(?<1>[^']*)'|\[\[(?<1>[^\]]*)\]\])\s*\)")]
    private static partial Regex Bound();

    [GeneratedRegex(@"'([\w/]+\.tmpl)'")]
    private static partial Regex Named();

    [GeneratedRegex(@"""name""\s*:\s*""([^""]+)""")]
    private static partial Regex Name();
}
