/*
 * Checks what callers of the loader may rely on: one load shared by many, counts that decide how
 * long an asset stays, batches, scenes, and texts read at once. The tests run for both storage
 * types of Shelf.Modes and first call Begin, which sets the mShelf that Dispose needs. Ask writes
 * the asker and the text that came into mTold, so the list shows who was answered and in what
 * order. Frames pass only when a test steps the shelf, which fixes the moment of a request or
 * release exactly.
 */
namespace Brenk.Tests;

/// <summary>Loose files and bundles behave alike.</summary>
public sealed class LoadingTests : IDisposable
{
    readonly List<string> mTold = [];
    Shelf mShelf = null!;

    public void Dispose() => mShelf.Dispose();

    [Theory, MemberData(nameof(Shelf.Modes), MemberType = typeof(Shelf))]
    public void WhatManyAskForIsLoadedOnceAndGoesWithItsLastUser(ResourceStorageType storage)
    {
        Begin(storage, "a.json");
        Resource? kept = null;
        Ask("Data/a.json", "first");
        Ask("Data/a.json", "second", asset => (kept = asset).Retain());
        // A file that is not loaded yet is never answered within the call.
        Assert.Empty(mTold);
        mShelf.RunUntil(() => kept != null);
        Assert.Equal(["first a.json", "second a.json"], mTold);
        // Only the second asker retained it, and the loader keeps no count of its own once the
        // answers are out.
        Assert.Equal(1, kept!.RetainCount);

        // It is there: the answer comes within the call and leaves the count as it is.
        Ask("Data/a.json", "third");
        Assert.Equal("third a.json", mTold[^1]);
        Assert.Equal(1, kept.RetainCount);

        kept.Release();
        // Load only looks up what is already there. The last release has dropped the asset, so it
        // finds nothing, and the next line has to load it anew.
        Assert.Null(GameMgr.Loader.Load("Data/a.json"));
        Assert.Equal("a.json", mShelf.Load("Data/a.json").GetTxt());
        Assert.Empty(mShelf.Errors);
    }

    [Theory, MemberData(nameof(Shelf.Modes), MemberType = typeof(Shelf))]
    public void MistakesOfThoseWhoWaitCostOthersNothing(ResourceStorageType storage)
    {
        Begin(storage, "a.json", "b.json");
        Ask("Data/a.json", "bad", _ => throw new InvalidOperationException("oops"));
        Ask("Data/a.json", "good");
        Ask("Data/b.json", "other");
        mShelf.Step(3);
        // Bad is listed too, because Ask notes the answer before it runs the part that throws.
        Assert.Equal(["bad a.json", "good a.json", "other b.json"], mTold);
        Assert.Contains("oops", Assert.Single(mShelf.Errors));
        // Nobody retained anything, and the exception must not leave a count behind.
        Assert.Equal(0, AssetMgr.Instance.Count);

        Assert.Equal("a.json", mShelf.Load("Data/a.json").GetTxt());
    }

    [Theory, MemberData(nameof(Shelf.Modes), MemberType = typeof(Shelf))]
    public void SoManyAreLoadedAtATime(ResourceStorageType storage)
    {
        var names = Enumerable.Range(0, 60).Select(i => $"{i}.json").ToArray();
        Begin(storage, names);
        var frames = new List<int>();
        foreach (var name in names)
            Ask("Data/" + name, "", _ => frames.Add(Clock.Frame));
        mShelf.RunUntil(() => frames.Count == 60);
        // The limit is the 50 that Shelf sets in MaxAssetBundleLoadCount. Of 60 requests 50 are
        // answered in one frame and the other 10 together in a later one.
        Assert.Equal([50, 10], frames.CountBy(frame => frame).Select(group => group.Value));
    }

    [Theory, MemberData(nameof(Shelf.Modes), MemberType = typeof(Shelf))]
    public void ASceneLoadsAlone(ResourceStorageType storage)
    {
        Begin(storage, "a.json", "b.json");
        mShelf.With("Scene/yard.motor", """{ "name": "yard", "children": [{ "name": "pot" }] }""");
        // Loads now take several frames, so that it shows what runs side by side and what waits.
        Assets.LoadFrames = 3;
        Ask("Data/a.json", "before");
        Resource? held = null;
        GameMgr.Loader.LoadAsyncAsset("Scene/yard.motor", (scene, _) =>
        {
            mTold.Add("scene " + Scenes.Active);
            (held = scene).Retain();
        });
        Ask("Data/b.json", "after");
        mShelf.RunUntil(() => mTold.Count == 2);
        // The request made after the scene is not answered yet: it waits until the scene has come.
        // The first two may come in either order, hence the sorting.
        Assert.Equal(["before a.json", "scene yard"], mTold.Order());
        mShelf.RunUntil(() => mTold.Count == 3);
        Assert.NotNull(Scenes.Find("pot"));

        // This takes the scene away although held still has a count on it.
        GameMgr.Loader.ReleaseScene("Scene/yard.motor");
        mShelf.Step();
        Assert.Null(Scenes.Find("pot"));

        // The screen that had it is still there, and the next one wants it again.
        GameMgr.Loader.LoadAsyncAsset("Scene/yard.motor", (scene, _) => mTold.Add("again"));
        mShelf.RunUntil(() => mTold.Count == 4);
        Assert.NotNull(Scenes.Find("pot"));
        held!.Release();
    }

    /// <summary>Wherever it was on its way, also when it is released twice. Who wants it again meanwhile gets it, once.</summary>
    [Theory, MemberData(nameof(Shelf.Modes), MemberType = typeof(Shelf))]
    public void ASceneThatIsReleasedBeforeItComesStaysAway(ResourceStorageType storage)
    {
        const string yard = "Scene/yard.motor", house = "Scene/house.motor";
        Begin(storage);
        mShelf.With(yard, """{ "name": "yard", "children": [{ "name": "pot" }] }""").With(house, """{ "name": "house", "children": [{ "name": "bed" }] }""");
        // A scene to fall back on: the checks below see whether it stays the active one.
        mShelf.Load(house);
        Assets.LoadFrames = 3;
        // With 0 frames the release falls in the same frame as the request, and with more it comes
        // later, until the scene is already there. The value of hasCome tells the two cases apart.
        for (var frames = 0; frames < 12; frames++)
        {
            foreach (var isWantedAgain in (bool[])[false, true])
            {
                var told = 0;
                Scenes.Active = "house";
                GameMgr.Loader.LoadAsyncAsset(yard, (_, _) => told++);
                mShelf.Step(frames);
                var hasCome = told > 0;
                GameMgr.Loader.ReleaseScene(yard);
                GameMgr.Loader.ReleaseScene(yard);
                // This adds the number of yard objects, not just one, so a scene that came twice
                // would show in told.
                if (isWantedAgain)
                    GameMgr.Loader.LoadAsyncAsset(yard, (_, _) => told += Scenes.Objects("yard").Count);
                mShelf.Step(20);
                // The first asker is answered even when the scene was released early, which makes
                // 1. One who asks again finds a single yard and makes it 2. The frames stand on
                // both sides only so that a failure names the round.
                Assert.Equal((frames, isWantedAgain ? 2 : 1, isWantedAgain ? 1 : 0), (frames, told, Scenes.Objects("yard").Count));
                // A yard that had come stays the active name even after its release; one that
                // never came leaves the house active.
                Assert.Equal(hasCome || isWantedAgain ? "yard" : "house", Scenes.Active);
                GameMgr.Loader.ReleaseScene(yard);
                mShelf.Step();
            }
        }

        // What is left is the house, held by the count that mShelf.Load took.
        Assert.Equal(1, AssetMgr.Instance.Count);
        Assert.Empty(mShelf.Errors);
    }

    [Theory, MemberData(nameof(Shelf.Modes), MemberType = typeof(Shelf))]
    public void TextsCanBeReadAtOnceAlsoWhileOthersWaitForThem(ResourceStorageType storage)
    {
        Begin(storage);
        mShelf.With("Config/Tea.txt", "green").With("Lua/Lua/Game/Starter.lua", "return 1");
        Assert.Equal("green", GameMgr.Loader.LoadText("Config/Tea.txt"));
        // Lua files are asked for without the leading Lua/Lua/ under which they were put on the
        // shelf.
        Assert.Equal("return 1"u8.ToArray(), GameMgr.Loader.LoadBytes("Game/Starter.lua"));
        Assert.Null(GameMgr.Loader.LoadText("Config/Coffee.txt"));
        // Reading at once leaves no asset behind.
        Assert.Equal(0, AssetMgr.Instance.Count);

        // The read at once falls before, during or after the load of the same file, and whoever
        // waits for that load must still be answered.
        for (var frames = 0; frames < 3; frames++)
        {
            var isThere = false;
            GameMgr.Loader.LoadAsyncAssetByFileType("Game/Starter.lua", FileType.Lua, (asset, _) => isThere = asset.GetBytes() != null);
            mShelf.Step(frames);
            Assert.Equal("return 1"u8.ToArray(), GameMgr.Loader.LoadBytes("Game/Starter.lua"));
            mShelf.RunUntil(() => isThere);
            Assert.Equal(0, AssetMgr.Instance.Count);
        }
    }

    [Theory, MemberData(nameof(Shelf.Modes), MemberType = typeof(Shelf))]
    public void ABatchComesTogetherInItsOrder(ResourceStorageType storage)
    {
        Begin(storage, "a.json", "b.json");
        // One file is there beforehand and the other is not, so the order of arrival differs from
        // the order of the paths.
        var held = mShelf.Load("Data/b.json");
        List<string> paths = ["Data/b.json", "Data/a.json", "Data/b.json"];
        GameMgr.Loader.LoadAsyncAssetsByList(paths, (assets, data) =>
        {
            mTold.Add($"{data} {string.Join(' ', assets.Select(asset => asset.GetTxt()))}");
            throw new InvalidOperationException("oops");
        }, "all");
        mShelf.RunUntil(() => mTold.Count > 0);
        // One more frame, in which a second answer would show up.
        mShelf.Step();
        Assert.Equal(["all b.json a.json b.json"], mTold);
        // The batch gives its counts back although its callback threw: b keeps only the one of
        // held, and a is gone.
        Assert.Equal((1, 1), (held.RetainCount, AssetMgr.Instance.Count));

        GameMgr.Loader.LoadAsyncAssetsByList([], (_, _) => mTold.Add("never"));
        Assert.Equal("error LoadAsyncAssets path is null ", mShelf.Errors[^1]);
        Assert.Single(mTold);
    }

    /// <summary>The others come, and nobody holds anything afterwards.</summary>
    [Theory, MemberData(nameof(Shelf.Modes), MemberType = typeof(Shelf))]
    public void ABatchComesAlsoWhenItsSceneIsReleasedMeanwhile(ResourceStorageType storage)
    {
        Begin(storage, "a.json");
        mShelf.With("Scene/yard.motor", """{ "name": "yard" }""");
        // The text is read from place 1, so a scene that was released must still keep its place in
        // the array.
        GameMgr.Loader.LoadAsyncAssetsByArray(["Scene/yard.motor", "Data/a.json"], (assets, _) => mTold.Add(assets[1].GetTxt()!));
        GameMgr.Loader.ReleaseScene("Scene/yard.motor");
        mShelf.Step(10);
        Assert.Equal(["a.json"], mTold);
        Assert.Equal(0, AssetMgr.Instance.Count);
        Assert.Empty(mShelf.Errors);
    }

    /// <summary>
    /// The text of a file is its own name, so an answer shows which file was really read.
    /// </summary>
    void Begin(ResourceStorageType storage, params string[] names)
    {
        mShelf = new Shelf(storage);
        foreach (var name in names)
            mShelf.With("Data/" + name, name);
    }

    /// <summary>
    /// The name of the asker travels as the data of the request and comes back with the answer. It
    /// is noted before the callback runs, so a callback that throws still leaves its line.
    /// </summary>
    void Ask(string path, string who, Action<Resource>? then = null) => GameMgr.Loader.LoadAsyncAsset(path, (asset, data) =>
    {
        mTold.Add($"{data} {asset.GetTxt()}");
        then?.Invoke(asset);
    }, who);
}
