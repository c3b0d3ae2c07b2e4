namespace Brenk;

/// <summary>Sounds that stay loaded, so that each begins in the frame of its event.</summary>
sealed class SoundStock
{
    readonly HashSet<Resource> mKept = [];

    /// <summary>One after the other: nothing else waits for them.</summary>
    public void Load(Queue<string> paths)
    {
        if (paths.TryDequeue(out var path))
            GameMgr.Loader.LoadAsyncAsset(path, (res, _) =>
            {
                if (res.Obj is AudioClip)
                    Keep(res);
                Load(paths);
            });
    }

    public void Keep(Resource sound)
    {
        if (mKept.Add(sound))
            sound.Retain();
    }
}
