/*
 * Checks how assets are found, shared, replaced and released, whether they lie in a folder or in a
 * packed bundle. Open gives either kind of store over the same "files" folder, so that both can be
 * held to the same answers. Tests that need other content end the first game and start a second
 * one, because there is one engine per process. Whatever is destroyed or forgotten is gone only
 * after a step of the game.
 */
using System.Runtime.CompilerServices;

namespace Motor.Tests;

public sealed class StoreTests : IDisposable
{
    /// <summary>
    /// The secret lies beside "files", not in it, so a name that climbs out of the store would find
    /// it.
    /// </summary>
    readonly TestFolder folder = new TestFolder()
        .With("files/Lua/Game/Starter.lua", "start")
        .With("files/Config/Text.txt", "table")
        .With("files/Config/v1.5.txt", "dotted")
        .With("secret.txt", "secret");
    readonly Headless game = new();

    public void Dispose()
    {
        game.Dispose();
        folder.Dispose();
    }

    AssetStore Open(bool isBundle) => isBundle ? AssetStore.OpenBundle(folder.Pack("files"))! : AssetStore.Folder(folder["files"]);

    /// <summary>
    /// The extension may be missing or wrong. In "Config/v1.5" the ".5" belongs to the name and
    /// must not be lost as if it were an extension.
    /// </summary>
    [Theory]
    [InlineData("Lua/Game/Starter.lua", "start")]
    [InlineData("Lua/Game/Starter", "start")]
    [InlineData("Lua/Game/Starter.txt", "start")]
    [InlineData("Config/v1.5", "dotted")]
    [InlineData("Config/Missing.txt", null)]
    [InlineData("../secret.txt", null)]
    [InlineData("Config/../../secret.txt", null)]
    [InlineData("", null)]
    public void FoldersAndBundlesAnswerAlike(string name, string? text)
    {
        foreach (var isBundle in new[] { false, true })
            Assert.Equal(text, ((TextAsset?)Open(isBundle).Load(name))?.Text);
    }

    [Fact]
    public void AbsolutePathsDoNotLeaveAFolder() => Assert.Null(Open(isBundle: false).Load(folder["secret.txt"]));

    [Fact]
    public void BundlesKnowTheirFilesByTheLastElement()
    {
        var bundle = Open(isBundle: true);

        Assert.Equal("start", ((TextAsset)bundle.Load("Starter.txt")!).Text);
        // The folder in the name is ignored here: only "Text" has to match.
        Assert.Equal("table", ((TextAsset)bundle.Load("elsewhere/Text")!).Text);
    }

    [Fact]
    public void OneFileIsOneObjectUntilItIsDestroyed()
    {
        var store = Open(isBundle: false);
        var text = (TextAsset)store.Load("Config/Text.txt")!;
        Assert.Same(text, store.Load("Config/Text"));

        text.Destroy();
        // The store gives up the destroyed object by the end of this step, and the next load reads
        // the file anew.
        game.Step();

        Assert.NotSame(text, store.Load("Config/Text.txt"));
    }

    [Fact]
    public void ClosingMayTakeTheAssetsAlong()
    {
        var bundle = Open(isBundle: true);
        var kept = (TextAsset)bundle.Load("Text.txt")!;
        bundle.Close(withAssets: false);
        // The same packed file is opened a second time, so "kept" and "lost" differ only in how
        // their bundle was closed.
        var lost = (TextAsset)(bundle = AssetStore.OpenBundle(folder["files.motor3d"])!).Load("Text.txt")!;
        bundle.Close(withAssets: true);
        game.Step();

        Assert.True(kept.IsAlive());
        Assert.False(lost.IsAlive());
        Assert.Null(bundle.Load("Text.txt"));
    }

    [Fact]
    public void OpenBundlesComeBeforeTheBuiltFiles()
    {
        // The first game has to end before another starts. The test's own Dispose ends it again,
        // so Headless must bear a second call.
        game.Dispose();
        using var other = new Headless(new EngineOptions(folder["files"]));
        folder.With("patch/Config/Text.txt", "mended");
        var old = ((TextAsset)Assets.Find("Config/Text.txt")!).Text;
        var bundle = AssetStore.OpenBundle(folder.Pack("patch"))!;

        Assert.Equal("table", old);
        Assert.Equal("mended", ((TextAsset)Assets.Find("Config/Text.txt")!).Text);
        Assert.Equal("start", ((TextAsset)Assets.Find("Lua/Game/Starter.lua")!).Text);
        bundle.Close(withAssets: true);
        // With the patch closed and its assets gone, the built file is found again.
        Assert.Equal("table", ((TextAsset)Assets.Find("Config/Text.txt")!).Text);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void WhatNobodyUsesCanGo(bool isBundle)
    {
        game.Dispose();
        folder.With("files/cup.png", new Texture(64, 64).ToPng()).With("files/tea.png", new Texture(32, 32).ToPng())
            .With("files/teaMat.mat", """{ "shader": "UI/Default", "_MainTex": "tea.png", "sprites": { "leaf": { "pixels": [0, 0, 8, 8] } } }""");
        using var other = new Headless(new EngineOptions(isBundle ? "" : folder["files"]));
        if (isBundle)
            AssetStore.OpenBundle(folder.Pack("files"));

        var leaf = (Sprite)Assets.Find("teaMat.mat#leaf")!;
        // The order counts: the bytes are read before the cup is loaded, so they cover the tea
        // picture but not the cup.
        var (before, cup) = (Engine.Stats.TextureBytes, IdOfCup());
        Download(File.ReadAllBytes(folder["files/tea.png"]));
        Assets.ForgetUnused();
        other.Step();

        // The bytes are back at the earlier number, so both the cup and the downloaded picture are
        // gone. The tea picture stays because the leaf still uses it.
        Assert.Equal((before, true), (Engine.Stats.TextureBytes, other.Frame.Gone.Contains(cup)));
        Assert.Same(leaf.Texture, ((Sprite)Assets.Find("teaMat.mat#leaf")!).Texture);
        // The cup can be loaded again, but as a new texture with a new number.
        Assert.NotEqual(cup, IdOfCup());
    }

    // In methods of their own, so that nobody has the pictures in his hands afterwards.
    [MethodImpl(MethodImplOptions.NoInlining)]
    static void Download(byte[] png) => Assert.NotNull(Texture.From(png));

    [MethodImpl(MethodImplOptions.NoInlining)]
    static int IdOfCup() => ((Texture)Assets.Find("cup.png")!).Id;

    [Fact]
    public void LaterLoadsArriveAfterTheAgreedFrames()
    {
        Assets.LoadFrames = 3;
        var request = Open(isBundle: false).LoadLater("Config/Text.txt");
        var missing = AssetStore.OpenBundleLater(folder["none.motor3d"]);

        // With three frames agreed, two steps aren't enough and the third brings the result. A
        // missing bundle also ends its request, with an error instead of a result.
        game.Step(2);
        Assert.False(request.IsOver);
        game.Step();

        Assert.Equal("table", ((TextAsset)request.Result!).Text);
        Assert.True(missing.IsOver);
        Assert.Null(missing.Result);
        Assert.NotEqual("", missing.Error);
    }

    [Fact]
    public void DamagedFilesAreLeftOutWithOneLine()
    {
        var store = AssetStore.Folder(folder.With("bad/a.png", "no picture").With("bad/b.ogg", "no sound").With("bad/c.glb", "no model").With("bad/d.mat", "{ \"shader\"").Place + "/bad");
        foreach (var name in new[] { "a.png", "b.ogg", "c.glb", "d.mat" })
        {
            Assert.Null(store.Load(name));
            // The second try gives null as well but must not add a second line.
            Assert.Null(store.Load(name));
            Assert.Single(game.Log, entry => entry.Level == LogLevel.Error && entry.Text.Contains("bad/" + name));
        }

        // The template reaches the broken picture in two ways, through the material's sprite and
        // directly. It still loads, and the log grows by one line only.
        folder.With("files/e.png", "no picture").With("files/eMat.mat", """{ "shader": "UI/Default", "_MainTex": "e.png", "sprites": {} }""")
            .With("files/e.tmpl", """{ "name": "e", "components": [{ "type": "Image", "sprite": "eMat.mat#a" }, { "type": "RawImage", "texture": "e.png" }] }""");
        var lines = game.Log.Count;
        AssetStore.OpenBundle(folder.Pack("files"));
        Assert.NotNull(Assets.Find("e.tmpl"));
        Assert.Equal(lines + 1, game.Log.Count);

        // A file that isn't a bundle gives null and one line, not an exception.
        Assert.Null(AssetStore.OpenBundle(folder["secret.txt"]));
        Assert.Single(game.Log, entry => entry.Text.Contains("secret.txt"));
    }
}
