/*
 * Checks how asset files of several kinds become objects: sprites of an atlas, data classes,
 * bundle manifests and templates. Each test writes small files into its own folder, which is also
 * the content folder of a headless game, so both Assets.Find and a store opened on the folder can
 * read them. Complaints are read from the game's log.
 */
namespace Motor.Tests;

public sealed class AssetKindTests : IDisposable
{
    readonly TestFolder folder = new();
    readonly Headless game;

    public AssetKindTests() => game = new(new EngineOptions(folder.Place));

    public void Dispose()
    {
        game.Dispose();
        folder.Dispose();
    }

    [Fact]
    public void AtlasMaterialsKnowTheirSprites()
    {
        folder.With("atlas/ui.png", new Texture(64, 32).ToPng()).With("atlas/uiMat.mat", """
            { "shader": "UI/Default", "_MainTex": "atlas/ui.png", "sprites": {
                "panel": { "pixels": [0, 8, 16, 24], "pivot": [0, 1], "border": [1, 2, 3, 4], "margin": 5, "pixelsPerUnit": 200 },
                "coin": { "pixels": [32, 0, 8, 8] } } }
            """);
        var atlas = AssetStore.Folder(folder.Place);

        var panel = (Sprite)atlas.Load("atlas/uiMat.mat#panel")!;

        // The sprites are listed in the order of the file, and the list holds the very object that
        // was loaded by name before.
        Assert.Equal(["panel", "coin"], atlas.Sprites("atlas/uiMat.mat").Select(sprite => sprite.Name));
        Assert.Equal(2, atlas.Sprites().Count);
        Assert.Same(panel, atlas.Sprites()[0]);
        Assert.Equal((new Rect(0, 8, 16, 24), new Vector2(0, 1), new Vector4(1, 2, 3, 4), 5f), (panel.Pixels, panel.Pivot, panel.Border, panel.Margin));
        Assert.Equal(64, panel.Texture.Width);
        Assert.Null(atlas.Load("atlas/uiMat.mat#none"));
    }

    [Fact]
    public void DataAssetsBecomeTheClassThatTheyName()
    {
        folder.With("curve.asset", """{ "type": "Flight", "speed": 2.5, "way": [[0, 1, 0, 0], [1, 3, 0, 0]], "steps": [{ "name": "up" }] }""")
            .With("strange.asset", """{ "type": "Nobody" }""");
        // The name has to be tied to the class before the file is read. "Nobody" is tied to none,
        // so that file gives null and one line naming both.
        Assets.Describe("Flight", typeof(Flight));

        var flight = (Flight)Assets.Find("curve.asset")!;

        // The keys of the way have the heights 1 and 3, hence 3 as the highest.
        Assert.Equal((2.5f, 3f, "up"), (flight.Speed, flight.Way.Highest, flight.Steps[0].Name));
        Assert.Empty(game.Log);
        Assert.Null(Assets.Find("strange.asset"));
        Assert.Single(game.Log, entry => entry.Text.Contains("strange.asset") && entry.Text.Contains("Nobody"));
    }

    [Fact]
    public void ManifestsKnowIndirectNeedsToo()
    {
        folder.With("bundle/manifest.asset", """{ "type": "BundleManifest", "bundles": { "a": ["b", "c"], "b": ["d"], "c": ["d", "a"], "d": [] } }""");

        var manifest = (BundleManifest)AssetStore.OpenBundle(folder.Pack("bundle"))!.Load("manifest.asset")!;

        // d is needed by both b and c but is listed once, and a is left out of its own list
        // although c needs it.
        Assert.Equal(["b", "c", "d"], manifest.DependenciesOf("a"));
        Assert.Empty(manifest.DependenciesOf("none"));
    }

    [Fact]
    public void TemplatesThatNameEachOtherComeToAnEnd()
    {
        folder.With("a.tmpl", """{ "name": "a", "from": "b.tmpl" }""").With("b.tmpl", """{ "name": "b", "from": "a.tmpl" }""");

        // The result doesn't matter here, only that the call returns and leaves a line in the log.
        Assets.Find("a.tmpl");

        Assert.NotEmpty(game.Log);
    }

    public sealed class Flight
    {
        /// <summary>
        /// Fields are filled as well as properties such as Step.Name, and the lower-case names in
        /// the file match them.
        /// </summary>
        public float Speed;
        public Curve Way = new();
        public List<Step> Steps = [];
    }

    public sealed class Step
    {
        public string Name { get; set; } = "";
    }
}
