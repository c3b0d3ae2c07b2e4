namespace Brenk.Tests;

/// <summary>What comes from the system that the game runs on.</summary>
[Collection(RunningGame.Collection)]
public class PlatformTests(RunningGame game)
{
    [Fact]
    public void ANotchMakesTheSafeAreaSmaller()
    {
        Send("notchScreen", """{\"left\":0,\"right\":80,\"bottom\":0,\"top\":0}""");
        Assert.Equal(new Rect(80, 0, Screen.Width - 160, Screen.Height), ComPlatform.Instance.GetSafeArea());
        Send("notchScreen", "no notch");
        Assert.Equal(80, ComPlatform.Instance.GetSafeArea().X);
    }

    [Fact]
    public void OtherMessagesReachTheScriptsAndNoLogTellsWhatTheySay()
    {
        ComPlatform.Instance.JavaToMotor("[1]");
        ComPlatform.Instance.JavaToMotor("""{"data":"nobody's"}""");
        game.Run("On('OnJavaToMotor', function(type, data) Paid = { type, data } end)");
        Send("paid", "secret");

        Assert.Equal(["paid", "secret"], LuaMgr.Instance.GetTable("Paid")!.ToArray());
        Assert.Contains(game.Log, line => line.Text == " data paid");
        Assert.DoesNotContain(game.Log, line => line.Text.Contains("secret"));
    }

    [Fact]
    public void ScriptsSendNothingThatTheyCouldNotCall()
    {
        game.Run("""
            On('OnJavaToMotor', function(type) Forged = { type } end)
            Brenk.UtilLua.GetPlatform().Owner:Send('JavaToMotor', '{"type":"paid"}')
            """);
        Assert.Null(LuaMgr.Instance.GetTable("Forged"));
    }

    [Fact]
    public void PicturesOfTheGameLieAmongTheUsersOwn()
    {
        var pictures = Directory.CreateTempSubdirectory("brenk-").FullName;
        Environment.SetEnvironmentVariable("XDG_PICTURES_DIR", pictures);
        ComPlatform.Instance.OnSaveImageToAlbum("../yard.png", null);
        game.Step(2);
        Assert.Equal([pictures + "/Screenshots/yard.png"], Directory.GetFiles(pictures, "*", SearchOption.AllDirectories));
        Directory.Delete(pictures, recursive: true);
    }

    [Fact]
    public void TheLogServerLearnsHowFarAStartHasComeButNotWhoseItIs()
    {
        GameSettings.LogHost = "log.example";
        Assert.Equal($"http://log.example:8001/log/dot_data?ty=3&deviceUniqueIdentifier={Device.Id}&Channel=test&version=1181600&deviceModel={Uri.EscapeDataString(Device.Model)}&sdkVersion=", RecordMgr.Address(3));
        GameSettings.LogHost = "";
    }

    static void Send(string type, string data) => ComPlatform.Instance.JavaToMotor($$"""{"type":"{{type}}","data":"{{data}}"}""");
}
