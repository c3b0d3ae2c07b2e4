using System.Net;

namespace Brenk;

/// <summary>Stands in for the update server while none is set: it knows the version record that came with the game, and nothing else.</summary>
sealed class OwnAnswers : HttpMessageHandler
{
    static string Record => Path.GetDirectoryName(Folders.StreamingAssets) + "/Server/test.json";

    protected override async Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken cancel)
    {
        if (!request.RequestUri!.AbsolutePath.EndsWith(".json"))
            return new HttpResponseMessage(HttpStatusCode.NotFound);

        var record = await File.ReadAllBytesAsync(Record, cancel);
        return new HttpResponseMessage { Content = UtilPlatform.IsIOS() ? new StringContent(Convert.ToBase64String(record)) : new ByteArrayContent(record) };
    }
}
