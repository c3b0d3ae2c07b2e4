namespace Motor;

/// <summary>The tops of the tree, and the scenes that can be loaded into it.</summary>
public static class Scenes
{
    /// <summary>All objects without a parent, in their order.</summary>
    internal static List<SceneObject> Top { get; } = [];

    public static string Active { get; set; } = "";

    /// <summary>An active object by its name, wherever it is, or by its path from the top, "A/B/C".</summary>
    public static SceneObject? Find(string path) =>
        path.Contains('/') ? SceneObject.Find(Top, path.AsSpan().TrimStart('/'), activeOnly: true) : FindName(Top, path);

    public static Request<bool> Load(string name, bool now = false) => throw new NotImplementedException();
    public static Request<bool> Unload(string name) => throw new NotImplementedException();
    public static IReadOnlyList<SceneObject> Objects(string name) => throw new NotImplementedException();

    internal static void Reset()
    {
        Active = "";
        while (Top.Count > 0)
            Top[^1].Leave();
    }

    static SceneObject? FindName(List<SceneObject> among, string name)
    {
        foreach (var candidate in among)
            if (candidate.ActiveInHierarchy && candidate.Name == name)
                return candidate;
        foreach (var candidate in among)
            if (candidate.ActiveInHierarchy && FindName(candidate.Children as List<SceneObject> ?? [], name) is { } found)
                return found;
        return null;
    }
}
