/*
 * Stores a voice message with a POST, whose answer is the name it got, and fetches one by that
 * name with a GET. Both go through Ask, which sets the headers, the deadline and the size limit.
 */
namespace Brenk;

/// <summary>Keeps voice messages for other players and gives each a name. While none is set, the game does so itself.</summary>
sealed class VoiceServer(string appId, string appKey, string player)
{
    const int MostBytes = 1 << 20, LongestName = 128;

    readonly string mAddress = $"{GameSettings.VoiceServer}/voice/{Uri.EscapeDataString(appId)}";

    /// <summary>Gives the message's name.</summary>
    public async Task<string> Upload(byte[] message, int miliSeconds)
    {
        var answer = await Ask(HttpMethod.Post, mAddress, new ByteArrayContent(message), LongestName, miliSeconds);
        return System.Text.Encoding.ASCII.GetString(answer).Trim();
    }

    public Task<byte[]> Download(string name, int miliSeconds) => Ask(HttpMethod.Get, $"{mAddress}/{name}", null, MostBytes, miliSeconds);

    /// <summary>
    /// One deadline covers sending, the answer's headers and its body. A status outside 200 to 299
    /// throws, and VoiceEngine.Begin turns that into NoServer.
    /// </summary>
    async Task<byte[]> Ask(HttpMethod method, string address, HttpContent? content, int mostBytes, int miliSeconds)
    {
        using var cancel = new CancellationTokenSource(miliSeconds);
        using var request = new HttpRequestMessage(method, Servers.Address(address)) { Content = content };
        request.Headers.Add("Player", player);
        // Escaped, because a header cannot carry every character that a key may hold.
        request.Headers.Add("Key", Uri.EscapeDataString(appKey));
        using var answer = await Servers.Send(request, cancel.Token);
        answer.EnsureSuccessStatusCode();
        var bytes = new MemoryStream();
        await Servers.Copy(await answer.Content.ReadAsStreamAsync(cancel.Token), bytes, mostBytes, cancel.Token);
        return bytes.ToArray();
    }
}
