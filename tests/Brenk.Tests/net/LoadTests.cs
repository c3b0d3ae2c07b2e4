/*
 * Tries the two load tools against servers that run inside the test. One test plays recorded
 * messages to a GameServer, the other lets MBHttp ask a WebServer for one page over and over. Each
 * puts its tool into the scene, steps the game until the counters move, presses a button at a
 * fixed place on the screen and reads the result from the game's log.
 */
using System.Collections.Concurrent;

namespace Brenk.Tests;

/// <summary>The developers' tools that load servers.</summary>
[Collection(RunningGame.Collection)]
public class LoadTests(RunningGame game)
{
    [Fact]
    public void RecordedMessagesArePlayedToAGameServer()
    {
        using var server = new GameServer();
        GameSettings.LoadTestPort = server.Port;
        TestServer.WriteByte(GameServer.Frame("Buy", "tea"));
        File.WriteAllBytes(TestServer.Dir + "login.bytes", GameServer.Frame("Login", "9924111111"));
        var asked = new ConcurrentQueue<string>();
        var serving = Task.Run(() =>
        {
            server.Accept();
            for (var i = 0; i < 2; i++)
            {
                asked.Enqueue(server.Read());
                server.Send(GameServer.Frame("Large_One", new string('x', 5000)));
            }
        }, TestContext.Current.CancellationToken);

        var load = new SceneObject("load").Add(new MBServer { IsRun = true });
        Soon.Is(() =>
        {
            game.Step();
            return asked.Count == 2 && load.ConnectCount == 1;
        });
        // A message is counted before its answer is sent, so the wait above can end while the
        // second answer is still under way.
        Soon.Is(() => serving.IsCompleted);
        Press(100, 76);
        // The recorded login text 9924111111 reaches the server as 1000000000, while the text of
        // Buy stays as it was recorded.
        Assert.Equal(["0 Login 65535 1000000000", "0 Buy 65535 tea"], asked);
        Assert.Contains(game.Log, line => line.Text.Contains(" answers in "));
        Assert.Contains(game.Log, line => line.Text.StartsWith("Buy: 1 sent"));
        load.Owner.Destroy();
        Directory.Delete(TestServer.Dir, recursive: true);
    }

    [Fact]
    public void AWebServerIsAskedInEveryFrame()
    {
        using var server = new WebServer();
        server.Tricks["tea"] = WebServer.Answer("茶");
        var load = new SceneObject("load").Add(new MBHttp { Url = $"{server.Root}/tea?key=secret" });
        game.Step(5);
        // Five frames pass without a question: only the press below starts the asking, and the
        // second press brings the summary. The summary names the address without its query, so the
        // key stays out of the log.
        Assert.Empty(server.Asked);

        Press(300, 60);
        Soon.Is(() =>
        {
            game.Step();
            return load.SucessCount > 2;
        });
        Press(300, 60);
        Assert.Contains(game.Log, line => line.Text.StartsWith($"{server.Root}/tea: ") && line.Text.EndsWith(" 0 failures"));
        load.Owner.Destroy();
    }

    /// <summary>
    /// The pointer counts its height from the bottom, hence the subtraction. Press and release each
    /// get a frame of their own.
    /// </summary>
    void Press(float x, float fromAbove)
    {
        game.Input.Pointer(0, new Vector2(x, Screen.Height - fromAbove));
        game.Input.Button(0, 0, true);
        game.Step();
        game.Input.Button(0, 0, false);
        game.Step();
    }
}
