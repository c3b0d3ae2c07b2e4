using System.Text.Json;

namespace Motor;

/// <summary>Makes template objects, which never stand in the scene themselves.</summary>
internal static class Templates
{
    /// <summary>Makes the template of a .tmpl or .motor file; a scene's objects are its children.</summary>
    public static SceneObject Read(string file, JsonElement json) => TemplateBuilder.Build(file, json);

    /// <summary>An empty template, to be filled by code. Whatever is added to it or made below it belongs to the template.</summary>
    public static SceneObject Make(string name) => SceneObject.Template(name);
}
