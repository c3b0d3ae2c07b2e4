namespace Brenk;

/// <summary>Gets a downloaded picture; none with an error.</summary>
public delegate void HttpTextureHandler(string url, string error, Texture? texture);

/// <summary>The game's way to ask web servers, see <see cref="Http"/>.</summary>
[ObjectSystem]
public sealed class CompHttp : SComponent, IUpdateComponent
{
    readonly Http mHttp = new();

    public void Get(string urlStr, HttpHandler handler, eHttpResultType type, int timeout) => mHttp.Get(urlStr, handler, type, timeout);

    public void Post(string urlStr, string data, HttpHandler handler, eHttpResultType type, int timeout) =>
        mHttp.Post(urlStr, data, handler, type, timeout);

    public void RequestTexture(string urlStr, HttpTextureHandler handler, int timeout) =>
        Get(urlStr, info => Hand(info, handler), eHttpResultType.Byte, timeout);

    // Networks that want a login first answer with a page.
    static void Hand(HttpInfo info, HttpTextureHandler handler)
    {
        var texture = info.Error == "" ? Texture.From(info.ResultBytes) : null;
        handler(info.Url, texture == null && info.Error == "" ? "it is no picture" : info.Error, texture);
    }

    public void OnUpdate(float ts) => mHttp.OnUpdate(ts);

    protected override void OnDispose() { }
}
