namespace Brenk;

public static class Manager
{
    /// <summary>Does the loading for <see cref="GameMgr.Loader"/>.</summary>
    public static IResourceLoader ResourceLoader { get; set; } = new GameLoader();
}
