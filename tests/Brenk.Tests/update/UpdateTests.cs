/*
 * Plays the update of the game's files inside the test process, with UpdatedGame as the installed
 * game and its server. Shipped sets what is installed and Offered what the server has; Start plays
 * a start, while Begin is followed by RunUntil where the test has to act in between. Read then
 * tells which content counts for a name, and Server.Asked which requests were made. Wrong answers
 * and changes on the disk are put between these steps, and the central rule is that a start reads
 * files of one version. Several tests change static settings, so the order of their lines matters.
 */
using System.Security.Cryptography;

namespace Brenk.Tests;

public class UpdateTests
{
    const string Scripts = UtilPath.LuaAssetBundle;

    [Fact]
    public void OnlyWhatHasChangedIsFetchedAndOnlyOnce()
    {
        using var game = new UpdatedGame().Shipped("old", "a", "gone", Scripts).Offered("new", "a", "ui/b", Scripts);
        Download.SetDownloadSize(20, 5, int.MaxValue);      // a record can say so
        game.Start();
        Assert.Equal(["new", "new", "new", "old"], ((string[])["a", "ui/b", Scripts, "gone"]).Select(game.Read));
        // Sorted by ordinal value, since the order of the downloads is not part of the test.
        Assert.Equal(["NewManifest.txt", "NewManifestMD5.txt", "a", Scripts, "ui/b"], game.Server.Asked.Order(StringComparer.Ordinal));

        game.Server.Forget();
        game.Start();
        // Nothing has changed: the MD5 file and then the list are asked for, but no bundle.
        Assert.Equal(["NewManifestMD5.txt", "NewManifest.txt"], game.Server.Asked);

        game.Offered("newer", "a");
        game.Start();
        Assert.Equal(["newer", "new"], ((string[])["a", "ui/b"]).Select(game.Read));
        Assert.Empty(game.Errors);
    }

    /// <summary>Other tools than ours may write the lists into themselves. They are no files of the game.</summary>
    [Fact]
    public void AListThatNamesItselfIsTaken()
    {
        using var game = new UpdatedGame().Shipped("old", "a").Offered("new", "a", ManifestModel.ListName, ManifestModel.MD5Name);
        for (var start = 0; start < 2; start++)
        {
            game.Start();
            Assert.Equal("new", game.Read("a"));
        }

        Assert.Single(game.Server.Asked, "a");
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void WhatDidNotComeWithTheGameIsFetchedWhenItIsNeeded()
    {
        using var game = new UpdatedGame().Shipped("old", "a", "far").Kept("a").Offered("new", "a", "far");
        // A leftover copy of "far" lies in the data folder and none in the installed game. After
        // the start Read gives null, so the leftover does not count.
        UtilFile.WriteFile("old", UtilPath.GetLocalPath("far", FolderType.PersistentDataPath));
        File.Delete(UtilPath.GetLocalPath("far", FolderType.ABStreamingAsset));
        game.Start();
        Assert.Equal(["new", null], ((string[])["a", "far"]).Select(game.Read));

        var told = 0;
        // Two calls before any frame share one download, yet both callbacks come. told counts
        // those without an error.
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

        // 9 and 1 make the ten that bring "b", and another ten bring "far". That "b" stands alone
        // in Asked shows that one round takes one file.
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
        // The second request for the same file shows that the first answer has been refused and
        // the game is trying again; up to then nothing may have changed.
        game.RunUntil(() => game.Server.Asked.Count(name => name == file) == 2);
        Assert.Equal(["old", "old"], ((string[])["a", "b"]).Select(game.Read));

        // The next comparison comes by itself.
        game.Server.Tricks.Clear();
        game.RunUntil(() => game.IsReady);
        Assert.Equal(["new", "new"], ((string[])["a", "b"]).Select(game.Read));
        // A good "b" from the failed attempt is kept and not fetched again.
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
        // Without the list nobody can say which version the downloaded files have, so a start
        // without the server reads the installed ones.
        File.Delete(UtilPath.GetManifestPath(FolderType.PersistentDataPath, ManifestModel.ListName));

        GameSettings.IsResourceUpdate = false;
        game.Start();
        Assert.Equal(["old", "old"], ((string[])["a", "b"]).Select(game.Read));
    }

    /// <summary>
    /// The number is the version that must be read as a whole. After "offer 2, play, lose a, play
    /// alone" it is 0: a2 is gone, so b1 is given up for b0, too. In "lose b, offer 3" the file b
    /// is the same in both versions, as 2 / 2 and 3 / 2 both give b1, and yet it has to be fetched.
    /// The last story shows that a begun update can be finished without the server.
    /// </summary>
    [Theory]
    [InlineData("offer 2, play, release 3, play alone", 3)]
    [InlineData("offer 1, play, release 2, play alone", 2)]             // the update had changed the same files
    [InlineData("offer 2, play, fetch far, release 3, play alone", 3)]
    [InlineData("fetch far, release 1, play alone", 1)]
    [InlineData("offer 2, play, lose a, play alone", 0)]
    [InlineData("offer 2, play, lose b, play", 2)]
    [InlineData("offer 2, play, lose b, offer 3, play", 3)]
    [InlineData("offer 2, block b, begin, offer 0, free b, go on", 0)]
    [InlineData("offer 2, block b, begin, free b, play alone", 2)]
    public void FilesOfTwoVersionsAreNeverMixed(string story, int version)
    {
        using var game = new UpdatedGame().Kept("a", "b").LeftOut("far").Shipped(Files(0)).Offered(Files(0));
        game.Start();
        foreach (var step in story.Split(", "))
            Do(game, step);

        var files = Files(version);
        Assert.Equal([files["a"], files["b"]], ((string[])["a", "b"]).Select(game.Read));
        // "far" was left out of the installed game, so it is compared only where it lies in the
        // data folder.
        if (File.Exists(Place("far")))
            Assert.Equal(files["far"], game.Read("far"));
    }

    // "b" changes in every second version, the others in each.
    static Dictionary<string, string> Files(int version) => new() { ["a"] = $"a{version}", ["b"] = $"b{version / 2}", ["far"] = $"far{version}" };

    static string Place(string name) => UtilPath.GetLocalPath(name, FolderType.PersistentDataPath);

    static void Do(UpdatedGame game, string step)
    {
        // The words of a step choose the case by their number and text, so "play" and "play alone"
        // are different steps.
        switch (step.Split(' '))
        {
            case ["offer", var version]:
                game.Offered(Files(int.Parse(version)));
                break;
            case ["release", var version]:      // takes the place of the one that is installed
                game.Shipped(Files(int.Parse(version)));
                break;
            case ["play"]:
                game.Start();
                break;
            case ["play", "alone"]:
                // The setting is static, so it goes back on for the steps that follow.
                GameSettings.IsResourceUpdate = false;
                game.Start();
                GameSettings.IsResourceUpdate = true;
                break;
            case ["begin"]:                     // something goes wrong
                game.Begin();
                game.RunUntil(() => game.Errors.Length > 0);
                break;
            case ["go", "on"]:
                game.RunUntil(() => game.IsReady);
                break;
            case ["fetch", var name]:
                var hasCome = false;
                // The flag is set with or without an error; the comparison at the end judges the
                // file.
                HttpManager.DownloadResByAbName(name, (_, _, _, _) => hasCome = true);
                game.RunUntil(() => hasCome);
                break;
            case ["lose", var name]:
                File.Delete(Place(name));
                break;
            case ["block", var name]:           // a folder where the file belongs
                Directory.CreateDirectory(Place(name));
                break;
            case ["free", var name]:
                Directory.Delete(Place(name));
                break;
        }
    }

    [Fact]
    public void OneWindowUpdatesAndTheOtherWaits()
    {
        using var game = new UpdatedGame().Shipped("old", "a").Offered("new", "a");
        UtilFile.EnsureDir(UtilPath.PersistentDataPath);
        using (OtherWindow())
        {
            game.Begin();
            for (var i = 0; i < 10; i++)
                TaskMgr.Instance.Frame();
            Assert.Empty(game.Server.Asked);
        }

        game.RunUntil(() => game.Server.Asked.Contains("a"));
        Assert.Throws<IOException>(OtherWindow);
        game.RunUntil(() => game.IsReady);
        // Opening succeeds again, which shows that the game has let go of the lock.
        OtherWindow().Dispose();

        // FileShare.None makes the lock exclusive in both directions: while it is open here the
        // game waits, and while the game holds it this call throws an IOException.
        static FileStream OtherWindow() => new(UtilPath.PersistentDataPath + "/update.lock", FileMode.OpenOrCreate, FileAccess.Read, FileShare.None);
    }

    [Fact]
    public void WhoAgreedToALittleIsAskedAgainWhenItBecomesMuch()
    {
        using var game = new UpdatedGame().Shipped("old", "a", "b", "c").Offered("new", "a");
        var label = new SceneObject("label").Add<Label>();
        var panel = new SceneObject("panel").Add(new NativePanel
        {
            Status = label, Percent = label, Version = label, UpdateSize = label,
            Progress = new SceneObject("bar").Add<Slider>(),
            UpdateDialog = new SceneObject("question"),
        });
        VersionRecord.Values = new() { ["IsAutoUpdate"] = 0 };
        try
        {
            // Agree takes an active dialog for a new question, so the dialog has to be hidden at
            // the beginning.
            panel.HideUpdate();
            game.Server.Tricks["a"] = WebServer.Answer("evil");
            game.Begin();
            Agree();
            game.RunUntil(() => game.Errors.Length > 1);        // tried again without a question
            game.Offered("newer", "a", "b", "c");
            Agree();
            // "a" still gets the wrong answer, so this update stays unfinished with "b" and "c"
            // already fetched when the next offer comes.
            game.RunUntil(() => File.Exists(UpdateFolder.PathOfNew("b")) && File.Exists(UpdateFolder.PathOfNew("c")));
            game.Offered("newest", "a", "b", "c");              // as much once more
            game.Server.Tricks.Clear();
            Agree();
            game.RunUntil(() => game.IsReady);
            Assert.Equal("newest", game.Read("c"));
        }
        finally
        {
            VersionRecord.Values = null;
        }

        void Agree()
        {
            game.RunUntil(() => panel.UpdateDialog.Active);
            panel.ClickUpdate();
        }
    }

    [Theory]
    [InlineData("evil", "newer")]       // another file has to be tried again, and so is the one that is gone
    [InlineData("newer", "old")]        // it is missed only at the end: the game starts as it came
    public void WhatIsTakenAwayBeforeItIsInstalledIsNotMixedWithOlderFiles(string answer, string version)
    {
        using var game = new UpdatedGame().Shipped("old", "a", "b").Offered("new", "a", "b");
        game.Start();
        game.Offered("newer", "a", "b");
        var isGone = new TaskCompletionSource();
        // Holds "b" back until the fetched "a" has been deleted. The tricks are cleared before the
        // answer, so a further attempt gets the real files.
        game.Server.Tricks["b"] = async stream =>
        {
            await isGone.Task;
            game.Server.Tricks.Clear();
            await WebServer.Answer(answer)(stream);
        };
        game.Begin();
        game.RunUntil(() => File.Exists(UpdateFolder.PathOfNew("a")));
        File.Delete(UpdateFolder.PathOfNew("a"));
        isGone.SetResult();
        game.RunUntil(() => game.IsReady);
        // With "evil" the next attempt fetches both. With "newer" the downloads look complete, and
        // the missing "a" sends the game back to "old", not to the "new" that was installed.
        Assert.Equal([version, version], ((string[])["a", "b"]).Select(game.Read));
    }

    [Fact]
    public void AServerThatMovesOnMeanwhileIsFollowed()
    {
        using var game = new UpdatedGame().Shipped("old", "a", "b").Offered("new", "a", "b");
        game.Server.Tricks["a"] = WebServer.Stall;
        Download.SetDownloadSize(20, 5, 1);
        game.Begin();
        game.RunUntil(() => game.Server.Asked.Contains("a"));
        // The offer changes after "a" was asked for by the earlier list. Both files must come from
        // the later one, or "a" and "b" could differ.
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
        // Each entry has the right MD5 for "new", so the name alone decides. Seven of the eight
        // are refused with an error apiece: parent folders, absolute paths, a backslash, a line
        // break and the empty name. The good "a" beside them is still taken.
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
        // "b" and "c" go back to the folder of new files, while "a" stays installed although the
        // plan names it, too. The start has to bear a step that is already done, and needs no
        // server for the rest.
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
        // The plan and the waiting list are gone once the update is complete.
        Assert.Equal(["Android", ManifestModel.ListName, "Release.txt"], Directory.GetFileSystemEntries(installed).Select(Path.GetFileName).Order());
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
            // Repairs the scripts first, so that both rounds begin with an update that is whole.
            game.Start();
            File.WriteAllText(scripts, "evil");
            if (!isKnown)
                ManifestModel.Instance.UpdateMD5(Scripts, ManifestModel.FetchAgain);
            GameSettings.IsResourceUpdate = false;
            game.Start();
            // "a" was intact, but it goes back together with the scripts, or two versions would
            // mix.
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
        // One plan is empty, the other has a mark other than the plus sign in its second line.
        // Neither can be carried out, so the installed files are read.
        UtilFile.WriteFile(plan, UtilPath.GetManifestPath(FolderType.PersistentDataPath, "UpdatePlan.txt"));
        GameSettings.IsResourceUpdate = false;
        game.Start();
        Assert.Equal(["old", "old"], ((string[])["a", "b"]).Select(game.Read));
    }

    [Fact]
    public void AFullDiskIsToldAndTriedAgain()
    {
        using var game = new UpdatedGame().Shipped("old", "a", "b").Offered("old", "a", "b");
        game.Start();
        game.Offered("new", "a", "b");
        var place = UpdateFolder.PathOfNew("a") + "Temp";
        UtilFile.CheckDirExistsForFile(place, "/");
        // On Linux a write to /dev/full fails as on a full disk. The link takes the place of the
        // temporary file for "a". The test does not remove it: the game has to get past it by
        // itself.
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
        // /dev/null is no folder, so nothing can be created below it, whoever runs the test.
        using var game = new UpdatedGame(data: "/dev/null/user").Shipped("old", "a").Offered("new", "a");
        game.Begin();
        game.RunUntil(() => game.Errors.Length > 0);
        Assert.Contains("/dev/null/user", game.Errors[0]);
        Assert.Equal("old", game.Read("a"));

        GameSettings.IsResourceUpdate = false;
        game.Start();
    }

    [Fact]
    public void OldFilesThatCannotBeTakenAwayAreNotUsed()
    {
        var usual = MotorFunction.CompressVersion;
        // Together with /proc/self this gives a folder that is there but cannot be emptied. The
        // game is disposed at the end of the try block, before the usual function comes back.
        MotorFunction.CompressVersion = () => "fdinfo";     // even its owner cannot delete what is in there
        try
        {
            using var game = new UpdatedGame(data: "/proc/self").Shipped("old", "a").Offered("old", "a");
            game.Start();
            Assert.Equal("old", game.Read("a"));
            Assert.False(Directory.Exists(UtilPath.GetManifestPath(FolderType.PersistentDataPath, "")));
        }
        finally
        {
            MotorFunction.CompressVersion = usual;
        }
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
        // IsCheckMD5 is off, but with a key the MD5 is compared all the same, and the wrong "a" is
        // refused.
        game.RunUntil(() => game.Errors.Any(error => error.Contains("md5 is error")));
        game.Server.Tricks.Clear();
        game.RunUntil(() => game.IsReady);
        Assert.Equal("new", game.Read("a"));

        game.Offered("weak", "a");
        // Offered writes a new list, so signing comes after it. The signature holds, and the
        // number 4 below 5 is the reason for the refusal.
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
            // The signature covers the number line and the list together, so neither can be
            // exchanged alone. For 5 the file holds "5\n" and then the bytes of the signature.
            byte[] line = UtilFile.StringToByte($"{number}\n"), list = File.ReadAllBytes(game.Server.Folder + "/" + ManifestModel.ListName);
            var signature = key.SignData([.. line, .. list], HashAlgorithmName.SHA256, DSASignatureFormat.Rfc3279DerSequence);
            File.WriteAllBytes(game.Server.Folder + "/" + ManifestModel.SignatureName, [.. line, .. signature]);
        }
    }
}
