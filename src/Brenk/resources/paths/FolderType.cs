namespace Brenk;

/// <summary>Kinds of places where the content's files lie.</summary>
public enum FolderType
{
    /// <summary>Bundles that came with the game.</summary>
    ABStreamingAsset,

    /// <summary>Files that were downloaded for this version.</summary>
    PersistentDataPath,

    /// <summary>The update server.</summary>
    Remote,
    Download,

    /// <summary>Files that came with the game, as they are fetched by a web request.</summary>
    WWWStreamingAsset,

    /// <summary>Downloads under way.</summary>
    PersistentDataPath_Temp,
    PersistentDataPath_Video,
}
