/*
 * Checks web requests without a network: Server answers in place of the real transport, and local
 * files are fetched by the same call. A request returns at once and is filled in by the next Step,
 * so the tests start several, step once and then compare. Failures turn up in Error and are not
 * thrown.
 */
using System.Net;

namespace Motor.Tests;

public sealed class WebTests : IDisposable
{
    readonly TestFolder folder = new();
    readonly Headless game = new();

    public void Dispose()
    {
        game.Dispose();
        folder.Dispose();
    }

    [Fact]
    public void AnswersArriveInTheNextFrame()
    {
        Web.Transport = new Server();
        Assert.True(Web.IsReachable);

        var found = Web.Get("http://update.test/version");
        var missing = Web.Get("http://update.test/none");
        var broken = Web.Get("http://down.test/");
        // An address without a host must not throw here, but end like any failed request.
        var senseless = Web.Get("http://");
        Assert.False(found.IsOver);
        game.Step();

        Assert.Equal((200, "1.0", ""), (found.Status, found.Text, found.Error));
        Assert.Equal(404, missing.Status);
        Assert.NotEqual("", missing.Error);
        Assert.Equal((true, 0, "no way"), (broken.IsOver, broken.Status, broken.Error));
        Assert.NotEqual("", senseless.Error);
    }

    [Fact]
    public void FilesAnswerLikeServers()
    {
        folder.With("50%25 off #1.txt", "tea").With("a.png", new Texture(4, 3).ToPng());

        // A bare path is taken literally, so its %25 and # stay as they are; the same name as a
        // file address must be unescaped.
        var plain = Web.Get(folder["50%25 off #1.txt"]);
        var address = Web.Get(new Uri(folder["50%25 off #1.txt"]).AbsoluteUri);
        var picture = Web.Get("file://" + folder["a.png"]);
        var missing = Web.Get(folder["none.txt"]);
        game.Step();

        Assert.Equal(("tea", "tea"), (plain.Text, address.Text));
        Assert.Equal(4, picture.ToTexture()!.Width);
        // Contents that are no picture give null.
        Assert.Null(plain.ToTexture());
        Assert.NotEqual("", missing.Error);
    }

    sealed class Server : HttpMessageHandler
    {
        protected override Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken cancellation) => request.RequestUri!.ToString() switch
        {
            "http://update.test/version" => Task.FromResult(new HttpResponseMessage { Content = new StringContent("1.0") }),
            "http://update.test/none" => Task.FromResult(new HttpResponseMessage(HttpStatusCode.NotFound)),
            _ => throw new HttpRequestException("no way")
        };
    }
}
