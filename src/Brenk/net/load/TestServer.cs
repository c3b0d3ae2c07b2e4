using System.Net;
using System.Text;

namespace Brenk;

/// <summary>
/// A player who is none: he loads a game server by sending recorded messages over a line of his own, the next one whenever
/// something comes back.
/// </summary>
sealed class TestServer
{
    const string RecordedId = "9924111111";     // as long as the ids below
    const string Login = "login.bytes";
    const int MostQuiet = 10_000;               // milliseconds

    static int AutoName = 1_000_000_000;
    static bool mHasLogs;

    readonly Queue<byte[]> mList = [];
    GameSession? mSession;
    StreamWriter? mLog;

    /// <summary>Where the recorded messages lie, a file for each.</summary>
    public static string Dir => Folders.PersistentData + "/net/";

    /// <summary>Where each player writes down what he hears. Emptied when the first one comes.</summary>
    public static string NetLogDir => Folders.PersistentData + "/netLog/";

    public int Id { get; } = AutoName++;

    /// <summary>When the server was heard last, by the true clock: servers do not follow our frames.</summary>
    public DateTime RunTime { get; private set; }

    public bool IsConnect => mSession is { State: eNetState.ConnectSucess };

    /// <summary>How many messages have come back.</summary>
    public int Answers { get; private set; }

    /// <summary>Keeps a message to be played later.</summary>
    public static void WriteByte(byte[] bytes)
    {
        Directory.CreateDirectory(Dir);
        File.WriteAllBytes($"{Dir}{Clock.Local.Ticks}.bytes", bytes);
    }

    /// <summary>The login comes first and gets this player's id; then all others.</summary>
    public void LoadPacket()
    {
        if (File.Exists(Dir + Login))
        {
            Note($"name {Id}");
            var login = Encoding.Latin1.GetString(File.ReadAllBytes(Dir + Login));       // a letter for each byte, whatever it is
            mList.Enqueue(Encoding.Latin1.GetBytes(login.Replace(RecordedId, $"{Id}")));
        }

        Note($"path {Dir}");
        if (Directory.Exists(Dir))
        {
            foreach (var file in Directory.GetFiles(Dir, "*.bytes").Order(StringComparer.Ordinal).Where(file => !Path.GetFileName(file).Contains("login")))
                mList.Enqueue(File.ReadAllBytes(file));
        }

        Note($"packet count {mList.Count}");
    }

    public void Run()
    {
        mSession = new GameSession([IPAddress.Parse(GameSettings.LoadTestIP)], GameSettings.LoadTestPort, Handle);
        Note($"session {Id}");
        mSession.Connect();
        RunTime = DateTime.UtcNow;
    }

    public void OnUpdate() => mSession?.OnUpdate();

    /// <summary>Nothing is left to send, or the server has long been silent.</summary>
    public bool IsFinish()
    {
        var now = DateTime.UtcNow;
        if ((now - RunTime).TotalMilliseconds <= MostQuiet)
            return mList.Count == 0;

        LogError($"session connect error {RunTime} {now}");
        return true;
    }

    public void Clear()
    {
        mSession?.Close();
        mSession = null;
        mLog?.Dispose();
        mLog = null;
    }

    void Handle(MsgPacket packet)
    {
        RunTime = DateTime.UtcNow;
        if (packet.type == MsgPacket.Message)
        {
            Answers++;
            NetProfiler.OnRecv(packet);
        }

        if (packet.pid != 0)
            Note($"{packet.pid} {packet.len}");
        Note($"id {Id} 剩余 {mList.Count} typeName {packet.typeName} type {packet.type} len {packet.len}");
        if (mList.Count == 0)
            return;

        if (IsConnect)
        {
            Send(mList.Dequeue());
            return;
        }

        mList.Clear();
        LogError($"error {IsConnect} {mList.Count}");
    }

    void Send(byte[] recorded)
    {
        mSession!.Send(recorded);
        NetProfiler.OnSend(MsgPacket.NameIn(recorded), (uint)recorded.Length);
    }

    void Note(string text)
    {
        Write(text);
        Logger.Log(text);
    }

    void LogError(string text)
    {
        Write(text);
        Logger.LogError(text);
    }

    void Write(string text)
    {
        mLog ??= OpenLog();
        mLog.WriteLine(text);
    }

    StreamWriter OpenLog()
    {
        if (!mHasLogs && Directory.Exists(NetLogDir))
            Directory.Delete(NetLogDir, recursive: true);
        mHasLogs = true;
        Directory.CreateDirectory(NetLogDir);
        return new StreamWriter($"{NetLogDir}{Id}.txt", append: true) { AutoFlush = true };
    }
}
