/*
 * Checks how the start of the game reads the version record from a server and which settings it
 * draws from it. Answer places a record on the local server, and Ask then runs a TaskPackage until
 * the start goes on, is held back or takes too long. The settings are static and the running game
 * is shared through the collection, so Dispose asks once more with an empty root to bring the
 * built-in values back.
 */
namespace Brenk.Tests;

/// <summary>What the version record decides.</summary>
[Collection(RunningGame.Collection)]
public sealed class VersionTests(RunningGame game) : IDisposable
{
    readonly WebServer mServer = new();

    // What came with the game holds again.
    public void Dispose()
    {
        mServer.Dispose();
        Assert.True(Ask(""));
    }

    [Theory]
    [InlineData("""{"Version":"2"}""")]
    [InlineData("{ }")]
    [InlineData("\ufeff{}")]                // some editors begin with this mark
    public void ASilentRecordLeavesEverythingAsItIsBuilt(string record)
    {
        Assert.True(Answer(record));
        Assert.Equal((true, 1, "test", 2001), (GameSettings.IsBattleScene, GameSettings.IsShowBattleText, GameSettings.Zone, GameSettings.Port));
        Assert.Equal(("ActivityUrl", "NewServerUrl"), (GameSettings.ActivityUrl, GameSettings.ServerRootUrl));
        Assert.Equal((20, 30, true), (Download.MaxDownload, Download.DownloadTimeout, Settings.IsCheckMD5));
        Assert.False(GameSettings.IsResourceUpdate);        // loose files are not updated
    }

    [Theory]
    [InlineData("{}", false)]
    [InlineData("""{"UpdateUrl":"https://brenk.example"}""", true)]
    public void UpdatesNeedAnAddress(string record, bool hasUpdates)
    {
        // The storage type outlives the test, so it is put back even when an assertion fails.
        // Updates need both this type and an UpdateUrl.
        var type = GameSettings.StorageType;
        try
        {
            GameSettings.StorageType = ResourceStorageType.PersistentDataPath_StreamingAsset;
            Assert.True(Answer(record));
            Assert.Equal(hasUpdates, GameSettings.IsResourceUpdate);
        }
        finally
        {
            (GameSettings.StorageType, UtilPath.WebDownloadRoot) = (type, "");
        }
    }

    [Fact]
    public void SwitchesAreReadAsTheyAlwaysWere()
    {
        // Each switch has its own reading: 2 counts as true for IsBattleScene but becomes 0 for
        // IsShowBattleText, and the text "1" is taken as the number 1.
        Assert.True(Answer("""{"IsBattleScene":2,"IsShowBattleText":2,"IsShowBattleBlood":"1","IsCheckMD5":0,"downloadQueue":7,"downloadMaxConnect":256}"""));
        Assert.Equal((true, 0, 1), (GameSettings.IsBattleScene, GameSettings.IsShowBattleText, GameSettings.IsShowBattleBlood));
        Assert.Equal((7, false), (Download.MaxDownload, Settings.IsCheckMD5));
    }

    [Theory]
    [InlineData("""{"VersionCode":9999999}""", true)]
    [InlineData("""{"VersionCode":9999999,"DownloadUrl":""}""", true)]
    [InlineData("""{"VersionCode":1,"DownloadUrl":"https://brenk.example"}""", true)]
    [InlineData("""{"VersionCode":9999999,"DownloadUrl":"https://brenk.example"}""", false)]
    public void AGameThatIsTooOldShowsWhereTheNewOneIs(string record, bool goesOn)
    {
        // The log is shared with other tests, so only lines added after this count are looked at.
        var before = game.Log.Count;
        Assert.Equal(goesOn, Answer(record));
        Assert.Equal(!goesOn, game.Log.Skip(before).Any(line => line.Text.StartsWith("Opening https://brenk.example")));
    }

    [Theory]
    [InlineData("[1]")]
    [InlineData("<html>404</html>")]
    public void AnUnusableRecordIsAskedForAgain(string record)
    {
        // The trick replaces itself before it sends the bad record, so the second request already
        // meets the good one. Two requests in all prove that it was asked again.
        mServer.Tricks["test.json"] = async stream =>
        {
            mServer.Tricks.Clear();
            mServer.Tricks["test.json"] = WebServer.Answer("""{"Version":"2"}""");
            await WebServer.Answer(record)(stream);
        };
        Assert.True(Ask(mServer.Root));
        Assert.Equal(2, mServer.Asked.Length);
    }

    bool Answer(string record)
    {
        mServer.Tricks["test.json"] = WebServer.Answer(record);
        return Ask(mServer.Root);
    }

    /// <summary>Whether the start goes on.</summary>
    bool Ask(string root)
    {
        GameSettings.WebRoot = root;
        // A record left from an earlier call would look like a refusal in the first round.
        VersionRecord.Values = null;
        var task = new TaskPackage();
        for (var i = 0; i < 5000; i++)
        {
            if (task.Run())
                return true;
            // The record has been read, yet the task doesn't let the start go on.
            if (VersionRecord.Values != null)
                return false;

            game.Step();
            Thread.Sleep(1);
        }

        throw new TimeoutException("There was no answer.");
    }
}
