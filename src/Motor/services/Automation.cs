using System.Collections.Concurrent;
using System.Net;
using System.Net.Sockets;
using System.Threading.Channels;

namespace Motor;

/// <summary>
/// Lets a program on this machine play: it sends a line for each wish, "see", "click PATH" or "type TEXT", and gets an answer that
/// ends with an empty line. Errors are told without being asked. Nobody listens unless a scene has this component.
/// </summary>
public sealed class Automation : Behaviour
{
    const int UsualPort = 13000;
    const int MostAnswers = 1000;       // for somebody who does not read

    readonly ConcurrentQueue<string> wishes = [];
    readonly Channel<string> answers = Channel.CreateBounded<string>(new BoundedChannelOptions(MostAnswers) { FullMode = BoundedChannelFullMode.DropOldest });
    TcpListener? listener;
    bool isPressing;

    /// <summary>0 takes any that is free.</summary>
    public int Port { get; set; } = UsualPort;

    protected override void Start()
    {
        try
        {
            listener = new TcpListener(IPAddress.Loopback, Port);
            listener.Start();
            Port = ((IPEndPoint)listener.LocalEndpoint).Port;
        }
        catch (SocketException e)
        {
            Log.Warn($"Nobody can steer the game through port {Port}: {e.Message}");
            return;
        }

        Log.Info($"The game can be steered through port {Port}");
        Log.Overheard += Tell;
        _ = Task.Run(Listen);
    }

    // One after the other.
    async Task Listen()
    {
        try
        {
            while (true)
            {
                using var caller = await listener!.AcceptTcpClientAsync();
                using var end = new CancellationTokenSource();
                var answering = Answer(caller.GetStream(), end.Token);
                await Hear(caller.GetStream());
                await end.CancelAsync();
                await answering;
            }
        }
        catch (Exception e) when (e is SocketException or ObjectDisposedException) { }      // the game ends
    }

    async Task Hear(Stream stream)
    {
        try
        {
            using var reader = new StreamReader(stream, leaveOpen: true);
            while (await reader.ReadLineAsync() is { } line)
                wishes.Enqueue(line);
        }
        catch (IOException) { }     // gone without a word
    }

    async Task Answer(Stream stream, CancellationToken end)
    {
        try
        {
            await using var writer = new StreamWriter(stream, leaveOpen: true) { AutoFlush = true };
            while (true)
                await writer.WriteAsync(await answers.Reader.ReadAsync(end));
        }
        catch (Exception e) when (e is IOException or OperationCanceledException) { }
    }

    protected override void Update(float seconds)
    {
        if (isPressing)
        {
            Engine.Input.Button(0, 0, false);
            isPressing = false;
        }
        else if (wishes.TryDequeue(out var wish))
        {
            Say(Fulfil(wish));
        }
    }

    string Fulfil(string wish)
    {
        var space = wish.IndexOf(' ');
        var (verb, what) = space < 0 ? (wish, "") : (wish[..space], wish[(space + 1)..]);
        switch (verb)
        {
            case "see":
                return string.Join('\n', Scenes.Top.SelectMany(top => top.GetAllInChildren<Graphic>(inactive: false)).Select(Describe));
            case "click":
                return Scenes.Find(what) is { } target ? Press(target) : $"Nothing active is called '{what}'.";
            case "type":
                Engine.Input.Text(what);
                return "ok";
            default:
                return $"'{verb}' is none of see, click, type.";
        }
    }

    static string Describe(Graphic graphic) => graphic is Label label ? $"{graphic.Owner.FullPath}: {label.Text.ReplaceLineEndings(" ")}" : graphic.Owner.FullPath;

    string Press(SceneObject target)
    {
        Engine.Input.Pointer(0, Aim.At(target));
        Engine.Input.Button(0, 0, true);
        isPressing = true;
        return "ok";
    }

    void Tell(LogEntry entry)
    {
        if (entry.Level == LogLevel.Error)
            Say($"error {entry.Text}\n{entry.Cause}");
    }

    // An empty line ends an answer, so there is none within it.
    void Say(string text)
    {
        var lines = text.ReplaceLineEndings("\n").Split('\n', StringSplitOptions.RemoveEmptyEntries);
        answers.Writer.TryWrite(string.Concat(lines.Select(line => line + "\n")) + "\n");
    }

    protected override void OnDestroy()
    {
        Log.Overheard -= Tell;
        listener?.Dispose();
    }

    protected override void OnQuit() => OnDestroy();
}
