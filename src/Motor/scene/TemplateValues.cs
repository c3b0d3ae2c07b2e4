using System.Text.Json;

namespace Motor;

/// <summary>Reads the JSON values of templates, materials and data assets into members of our classes.</summary>
internal static class TemplateValues
{
    /// <summary>A member that files may set, by its name in any case of letters; null when there is none.</summary>
    public static TemplateMember? Member(Type type, string name) => TemplateMembers.Of(type).Find(name);

    /// <summary>Turns a JSON value into a member's type. Asset paths are looked up; "@path" needs the template's root. Throws a <see cref="FormatException"/>.</summary>
    public static object? Read(JsonElement json, Type type, SceneObject? root = null) => new ValueReader("", root).Read(json, type, "");

    /// <summary>Fills a plain object; unknown keys are reported with file and place and left out.</summary>
    public static void Fill(object target, JsonElement json, string file, SceneObject? root = null) =>
        new ValueReader(file, root).Fill(target, json, "");
}
