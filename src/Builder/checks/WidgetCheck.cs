using System.Text.RegularExpressions;

namespace Builder;

/// <summary>Looks whether the templates of a screen have the widgets that its scripts bind. Names that scripts put together are left out.</summary>
/// <param name="parts">For each template the others that it is made of.</param>
sealed partial class WidgetCheck(string output, IReadOnlyDictionary<string, List<string>> parts, Output into)
{
    const string Modules = "Lua/Lua/Module/", Shared = "Lua/Lua/Game/", Templates = "UI";

    public void All(List<Script> scripts)
    {
        var shared = NamedIn(scripts.Where(script => script.File.StartsWith(Shared))).ToList();
        foreach (var screen in scripts.Where(script => script.File.StartsWith(Modules)).GroupBy(script => script.File[Modules.Length..].Split('/')[0]))
        {
            var known = WidgetsOf([.. OwnTemplates(screen.Key), .. NamedIn(screen), .. shared]);
            foreach (var script in screen)
            {
                // "Bind(self, 'btn_close txt_name')", also over several lines.
                foreach (var binding in script.Calls("Bind").Where(binding => binding.Texts is [_, not null]))
                {
                    foreach (var widget in binding.Texts[1]!.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries).Where(widget => !known.Contains(widget)))
                        into.Problem(script.File, $"line {binding.Line}", $"no template of this screen has a widget \"{widget}\"");
                }
            }
        }
    }

    static IEnumerable<string> NamedIn(IEnumerable<Script> scripts) => scripts.SelectMany(script => script.Texts).Where(text => text.EndsWith(".tmpl"));

    IEnumerable<string> OwnTemplates(string screen)
    {
        var own = new DirectoryInfo(Path.Combine(output, Templates, screen));
        return own.Exists ? Files.Below(own).Where(file => file.Extension == ".tmpl").Select(file => Files.NameIn(output, file.FullName)) : [];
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

    [GeneratedRegex(@"""name""\s*:\s*""([^""]+)""")]
    private static partial Regex Name();
}
