namespace Brenk.Tests;

public sealed class DownloadTests : IDisposable
{
    const string Good = "good";

    readonly string mFolder = CommonHelper.StandardizePath(Directory.CreateTempSubdirectory("brenk-").FullName);
    readonly WebServer mServer;
    readonly Download mDownload = new();
    readonly LogLines mLog = new();

    public DownloadTests()
    {
        mServer = new WebServer(mFolder + "/server");
        UtilFile.WriteFile(Bytes(Good), mFolder + "/server/a");
        UtilFile.WriteFile(Bytes("old"), mFolder + "/a");
        Settings.IsCheckMD5 = true;
        Download.SetDownloadSize(20, 5, 60);
    }

    public void Dispose()
    {
        mServer.Dispose();
        mLog.Dispose();
        (Settings.DownloadType, Settings.IsCheckMD5) = (1, false);
        Download.SetDownloadSize(40, 15, 20);
        Directory.Delete(mFolder, recursive: true);
    }

    static readonly Dictionary<string, Func<Stream, Task>> Tricks = new()
    {
        { "another file", WebServer.Answer("evil") },
        { "an error page that says all is well", WebServer.Answer("<html>404</html>") },
        { "an error", WebServer.Answer("gone", "404 Not Found") },
        { "half the file", WebServer.Answer("go", length: 4) },
        { "no end", WebServer.NeverEnd },
        { "silence", WebServer.Stall },
        { "a byte now and then", WebServer.Trickle },
    };

    public static TheoryData<string, int> Mischief => [.. Tricks.Keys.SelectMany(trick => new[] { 1, 2 }.Select(type => (trick, type)))];

    [Theory, MemberData(nameof(Mischief))]
    public void TheGoodFileStaysUntilABetterOneIsWhole(string trick, int client)
    {
        Settings.DownloadType = client;
        mServer.Tricks["a"] = Tricks[trick];
        if (trick is "silence" or "a byte now and then")
            Download.SetDownloadSize(20, 5, 1);
        Assert.NotEqual("", Fetch("a", Good));
        Assert.Equal("old", File.ReadAllText(mFolder + "/a"));
        Assert.Contains(mLog.Lines, line => line.StartsWith("error: df ") && line.EndsWith("/a"));

        mServer.Tricks.Clear();
        Download.SetDownloadSize(20, 5, 60);
        Assert.Equal("", Fetch("a", Good));
        Assert.Equal(Good, File.ReadAllText(mFolder + "/a"));
        Assert.Equal(["a"], Directory.GetFiles(mFolder).Select(Path.GetFileName));
    }

    [Fact]
    public void AFileMayLieOnAnotherServerThanTheOneBefore()
    {
        Settings.DownloadType = 2;
        using var other = new WebServer(mServer.Folder);
        foreach (var server in new[] { mServer, other, mServer })
        {
            File.Delete(mFolder + "/a");
            Assert.Equal("", Fetch("a", Good, server));
        }

        Assert.Equal((2, 1), (mServer.Asked.Length, other.Asked.Length));
    }

    [Fact]
    public void OnlyScriptsAreAlwaysChecked()
    {
        Settings.IsCheckMD5 = false;
        mServer.Tricks["a"] = mServer.Tricks[UtilPath.LuaAssetBundle] = WebServer.Answer("evil");
        Assert.Equal("", Fetch("a", Good));
        Assert.Equal("md5 is error", Fetch(UtilPath.LuaAssetBundle, Good));
        Assert.Equal("md5 is error", Fetch(UtilPath.LuaAssetBundle, ""));
    }

    [Fact]
    public void SoManyAtATimeAndTheUrgentOnesFirst()
    {
        Download.SetDownloadSize(2, 5, 60);
        var done = new List<string>();
        foreach (var name in (string[])["b", "c", "d", "e"])
            mDownload.DownloadFile(mServer.Root + "/a", $"{mFolder}/{name}", "", (_, _, path) => done.Add(path[^1..]), null, priority: name is "d" or "e");
        mDownload.OnUpdate(0);
        Soon.Is(() => mServer.Asked.Length == 2);
        Thread.Sleep(20);
        Assert.Equal(2, mServer.Asked.Length);
        RunUntil(() => done.Count == 4);
        Assert.Equal(["d", "e"], done.Take(2).Order());
    }

    [Fact]
    public void WhoeverIsToldMayAskAgainAndMayFail()
    {
        var told = 0;
        void Ask() => mDownload.DownloadFile(mServer.Root + "/a", mFolder + "/b", "", (_, _, _) =>
        {
            if (told++ == 0)
                Ask();
            throw new InvalidOperationException("oops");
        }, null, priority: true);
        Ask();
        RunUntil(() => told == 2);
    }

    string Fetch(string name, string content, WebServer? server = null)
    {
        string? result = null;
        var md5 = content == "" ? "" : MD5Util.GetMD5ByByte(Bytes(content));
        mDownload.DownloadFile($"{(server ?? mServer).Root}/{name}", $"{mFolder}/{name}", md5, (_, error, _) => result = error, null, priority: true, mostBytes: 1 << 20);
        RunUntil(() => result != null);
        return result!;
    }

    void RunUntil(Func<bool> condition) => Soon.Is(() =>
    {
        mDownload.OnUpdate(0);
        return condition();
    });

    static byte[] Bytes(string text) => UtilFile.StringToByte(text);
}
