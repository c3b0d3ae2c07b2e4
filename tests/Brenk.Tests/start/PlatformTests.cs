/*
 * Plays the system's side by handing JSON messages to ComPlatform, and the scripts' side by
 * calling the platform functions from Lua. Results are read from Lua globals, the log, saved files
 * and the requests that a local web server received. Several tests pass the word "secret" as data
 * and then search the log for it, so private values have to stay out of what is logged. Settings
 * belong to the whole running game, so the tests that fill in a server address empty it again.
 */
namespace Brenk.Tests;

/// <summary>What comes from the system that the game runs on.</summary>
[Collection(RunningGame.Collection)]
public class PlatformTests(RunningGame game)
{
    [Fact]
    public void ANotchMakesTheSafeAreaSmaller()
    {
        // The data is JSON within a JSON string. Send puts it between quotes as it is, so its own
        // quotes have to come escaped.
        Send("notchScreen", """{\"left\":0,\"right\":80,\"bottom\":0,\"top\":0}""");
        // The notch is on the right only, but its 80 are kept free on both sides: X is 80 and the
        // width shrinks by 160.
        Assert.Equal(new Rect(80, 0, Screen.Width - 160, Screen.Height), ComPlatform.Instance.GetSafeArea());
        Send("notchScreen", "no notch");
        // Data that can't be read leaves the last known area in force.
        Assert.Equal(80, ComPlatform.Instance.GetSafeArea().X);
    }

    [Fact]
    public void OtherMessagesReachTheScriptsAndNoLogTellsWhatTheySay()
    {
        // Neither an array nor an object without a type may throw.
        ComPlatform.Instance.JavaToMotor("[1]");
        ComPlatform.Instance.JavaToMotor("""{"data":"nobody's"}""");
        game.Run("On('OnJavaToMotor', function(type, data) Paid = { type, data } end)");
        Send("paid", "secret");

        Assert.Equal(["paid", "secret"], LuaMgr.Instance.GetTable("Paid")!.ToArray());
        Assert.Contains(game.Log, line => line.Text == " data paid");
        Assert.DoesNotContain(game.Log, line => line.Text.Contains("secret"));
    }

    [Fact]
    public void WithoutAccountsALoginHasNothingToDo() => game.Run("Brenk.UtilLua.LoginInPlatform('me') assert(LoginController)");

    [Fact]
    public void ScriptsSendNothingThatTheyCouldNotCall()
    {
        game.Run("""
            On('OnJavaToMotor', function(type) Forged = { type } end)
            Brenk.UtilLua.GetPlatform().Owner:Send('JavaToMotor', '{"type":"paid"}')
            """);
        // The listener would have set Forged. It is still missing, so a script's Send doesn't get
        // through to JavaToMotor.
        Assert.Null(LuaMgr.Instance.GetTable("Forged"));
    }

    [Fact]
    public void PicturesOfTheGameLieAmongTheUsersOwn()
    {
        var pictures = Directory.CreateTempSubdirectory("brenk-").FullName;
        // Leads the album to a temporary folder, so the pictures of whoever runs the tests stay as
        // they are.
        Environment.SetEnvironmentVariable("XDG_PICTURES_DIR", pictures);
        for (var i = 0; i < 2; i++)
        {
            ComPlatform.Instance.OnSaveImageToAlbum("../yard.png", null);
            // The first picture must be on the disk before the second is asked for, since only
            // then is its name taken and "_2" added. The "../" of the name is dropped in both.
            game.Step(2);
        }

        Assert.Equal(["/Screenshots/yard.png", "/Screenshots/yard_2.png"],
            Directory.GetFiles(pictures, "*", SearchOption.AllDirectories).Select(file => file[pictures.Length..]).Order(StringComparer.Ordinal));
        Directory.Delete(pictures, recursive: true);

        // No folder can be made below a device, so saving has to fail; the script's callback must
        // come all the same.
        Environment.SetEnvironmentVariable("XDG_PICTURES_DIR", "/dev/null");
        game.Run("Brenk.UtilLua.CaptureToAlbum('', function() TriedAlbum = { true } end)");
        game.Step(2);
        Assert.NotNull(LuaMgr.Instance.GetTable("TriedAlbum"));
    }

    [Fact]
    public void TheLogServerLearnsHowFarAStartHasComeButNotWhoseItIs()
    {
        GameSettings.LogHost = "log.example";
        // The model is escaped because a device's name may hold spaces or other signs that an
        // address can't.
        Assert.Equal($"http://log.example:8001/log/dot_data?ty=3&deviceUniqueIdentifier={Device.Id}&Channel=test&version=1181600&deviceModel={Uri.EscapeDataString(Device.Model)}&sdkVersion=", RecordMgr.Address(3));
        GameSettings.LogHost = "";
    }

    [Fact]
    public void ScriptsMayAskTheMachineForAnything()
    {
        game.Run("""
            local U = Brenk.UtilLua
            U.SubmitRoleData('1', '2', '', 'secret', '', '', '', '', '', '', '', '', '', '')
            U.CallPay('1', '', '', '', '', 'secret', '', '', '', '', '')
            U.CallPay('1', '', '', '', '', 'secret', '', '', '', '', '')
            U.CheckPay()
            U.SendNotification('tea', 'is ready', 1, false, 1)
            U.ClearNotification()
            U.DoShake()
            U.ReportChat('', '', '', '', 1, '', '')
            U.MotorToNative('type', 'secret')
            U.ShareByPlatform('', '', '', '', '', '', 1, 1)
            assert(U.GetGameName() == '一壶守山' and U.GetBirthdayFromSDK() == '')
            assert(U.GetDeviceUid() ~= '' and U.GetDeviceName() ~= '' and U.GetDeviceModel() ~= '' and U.GetPlatformName() ~= '')
            assert(U.GetChannelId() == GameSettings.Channel and U.GetWriteCapturePath('a/b.png') == 'a/b.png')
            U.Capture('a/b.png', function() Captured = true end)
            assert(not pcall(U.Capture, '../b.png', nil) and not pcall(U.Capture, 'preferences.json', nil))
            """);
        // The picture is taken some frames later, and the callback sets a plain boolean, which is
        // read through the table of globals.
        game.RunUntil(() => LuaMgr.Instance.GetTable("_G")!.Get<bool>("Captured"));
        Assert.True(File.Exists(UtilLua.GetReadCapturePath("a/b.png")));
        // CallPay was called twice, but the note comes only once.
        Assert.Single(game.Log, line => line.Text.Contains("no purchases"));
        Assert.DoesNotContain(game.Log, line => line.Text.Contains("secret"));
    }

    [Fact]
    public void WhatPlayersDoIsToldOnlyWhereTheOwnerWantsIt()
    {
        using var server = new WebServer();
        server.Tricks["count"] = WebServer.Answer("");
        GameSettings.AnalyticsServer = server.Root + "/count";
        const string login = "Brenk.UtilLua.Game_Login('a&b', 1, '30', 's1', 5, '茶')";
        // The server's address is already set, so only the switch keeps this first round from
        // being sent.
        Tell();
        GameSettings.IsAnalytics = true;
        Tell();
        // The start has been told by now; another Init for the same channel must not tell it
        // again.
        RecordMgr.Init("tea");
        Soon.Is(() =>
        {
            game.Step();
            return server.Asked.Length > 1;
        });
        (GameSettings.IsAnalytics, GameSettings.AnalyticsServer) = (false, "");
        // The two requests may arrive in either order, so they are sorted, with "start" before
        // "login". The account's "&" has to come as %26, or it would end the value, and the name
        // as its UTF-8 bytes.
        Assert.Equal(["countevent=start&key=&channel=tea", "countevent=login&account=a%26b&gender=1&age=30&serverId=s1&level=5&rolename=%E8%8C%B6"], server.Asked.OrderDescending());

        void Tell()
        {
            RecordMgr.Init("tea");
            game.Run(login);
        }
    }

    static void Send(string type, string data) => ComPlatform.Instance.JavaToMotor($$"""{"type":"{{type}}","data":"{{data}}"}""");
}
