/*
 * Fetches queued pictures by web request and keeps them by path in a static dictionary, where
 * others look for them. Load only queues a path and wakes the one routine, Fetch, which works
 * until the queue is empty. Queue and pictures are static, so paths may be queued before the
 * component exists; OnCreate then starts on them.
 */
namespace Brenk;

/// <summary>Fetches pictures that lie as plain files beside the content, one after the other: for screens that are shown before anything else can be loaded.</summary>
public sealed class StreamingAssetMgr : Behaviour
{
    const int FramesToKeep = 36000;

    static readonly Dictionary<string, Texture> mTextures = [];
    static readonly Queue<string> mQueue = [];
    static StreamingAssetMgr? mInstance;
    static Routine? mFetching;
    static int mLastFrame;

    public static int Count => mTextures.Count;
    public static bool IsHasTexture(string path) => GetTexture(path) != null;
    public static Texture? GetTexture(string path) => mTextures.GetValueOrDefault(path).OrNull();

    public static void Load(string path)
    {
        mQueue.Enqueue(path);
        mInstance.OrNull()?.StartLoad();
    }

    void StartLoad()
    {
        // True when no routine was started yet or the last is over. A running one takes new paths
        // from the queue itself.
        if (mFetching is not { IsOver: false } && mQueue.Count > 0)
            mFetching = StartRoutine(Fetch());
    }

    static IEnumerator<Wait?> Fetch()
    {
        while (mQueue.TryDequeue(out var path))
        {
            // The same path may be queued twice; by its second turn the picture is usually there.
            if (IsHasTexture(path))
                continue;

            var request = Web.Get(UtilPath.GetLocalPath(path, FolderType.WWWStreamingAsset));
            yield return request;

            mLastFrame = Clock.Frame;
            if (request.Error == "" && request.ToTexture() is { } texture)
                mTextures[path] = texture;
            else
                Logger.LogError($"www error {request.Error} {path}");
        }
    }

    protected override void OnCreate()
    {
        mInstance = this;
        StartLoad();
    }

    // Who shows a picture keeps it.
    protected override void Update(float seconds)
    {
        // Counted from the last finished request, failed ones included: 36000 frames are ten
        // minutes at 60 a second.
        if (GameSettings.IsStarter && mTextures.Count > 0 && Clock.Frame - mLastFrame > FramesToKeep)
            mTextures.Clear();
    }
}
