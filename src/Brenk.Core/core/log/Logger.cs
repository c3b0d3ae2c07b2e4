namespace Brenk;

/// <summary>What everybody logs with.</summary>
public static class Logger
{
    static readonly HashSet<string> mTold = [];

    /// <summary>Takes all lines; the program puts the engine's log here.</summary>
    public static ILog Sink
    {
        get;
        set
        {
            field = value;
            lock (mTold)
                mTold.Clear();
        }
    } = new ConsoleLog();

    public static void Log(string data) => Sink.Normal(data);
    public static void LogNormal(string data) => Sink.Normal(data);
    public static void LogInfo(string data) => Sink.Info(data);
    public static void LogWarning(string data) => Sink.Warning(data);
    public static void LogError(string data) => Sink.Error(data);
    public static void LogError(Exception ex) => Sink.Error(ex.ToString());
    public static void LogError(object obj) => Sink.Error(obj.ToString() ?? "");

    /// <summary>For what is wrong in a table: a battle may stumble over it in every frame.</summary>
    public static void LogErrorOnce(string data)
    {
        bool isNew;
        lock (mTold)
            isNew = mTold.Add(data);
        if (isNew)
            Sink.Error(data);
    }

    public static void LogException(Exception ex) => Sink.LogException(ex);
}
