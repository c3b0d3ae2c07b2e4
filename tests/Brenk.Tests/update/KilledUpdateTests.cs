/*
 * Starts the program as a separate process against a local server, kills it during an update and
 * checks which content lies in its data folder afterwards. The constructor copies the small
 * shipped bundles, changes them, and writes the list and the channel settings that point to them.
 * Kill runs the rounds: KillAfter stops a game at a random point, Play lets another run to its
 * end, and Describe sums up the result. mData has to be set before Start, which passes it on the
 * command line.
 */
using System.Diagnostics;
using System.IO.Compression;

namespace Brenk.Tests;

/// <summary>The program itself updates and is killed at any moment. The next start never sees files of two versions.</summary>
public sealed class KilledUpdateTests : IDisposable
{
    const int Seed = 7, MostMillisecondsLater = 40;
    const int LargestFile = 500_000;        // the others would only cost time

    static readonly string Shipped = Setup.Options().Content + "/StreamingAssets/Compress/";

    readonly string mFolder = CommonHelper.StandardizePath(Directory.CreateTempSubdirectory("brenk-").FullName);
    readonly WebServer mServer;
    readonly string[] mNames;
    string mData = "";

    public KilledUpdateTests()
    {
        mServer = new WebServer(mFolder);
        mNames = [.. new DirectoryInfo(Shipped).GetFiles("*.motor3d", SearchOption.AllDirectories)
            .Where(file => file.Length < LargestFile)
            .Select(file => Path.GetRelativePath(Shipped, file.FullName).Replace('\\', '/'))];
        // The files are changed first, as the list holds their MD5 sums. Its third value is the
        // size in whole KB: 1500 bytes give 1.
        foreach (var name in mNames)
            MakeNewer(name);
        UpdatedGame.WriteList(mFolder + "/files/", string.Join(',', mNames.Select(name => $"{name},{MD5Util.GetFileMD5($"{mFolder}/files/{name}")},{new FileInfo($"{mFolder}/files/{name}").Length / 1024}")));
        UtilFile.WriteFile(UtilFile.StringToByte($$"""{"IsResourceUpdate":1,"UpdateUrl":"{{mServer.Root}}/files"}"""), mFolder + "/test/channel/external/test.json");
    }

    public void Dispose()
    {
        mServer.Dispose();
        Directory.Delete(mFolder, recursive: true);
    }

    void MakeNewer(string name)
    {
        var file = $"{mFolder}/files/{name}";
        UtilFile.CheckDirExistsForFile(file, "/");
        File.Copy(Shipped + name, file);
        // One more empty entry gives the archive another MD5, while it can still be opened as a
        // zip.
        using var zip = ZipFile.Open(file, ZipArchiveMode.Update);
        zip.CreateEntry("newer");
    }

    [Fact]
    public void AFewTimes() => Kill(2);

    [Fact(Explicit = true)]
    public void FiftyTimes() => Kill(50);

    [Fact]
    public void TwoAtOnceFetchEachFileOnce()
    {
        // Both processes work in the same data folder, so a bundle fetched by both would be
        // counted twice.
        mData = mFolder + "/user";
        using var other = Start("--server", mServer.Host);
        Play("--server", mServer.Host);
        other.WaitForExit();
        Assert.Equal((0, "new"), (other.ExitCode, Describe()));
        Assert.Equal(mNames.Length, mServer.Asked.Count(name => name.EndsWith(".motor3d")));
    }

    void Kill(int times)
    {
        var random = new Random(Seed);
        var left = new List<string>();
        for (var i = 0; i < times; i++)
        {
            mData = $"{mFolder}/user{i}";
            mServer.Forget();
            // With 10 names the kill comes after 0 to 13 requests and 0 to 39 ms more. The fixed
            // seed repeats these numbers in each run, though not the exact moment.
            KillAfter(random.Next(mNames.Length + 4), random.Next(MostMillisecondsLater));

            // Some start again without a server first: with what they have.
            if (i % 2 == 0)
            {
                Play();
                left.Add(Describe());
                Assert.Contains(left[^1], (string[])["old", "new"]);
            }

            Play("--server", mServer.Host);
            Assert.Equal("new", Describe());
            Directory.Delete(mData, recursive: true);
        }

        Assert.Contains("old", left);       // or nothing was killed in time
    }

    void KillAfter(int answers, int milliseconds)
    {
        using var game = Start("--server", mServer.Host);
        Soon.Is(() => mServer.Asked.Length >= answers || game.HasExited);
        Thread.Sleep(milliseconds);
        game.Kill();
        // Kill does not wait, and the next game must not meet the dying one in the same folder.
        game.WaitForExit();
    }

    void Play(params string[] more)
    {
        using var game = Start(more);
        game.WaitForExit();
        Assert.Equal(0, game.ExitCode);
    }

    Process Start(params string[] more)
    {
        var game = Process.Start(new ProcessStartInfo(Brenk.Tests.Start.Program, ["--headless", "--bundles", "--data", mData, .. more]) { RedirectStandardOutput = true })!;
        // The redirected output has to be read, or the game would stand still once the pipe is
        // full.
        game.BeginOutputReadLine();
        return game;
    }

    /// <summary>Which version the files belong to that the game reads.</summary>
    string Describe()
    {
        var versions = mNames.Select(name =>
        {
            var updated = $"{mData}/{GameSettings.CompressVersionPath}/Android/{name}";
            if (!File.Exists(updated))
                return "old";
            return MD5Util.GetFileMD5(updated) == MD5Util.GetFileMD5($"{mFolder}/files/{name}") ? "new" : "broken";
        });
        // One word means that all names agree; a mixture gives for example "new and old", which no
        // caller accepts.
        return string.Join(" and ", versions.Distinct());
    }
}
