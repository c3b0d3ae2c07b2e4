/*
 * Loads one loose file or scene, either within the call or by a request that is polled. LoadAsync
 * starts one of the two requests, and IsFinishByAsync must then be called until it returns true,
 * since only there is a finished request's result taken over. Both ways end in TakeObject or
 * TakeScene, which set the state to Loaded.
 */
namespace Brenk;

/// <summary>A loose file of the content.</summary>
public sealed class AssetRes : Resource
{
    Request<object>? mRequest;
    Request<bool>? mSceneRequest;

    string LoadPath => mFileType == FileType.Lua ? "Lua/Lua/" + Path : Path;

    public override void LoadAsync()
    {
        if (AssetState == AssetState.Loaded)
            return;

        AssetState = AssetState.LoadResource;
        if (mFileType == FileType.Scene)
            mSceneRequest = Scenes.Load(LoadPath);
        else
            mRequest = Assets.BuiltIn.LoadLater(LoadPath);
    }

    /// <summary>
    /// A pending object request does not stop this: the file is read now, and IsFinishByAsync then
    /// returns true without taking the request's result.
    /// </summary>
    public override void LoadSync()
    {
        // A scene that is on its way would come twice.
        if (AssetState == AssetState.Loaded || mSceneRequest != null)
            return;

        if (mFileType == FileType.Scene)
            TakeScene(Scenes.Load(LoadPath, now: true));
        else
            TakeObject(Assets.BuiltIn.Load(LoadPath));
    }

    public override bool IsFinishByAsync()
    {
        if (AssetState == AssetState.Loaded)
            return true;

        if (mSceneRequest is { IsOver: true })
            TakeScene(mSceneRequest);
        else if (mRequest is { IsOver: true })
            TakeObject(mRequest.Result);
        return AssetState == AssetState.Loaded;
    }

    void TakeObject(object? loaded)
    {
        mObj = loaded;
        // A missing file counts as Loaded too, with a null object, so that polling ends.
        AssetState = AssetState.Loaded;
        if (loaded == null)
            Logger.LogError($"error {Path}: there is no such file, or it is damaged");
    }

    void TakeScene(Request<bool> request)
    {
        AssetState = AssetState.Loaded;
        if (request.Result)
            SetActiveScene();
    }

    /// <summary>The engine keeps what it has read from loose files: others may have been made of it.</summary>
    public override void UnLoadAsset() => mObj = null;

    protected override IReadOnlyList<Sprite> LoadAllSprites() => Assets.BuiltIn.Sprites(LoadPath);

    public override string GetPoolType() => ConstString.PoolAssetRes;

    public override void Remove()
    {
        base.Remove();
        (mRequest, mSceneRequest) = (null, null);
    }
}
