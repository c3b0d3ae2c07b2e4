namespace Brenk;

/// <summary>Gets a request that has ended. It is used again right after the call, so copy what is to stay.</summary>
public delegate void HttpHandler(HttpInfo info);

/// <summary>A question to a server and what came of it.</summary>
public sealed class HttpInfo : SComponent
{
    public eHttpMethod Method { get; set; }
    public HttpHandler? Handler { get; set; }
    public string Url { get; set; } = "";

    /// <summary>Seconds until the whole answer must be there.</summary>
    public int Timeout { get; set; }

    /// <summary>The form that is posted.</summary>
    public string Data { get; set; } = "";

    public eHttpResultType ResultType { get; set; }
    public string ResultStr { get; set; } = "";
    public byte[]? ResultBytes { get; set; }

    /// <summary>Empty when all went well.</summary>
    public string Error { get; set; } = "";

    protected override void OnDispose()
    {
        (Handler, ResultBytes, Timeout) = (null, null, 0);
        (Url, Data, ResultStr, Error) = ("", "", "", "");
    }
}
