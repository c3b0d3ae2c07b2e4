namespace Brenk;

/// <summary>Knows which bundles came with the game, and which were left out to be downloaded when they are needed.</summary>
public sealed class DelResModel
{
    string[]? mFolderDelete;
    HashSet<string>? mHasResource;

    /// <summary>The bundles that were left out.</summary>
    public IReadOnlyList<string> Deleted
    {
        get
        {
            Load();
            return mFolderDelete!;
        }
    }

    public void Load()
    {
        if (mFolderDelete != null)
            return;

        mFolderDelete = Read("deleteTxt/deleteGenPath") ?? [];
        mHasResource = Read("deleteTxt/hasGenPath")?.ToHashSet();
    }

    static string[]? Read(string name) => (Assets.BuiltIn.Load(name) as TextAsset)?.Text.Split(',', StringSplitOptions.RemoveEmptyEntries);

    /// <summary>Whether a bundle came with the game. An empty list says that all did.</summary>
    public bool IsHas(string name)
    {
        Load();
        return mHasResource != null && (mHasResource.Count == 0 || mHasResource.Contains(name));
    }

    public bool IsDelete(string name) => !UtilPlatform.IsIOS() && !IsHas(name);
}
