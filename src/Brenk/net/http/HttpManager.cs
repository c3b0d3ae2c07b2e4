using System.Net;

namespace Brenk;

/// <summary>How the game and its scripts use the web. Everything is answered on the main thread, in a later frame.</summary>
[Lua]
public static partial class HttpManager
{
    const int TIME_OUT_INTTERVAL = 5;

    /// <summary>State 0: here is the answer; 1: there is none.</summary>
    public delegate void OnHttpCallback(int state, string? data);

    /// <summary>State 0: here is the answer; 1: there is none.</summary>
    public delegate void OnHttpByteCallback(int state, byte[]? data);

    static CompHttp Http => Gamer.Get<CompHttp>()!;

    /// <summary>Fetches bytes, a list of files for example: on a slow line that may take as long as a download.</summary>
    internal static void RequestHttp(string path, OnHttpByteCallback callback)
    {
        UtilLog.LogInfo("RequestHttp " + Servers.Plain(path));
        if (IsReachable(path))
            Http.Get(path, info => callback(info.Error == "" ? 0 : 1, info.ResultBytes), eHttpResultType.Byte, Download.DownloadTimeout);
        else
            callback(1, null);
    }

    internal static void RequestHttp(string path, OnHttpCallback callback)
    {
        UtilLog.LogInfo("RequestHttp " + Servers.Plain(path));
        if (IsReachable(path))
            Http.Get(path, info => Answer(info, callback), eHttpResultType.String, TIME_OUT_INTTERVAL);
        else
            callback(1, "error");
    }

    static void Answer(HttpInfo info, OnHttpCallback callback)
    {
        if (info.Error == "")
        {
            callback(0, info.ResultStr);
            return;
        }

        Logger.LogError($"http request error {info.Error} result {info.ResultStr} {Servers.Plain(info.Url)}");
        callback(1, "error");
    }

    /// <summary>Fetches a text for the scripts, which get (true, text) or (false, "").</summary>
    public static void ReqHttp(string? url, LuaFunction? callback)
    {
        UtilLog.LogInfo("ReqHttp " + Servers.Plain(url));
        url = url?.Trim();
        if (string.IsNullOrEmpty(url))
            Call(callback, false);
        else if (IsReachable(url))
            Http.Get(url, info => Answer(info, callback), eHttpResultType.String, Download.DownloadTimeout);
        else
            Call(callback, false, "");
    }

    /// <summary>Sends a form, a table of names and values, and answers like <see cref="ReqHttp"/>.</summary>
    public static void PostHttp(string url, LuaFunction? callback, LuaTable form)
    {
        var fields = form.Entries().Select(field => $"{WebUtility.UrlEncode($"{field.Key}")}={WebUtility.UrlEncode($"{field.Value}")}");
        if (IsReachable(url))
            Http.Post(url, string.Join('&', fields), info => Answer(info, callback), eHttpResultType.String, TIME_OUT_INTTERVAL);
        else
            Call(callback, false, "");
    }

    static void Answer(HttpInfo info, LuaFunction? callback)
    {
        if (info.Error != "")
            Logger.LogError($"{info.Error} {Servers.Plain(info.Url)}");
        Call(callback, info.Error == "", info.Error == "" ? info.ResultStr : "");
    }

    // Whoever asked is told once; his scripts may have ended meanwhile.
    static void Call(LuaFunction? callback, params object[] values)
    {
        using (callback)
        {
            if (callback is { IsDisposed: false })
                callback.Call(values);
        }
    }

    static bool IsReachable(string address)
    {
        if (Servers.IsReachable(address))
            return true;

        UtilLog.LogNet("net NotReachable");
        return false;
    }
}
