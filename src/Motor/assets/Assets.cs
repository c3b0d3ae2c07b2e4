namespace Motor;

/// <summary>Everything that can be loaded by its path.</summary>
public static class Assets
{
    // Replaced whole, because other threads look things up while the main thread opens and closes bundles.
    static volatile AssetStore[] bundles = [];

    /// <summary>The built files that come with the program.</summary>
    public static AssetStore BuiltIn { get; private set; } = AssetStore.Folder("");

    /// <summary>Without a window a load is done that many frames later.</summary>
    public static int LoadFrames { get; set; } = 1;

    /// <summary>Whether somebody answers for the files in the user's folder, because they are signed.</summary>
    public static bool TrustsDownloads { get; set; }

    /// <summary>Looks in the open bundles first, so templates find what they name wherever it lies.</summary>
    public static object? Find(string path)
    {
        var (file, part) = AssetPath.Split(path);
        return Locate(file) is var (store, found) ? store.LoadPart(found, part) : null;
    }

    /// <summary>Whether there is such a file, but a damaged one. The log has told so.</summary>
    internal static bool IsDamaged(string path) => Locate(AssetPath.Split(path).File) is var (store, found) && store.IsDamaged(found);

    /// <summary>
    /// Lets go of everything that nobody uses; whoever asks for it later gets it anew. That takes as long as a frame or two, and
    /// what is just being loaded has to be read once more.
    /// </summary>
    public static void ForgetUnused()
    {
        var returns = bundles.Append(BuiltIn).Select(store => store.LetGo()).ToArray();
        GC.Collect();
        foreach (var takeBack in returns)
            takeBack();
    }

    /// <summary>Names the class of data assets whose files say "type": name.</summary>
    public static void Describe(string name, Type type) => DataAssets.Describe(name, type);

    internal static (AssetStore Store, string Path)? Locate(string path)
    {
        foreach (var bundle in bundles)
        {
            if (bundle.LocateExactly(path) is { } found)
                return (bundle, found);
        }

        return BuiltIn.LocateExactly(path) is { } file ? (BuiltIn, file) : null;
    }

    /// <summary>The template of a scene, found by its name in whatever folder it lies.</summary>
    internal static SceneObject? FindScene(string name) =>
        LocateScene(name) is var (store, path) ? store.LoadPart(path, null) as SceneObject : null;

    internal static Request<object> FindSceneLater(string name) =>
        LocateScene(name) is var (store, path) ? store.LoadLater(path) : BuiltIn.LoadLater(name + ".motor");

    internal static void Add(AssetStore bundle) => bundles = [.. bundles, bundle];
    internal static void Remove(AssetStore bundle) => bundles = [.. bundles.Where(other => other != bundle)];

    internal static void Start(string content) => BuiltIn = AssetStore.Folder(content);

    /// <summary>Begins with a scene on other threads, and goes on as long as somebody keeps what it gives.</summary>
    internal static Preparation? PrepareScene(string name) =>
        LocateScene(name) is var (store, path) ? Preparation.Of(store, path) : null;

    internal static void Reset()
    {
        foreach (var bundle in bundles)
            bundle.Close(withAssets: true);
        BuiltIn.Close(withAssets: true);
        BuiltIn = AssetStore.Folder("");
        (LoadFrames, TrustsDownloads) = (1, false);
        DataAssets.Reset();
    }

    static (AssetStore Store, string Path)? LocateScene(string name)
    {
        var file = AssetPath.WithoutExtension(AssetPath.LastElement(name)) + ".motor";
        foreach (var store in bundles.Append(BuiltIn))
        {
            var usual = "Scene/" + file;
            if (store.LocateExactly(usual) == usual)
                return (store, usual);
            if (store.Paths(".motor").FirstOrDefault(path => AssetPath.LastElement(path) == file) is { } path)
                return (store, path);
        }

        return null;
    }
}
