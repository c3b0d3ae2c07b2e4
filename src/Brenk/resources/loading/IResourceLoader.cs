namespace Brenk;

/// <summary>
/// Loads the game's content by its path, "UI/Bag/Bag.tmpl". Everybody gets the same resource, without a count of his
/// own: whoever keeps it retains it.
/// </summary>
public interface IResourceLoader
{
    /// <summary>What is loaded already; never begins to load.</summary>
    Resource? Load(string path);

    /// <summary>Calls back when the asset or scene is there: at once when it is already.</summary>
    void LoadAsyncAsset(string path, LoadHandler handler, object? datas = null);

    void LoadAsyncAssetByFileType(string path, FileType type, LoadHandler handler, object? datas = null);

    /// <summary>Reads a text within the call; null when it is missing.</summary>
    string? LoadText(string path);

    /// <summary>Reads a script within the call, "Game/Starter.lua"; null when it is missing.</summary>
    byte[]? LoadBytes(string path);

    /// <summary>Calls back once, when all of them are there.</summary>
    void LoadAsyncAssetsByArray(string[] assets, LoadHandlers handler, object? obj = null);

    void LoadAsyncAssetsByList(List<string> assets, LoadHandlers handler, object? o = null);

    void Clear();

    /// <summary>Takes a loaded scene away.</summary>
    void ReleaseScene(string resPath);
}
