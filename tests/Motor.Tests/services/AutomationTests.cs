/*
 * Plays an outside program that talks to Automation over a loopback socket, one line for each
 * wish. The game steps on the test's own thread, so Ask must keep it stepping while it waits for
 * an answer. Each answer or log message ends with an empty line, which has to be read before the
 * next one.
 */
using System.Net;
using System.Net.Sockets;

namespace Motor.Tests;

public class AutomationTests
{
    [Fact]
    public void AnotherProgramSeesAndPresses()
    {
        using var board = new Board();
        var pressed = 0;
        board.Add("button", new Button()).Clicked.Add(() => pressed++);
        // Port 0 lets the system choose a free port; Call reads the real one from the component
        // after the first step.
        var automation = new SceneObject("automation").Add(new Automation { Port = 0 });
        board.Game.Step();

        // A web page knocks, and somebody who is gone before he has his answer. Neither presses, neither leaves anything behind.
        using (var page = Call())
        {
            page.GetStream().Write("POST / HTTP/1.1\r\n\r\nclick canvas/button\n"u8);
            // Zero bytes mean that the connection was closed without an answer.
            Assert.Equal(0, page.GetStream().Read(new byte[1]));
        }

        using (var hasty = Call())
            hasty.GetStream().Write("see\n"u8);

        using var caller = Call();
        using var writer = new StreamWriter(caller.GetStream()) { AutoFlush = true };
        using var reader = new StreamReader(caller.GetStream());
        Assert.Equal("canvas/button", Ask("see"));
        Assert.Equal("ok", Ask("click canvas/button"));
        board.Game.Step(3);
        // Exactly one press also shows that the click sent by the web page was not carried out.
        Assert.Equal(1, pressed);
        Assert.Equal("Nothing active is called 'x'.", Ask("click x"));

        Log.Error("broken");
        Assert.Equal("error broken", reader.ReadLine());
        Assert.Equal("", reader.ReadLine());
        Assert.Equal("canvas/button", Ask("see"));

        TcpClient Call()
        {
            var line = new TcpClient();
            line.Connect(IPAddress.Loopback, automation.Port);
            return line;
        }

        string Ask(string wish)
        {
            writer.WriteLine(wish);
            // A blocking read here would stop the frames that the answer may need.
            var answer = reader.ReadLineAsync(TestContext.Current.CancellationToken).AsTask();
            while (!answer.IsCompleted)
                board.Game.Step();
            reader.ReadLine();
            return answer.Result!;
        }
    }
}
