namespace Brenk;

/// <summary>Prepares the game for the program, the builder and the tests alike.</summary>
public static class Setup
{
    const string FirstScene = "Scene/start.motor";

    static readonly string[] Layers =
    [
        "Default", "Camera", "Attacker", "General", "UI", "UI_MAIN", "UI_POPUP", "UI_HUD", "UI_GUIDE",
        "Floor", "FloorLight", "RenderTexture", "FxSecond", "Water", "jiaos",
    ];

    /// <summary>What the engine needs to know. The user's folder is where progress is kept; without one nothing is.</summary>
    public static EngineOptions Options(string userFolder = "", string content = "", bool bundles = false)
    {
        GameSettings.StorageType = bundles ? ResourceStorageType.PersistentDataPath_StreamingAsset : ResourceStorageType.Resources;
        return new(content != "" ? content : FindContent(), userFolder, FirstScene, Layers, [typeof(Setup).Assembly]);
    }

    /// <summary>The host in what somebody wrote as a server's address: "localhost:8000", "https://update.example/".</summary>
    public static string Host(string address)
    {
        var host = address.Trim().TrimEnd('/');
        host = host[(host.IndexOf("://", StringComparison.Ordinal) is var end and >= 0 ? end + 3 : 0)..];
        if (host == "" || Uri.TryCreate($"http://{host}", UriKind.Absolute, out var url) && url is { PathAndQuery: "/", UserInfo: "", Fragment: "" })
            return host;

        throw new FormatException($"\"{address}\" is no server's address. One looks like this: localhost:8000");
    }

    /// <summary>To be called when the engine has started: without its first scene there would be an empty window, and nobody to say why.</summary>
    public static void CheckFirstScene()
    {
        if (!Starter.Exists)
            throw new FileNotFoundException($"The game cannot start: {FirstScene} is missing or damaged.");
    }

    /// <summary>Where this system keeps what belongs to a user of this game. The folder is made by whoever first saves something.</summary>
    public static string UserFolder =>
        Path.Combine(Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify), "Brenk");

    // Beside the program in a release, in the build folder above it for whoever works on the game.
    static string FindContent()
    {
        var beside = Path.Combine(AppContext.BaseDirectory, "content");
        if (Directory.Exists(beside))
            return beside;

        for (var folder = new DirectoryInfo(AppContext.BaseDirectory); folder != null; folder = folder.Parent)
        {
            var built = Path.Combine(folder.FullName, "build", "content");
            if (Directory.Exists(built))
                return built;
        }

        throw new DirectoryNotFoundException("The game's content is missing: ./play makes it.");
    }
}
