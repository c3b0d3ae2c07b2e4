/*
 * Streams an answer into the file's temporary place after waiting for one of a limited number of
 * connections, which all instances share. Errors go up to the caller, and the connection is given
 * back either way.
 */
namespace Brenk;

/// <summary>Fetches files with the engine's web client, a few at a time.</summary>
sealed class DownloadHttpClient : IDownloadClient
{
    const int FirstConnections = 15;

    static SemaphoreSlim mConnections = new(FirstConnections);

    public static void SetConnections(int count) => mConnections = new SemaphoreSlim(count);

    public async Task Fetch(DownloadInfo info)
    {
        // SetConnections may put in another semaphore while this one is awaited or held, so the
        // release must go to the same object.
        var connections = mConnections;
        await connections.WaitAsync();
        try
        {
            await Transfer(info);
        }
        finally
        {
            connections.Release();
        }
    }

    static async Task Transfer(DownloadInfo info)
    {
        using var patience = new Patience();
        using var request = new HttpRequestMessage(HttpMethod.Get, Servers.Address(info.Url));
        using var answer = await Servers.Send(request, patience.Token);
        if (!answer.IsSuccessStatusCode)
            throw new HttpRequestException($"{(int)answer.StatusCode} {answer.ReasonPhrase} IsSuccess not ");

        // 0 stands for a length that the server did not give.
        info.TotalBytesToReceive = answer.Content.Headers.ContentLength ?? 0;
        using var file = File.Create(info.LocalTempPath);
        await Servers.Copy(await answer.Content.ReadAsStreamAsync(patience.Token), file, info.MostBytes, patience.Token, count =>
        {
            info.BytesReceived += count;
            patience.Came(count);
        });
    }
}
