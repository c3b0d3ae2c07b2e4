using System.Net;
using System.Net.Sockets;

namespace Brenk;

/// <summary>
/// One line to the game server, from its connecting to its end. A thread of its own listens; everything else happens on
/// the main thread: in each frame some bytes go out and one message comes in.
/// </summary>
sealed class GameSession(IPAddress[] addresses, int port, Action<MsgPacket> handle)
{
    const int MostBytesPerFrame = 8192;
    const int BlockSize = 1 << 16, Pause = 5;       // milliseconds

    static int MostWaiting => 2 * Settings.MaxNetMessage;       // bytes, in either direction
    static bool mIsTelling;     // somebody of an end

    readonly IPEndPoint mServer = new(addresses[0], port);
    readonly Socket mSocket = new(SocketType.Stream, ProtocolType.Tcp) { NoDelay = true };
    readonly CompThread mThreads = Gamer.Get<CompThread>()!;
    readonly MsgPacket mPacket = new();
    readonly BufferQueue mSendQueue = new();
    readonly BufferQueue mReceiveQueue = new();     // locked while somebody uses it
    readonly byte[] mBlock = new byte[BlockSize];
    ThreadItem? mThread;
    volatile bool mIsClosed, mHasEnded;
    bool mIsToldOfEnd;

    public eNetState State { get; private set; }

    /// <summary>
    /// Tries one address after the other. Keeps the game waiting, but not for long. The scripts hear how it went before this returns.
    /// </summary>
    public void Connect()
    {
        State = eNetState.Connecting;
        try
        {
            using var patience = new CancellationTokenSource(TimeSpan.FromSeconds(Settings.NetConnectTime));
            mSocket.ConnectAsync(addresses, port, patience.Token).AsTask().GetAwaiter().GetResult();
            State = eNetState.ConnectSucess;
            Tell(MsgPacket.Connected);
        }
        catch (Exception e)
        {
            Lose(e);
            return;
        }

        if (mIsClosed)
            return;

        mThread = mThreads.AddThread(Receive);
        mThread.Start();
    }

    /// <summary>The message leaves in one of the next frames. One that cannot be written ends the line and is not tried again.</summary>
    public void Send(MsgPacket message)
    {
        if (mIsClosed)
            return;

        try
        {
            message.SerializeTo(mSendQueue);
            EndIfDeaf();
        }
        catch (Exception e)
        {
            Logger.LogError($"The line to {mServer} ends, because {message.typeName} cannot be written: {e}");
            NetReconnection.Forget(message.code3);
            Close();
        }
    }

    /// <summary>The same for one that was written before.</summary>
    public void Send(ReadOnlySpan<byte> frame)
    {
        if (mIsClosed)
            return;

        mSendQueue.Write(frame);
        EndIfDeaf();
    }

    // A server that does not read would otherwise fill the memory.
    void EndIfDeaf()
    {
        if (mSendQueue.Length <= MostWaiting)
            return;

        Logger.LogError($"The line to {mServer} ends, because it takes nothing and {mSendQueue.Length >> 20} MB wait.");
        Close();
    }

    public void OnUpdate()
    {
        if (mIsClosed)
        {
            TellOfEnd();
            return;
        }

        try
        {
            // What the server said before it hung up is heard first.
            var hasEnded = mHasEnded;
            if (!hasEnded)
                TrySend();
            if (!ReceiveOne() && hasEnded)
                Lose(null);
        }
        catch (Exception e)
        {
            Lose(e);
        }
    }

    /// <summary>What waits is still sent, as long as the server takes it. The scripts are told in a later frame.</summary>
    public void Close()
    {
        if (mIsClosed)
            return;

        while (State == eNetState.ConnectSucess && TrySend()) { }
        End();
    }

    /// <summary>Ends it for another line, and tells nobody: they would take it for the end of the new one.</summary>
    public void Replace()
    {
        mIsToldOfEnd = true;
        Close();
    }

    void End()
    {
        mIsClosed = true;
        State = eNetState.Disconnect;
        try
        {
            // Otherwise what was sent last could be lost while the thread waits.
            mSocket.Shutdown(SocketShutdown.Both);
        }
        catch (SocketException) { }     // there was no line

        mSocket.Dispose();
        UtilLog.LogInfo("socket close");
    }

    void Lose(Exception? reason)
    {
        if (reason != null)
            Logger.LogError($"The line to {mServer} ends: {Describe(reason)}");
        if (!mIsClosed)
            End();
        TellOfEnd();
    }

    // Where the server is to blame, our own steps are of no interest.
    static string Describe(Exception reason) => reason switch
    {
        OperationCanceledException => $"nobody answered within {Settings.NetConnectTime} s",
        SocketException => reason.Message,
        _ => $"{reason}",
    };

    void TellOfEnd()
    {
        // Whoever connects again at once, and in vain, hears of that in the next frame: otherwise he would never come back.
        if (mIsToldOfEnd || mIsTelling)
            return;

        mIsToldOfEnd = mIsTelling = true;
        try
        {
            Tell(MsgPacket.Disconnected);
        }
        catch (Exception e)     // a script's mistake: there is no line left that it could end
        {
            UtilReport.ReportError(e);
        }
        finally
        {
            mIsTelling = false;
        }
    }

    void Tell(int state)
    {
        mPacket.type = state;
        handle(mPacket);
    }

    /// <summary>False: nothing waits, or the server does not read or is gone. What it said before is still heard.</summary>
    bool TrySend()
    {
        try
        {
            if (mSendQueue.Length == 0 || !mSocket.Poll(0, SelectMode.SelectWrite))
                return false;

            mSendQueue.Remove(mSocket.Send(mSendQueue.Bytes[..Math.Min(mSendQueue.Length, MostBytesPerFrame)]));
            return true;
        }
        catch (SocketException e)
        {
            Logger.LogWarning($"Nothing more goes to {mServer}: {e.Message}");
            mHasEnded = true;
            return false;
        }
    }

    bool ReceiveOne()
    {
        lock (mReceiveQueue)
        {
            if (!mPacket.TakeFrom(mReceiveQueue))
                return false;
        }

        handle(mPacket);
        return true;
    }

    // Called again and again by the thread.
    void Receive()
    {
        try
        {
            var count = mSocket.Receive(mBlock);
            if (count > 0)
            {
                Keep(mBlock.AsSpan(0, count));
                return;
            }

            UtilLog.LogInfo("receive zero");
        }
        catch (Exception e)
        {
            if (!mIsClosed)
                Logger.LogWarning($"Nothing more comes from {mServer}: {e.Message}");
        }

        mHasEnded = true;
        mThreads.RemoveThread(mThread!);
    }

    // One message a frame is taken; a server that sends more has to wait.
    void Keep(ReadOnlySpan<byte> bytes)
    {
        int length;
        lock (mReceiveQueue)
        {
            mReceiveQueue.Write(bytes);
            length = mReceiveQueue.Length;
        }

        while (length > MostWaiting && !mIsClosed)
        {
            Thread.Sleep(Pause);
            lock (mReceiveQueue)
                length = mReceiveQueue.Length;
        }
    }
}
