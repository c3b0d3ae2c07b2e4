using System.Collections.Concurrent;
using System.Net;
using System.Net.Sockets;
using System.Text;

namespace Brenk.Tests;

/// <summary>Serves a folder over HTTP on this machine. For single files it can be told to misbehave.</summary>
sealed class WebServer : IDisposable
{
    // Otherwise the next question may be lost on a connection that is just closing.
    const string Closes = "Connection: close\r\n";

    readonly TcpListener mListener = new(IPAddress.Loopback, 0);
    readonly ConcurrentQueue<string> mAsked = [];

    public WebServer(string folder = "")
    {
        Folder = folder;
        mListener.Start();
        Host = $"localhost:{((IPEndPoint)mListener.LocalEndpoint).Port}";
        Task.Run(Listen);       // tests block their own thread
    }

    public string Folder { get; }
    public string Host { get; }
    public string Root => "http://" + Host;

    /// <summary>Names of files with what is sent in their place, head and all; then the connection closes, as the head has to say.</summary>
    public ConcurrentDictionary<string, Func<Stream, Task>> Tricks { get; } = [];

    /// <summary>What has been asked for, with the text that was posted.</summary>
    public string[] Asked => [.. mAsked];

    public void Forget() => mAsked.Clear();
    public void Dispose() => mListener.Stop();

    /// <summary>An answer that says it has so many bytes.</summary>
    public static Func<Stream, Task> Answer(string body, string status = "200 OK", int? length = null) =>
        stream => Send(stream, status, Encoding.UTF8.GetBytes(body), length, Closes);

    public static async Task Stall(Stream stream)
    {
        await Send(stream, "200 OK", "abc"u8.ToArray(), 100, Closes);
        await Task.Delay(Timeout.Infinite);
    }

    public static async Task Trickle(Stream stream)
    {
        await Send(stream, "200 OK", [], 1000, Closes);
        while (true)
        {
            await stream.WriteAsync(new byte[1]);
            await Task.Delay(100);
        }
    }

    public static async Task NeverEnd(Stream stream)
    {
        await stream.WriteAsync(Encoding.Latin1.GetBytes($"HTTP/1.1 200 OK\r\n{Closes}\r\n"));
        while (true)
            await stream.WriteAsync(new byte[1 << 16]);
    }

    async Task Listen()
    {
        while (true)
            _ = Serve(await mListener.AcceptTcpClientAsync());
    }

    async Task Serve(TcpClient client)
    {
        using var connection = client;
        using var reader = new StreamReader(client.GetStream(), Encoding.Latin1);
        while (await reader.ReadLineAsync() is { } question)
        {
            var length = 0;
            while (await reader.ReadLineAsync() is { Length: > 0 } line)
            {
                if (line.StartsWith("Content-Length:"))
                    length = int.Parse(line[15..]);
            }

            var body = new char[length];
            if (length > 0)
                await reader.ReadBlockAsync(body);
            var path = new Uri(Root + question.Split(' ')[1]);       // like small servers, it knows no whole addresses
            mAsked.Enqueue(path.PathAndQuery[1..] + new string(body));
            if (!await Reply(path.AbsolutePath[1..], client.GetStream()))
                return;
        }
    }

    /// <summary>False: the connection closes.</summary>
    async Task<bool> Reply(string name, Stream stream)
    {
        if (Tricks.TryGetValue(name, out var trick))
        {
            await trick(stream);
            return false;
        }

        var file = Path.Combine(Folder, Uri.UnescapeDataString(name));
        if (File.Exists(file))
            await Send(stream, "200 OK", await File.ReadAllBytesAsync(file));
        else
            await Send(stream, "404 Not Found", "<html>no such page</html>"u8.ToArray());
        return true;
    }

    static async Task Send(Stream stream, string status, byte[] body, int? length = null, string more = "")
    {
        var head = Encoding.Latin1.GetBytes($"HTTP/1.1 {status}\r\nContent-Length: {length ?? body.Length}\r\n{more}\r\n");
        await stream.WriteAsync((byte[])[.. head, .. body]);
    }
}
