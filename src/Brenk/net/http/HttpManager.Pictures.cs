namespace Brenk;

[Lua]
public delegate void OnTexture(Texture texture);

// Pictures from the web. Whoever asks again gets the same one.
public static partial class HttpManager
{
    const int LongestPause = 30;

    static readonly Dictionary<string, Texture> mCache = [];
    static int mClears;

    /// <summary>Shows a picture in the RawImageEx of an object and then tells the scripts, or never if it cannot be had.</summary>
    public static void DownLoadImgAsyn(SceneObject go, string uri, LuaFunction? onLoaded = null) =>
        DownloadImgAsynByComp(go.Get<RawImageEx>(), uri, onLoaded);

    internal static void DownloadImgAsynByComp(RawImageEx? comp, string uri, LuaFunction? onLoaded)
    {
        if (comp == null)
        {
            Logger.LogError("not find raw image");
            return;
        }

        (comp.uri, comp.Texture) = (uri, null);
        var id = comp.DownloadID;
        ReqTextureRequest(uri, texture => Show(comp, id, uri, texture, onLoaded), comp.IsAlive);
    }

    // Meanwhile the image may have been asked to show another picture.
    static void Show(RawImageEx comp, int id, string uri, Texture texture, LuaFunction? onLoaded)
    {
        if (!comp.IsAlive())
            Logger.LogInfo("调试信息: _assignTexture: gameObject was destroyed!!!");
        else if (comp.DownloadID == id && comp.uri == uri)
            comp.Texture = texture;
        Call(onLoaded, true);
    }

    /// <summary>Tries until the picture comes or nobody wants it any more. Who doesn't say so wants it until <see cref="Clear"/> is called.</summary>
    internal static void ReqTextureRequest(string path, OnTexture callback, Func<bool>? isWanted = null)
    {
        UtilLog.LogInfo("ReqTextureRequest " + Servers.Plain(path));
        if (mCache.GetValueOrDefault(path).OrNull() is { } known)
            callback(known);
        else
            Fetch(path, callback, isWanted, pause: 1);
    }

    static void Fetch(string path, OnTexture callback, Func<bool>? isWanted, int pause)
    {
        var clears = mClears;
        Http.RequestTexture(path, (_, _, texture) =>
        {
            if (texture != null)
                callback(mCache[path] = texture);
            else
                Gamer.Get<CompTimer>()!.RunTime(pause, _ => TryAgain());
        }, TIME_OUT_INTTERVAL);

        void TryAgain()
        {
            if (isWanted?.Invoke() ?? clears == mClears)
                Fetch(path, callback, isWanted, Math.Min(2 * pause, LongestPause));
        }
    }

    /// <summary>Forgets all pictures. Those who show one keep it.</summary>
    internal static void Clear()
    {
        mCache.Clear();
        mClears++;
    }
}
