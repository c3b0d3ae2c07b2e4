/*
 * Compares each row of the screens' table with what the game can take and with the scripts of the
 * output. All goes through the rows: LookAtRow puts the fields into a new ModuleCfgItem by the
 * setters in ConfigModule.Fields, then LookForScript takes Folder and dependRes from that same
 * item. So the fields have to be set before the script is looked for. What they find goes to the
 * Output, and the next row still gets its turn.
 */
using System.Text.Json;
using Brenk;

namespace Builder;

/// <summary>Looks whether each screen that has a row also has its script, and whether the row says what the game knows.</summary>
static class ScreenCheck
{
    /// <summary>
    /// Inside this class the name hides System.IO.File, so that one is written out in full.
    /// </summary>
    public const string File = "Config/Json/ModuleConfig.txt";

    public static void All(string output, List<Script> scripts, Output into)
    {
        if (!System.IO.File.Exists(Path.Combine(output, File)))
            return;

        foreach (var screen in GameTable.Read(output, File).EnumerateObject())
        {
            var module = new ModuleCfgItem();
            if (screen.Value.ValueKind == JsonValueKind.Object)
                LookAtRow(screen, module, into);
            else
                into.Problem(File, screen.Name, "the fields of a row stand between { and }");
            LookForScript(screen.Name, module, output, scripts, into);
        }
    }

    static void LookAtRow(JsonProperty screen, ModuleCfgItem module, Output into)
    {
        foreach (var field in screen.Value.EnumerateObject())
        {
            if (!ConfigModule.Fields.TryGetValue(field.Name, out var take))
            {
                into.Problem(File, screen.Name, $"there is no field \"{field.Name}\", only {string.Join(", ", ConfigModule.Fields.Keys.Order(StringComparer.Ordinal))}");
                continue;
            }

            try
            {
                // Whether a value fits shows only when it is set: what is thrown here becomes a
                // problem of this one field, and the fields after it are still looked at.
                take(module, Brenk.Json.Deserialize(field.Value.GetRawText()));
                if (!Enum.IsDefined(module.Layer))
                    into.Problem(File, screen.Name, $"there is no layer {module.hierarchy}, only {string.Join(", ", Enum.GetValues<CANVAS_TAG>().Select(layer => (int)layer))}");
            }
            catch (FormatException e)
            {
                into.Problem(File, screen.Name, $"{field.Name}: {e.Message}");
            }
            catch (Exception e) when (e is InvalidCastException or NullReferenceException or OverflowException)
            {
                into.Problem(File, screen.Name, $"{field.Name}: its value is of the wrong kind");
            }
        }
    }

    static void LookForScript(string name, ModuleCfgItem module, string output, List<Script> scripts, Output into)
    {
        var file = $"Lua/Lua/{module.Folder}/{name}/{name}Mediator.lua";
        // A name that the script puts together has a null Text and passes; a script without any
        // call of Module does not.
        if (scripts.Find(script => script.File == file) is not { } script)
            into.Problem(File, name, $"there is no {file}");
        else if (script.Calls("Module").FirstOrDefault() is not { } made || made.Text is { } other && other != name)
            into.Problem(file, "", $"it has to make its screen: Module('{name}', 'UI/{name}/{name}Panel.tmpl', screen)");
        else if (made.Texts is [_, { } template, ..])
        {
            // Either the row lists the template in dependRes, or some script, not only this one,
            // calls AddDependPath with exactly two arguments, the second being this path as a
            // plain text.
            if (!System.IO.File.Exists(Path.Combine(output, template)))
                into.Problem(file, template, "there is no such file");
            else if (!module.dependRes.Contains(template) && !scripts.Exists(other => other.Calls("AddDependPath").Any(added => added.Texts is [_, { } path] && path == template)))
                into.Problem(File, name, $"dependRes lacks {template}, without which the screen does not open");
        }
    }
}
