using System.Collections.Concurrent;
using System.Net;
using System.Text;

namespace Brenk;

/// <summary>
/// Asks servers without keeping the game waiting: what is asked in one frame is sent in the next, and its handler is
/// called on the main thread when the answer has come.
/// </summary>
public sealed class Http
{
    const int MostBytes = 64 << 20;
    const string Form = "application/x-www-form-urlencoded";

    readonly Queue<HttpInfo> mHttpList = [];
    readonly ConcurrentQueue<HttpInfo> mHttpFinish = [];

    public void Get(string urlStr, HttpHandler handler, eHttpResultType type, int timeout) =>
        Add(eHttpMethod.Get, urlStr, "", handler, type, timeout);

    public void Post(string urlStr, string data, HttpHandler handler, eHttpResultType type, int timeout) =>
        Add(eHttpMethod.Post, urlStr, data, handler, type, timeout);

    void Add(eHttpMethod method, string urlStr, string data, HttpHandler handler, eHttpResultType type, int timeout)
    {
        var info = SComponentFactory.Create<HttpInfo>();
        (info.Method, info.Url, info.Data, info.Handler, info.ResultType, info.Timeout) = (method, urlStr, data, handler, type, timeout);
        mHttpList.Enqueue(info);
    }

    public void OnUpdate(float ts)
    {
        while (mHttpList.TryDequeue(out var info))
            Start(info);
        while (mHttpFinish.TryDequeue(out var info))
            Deliver(info);
    }

    static void Deliver(HttpInfo info)
    {
        try
        {
            info.Handler!(info);
        }
        finally
        {
            info.Dispose();
        }
    }

    void Start(HttpInfo info)
    {
        try
        {
            var request = new HttpRequestMessage(info.Method == eHttpMethod.Get ? HttpMethod.Get : HttpMethod.Post, Servers.Address(info.Url));
            if (info.Method == eHttpMethod.Post)
                request.Content = new StringContent(info.Data, Encoding.UTF8, Form);
            if (Servers.IsInside(request.RequestUri!))
                _ = Fetch(info, request);       // there is nothing to wait for
            else
                Task.Run(() => Fetch(info, request));
        }
        catch (Exception e)
        {
            Logger.LogError("RequestHttp " + e.Message);
            info.Error = "error " + e.Message;
            mHttpFinish.Enqueue(info);
        }
    }

    async Task Fetch(HttpInfo info, HttpRequestMessage request)
    {
        try
        {
            using var sent = request;
            using var cancel = new CancellationTokenSource(TimeSpan.FromSeconds(info.Timeout));
            using var answer = await Servers.Send(request, cancel.Token);
            if (!IsSuccess(answer.StatusCode, info.Method))
                throw new HttpRequestException($"{(int)answer.StatusCode} {answer.ReasonPhrase}");

            await Take(info, answer.Content, cancel.Token);
        }
        catch (Exception e)     // the outside world can fail in any way
        {
            Fail(info, e);
        }

        mHttpFinish.Enqueue(info);
    }

    static bool IsSuccess(HttpStatusCode status, eHttpMethod method) => method == eHttpMethod.Get
        ? status is HttpStatusCode.NotModified or >= HttpStatusCode.OK and < HttpStatusCode.MultipleChoices
        : status == HttpStatusCode.OK;

    static async Task Take(HttpInfo info, HttpContent content, CancellationToken cancel)
    {
        var bytes = new MemoryStream();
        await Servers.Copy(await content.ReadAsStreamAsync(cancel), bytes, MostBytes, cancel);
        if (info.ResultType == eHttpResultType.String)
            info.ResultStr = Encoding.UTF8.GetString(bytes.GetBuffer(), 0, (int)bytes.Length);
        else
            info.ResultBytes = bytes.ToArray();
    }

    static void Fail(HttpInfo info, Exception e)
    {
        if (info.Method == eHttpMethod.Get)
        {
            info.Error = "http get error ";
            Logger.LogWarning($"{Servers.Plain(info.Url)}: {e.Message}");
        }
        else
        {
            info.Error = e.Message;
            Logger.LogError($"【Http】 error  url {Servers.Plain(info.Url)} {e.Message}");
        }
    }
}
