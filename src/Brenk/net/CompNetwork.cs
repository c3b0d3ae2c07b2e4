using System.Net;

namespace Brenk;

/// <summary>The line to the game server: opened, used and closed by the scripts, which also hear all that comes.</summary>
public sealed class CompNetwork : SComponent
{
    GameSession? mSession;

    /// <summary>The player as the server knows him; 0 until it has named him.</summary>
    public ulong pid { get; private set; }

    public uint connectId { get; private set; }

    /// <summary>Hears everything after the scripts.</summary>
    public Action<MsgPacket>? HandlePacket { get; set; }

    public bool IsConnect() => GetNetState() == eNetState.ConnectSucess;
    public eNetState GetNetState() => mSession?.State ?? eNetState.Null;

    /// <summary>Throws when there is no such host, and the present line stays; that nobody answers there is told as a message.</summary>
    public void Connect(string ip, int port)
    {
        var host = ip.Trim();
        if (host == "")
            throw new ArgumentException("No game server is set.");       // no name would mean this machine

        UtilLog.LogNet($"Connect {host} port {port}");
        var patience = TimeSpan.FromSeconds(Settings.NetConnectTime);
        var addresses = Dns.GetHostAddressesAsync(host).WaitAsync(patience).GetAwaiter().GetResult();
        var session = new GameSession(addresses, port, Handle);
        mSession?.Replace();
        mSession = session;
        session.Connect();
    }

    public void Send(string typeName, byte[] message)
    {
        ArgumentNullException.ThrowIfNull(typeName);
        ArgumentNullException.ThrowIfNull(message);
        var line = LineFor(typeName);
        line.Send(NetReconnection.GetMessage(typeName, message, pid, connectId));
    }

    internal void Send(MsgPacket message) => LineFor(message.typeName).Send(message);

    GameSession LineFor(string typeName) => mSession ?? throw new InvalidOperationException($"There is no line to send {typeName} over.");

    public void Close() => mSession?.Close();

    /// <summary>Once a frame, after the scripts and before everything else.</summary>
    public void OnUpdate() => mSession?.OnUpdate();

    void Handle(MsgPacket packet)
    {
        if (packet.type == MsgPacket.Message)
            NetReconnection.Forget(packet.code3);
        pid = packet.pid != 0 ? packet.pid : pid;
        connectId = packet.connectId != 0 ? packet.connectId : connectId;
        Facade.DispatchNet(packet);
        HandlePacket?.Invoke(packet);
    }

    protected override void OnDispose()
    {
        Close();
        (mSession, HandlePacket, pid, connectId) = (null, null, 0, 0);
    }
}
