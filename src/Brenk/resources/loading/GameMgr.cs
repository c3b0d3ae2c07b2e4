namespace Brenk;

public static class GameMgr
{
    /// <summary>What the whole game loads with.</summary>
    public static IResourceLoader Loader { get; } = new ResourcesMgr();
}
