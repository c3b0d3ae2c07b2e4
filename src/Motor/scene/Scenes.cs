namespace Motor;

public static class Scenes
{
    public static SceneObject? Find(string path) => throw new NotImplementedException();
    public static Request<bool> Load(string name, bool now = false) => throw new NotImplementedException();
    public static Request<bool> Unload(string name) => throw new NotImplementedException();
    public static IReadOnlyList<SceneObject> Objects(string name) => throw new NotImplementedException();
    public static string Active { get; set; } = "";
}
