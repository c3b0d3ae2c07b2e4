using System.Security.Cryptography;

namespace Brenk.Tests;

public class UpdateTests
{
    const string Scripts = UtilPath.LuaAssetBundle;

    [Fact]
    public void OnlyWhatHasChangedIsFetchedAndOnlyOnce()
    {
        using var game = new UpdatedGame().Shipped("old", "a", "gone", Scripts).Offered("new", "a", "ui/b", Scripts);
        game.Start();
        Assert.Equal(["new", "new", "new", "old"], ((string[])["a", "ui/b", Scripts, "gone"]).Select(game.Read));
        Assert.Equal(["NewManifest.txt", "NewManifestMD5.txt", "a", Scripts, "ui/b"], game.Server.Asked.Order(StringComparer.Ordinal));

        game.Server.Forget();
        game.Start();
        Assert.Equal(["NewManifestMD5.txt", "NewManifest.txt"], game.Server.Asked);

        game.Offered("newer", "a");
        game.Start();
        Assert.Equal(["newer", "new"], ((string[])["a", "ui/b"]).Select(game.Read));
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void WhatDidNotComeWithTheGameIsFetchedWhenItIsNeeded()
    {
        using var game = new UpdatedGame().Shipped("old", "a", "far").Kept("a").Offered("new", "a", "far");
        UtilFile.WriteFile("old", UtilPath.GetLocalPath("far", FolderType.PersistentDataPath));
        File.Delete(UtilPath.GetLocalPath("far", FolderType.ABStreamingAsset));
        game.Start();
        Assert.Equal(["new", null], ((string[])["a", "far"]).Select(game.Read));

        var told = 0;
        for (var i = 0; i < 2; i++)
            HttpManager.DownloadResByAbName("far", (_, error, _, _) => told += error == "" ? 1 : 0);
        game.RunUntil(() => told == 2);
        Assert.Equal("new", game.Read("far"));
        Assert.Single(game.Server.Asked, "far");

        File.Delete(UtilPath.GetLocalPath("far", FolderType.PersistentDataPath));
        ManifestModel.Instance.Lose("far");
        HttpManager.DownloadResByAbName("far", (_, error, _, _) => told += error == "" ? 1 : 0);
        game.RunUntil(() => told == 3);
    }

    [Fact]
    public void TheRestCanComeLittleByLittleWhileOnePlays()
    {
        using var game = new UpdatedGame().Shipped("old", "a", "b", "far").Kept("a").Offered("new", "a", "b", "far");
        game.Start();
        AssetMgr.Instance.Init();
        var timer = Gamer.Scene.AddComponent<CompTimer>();
        timer.Init(Gamer.Scene.AddComponent<ComGameNow>());
        DownloadTiming.Instance.Start();
        game.Server.Forget();

        timer.OnUpdate(9);
        timer.OnUpdate(1);
        game.RunUntil(() => game.Read("b") == "new");
        Assert.Equal(["b"], game.Server.Asked);
        timer.OnUpdate(10);
        game.RunUntil(() => game.Read("far") == "new");
        DownloadTiming.Instance.Stop();
        Gamer.Scene.RemoveComponent<CompTimer>();
    }

    [Theory]
    [InlineData("a", "evil")]                                       // somebody has changed the file
    [InlineData("a", "<html>404 not found</html>")]                 // an error page that says all is well
    [InlineData(ManifestModel.ListName, "<html>404</html>")]
    [InlineData(ManifestModel.MD5Name, "")]
    public void WhatTheServerDoesWrongChangesNothing(string file, string answer)
    {
        using var game = new UpdatedGame().Shipped("old", "a", "b").Offered("new", "a", "b");
        game.Server.Tricks[file] = WebServer.Answer(answer);
        game.Begin();
        game.RunUntil(() => game.Server.Asked.Count(name => name == file) == 2);
        Assert.Equal(["old", "old"], ((string[])["a", "b"]).Select(game.Read));

        // The next comparison comes by itself.
        game.Server.Tricks.Clear();
        game.RunUntil(() => game.IsReady);
        Assert.Equal(["new", "new"], ((string[])["a", "b"]).Select(game.Read));
        Assert.Single(game.Server.Asked, "b");
    }

    [Fact]
    public void AWithdrawnUpdateGoesAgain()
    {
        using var game = new UpdatedGame().Shipped("old", "a", "b").Offered("new", "a", "b");
        game.Start();
        game.Offered("old", "a", "b");
        game.Start();
        Assert.Equal(["old", "old"], ((string[])["a", "b"]).Select(game.Read));
    }

    [Fact]
    public void FilesThatNoListNamesAreNotMixedWithOthers()
    {
        using var game = new UpdatedGame().Shipped("old", "a", "b").Offered("new", "a", "b");
        game.Start();
        File.Delete(UtilPath.GetManifestPath(FolderType.PersistentDataPath, ManifestModel.ListName));

        GameSettings.IsResourceUpdate = false;
        game.Start();
        Assert.Equal(["old", "old"], ((string[])["a", "b"]).Select(game.Read));
    }

    [Fact]
    public void AServerThatMovesOnMeanwhileIsFollowed()
    {
        using var game = new UpdatedGame().Shipped("old", "a", "b").Offered("new", "a", "b");
        game.Server.Tricks["a"] = WebServer.Stall;
        Download.SetDownloadSize(20, 5, 1);
        game.Begin();
        game.RunUntil(() => game.Server.Asked.Contains("a"));
        game.Offered("newest", "a", "b");
        game.Server.Tricks.Clear();
        game.RunUntil(() => game.IsReady);
        Assert.Equal(["newest", "newest"], ((string[])["a", "b"]).Select(game.Read));
    }

    [Fact]
    public void NamesThatLeadElsewhereAreLeftOut()
    {
        using var game = new UpdatedGame().Shipped("old", "a").Offered("new", "a");
        var md5 = MD5Util.GetMD5ByByte("new"u8.ToArray());
        var names = new[] { "../evil", "/tmp/evil", "C:/evil", "b\\evil", "b/../../evil", "evil\nevil", "", "a" };
        UpdatedGame.WriteList(game.Server.Folder + "/", string.Join(',', names.Select(name => $"{name},{md5},1")));
        game.Start();
        Assert.Equal("new", game.Read("a"));
        Assert.Equal(7, game.Errors.Length);
        Assert.DoesNotContain(game.Server.Asked, name => name.Contains("evil"));
    }

    [Fact]
    public void AnUpdateThatWasStoppedHalfWayIsFinished()
    {
        using var game = new UpdatedGame().Shipped("old", "a", "b", "c").Offered("new", "a", "b", "c");
        game.Start();

        // As if it had been stopped after the first of three files.
        var installed = UtilPath.GetManifestPath(FolderType.PersistentDataPath, "");
        foreach (var name in (string[])["b", "c"])
        {
            UtilFile.CheckDirExistsForFile(UpdateFolder.PathOfNew(name), "/");
            File.Move(UtilPath.GetLocalPath(name, FolderType.PersistentDataPath), UpdateFolder.PathOfNew(name));
        }

        File.Move(installed + ManifestModel.ListName, installed + "UpdateManifest.txt");
        UtilFile.WriteFile("+a\n+b\n+c", installed + "UpdatePlan.txt");
        GameSettings.IsResourceUpdate = false;
        game.Start();
        Assert.Equal(["new", "new", "new"], ((string[])["a", "b", "c"]).Select(game.Read));
        Assert.Equal(["Android", ManifestModel.ListName], Directory.GetFileSystemEntries(installed).Select(Path.GetFileName).Order());
    }

    [Fact]
    public void ScriptsThatWereChangedOnTheDiskAreNotRun()
    {
        using var game = new UpdatedGame().Shipped("old", "a", Scripts).Offered("new", "a", Scripts);
        game.Start();
        var scripts = UtilPath.GetLocalPath(Scripts, FolderType.PersistentDataPath);

        File.WriteAllText(scripts, "evil");
        game.Start();
        Assert.Equal("new", game.Read(Scripts));

        // Without a server the game is as it came, all of it. The same when nobody knows what the scripts should be.
        foreach (var isKnown in (bool[])[true, false])
        {
            GameSettings.IsResourceUpdate = true;
            game.Start();
            File.WriteAllText(scripts, "evil");
            if (!isKnown)
                ManifestModel.Instance.UpdateMD5(Scripts, ManifestModel.FetchAgain);
            GameSettings.IsResourceUpdate = false;
            game.Start();
            Assert.Equal(["old", "old"], ((string[])["a", Scripts]).Select(game.Read));
        }
    }

    [Theory]
    [InlineData("")]
    [InlineData("+a\n*b")]
    public void ADamagedPlanDoesNotKeepTheGameFromStarting(string plan)
    {
        using var game = new UpdatedGame().Shipped("old", "a", "b").Offered("new", "a", "b");
        game.Start();
        UtilFile.WriteFile(plan, UtilPath.GetManifestPath(FolderType.PersistentDataPath, "UpdatePlan.txt"));
        GameSettings.IsResourceUpdate = false;
        game.Start();
        Assert.Equal(["old", "old"], ((string[])["a", "b"]).Select(game.Read));
    }

    [Fact]
    public void AFullDiskIsToldAndTriedAgain()
    {
        using var game = new UpdatedGame().Shipped("old", "a", "b").Offered("new", "a", "b");
        var place = UpdateFolder.PathOfNew("a") + "Temp";
        UtilFile.CheckDirExistsForFile(place, "/");
        File.CreateSymbolicLink(place, "/dev/full");
        game.Begin();
        game.RunUntil(() => game.Errors.Length > 0);
        Assert.Contains("No space left on device", game.Errors[0]);
        Assert.Equal(["old", "old"], ((string[])["a", "b"]).Select(game.Read));

        game.RunUntil(() => game.IsReady);
        Assert.Equal(["new", "new"], ((string[])["a", "b"]).Select(game.Read));
    }

    [Fact]
    public void WhereNothingCanBeWrittenTheInstalledGameStays()
    {
        using var game = new UpdatedGame(data: "/dev/null/user").Shipped("old", "a").Offered("new", "a");
        game.Begin();
        game.RunUntil(() => game.Errors.Length > 0);
        Assert.Contains("/dev/null/user", game.Errors[0]);
        Assert.Equal("old", game.Read("a"));

        GameSettings.IsResourceUpdate = false;
        game.Start();
    }

    [Fact]
    public void WithAKeyOnlySignedFilesAreTakenAndNoneOlderThanBefore()
    {
        using var game = new UpdatedGame().Shipped("old", "a").Offered("new", "a");
        using var key = ECDsa.Create(ECCurve.NamedCurves.nistP256);
        Settings.IsCheckMD5 = false;        // nobody signs the version record that says so
        game.Server.Tricks["a"] = WebServer.Answer("evil");
        Settings.UpdateKey = Convert.ToBase64String(key.ExportSubjectPublicKeyInfo());
        game.Begin();
        game.RunUntil(() => game.Errors.Any(error => error.Contains("is not signed by its owner")));
        Assert.Equal("old", game.Read("a"));

        Sign(5);
        game.RunUntil(() => game.Errors.Any(error => error.Contains("md5 is error")));
        game.Server.Tricks.Clear();
        game.RunUntil(() => game.IsReady);
        Assert.Equal("new", game.Read("a"));

        game.Offered("weak", "a");
        Sign(4);
        game.Begin();
        game.RunUntil(() => game.Errors.Any(error => error.Contains("The update 4 is older than 5")));
        Assert.Equal("new", game.Read("a"));

        // Nor can the scripts of an update make the game forget which one was the newest.
        const string name = "UpdateNumber";
        foreach (var forget in (Action<Cache>[])[cache => cache.SaveStr(name, "0"), cache => cache.SaveInt(name, 0), cache => cache.SaveFloat(name, 0), cache => cache.RemoveKey(name)])
            Assert.Throws<ArgumentException>(() => forget(Cache.Instance));

        void Sign(int number)
        {
            byte[] line = UtilFile.StringToByte($"{number}\n"), list = File.ReadAllBytes(game.Server.Folder + "/" + ManifestModel.ListName);
            var signature = key.SignData([.. line, .. list], HashAlgorithmName.SHA256, DSASignatureFormat.Rfc3279DerSequence);
            File.WriteAllBytes(game.Server.Folder + "/" + ManifestModel.SignatureName, [.. line, .. signature]);
        }
    }
}
