using System.Net;
using System.Net.Sockets;
using Brenk;

namespace Bench;

/// <summary>The line to a game server.</summary>
static class Talk
{
    const int Messages = 10_000, Size = 200;

    public static void Run()
    {
        Row.Title("Line to a server");
        var one = new BufferQueue();
        new MsgPacket { typeName = "CS_Tea", message = new byte[Size] }.SerializeTo(one);
        var frame = one.Bytes.ToArray();
        var all = Enumerable.Repeat(frame, Messages).SelectMany(bytes => bytes).ToArray();
        var (queue, packet) = (new BufferQueue(), new MsgPacket());
        Row.Run($"{Messages:N0} messages of {Size} bytes, come at once", () =>
        {
            queue.Write(all);
            while (packet.TakeFrom(queue)) { }
        }, times: 20, wanted: $"under 50 ms, {Messages * (Size + 24):N0} B");

        Gamer.Scene.AddComponent<CompThread>();
        var network = Gamer.Scene.AddComponent<CompNetwork>();
        using var server = new TcpListener(IPAddress.Loopback, 0);
        server.Start();
        network.Connect("127.0.0.1", ((IPEndPoint)server.LocalEndpoint).Port);
        Row.Run("an update while nobody says anything", network.OnUpdate, times: 100_000, wanted: "under 1 µs, 0 B");
        network.Close();
    }
}
