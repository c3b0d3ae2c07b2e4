/*
 * Speaks HTTP/1.1 by hand over TCP, with TLS for https addresses. Fetch lets one caller in at a
 * time, since the connection, its streams and the block are shared. Transfer then connects if it
 * must, asks, reads the head and copies exactly as many bytes as the head announced. An answer has
 * to be read to its end before the next question goes out on the same connection, so a failure
 * closes it.
 */
using System.Net.Security;
using System.Net.Sockets;
using System.Text;
using System.Text.RegularExpressions;

namespace Brenk;

/// <summary>Fetches files one after the other over a single connection, which stays open as long as the next one is on the same server.</summary>
sealed partial class DownloadSocketClient : IDownloadClient
{
    const int BlockSize = 1 << 20, LongestHead = 1 << 16;

    readonly SemaphoreSlim mTurn = new(1);
    readonly byte[] mBlock = new byte[BlockSize];
    string mServer = "";
    bool mIsLast;       // the server closes the connection behind this answer
    TcpClient? mClient;
    Stream? mToServer, mFromServer;

    public async Task Fetch(DownloadInfo info)
    {
        await mTurn.WaitAsync();
        try
        {
            await TransferTwice(info);
        }
        catch
        {
            // Unread bytes of a broken answer would otherwise be taken for the head of the next
            // one.
            Close();
            throw;
        }
        finally
        {
            mTurn.Release();
        }
    }

    // The server may have closed the connection since the last file.
    async Task TransferTwice(DownloadInfo info)
    {
        try
        {
            await Transfer(info);
        }
        catch (IOException e)
        {
            // An end of the stream and a status other than 200 arrive here as IOExceptions, too,
            // so both lead to a second try; a timeout or an answer that is too long does not. The
            // second Transfer starts the file from its beginning.
            Logger.LogWarning($"{Servers.Plain(info.Url)} is asked for again: {e.Message}");
            Close();
            await Transfer(info);
        }
    }

    async Task Transfer(DownloadInfo info)
    {
        using var patience = new Patience();
        var address = Servers.Address(info.Url);
        if (mClient == null || mServer != address.GetLeftPart(UriPartial.Authority))
            await Connect(address, patience.Token);

        var length = await Ask(address, patience.Token);
        if (length > info.MostBytes)
            throw new InvalidDataException("The answer is longer than it can be.");

        (info.BytesReceived, info.TotalBytesToReceive) = (0, length);
        using var file = File.Create(info.LocalTempPath);
        while (info.BytesReceived < length)
        {
            // Keeps the read from going beyond this file. If each block fills, 2,500,000 bytes
            // come as 1,048,576 twice and then 402,848.
            var wanted = (int)Math.Min(length - info.BytesReceived, BlockSize);
            var count = await mFromServer!.ReadAtLeastAsync(mBlock.AsMemory(0, wanted), 1, cancellationToken: patience.Token);
            file.Write(mBlock, 0, count);
            info.BytesReceived += count;
            patience.Came(count);
        }

        if (mIsLast)
            Close();
    }

    async Task Connect(Uri address, CancellationToken cancel)
    {
        Close();
        UtilLog.LogInfo("connect " + address.Authority);

        mServer = address.GetLeftPart(UriPartial.Authority);
        mClient = new TcpClient { NoDelay = true };
        await mClient.ConnectAsync(address.IdnHost, address.Port, cancel);
        mToServer = mClient.GetStream();
        if (address.Scheme == Uri.UriSchemeHttps)
        {
            var encrypted = new SslStream(mToServer);
            await encrypted.AuthenticateAsClientAsync(new SslClientAuthenticationOptions { TargetHost = address.IdnHost }, cancel);
            mToServer = encrypted;
        }

        // The head is read byte by byte, and the buffer may already hold the start of the body, so
        // the body has to come from this stream as well.
        mFromServer = new BufferedStream(mToServer);
    }

    /// <summary>Gives the number of bytes that follow.</summary>
    async Task<long> Ask(Uri address, CancellationToken cancel)
    {
        var question = $"GET {address.PathAndQuery} HTTP/1.1\r\nHost: {address.Authority}\r\nUser-Agent: undefined\r\nConnection: keep-alive\r\n\r\n";
        await mToServer!.WriteAsync(Encoding.ASCII.GetBytes(question), cancel);

        var head = await ReadHead(cancel);
        mIsLast = Last().IsMatch(head);
        // An answer with status 200 but without Content-Length, such as a chunked one, counts as a
        // failure, because Transfer would not know where it ends.
        if (Status().IsMatch(head) && Length().Match(head) is { Success: true } found)
            return long.Parse(found.ValueSpan);

        Logger.LogError($"{Servers.Plain(address.AbsoluteUri)} response {head}");
        throw new IOException(head.Split('\r')[0]);
    }

    async Task<string> ReadHead(CancellationToken cancel)
    {
        var head = new StringBuilder();
        while (head.Length < LongestHead)
        {
            // The block is free for this, as the body is read only after the head.
            await mFromServer!.ReadExactlyAsync(mBlock.AsMemory(0, 1), cancel);
            head.Append((char)mBlock[0]);
            if (mBlock[0] == '\n' && head.ToString().EndsWith("\r\n\r\n"))
                return head.ToString();
        }

        throw new InvalidDataException("This is no answer.");
    }

    void Close()
    {
        mToServer?.Dispose();
        mClient?.Dispose();
        (mClient, mToServer, mFromServer) = (null, null, null);
    }

    [GeneratedRegex(@"^HTTP/\d\.\d 200\b")]
    private static partial Regex Status();

    /// <summary>
    /// An answer in version 1.0 counts as the last one, whatever else its head says.
    /// </summary>
    [GeneratedRegex(@"^HTTP/1\.0|\nConnection:\s*close", RegexOptions.IgnoreCase)]
    private static partial Regex Last();

    [GeneratedRegex(@"(?<=\nContent-Length:\s*)\d+", RegexOptions.IgnoreCase)]
    private static partial Regex Length();
}
