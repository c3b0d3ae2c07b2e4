using System.Text.Json;

namespace Motor;

/// <summary>Reads the JSON values of templates, materials and data assets into members of our classes.</summary>
internal static class TemplateValues
{
    /// <summary>A member that files may set, by its name in any case of letters; null when there is none.</summary>
    public static TemplateMember? Member(Type type, string name) => throw new NotImplementedException();

    /// <summary>Turns a JSON value into a member's type. Asset paths are looked up; "@path" needs the template's root.</summary>
    public static object? Read(JsonElement json, Type type, SceneObject? root = null) => throw new NotImplementedException();

    /// <summary>Fills a plain object; unknown keys are reported with file and place and left out.</summary>
    public static void Fill(object target, JsonElement json, string file, SceneObject? root = null) => throw new NotImplementedException();
}
