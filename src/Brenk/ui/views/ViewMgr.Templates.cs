namespace Brenk;

// Loose objects on the layers, known to scripts by number.
public sealed partial class ViewMgr
{
    readonly HashSet<ulong> mLoadingIDs = [];
    readonly Dictionary<ulong, (Resource Res, SceneObject Go)> mPlaced = [];
    ulong mAutoID;

    /// <summary>Puts an object on a layer as soon as its template is loaded.</summary>
    public ulong AddPrefabByPath(string path, CANVAS_TAG layer)
    {
        var id = mAutoID++;
        mLoadingIDs.Add(id);
        GameMgr.Loader.LoadAsyncAsset(path, (res, _) =>
        {
            if (mLoadingIDs.Remove(id))
                Place(id, res, layer);
        });
        return id;
    }

    void Place(ulong id, Resource res, CANVAS_TAG layer)
    {
        if (res.Prefab is not { } template)
        {
            Logger.LogError($"There is no template {res.Path}.");
            return;
        }

        res.Retain();
        var go = UtilGameObject.Clone(template, res.Path);
        mPlaced[id] = (res, go);
        AddToAndCanvas(layer, go);
    }

    /// <summary>Takes it away, or sees to it that it never comes.</summary>
    public void DestroyPrefabByAudoID(ulong id)
    {
        mLoadingIDs.Remove(id);
        if (!mPlaced.Remove(id, out var placed))
            return;

        placed.Res.Release();
        placed.Go.Destroy();
    }
}
