/*
 * Checks how a server address becomes the web root, how the version record is read and how log
 * lines are written. All of this is static state, so Dispose puts it back after each case. WebRoot
 * follows otherHost only through RuntimeInit, which is why every change of the host is followed by
 * that call.
 */
namespace Brenk.Tests;

public sealed class SettingTests : IDisposable
{
    public void Dispose()
    {
        GameSettings.otherHost = "";
        GameSettings.RuntimeInit();
        VersionRecord.Values = null;
        Settings.IsDebug = false;
    }

    [Theory]
    [InlineData("", "")]
    [InlineData("update.example", "https://update.example/test/channel/external")]
    [InlineData("127.0.0.1:8080", "http://127.0.0.1:8080/test/channel/external")]
    [InlineData("localhost", "http://localhost/test/channel/external")]
    public void OnlyThisMachineIsAskedInTheClear(string host, string root)
    {
        GameSettings.otherHost = host;
        GameSettings.RuntimeInit();
        Assert.Equal(root, GameSettings.WebRoot);
    }

    [Theory]
    [InlineData("", "")]
    [InlineData("localhost:8000", "localhost:8000")]
    [InlineData(" http://localhost:8000/ ", "localhost:8000")]
    [InlineData("https://update.example", "update.example")]
    [InlineData("update.example/files", null)]
    [InlineData("two words", null)]
    public void AServersAddressMayBeWrittenInFull(string address, string? host)
    {
        if (host != null)
            Assert.Equal(host, Setup.Host(address));
        else
            Assert.Throws<FormatException>(() => Setup.Host(address));
    }

    [Fact]
    public void TheVersionRecordMayWriteNumbersAsTexts()
    {
        Assert.False(GameSettings.GetData("IsMemory"));
        VersionRecord.Values = new() { ["IsMemory"] = "1", ["IsCheckMD5"] = 0L, ["Version"] = null };
        Assert.True(GameSettings.GetData("IsMemory"));
        // A null value and a missing key differ: Version reads as empty text, while the missing
        // Zone gives back its own name, or the default 7 when a number is asked for.
        Assert.Equal(("", "Zone", 7), (VersionRecord.GetValueStr("Version"), VersionRecord.GetValueStr("Zone"), VersionRecord.GetValuInt("Zone", 7)));
        GameSettings.InitByVersion();
        Assert.False(Settings.IsCheckMD5);
    }

    [Fact]
    public void LogLinesCarryTimeAndColour()
    {
        using var log = new LogLines();
        // The null argument still takes its place between the commas, hence "1, , a" below.
        UtilLog.LogInfo(1, null, "a");
        Settings.IsDebug = true;
        UtilLog.LogNet("b");
        Assert.Matches(@"^info: <color=#ff8a21>【Time: .+ 】 1, , a</color>$", log.Lines[0]);
        Assert.Matches(@"^normal: <color=#00ffff>【Time: .+ 】 b</color>$", log.Lines[1]);
        Assert.EndsWith(" 】 b", UtilLogFile.Data[SCLogType.Net].ToString().TrimEnd());
        Assert.DoesNotContain(SCLogType.Info, UtilLogFile.Data.Keys);

        // A terminal would show the marks as they are written.
        Assert.Equal("Info: b c", new LogEntry(LogLevel.Info, "<color=#00ffff>b</color> c", null).ToString());
    }
}
