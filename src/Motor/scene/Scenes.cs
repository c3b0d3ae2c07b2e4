namespace Motor;

/// <summary>The tops of the tree, and the scenes that can be loaded into it.</summary>
public static class Scenes
{
    static readonly Dictionary<string, List<SceneObject>> loaded = [];
    static readonly List<(string Name, Request<object> Load, Request<bool> Wish)> loading = [];

    /// <summary>The scene whose light holds; at first the one that was loaded first.</summary>
    public static string Active { get; set; } = "";

    /// <summary>All objects without a parent, in their order.</summary>
    internal static List<SceneObject> Top { get; } = [];

    /// <summary>While they close, whatever those who leave still make stays off: otherwise two that call for each other would never end.</summary>
    internal static bool AreOpen { get; private set; } = true;

    /// <summary>An active object by its name, wherever it is, or by its path from the top, "A/B/C".</summary>
    public static SceneObject? Find(string path) => path.Contains('/')
        ? SceneObject.Find(Top, path.AsSpan().TrimStart('/'), activeOnly: true)
        : SceneObject.FindName(Top, path);

    /// <summary>Adds the objects of a scene, which is known by its file name without folder and extension. Now means within the call.</summary>
    public static Request<bool> Load(string name, bool now = false)
    {
        var wish = new Request<bool>();
        name = AssetPath.WithoutExtension(AssetPath.LastElement(name));
        if (now)
            Add(name, Assets.FindScene(name), wish);
        else
            loading.Add((name, Assets.FindSceneLater(name), wish));
        return wish;
    }

    /// <summary>Destroys whatever a scene brought. One that is still on its way does not come.</summary>
    public static Request<bool> Unload(string name)
    {
        var wish = new Request<bool>();
        name = AssetPath.WithoutExtension(AssetPath.LastElement(name));
        var known = loaded.Remove(name, out var objects);
        foreach (var o in objects ?? [])
            o.Destroy();
        foreach (var late in loading.FindAll(scene => scene.Name == name))
        {
            known = loading.Remove(late);
            late.Wish.Finish(false, $"The scene \"{name}\" was unloaded before it came.");
        }

        wish.Finish(known, known ? "" : $"The scene \"{name}\" is not loaded.");
        return wish;
    }

    /// <summary>The top-level objects of a scene; none when it is not loaded.</summary>
    public static IReadOnlyList<SceneObject> Objects(string name) =>
        loaded.TryGetValue(name, out var objects) ? objects.FindAll(o => o.IsAlive() && o.Parent == null) : [];

    /// <summary>Whether a top of the tree came with the active scene.</summary>
    internal static bool IsOfActive(SceneObject top) => loaded.TryGetValue(Active, out var objects) && objects.Contains(top);

    /// <summary>Adds the scenes whose files are there.</summary>
    internal static void Step()
    {
        for (var i = 0; i < loading.Count; i++)
        {
            var (name, load, wish) = loading[i];
            wish.Report(load.Progress);
            if (!load.IsOver)
                continue;

            loading.RemoveAt(i--);
            Add(name, load.Result, wish);
        }
    }

    internal static void Reset()
    {
        AreOpen = false;
        while (Top.Count > 0)
            Top[^1].Leave();
        AreOpen = true;
        loaded.Clear();
        loading.Clear();
        Active = "";
    }

    static void Add(string name, object? template, Request<bool> wish)
    {
        if (template is not SceneObject scene)
        {
            var error = $"The scene \"{name}\" is missing or damaged.";
            Log.Error(error);
            wish.Finish(false, error);
            return;
        }

        if (Active == "")
            Active = name;
        if (!loaded.TryGetValue(name, out var objects))
            loaded[name] = objects = [];
        scene.CloneChildrenToTop(objects);
        wish.Finish(true);
    }
}
