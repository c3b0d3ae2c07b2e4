using System.Net;
using System.Text;

namespace Brenk;

/// <summary>Stands in for the update server while none is set: it knows the version record that came with the game, and nothing else.</summary>
sealed class OwnAnswers : HttpMessageHandler
{
    const string Record = "Server/test.json";

    // No updates, and nobody who counts players.
    const string PlainRecord = """{"IsResourceUpdate":0,"iosverify":1}""";

    protected override Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken cancel)
    {
        if (!request.RequestUri!.AbsolutePath.EndsWith(".json"))
            return Task.FromResult(new HttpResponseMessage(HttpStatusCode.NotFound));

        var record = ReadRecord();
        var text = UtilPlatform.IsIOS() ? Convert.ToBase64String(Encoding.UTF8.GetBytes(record)) : record;
        return Task.FromResult(new HttpResponseMessage { Content = new StringContent(text) });
    }

    static string ReadRecord()
    {
        try
        {
            var text = UtilFile.ReadFile($"{Path.GetDirectoryName(Folders.StreamingAssets)}/{Record}");
            if (Json.Deserialize(text) is Dictionary<string, object?>)
                return text;
        }
        catch (IOException) { }

        Logger.LogWarning($"{Record} is missing or damaged: the game starts with its own settings.");
        return PlainRecord;
    }
}
