using System.Net;
using System.Text;

namespace Brenk;

/// <summary>
/// Stands in for servers that are not set: it knows the version record that came with the game, and keeps voice messages until
/// the game ends.
/// </summary>
sealed class OwnAnswers : HttpMessageHandler
{
    const string Record = "Server/test.json";

    // No updates, and nobody who counts players.
    const string PlainRecord = """{"IsResourceUpdate":0,"iosverify":1}""";

    const string Voices = "/voice/";
    const int MostVoices = 50;

    readonly List<byte[]> mVoices = [];     // the last ones; older ones are empty

    protected override async Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken cancel)
    {
        if (request.RequestUri!.AbsolutePath.StartsWith(Voices))
            return request.Content != null ? Keep(await request.Content.ReadAsByteArrayAsync(cancel)) : GiveBack(request.RequestUri.Segments[^1]);

        if (!request.RequestUri!.AbsolutePath.EndsWith(".json"))
            return new HttpResponseMessage(HttpStatusCode.NotFound);

        var record = ReadRecord();
        var text = UtilPlatform.IsIOS() ? Convert.ToBase64String(Encoding.UTF8.GetBytes(record)) : record;
        return new HttpResponseMessage { Content = new StringContent(text) };
    }

    // Several may come at once.
    HttpResponseMessage Keep(byte[] voice)
    {
        lock (mVoices)
        {
            mVoices.Add(voice);
            if (mVoices.Count > MostVoices)
                mVoices[^(MostVoices + 1)] = [];
            return new HttpResponseMessage { Content = new StringContent($"{mVoices.Count}") };
        }
    }

    HttpResponseMessage GiveBack(string name)
    {
        lock (mVoices)
        {
            return int.TryParse(name, out var number) && number > 0 && number <= mVoices.Count && mVoices[number - 1] is { Length: > 0 } voice
                ? new HttpResponseMessage { Content = new ByteArrayContent(voice) }
                : new HttpResponseMessage(HttpStatusCode.NotFound);
        }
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
