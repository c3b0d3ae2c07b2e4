/*
 * Covers the way from a file name to an open bundle and back: which bundle holds a file, where
 * that bundle lies, what happens when it is missing, damaged or yet to be downloaded, and when it
 * is closed again. The tests write small zip files through Shelf and steer AssetMgr by its
 * ActionIsDelete, ActionDownload and ActionDamaged hooks. The closing tests call CheckUnuseBundle
 * themselves and read the number of open bundles through Describe.
 */
namespace Brenk.Tests;

public sealed class BundleTests : IDisposable
{
    readonly Shelf mShelf = new();

    public void Dispose() => mShelf.Dispose();

    /// <summary>
    /// A picture goes by its folder, a model by its own name, and Config files share one bundle. Of
    /// the numbered sounds 250 falls under 200 while 50 keeps its number. The name of a bundle
    /// comes back unchanged.
    /// </summary>
    [Theory]
    [InlineData("UI/Bag/item.png", "ui/bag.motor3d")]
    [InlineData("Audio/250.mp3", "audio/200.motor3d")]
    [InlineData("Audio/50.mp3", "audio/50.motor3d")]
    [InlineData("Model/Hero.mat", "model/hero.motor3d")]
    [InlineData("Config/Json/Atlas.txt", "lua.motor3d")]
    [InlineData("Config/Skill.asset", "lua.motor3d")]
    [InlineData("ui/bag.motor3d", "ui/bag.motor3d")]
    public void EveryFileHasItsBundle(string file, string bundle) => Assert.Equal(bundle, UtilPath.GetAssetBundleFile(file));

    [Fact]
    public void NamesNeverLeadOutOfTheGamesFolders()
    {
        Assert.Equal($"{Folders.PersistentData}/Compress{GameSettings.VersionCode}/Android/ui/bag.motor3d", Shelf.Downloaded("ui/bag.motor3d"));
        Assert.Equal(Folders.StreamingAssets + "/Compress/ui/bag.motor3d", Shelf.Shipped("ui/bag.motor3d"));
        // Climbing up, absolute paths, drives, backslashes and line breaks are refused with an
        // exception, so no path is ever returned for them.
        foreach (var name in new[] { "../a", "a/../../b", "/etc/a", "C:/a", "a\\b", "a\nb" })
            Assert.Throws<ArgumentException>(() => UtilPath.GetLocalPath(name, FolderType.PersistentDataPath));
    }

    [Fact]
    public void ABrokenBundleKeepsNoOtherWaiting()
    {
        mShelf.With("Data/good.json", "good").With("Data/needy.json", "needy").WithNeeds(("data/needy.motor3d", ["data/missing.motor3d"]));
        Shelf.Write(Shelf.Shipped("data/broken.motor3d"), "no zip");
        AssetMgr.Instance.ActionIsDelete = name => name == "data/far.motor3d";      // and nobody is there to download it

        var came = new List<string>();
        foreach (var name in new[] { "broken", "missing", "far", "needy", "good" })
            GameMgr.Loader.LoadAsyncAsset($"Data/{name}.json", (asset, _) => came.Add($"{name} {asset.GetTxt()}"));
        mShelf.RunUntil(() => came.Count == 5);
        // The failed ones are answered too, with a text of null that leaves nothing after the
        // name. Needy still comes although a bundle it needs is missing.
        Assert.Equal(["broken ", "far ", "good good", "missing ", "needy needy"], came.Order());
        // The missing bundle is wanted twice, by its own file and by needy, but is reported once.
        Assert.Equal(3, mShelf.Errors.Length);
        Assert.All(["broken", "missing", "far"], name => Assert.Single(mShelf.Errors, error => error.Contains($"data/{name}.motor3d")));
    }

    [Fact]
    public void ADownloadComesBeforeWhatCameWithTheGameUnlessItIsDamaged()
    {
        mShelf.With("Data/a.json", "old").With("Data/b.json", "old");
        // The entry has the same name in both places, so only the text tells which bundle was
        // read.
        Shelf.Pack(Shelf.Downloaded("data/a.motor3d"), "Data/a.json", "new");
        Shelf.Write(Shelf.Downloaded("data/b.motor3d"), "no zip");
        var damaged = "";
        AssetMgr.Instance.ActionDamaged = name => damaged = name;

        Assert.Equal("new", mShelf.Load("Data/a.json").GetTxt());
        Assert.Equal("old", mShelf.Load("Data/b.json").GetTxt());
        Assert.Equal("data/b.motor3d", damaged);
        // The damaged download is removed from the disk, and the file is then read from the bundle
        // that came with the game.
        Assert.False(File.Exists(Shelf.Downloaded("data/b.motor3d")));
    }

    [Fact]
    public void WhatDidNotComeWithTheGameIsDownloadedUntilItIsThere()
    {
        var tries = new List<int>();
        AssetMgr.Instance.ActionIsDelete = name => name == "data/a.motor3d";
        AssetMgr.Instance.ActionDownload = (name, url, path, finish) =>
        {
            // Frames are noted to measure the pauses between tries.
            tries.Add(Clock.Frame);
            if (tries.Count == 3)
                Shelf.Pack(path, "Data/a.json", "far");
            finish(url, tries.Count == 1 ? "no network" : "", path, name);      // the second is a lie
        };
        Assert.Equal("far", mShelf.Load("Data/a.json").GetTxt());
        // Tries in frames 10, 16 and 17 would give 6 and 1: a reported error is followed by a
        // pause, a success without a file by a new try in the next frame.
        Assert.Equal([6, 1], tries.Zip(tries.Skip(1), (first, next) => next - first));
        Assert.Empty(mShelf.Errors);
    }

    [Fact]
    public void WhatCannotBeDownloadedKeepsNobodyWaitingAndWhatIsOfNoUseIsGivenUp()
    {
        mShelf.With("Data/near.json", "near");
        var lies = 0;
        // Only near came with the game; the others have to be downloaded.
        AssetMgr.Instance.ActionIsDelete = name => name != "data/near.motor3d";
        AssetMgr.Instance.ActionDownload = (name, url, path, finish) =>
        {
            if (name == "data/lie.motor3d")
            {
                Shelf.Write(path, "no zip");
                lies++;
            }

            finish(url, name == "data/far.motor3d" ? "no network" : "", path, name);
        };
        // Far fails with an error every time and stays unanswered, but must not hold up the two
        // loads below.
        GameMgr.Loader.LoadAsyncAsset("Data/far.json", (_, _) => Assert.Fail("nobody has brought it"));
        mShelf.Step(3);
        Assert.Equal("near", mShelf.Load("Data/near.json").GetTxt());
        Assert.Null(mShelf.Load("Data/lie.json").GetTxt());
        // A download that arrives but cannot be opened is tried three times, then its callers get
        // an asset without text.
        Assert.Equal(3, lies);
    }

    [Fact]
    public void UnusedBundlesCloseOneByOneAndThoseThatOthersNeedComeLast()
    {
        mShelf.With("Data/a.json", "a").With("Data/b.json", "b").With("Data/shared.json", "shared")
            .WithNeeds(("data/a.motor3d", ["data/shared.motor3d"]), ("data/b.motor3d", ["data/shared.motor3d"]));
        var (a, b) = (mShelf.Load("Data/a.json"), mShelf.Load("Data/b.json"));
        var text = (TextAsset)a.Obj!;
        a.Release();
        // In use are still b, shared and the list; only a is free.
        Assert.Equal("3 used, 1 unused", Describe());       // the list of bundles is one, too

        // Asked for again in time, it is still open.
        Assert.Same(text, (a = mShelf.Load("Data/a.json")).Obj);
        a.Release();
        b.Release();
        Assert.Equal("1 used, 3 unused", Describe());
        // The time set by DeleteUnUseTime has not passed yet, so this closes nothing.
        AssetBundleMgr.Instance.CheckUnuseBundle();
        Assert.Equal("1 used, 3 unused", Describe());

        Engine.Step(2);
        // One bundle goes per call. Shared, the only one counted as a Dependence here, stays
        // through the first two rounds, and the list is left in use at the end.
        foreach (var rest in new[] { "1 used, 2 unused", "1 used, 1 unused", "1 used, 0 unused", "1 used, 0 unused" })
        {
            AssetBundleMgr.Instance.CheckUnuseBundle();
            Assert.Equal(rest, Describe());
            Assert.Equal(rest != "1 used, 0 unused", AssetBundleMgr.Instance.Count(BundleType.Dependence, isUsed: false) == 1);
        }

        mShelf.Step();
        Assert.False(text.IsAlive());
    }

    [Fact]
    public void WhatPointsIntoAClosedBundleGoesAlong()
    {
        mShelf.With("Data/tray.json", "").With("Data/paint.json", "").With("Data/look.json", "").WithNeeds(
            ("data/tray.motor3d", ["data/paint.motor3d", "data/look.motor3d"]),
            ("data/look.motor3d", ["data/paint.motor3d"]));
        // Paint is needed by tray and by look, and look by tray, so one release frees three
        // bundles.
        mShelf.Load("Data/tray.json").Release();
        Engine.Step(2);
        AssetBundleMgr.Instance.CheckUnuseBundle();
        Assert.Equal("1 used, 2 unused", Describe());
        // Look needs paint, so these two go in a single call, unlike the independent bundles in
        // the test above.
        AssetBundleMgr.Instance.CheckUnuseBundle();
        Assert.Equal("1 used, 0 unused", Describe());
    }

    /// <summary>
    /// Roots and dependences are added up, so a bundle counts the same whichever of the two it is.
    /// </summary>
    static string Describe()
    {
        var bundles = AssetBundleMgr.Instance;
        int Count(bool isUsed) => bundles.Count(BundleType.Root, isUsed) + bundles.Count(BundleType.Dependence, isUsed);
        return $"{Count(isUsed: true)} used, {Count(isUsed: false)} unused";
    }
}
