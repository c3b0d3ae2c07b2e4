namespace Brenk;

/// <summary>Counts messages by the names of their types: which go out often, and which are large when they come.</summary>
static class NetProfiler
{
    static readonly OrderedDictionary<string, NetInfo> mData = [];

    /// <summary>Shorter messages are not counted.</summary>
    public static int SendLimit { get; set; }

    /// <summary>The same for those that come. Longer ones are logged, too.</summary>
    public static int RecvLimit { get; set; } = 4000;

    public static void OnSend(string typeName, uint length)
    {
        if (typeName != "" && length >= SendLimit)
            Info(typeName, length).SendCount++;
    }

    public static void OnRecv(MsgPacket packet)
    {
        if (packet.len > RecvLimit)
            UtilLog.LogError($"数据量大 receive header {packet.typeName} {packet.len} ");
        if (packet.typeName != "" && packet.len >= RecvLimit)
            Info(packet.typeName.Replace("_", ""), packet.len).RecvCount++;
    }

    public static void Clear() => mData.Clear();

    public static List<NetInfo> GetData() => [.. mData.Values];

    static NetInfo Info(string typeName, uint length)
    {
        if (!mData.TryGetValue(typeName, out var info))
            mData.Add(typeName, info = new NetInfo(typeName));
        info.Length += length;
        return info;
    }
}
