using System.Net;
using System.Net.Sockets;
using System.Text;
using System.Threading.Channels;

namespace Motor;

/// <summary>
/// Lets a program on this machine play: it sends a line for each wish, "see", "click PATH" or "type TEXT", and gets an answer that
/// ends with an empty line. Errors are told without being asked. Nobody listens unless a scene has this component.
/// </summary>
public sealed class Automation : Behaviour
{
    const int UsualPort = 13000;
    const int MostWishes = 1000, LongestWish = 10_000;
    const int MostAnswers = 1000;       // for somebody who does not read

    static readonly string[] Verbs = ["see", "click", "type"];

    TcpListener? listener;
    volatile Caller? caller;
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

    // One after the other. What one of them asked and has not heard goes with him.
    async Task Listen()
    {
        try
        {
            while (true)
            {
                using var line = await listener!.AcceptTcpClientAsync();
                using var end = new CancellationTokenSource();
                var here = caller = new Caller();
                var answering = Answer(line.GetStream(), here, end.Token);
                await Hear(line.GetStream(), here);
                caller = null;
                await end.CancelAsync();
                await answering;
            }
        }
        catch (Exception e) when (e is SocketException or ObjectDisposedException) { }      // the game ends
    }

    // Web pages reach this port, too. Their requests begin with other words, so nothing of them is heard.
    static async Task Hear(Stream stream, Caller caller)
    {
        try
        {
            using var reader = new StreamReader(stream, leaveOpen: true);
            for (var isFirst = true; await ReadLine(reader) is { } line; isFirst = false)
            {
                if (isFirst && !Verbs.Contains(Parts(line).Verb))
                    return;
                await caller.Wishes.Writer.WriteAsync(line);
            }
        }
        catch (IOException) { }     // gone without a word
    }

    // None at the end, and none that is too long.
    static async Task<string?> ReadLine(StreamReader reader)
    {
        var line = new StringBuilder();
        var letter = new char[1];
        while (line.Length <= LongestWish && await reader.ReadAsync(letter) > 0)
        {
            if (letter[0] == '\n')
                return line.ToString().TrimEnd('\r');
            line.Append(letter[0]);
        }

        return null;
    }

    static async Task Answer(Stream stream, Caller caller, CancellationToken end)
    {
        try
        {
            await using var writer = new StreamWriter(stream, leaveOpen: true) { AutoFlush = true };
            while (true)
                await writer.WriteAsync(await caller.Answers.Reader.ReadAsync(end));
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
        else if (caller is { } asking && asking.Wishes.Reader.TryRead(out var wish))
        {
            asking.Say(Fulfil(wish));
        }
    }

    string Fulfil(string wish)
    {
        var (verb, what) = Parts(wish);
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
                return $"'{verb}' is none of {string.Join(", ", Verbs)}.";
        }
    }

    static (string Verb, string What) Parts(string wish) => wish.IndexOf(' ') is var space and >= 0 ? (wish[..space], wish[(space + 1)..]) : (wish, "");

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
            caller?.Say($"error {entry.Text}\n{entry.Cause}");
    }

    protected override void OnDestroy()
    {
        Log.Overheard -= Tell;
        listener?.Dispose();
    }

    protected override void OnQuit() => OnDestroy();

    sealed class Caller
    {
        public Channel<string> Wishes { get; } = Channel.CreateBounded<string>(MostWishes);
        public Channel<string> Answers { get; } = Channel.CreateBounded<string>(new BoundedChannelOptions(MostAnswers) { FullMode = BoundedChannelFullMode.DropOldest });

        // An empty line ends an answer, so there is none within it.
        public void Say(string text)
        {
            var lines = text.ReplaceLineEndings("\n").Split('\n', StringSplitOptions.RemoveEmptyEntries);
            Answers.Writer.TryWrite(string.Concat(lines.Select(line => line + "\n")) + "\n");
        }
    }
}
