/*
 * Runs CompNetwork over real sockets against a GameServer on this machine. The handler writes what
 * it is given into mHeard: a message as its name and text, any other packet as its type number,
 * where "1" follows a connection and "2" the end of one. Tests connect, send from either side and
 * call OnUpdate by hand, since it stands in for the frames of the game. NetReconnection keeps
 * unanswered messages beyond a single line, so the constructor clears it before each test.
 */
using System.Net;
using System.Text;

namespace Brenk.Tests;

public sealed class NetworkTests : IDisposable
{
    readonly GameServer mServer = new();
    readonly LogLines mLog = new();
    readonly List<string> mHeard = [];
    readonly CompNetwork mNetwork;

    public NetworkTests()
    {
        Gamer.Scene.AddComponent<CompThread>();
        mNetwork = Gamer.Scene.AddComponent<CompNetwork>();
        mNetwork.HandlePacket = packet => mHeard.Add(packet.type == 0 ? $"{packet.typeName} {Encoding.UTF8.GetString(packet.GetMessage())}" : $"{packet.type}");
        NetReconnection.Clear();
    }

    public void Dispose()
    {
        Gamer.Scene.RemoveComponent<CompNetwork>();
        Gamer.Scene.RemoveComponent<CompThread>();
        mServer.Dispose();
        mLog.Dispose();
    }

    void Connect()
    {
        // The blanks around the address are there on purpose: Connect has to cope with them.
        mNetwork.Connect(" 127.0.0.1 ", mServer.Port);
        mServer.Accept();
    }

    /// <summary>
    /// Updates until enough packets have come, then compares them exactly and empties the list. As
    /// an update brings one at most, a packet too many is not noticed here but turns up in the next
    /// call.
    /// </summary>
    void Hear(params string[] messages)
    {
        Soon.Is(() =>
        {
            var before = mHeard.Count;
            mNetwork.OnUpdate();
            Assert.InRange(mHeard.Count - before, 0, 1);      // one a frame
            return mHeard.Count >= messages.Length;
        });
        Assert.Equal(messages, mHeard);
        mHeard.Clear();
    }

    [Fact]
    public void WhatWasNotAnsweredGoesOutAgainOverANewLine()
    {
        Connect();
        foreach (var name in (string[])["Buy", "HeartBeat", "Sell", "Build"])
            mNetwork.Send(name, Encoding.UTF8.GetBytes("x"));
        Hear("1");
        var sent = Enumerable.Range(0, 4).Select(_ => mServer.Read()).ToArray();
        // What the server reads has four parts: player, name, number and text. The number at index
        // 2 is left out here because only the order and the rest are known beforehand.
        Assert.Equal(["0 Buy x", "0 HeartBeat x", "0 Sell x", "0 Build x"], sent.Select(text => string.Join(' ', text.Split(' ').Where((_, i) => i != 2))));

        // The second of them is answered, and then the line breaks after a last word.
        mServer.Send(GameServer.Frame("Sold", "5", ushort.Parse(sent[2].Split(' ')[2]), player: 7), GameServer.Frame("Bye"));
        mServer.HangUp();
        Hear("Sold 5", "Bye ", "2");
        Assert.False(mNetwork.IsConnect());

        Connect();
        NetReconnection.ReConnect();
        Hear("1");
        mNetwork.OnUpdate();
        // Buy and Build come again, Sell has been answered and HeartBeat is not repeated. The
        // whole text is compared, so both keep their old number and also player 0, although the
        // server has named player 7 since; the new message below goes out as 7.
        Assert.Equal([sent[0], sent[3]], [mServer.Read(), mServer.Read()]);

        // Whoever says goodbye is still heard.
        mNetwork.Send("Leave", []);
        // No update lies between Send and Close, so Close itself has to let the waiting message
        // out.
        mNetwork.Close();
        Assert.StartsWith("7 Leave ", mServer.Read());
        Hear("2");
    }

    [Fact]
    public void ATalkThatIsCutOffTwiceArrivesWhole()
    {
        var came = new List<string>();
        for (var line = 0; line < 3; line++)
        {
            Connect();
            NetReconnection.ReConnect();
            for (var i = 0; i < 10; i++)
                mNetwork.Send("Say", Encoding.UTF8.GetBytes($"{10 * line + i}"));
            // This thread now blocks in Read, so everything queued has to leave without a further
            // update.
            mNetwork.OnUpdate();

            // The server answers some, hears some more, and is gone; the last time it stays to the end.
            for (var heard = 0; line < 2 ? heard < 7 : !came[^1].EndsWith(" 29"); heard++)
            {
                came.Add(mServer.Read());
                if (heard < 3)
                    mServer.Send(GameServer.Frame("Heard", id: ushort.Parse(came[^1].Split(' ')[2])));
            }

            mServer.HangUp();
            Soon.Is(() =>
            {
                mNetwork.OnUpdate();
                return mHeard[^1] == "2";
            });
        }

        // Some came again, with the numbers that they had before.
        Assert.NotEqual(30, came.Count);
        // Repeats fall together only if their whole text is equal, number included. A message that
        // came again under a new number would make more than 30. How many repeats there are is
        // left open.
        Assert.Equal(Enumerable.Range(0, 30), came.Distinct().Select(text => int.Parse(text.Split(' ')[3])));
    }

    [Fact]
    public void MessagesMayComeInAnyParts()
    {
        Connect();
        var last = GameServer.Frame("c", "3");
        // The frame begins with a length of four bytes, so a cut after three goes through the
        // length itself. The receiver has to keep the piece until the rest arrives.
        mServer.Send(GameServer.Frame("a", "1"), GameServer.Frame("b", new string('2', 20000)), last[..3]);
        Hear("1", "a 1", "b " + new string('2', 20000));
        mServer.Send(last[3..]);
        Hear("c 3");
    }

    [Fact]
    public void NeitherAFloodNorADeafServerStopsTheGame()
    {
        // Each message has 1 MiB of text, so the flood is 60 MiB, more than may pile up while the
        // game does not update.
        const int count = 60, size = 1 << 20;
        Connect();
        for (var i = 0; i < 12; i++)
            mNetwork.Send("Much", new byte[size]);
        for (var i = 0; i < 3000; i++)
            mNetwork.OnUpdate();        // the server does not read, and nobody waits for it

        var flood = Task.Run(() =>
        {
            for (var i = 0; i < count; i++)
                mServer.Send(GameServer.Frame("Flood", new string('x', size)));
        }, TestContext.Current.CancellationToken);
        Thread.Sleep(500);
        Assert.False(flood.IsCompleted);        // it has to wait until the game has time
        Soon.Is(() =>
        {
            mNetwork.OnUpdate();
            // One "1" and 60 messages make 61. A line that had broken under the 12 MiB waiting to
            // go out would have added a "2" and lost the rest.
            return mHeard.Count == 1 + count;
        });

        // What waits for it has a limit.
        mHeard.Clear();
        // Another 60 MiB on top of what the server has still not read. This time the line is given
        // up, and the log says so once.
        for (var i = 0; i < count; i++)
            mNetwork.Send("Much", new byte[size]);
        Hear("2");
        Assert.Single(mLog.Lines, line => line.Contains("takes nothing"));
    }

    [Theory]
    [InlineData(0)]
    [InlineData(31)]
    [InlineData(9 << 20)]
    [InlineData(-1)]
    [InlineData(33)]        // its name is longer
    public void WhatIsNoMessageEndsTheLine(int length)
    {
        // Only the first four bytes, the length, are falsified; the rest of the frame stays as it
        // was. The "1" comes before the "2" because the connection itself succeeds.
        Connect();
        var frame = GameServer.Frame("name");
        BitConverter.TryWriteBytes(frame, length);
        mServer.Send(frame);
        Hear("1", "2");
        Assert.Contains(mLog.Lines, line => line.Contains("InvalidDataException"));
    }

    [Fact]
    public void WhatCannotBeWrittenEndsTheLineAndIsNotTriedAgain()
    {
        Connect();
        // The text alone is as long as the limit for a message, so nothing is left for its head.
        // Buy waits behind it and must outlive the broken line: it is the first thing the server
        // reads on the next one, while Much is gone.
        mNetwork.Send("Much", new byte[Settings.MaxNetMessage]);
        mNetwork.Send("Buy", []);
        Hear("1", "2");

        Connect();
        NetReconnection.ReConnect();
        mNetwork.OnUpdate();
        Assert.StartsWith("0 Buy ", mServer.Read());
    }

    [Fact]
    public void AListenersMistakeEndsItsLineButNotTheNext()
    {
        // The usual handler is kept and called first, so that a packet is noted even when the new
        // one throws afterwards.
        var hear = mNetwork.HandlePacket!;
        mNetwork.HandlePacket = packet =>
        {
            hear(packet);
            // Here the listener opens a new line from within the old one and then throws. The
            // exception may end the line that brought Move, but not the one just opened.
            if (packet is { type: MsgPacket.Message, typeName: "Move" })
                Connect();
            if (packet.type == MsgPacket.Message)
                throw new InvalidOperationException("a mistake");
        };

        Connect();
        mServer.Send(GameServer.Frame("Hello"));
        HearSome(3);
        Connect();
        mServer.Send(GameServer.Frame("Move"));
        HearSome(6);
        mNetwork.OnUpdate();
        // Hello costs its line, hence the "2". Move is followed by the "1" of the new line and by
        // no "2", even after one more update. The list is not emptied in between, so the counts 3
        // and 6 run from the start.
        Assert.Equal(["1", "Hello ", "2", "1", "Move ", "1"], mHeard);
        Assert.True(mNetwork.IsConnect());

        void HearSome(int count) => Soon.Is(() =>
        {
            mNetwork.OnUpdate();
            return mHeard.Count == count;
        });
    }

    /// <summary>
    /// A blank host, a port above 65535 and a name that cannot be resolved. Connect has to throw
    /// before it touches the present line, which is shown by a message that still gets through on
    /// it.
    /// </summary>
    [Theory]
    [InlineData(" ", 1)]
    [InlineData("127.0.0.1", 70000)]
    [InlineData("nobody.invalid", 1)]
    public void AnAddressThatIsNoneLeavesThePresentLine(string host, int port)
    {
        Connect();
        Assert.ThrowsAny<Exception>(() => mNetwork.Connect(host, port));
        mNetwork.Send("Still", []);
        mNetwork.OnUpdate();
        Assert.StartsWith("0 Still ", mServer.Read());
    }

    [Fact]
    public void AServerMayAnswerAtAnotherOfItsAddresses()
    {
        // The session is used here without CompNetwork and without updates, so State must already
        // be right when Connect returns.
        var session = new GameSession([IPAddress.Parse("127.0.0.2"), IPAddress.Loopback], mServer.Port, _ => { });
        session.Connect();
        Assert.Equal(eNetState.ConnectSucess, session.State);
        session.Close();
    }

    [Fact]
    public void NobodyThere()
    {
        var port = mServer.Port;
        mServer.Dispose();
        mNetwork.Connect("127.0.0.1", port);
        // A failed attempt is heard within Connect, before any update. The log gets a single line
        // without a line break, so no stack trace.
        Assert.Equal(["2"], mHeard);
        Assert.Single(mLog.Lines, line => line.StartsWith("error: The line to") && !line.Contains('\n'));
        mNetwork.OnUpdate();
        Assert.Single(mHeard);

        // Who tries again whenever it fails does so once a frame.
        mNetwork.HandlePacket += _ => mNetwork.Connect("127.0.0.1", port);
        // The handler connects again on every packet. This call fails and adds the second "2",
        // within which the handler tries once more; that failure waits for the next update, which
        // makes the third. Were it reported at once, the two would call each other without end.
        mNetwork.Connect("127.0.0.1", port);
        Assert.Equal(2, mHeard.Count);
        mNetwork.OnUpdate();
        Assert.Equal(3, mHeard.Count);
    }
}
