using System.Text.RegularExpressions;

namespace Brenk;

/// <summary>
/// The one way out of the game. Servers are asked encrypted; only this machine itself may be asked in the clear. An
/// address without a host, "/test.json", stays inside: while no server is set, the game answers itself.
/// </summary>
static partial class Servers
{
    const string Inside = "game://self";
    const int BlockSize = 1 << 16;

    static readonly OwnAnswers mOwnAnswers = new();

    /// <summary>An address as it may be logged. Before an "@" and behind a "?" or "#" can be passwords.</summary>
    public static string Plain(string? address) => BeforeHost().Replace(address?.Split('?', '#')[0] ?? "", "");

    [GeneratedRegex(@"(?<=^|//)[^/]*@")]
    private static partial Regex BeforeHost();

    /// <summary>False: there is no network, so asking is of no use.</summary>
    public static bool IsReachable(string address) => Web.IsReachable || IsNear(address);

    static bool IsNear(string address) => address.StartsWith('/') || Uri.TryCreate(address, UriKind.Absolute, out var url) && url.IsLoopback;

    /// <summary>How a server is really asked.</summary>
    public static Uri Address(string text)
    {
        var url = new Uri(text.StartsWith('/') ? Inside + text : text);
        if (url.Scheme == Uri.UriSchemeHttp && !url.IsLoopback)
            return new UriBuilder(url) { Scheme = Uri.UriSchemeHttps, Port = url.IsDefaultPort ? -1 : url.Port }.Uri;
        return url.Scheme is "http" or "https" || IsInside(url) ? url : throw new UriFormatException($"{Plain(text)} is no address of a server.");
    }

    /// <summary>Gives the answer as soon as its head is there.</summary>
    public static Task<HttpResponseMessage> Send(HttpRequestMessage request, CancellationToken cancel)
    {
        HttpMessageHandler way = IsInside(request.RequestUri!) ? mOwnAnswers : Web.Transport;
        return new HttpMessageInvoker(way, disposeHandler: false).SendAsync(request, cancel);
    }

    /// <summary>Reads an answer to its end, but no more than so many bytes of it.</summary>
    public static async Task Copy(Stream answer, Stream into, long most, CancellationToken cancel, Action<int>? came = null)
    {
        var block = new byte[BlockSize];
        for (int count; (count = await answer.ReadAsync(block, cancel)) > 0;)
        {
            most -= count;
            if (most < 0)
                throw new InvalidDataException("The answer is longer than it can be.");

            await into.WriteAsync(block.AsMemory(0, count), cancel);
            came?.Invoke(count);
        }
    }

    /// <summary>Whether the game itself answers.</summary>
    public static bool IsInside(Uri url) => url.Scheme == "game";
}
