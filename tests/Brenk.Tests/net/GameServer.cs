using System.Buffers.Binary;
using System.Net;
using System.Net.Sockets;
using System.Text;

namespace Brenk.Tests;

/// <summary>A game server on this machine that says what the test wants.</summary>
sealed class GameServer : IDisposable
{
    readonly TcpListener mListener = new(IPAddress.Loopback, 0);
    TcpClient? mClient;

    public GameServer() => mListener.Start();

    public int Port => ((IPEndPoint)mListener.LocalEndpoint).Port;

    public void Accept() => mClient = mListener.AcceptTcpClient();

    /// <summary>One whole message: its name, number and text.</summary>
    public string Read()
    {
        var stream = mClient!.GetStream();
        var length = new byte[4];
        stream.ReadExactly(length);
        var bytes = new byte[BinaryPrimitives.ReadInt32LittleEndian(length)];
        stream.ReadExactly(bytes);
        var end = 32 + BinaryPrimitives.ReadUInt16LittleEndian(bytes.AsSpan(30));
        var player = BinaryPrimitives.ReadUInt64LittleEndian(bytes);
        return $"{player} {Encoding.UTF8.GetString(bytes, 32, end - 32)} {BinaryPrimitives.ReadUInt16LittleEndian(bytes.AsSpan(12))} {Encoding.UTF8.GetString(bytes, end, bytes.Length - end)}";
    }

    public void Send(params byte[][] parts) => mClient!.GetStream().Write([.. parts.SelectMany(part => part)]);
    public void HangUp() => mClient!.Dispose();

    public static byte[] Frame(string name, string body = "", ushort id = ushort.MaxValue, ulong player = 0)
    {
        var bytes = new byte[36];
        BinaryPrimitives.WriteInt32LittleEndian(bytes, 32 + name.Length + body.Length);
        BinaryPrimitives.WriteUInt64LittleEndian(bytes.AsSpan(4), player);
        BinaryPrimitives.WriteUInt16LittleEndian(bytes.AsSpan(16), id);
        BinaryPrimitives.WriteUInt16LittleEndian(bytes.AsSpan(34), (ushort)name.Length);
        return [.. bytes, .. Encoding.ASCII.GetBytes(name + body)];
    }

    public void Dispose()
    {
        mClient?.Dispose();
        mListener.Dispose();
    }
}
