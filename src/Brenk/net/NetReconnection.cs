namespace Brenk;

/// <summary>
/// Numbers messages and remembers those that the server has not answered yet, so that they can be sent again over a new
/// line. Heartbeats are not worth it.
/// </summary>
static class NetReconnection
{
    const int LastId = 60000;

    // In the order they were sent.
    static readonly OrderedDictionary<ushort, MsgPacket> mIdToMessage = [];
    static int mNextId;

    public static MsgPacket GetMessage(string typeName, byte[] message, ulong pid, uint connectId)
    {
        var packet = new MsgPacket { typeName = typeName, message = message, pid = pid, connectId = connectId, code3 = GetAutoId() };
        if (typeName != "" && !typeName.Contains("HeartBeat"))
        {
            mIdToMessage.Remove(packet.code3);
            mIdToMessage.Add(packet.code3, packet);
        }

        return packet;
    }

    // 0 comes only once.
    static ushort GetAutoId()
    {
        if (mNextId > LastId)
            mNextId = 1;
        return (ushort)mNextId++;
    }

    /// <summary>The server has answered, or never can.</summary>
    public static void Forget(ushort id) => mIdToMessage.Remove(id);

    public static void Clear() => mIdToMessage.Clear();

    /// <summary>Sends all again, as they were.</summary>
    public static void ReConnect()
    {
        Logger.Log($"reconnect ==================== {mIdToMessage.Count}");
        foreach (var message in mIdToMessage.Values.ToArray())
        {
            Logger.Log($"reconnect ==================== {message.typeName}");
            Gamer.Get<CompNetwork>()!.Send(message);
        }
    }
}
