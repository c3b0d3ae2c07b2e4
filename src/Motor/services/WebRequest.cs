using System.Text;

namespace Motor;

/// <summary>The answer to a call, in a later frame.</summary>
public sealed class WebRequest : Request<byte[]>
{
    byte[] body = [];
    string failure = "";
    int status;

    internal WebRequest() { }

    /// <summary>The server's number for how it went; 0 without an answer.</summary>
    public int Status { get; private set; }

    public string Text => Encoding.UTF8.GetString(TextAsset.WithoutMark(Result ?? []).Span);

    /// <summary>The answer as a picture; null when it is none.</summary>
    public Texture? ToTexture() => Texture.From(Result);

    /// <summary>Does the work, on another thread.</summary>
    internal async Task Fetch(HttpClient client, string address)
    {
        try
        {
            var url = address.Contains("://") ? new Uri(address) : null;
            if (url is { IsFile: false })
            {
                using var answer = await client.GetAsync(url);
                status = (int)answer.StatusCode;
                body = await answer.Content.ReadAsByteArrayAsync();
                failure = status >= 400 ? $"{status} {answer.ReasonPhrase}" : "";
            }
            else
            {
                body = await File.ReadAllBytesAsync(url?.LocalPath ?? address);
                status = 200;
            }
        }
        catch (Exception e)     // the outside world can fail in any way
        {
            failure = e.Message;
        }
    }

    /// <summary>Hands the answer over, on the main thread.</summary>
    internal void Finish()
    {
        Status = status;
        Finish(body, failure);
    }
}
